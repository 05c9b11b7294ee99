/*
 * Shows a notice that opens a dialog with the bill's particular conditions as a dotted list.
 * Whether the dialog is visible is the component's own state, so it starts closed on each mount.
 * An empty list would still draw the notice, so MainBillData mounts this just when there are
 * conditions.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, QVModal, Touchable, useTheme } from '@kit'

import { useSmartBill } from '../../context'

/** What the distributor has to tell about this bill, behind a notice. */
export function ParticularConditions({ conditions }: { conditions: readonly string[] }) {
  const { assets, config } = useSmartBill()
  const { texts } = config
  const { Palette } = useTheme()
  const [visible, setVisible] = useState(false)
  // Shared by the accept button and the modal's own request to close, such as Android's back
  // button, so both ways out leave the same state.
  const close = () => setVisible(false)
  // The conditions are plain strings with no id and may repeat, so their index is the key. That is
  // enough while the rows hold no state of their own.
  return (
    <>
      <Touchable
        style={[styles.notice, { backgroundColor: Palette.information['01'] }]}
        onPress={() => setVisible(true)}
      >
        <assets.AlertIcon height={24} width={24} />
        <QVLabel style={styles.text} variant="small" weight="medium">
          {texts.particularConditionsAlert}
        </QVLabel>
        <QVIcon colorTheme="accent" name="IconChevronRight" size={20} />
      </Touchable>
      <QVModal
        disableTouchable
        acceptButton={{ text: texts.accept, onPress: close }}
        imageComponent={<assets.ParticularConditionsIcon height={48} width={48} />}
        style={DIALOG}
        title={texts.particularConditionsTitle}
        visible={visible}
        onRequestClose={close}
      >
        <View style={styles.list}>
          <QVLabel colorTheme="accent" variant="small" weight="bold">
            {texts.particularConditionsListTitle}
          </QVLabel>
          {conditions.map((condition, index) => (
            <View key={index} style={styles.condition}>
              <View style={[styles.dot, { backgroundColor: Palette.accent['04'] }]} />
              <QVLabel colorTheme="gray" style={styles.text} variant="small">
                {condition}
              </QVLabel>
            </View>
          ))}
        </View>
      </QVModal>
    </>
  )
}

/** The icon stands right above the title. */
const DIALOG = { imageContainer: { height: 'auto', marginBottom: 0 } } as const

/**
 * The flexible text takes the width left beside the icon or the dot, which makes long conditions
 * wrap inside the row. A radius of 3 on a box of 6 by 6 makes the dot round.
 */
const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12 },
  text: { flex: 1 },
  list: { gap: 12 },
  condition: { flexDirection: 'row', gap: 12 },
  dot: { width: 6, height: 6, marginTop: 8, borderRadius: 3 },
})
