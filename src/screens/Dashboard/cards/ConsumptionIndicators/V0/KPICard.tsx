/*
 * Draws the key-figure cards in two forms that share Figure for icon, title and subtitle and
 * differ in what fills the corner. TouchableCard is one large button marked with a chevron.
 * ActionCard is not pressable as a whole; its corner holds a menu, where editing runs at once and
 * deleting first goes through a dialog.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { DotsMenu } from '@app/components/DotsMenu'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVIcon, QVLabel, QVModal, Touchable } from '@kit'

const ICON_SIZE = 24

type Props = { icon: string; title: string; subtitle?: string }

/**
 * Returns a fragment, so its parts become direct children of the card around it, be that a
 * Touchable or a plain View.
 */
const Figure = ({ icon, title, subtitle, corner }: Props & { corner: ReactNode }) => (
  <>
    <View style={styles.top}>
      <QVIcon iconStyles={{ color: AppColors.actionAccent05 }} name={icon} size={ICON_SIZE} />
      {corner}
    </View>
    <QVLabel variant="small" weight="bold">
      {title}
    </QVLabel>
    <QVLabel withMarkdown variant="small">
      {subtitle}
    </QVLabel>
  </>
)

/** A key figure that leads to where it comes from. */
export const TouchableCard = ({
  disabled,
  onPress,
  ...figure
}: Props & { disabled: boolean; onPress: () => void }) => (
  <Touchable disabled={disabled} style={styles.card} onPress={onPress}>
    <Figure
      {...figure}
      corner={
        <QVIcon iconStyles={{ color: AppColors.actionAccent05 }} name="IconChevronRight" size={ICON_SIZE} />
      }
    />
  </Touchable>
)

type ActionProps = Props & {
  /**
   * Runs straight from the menu, with no question asked.
   */
  handleEdit: () => void
  /**
   * Runs only after the deletion has been confirmed in the dialog.
   */
  handleDelete: () => void
  /** What is asked before something is deleted. */
  dialogTitle: string
  dialogSubtitle: string
}

/** A key figure that the customer has set, and can change or take back. */
export function ActionCard({
  handleEdit,
  handleDelete,
  dialogTitle,
  dialogSubtitle,
  ...figure
}: ActionProps) {
  // Choosing "delete" in the menu merely sets this; nothing is deleted until the dialog's accept
  // button is pressed.
  const [isAsking, setIsAsking] = useState(false)
  const close = () => setIsAsking(false)

  return (
    <View style={styles.card}>
      <Figure
        {...figure}
        corner={
          <DotsMenu
            colorTheme="dark"
            options={[
              { id: 'edit', label: t('Base:edit'), Icon: 'IconPencil', action: handleEdit },
              { id: 'delete', label: t('Base:delete'), Icon: 'IconTrash', action: () => setIsAsking(true) },
            ]}
          />
        }
      />
      <QVModal
        disableTouchable
        acceptButton={{
          text: t('Base:delete'),
          // The dialog is closed first, while this card is surely still mounted: after a deletion
          // the parent may replace it, as KPIRow does once the target has no value.
          onPress: () => {
            close()
            handleDelete()
          },
        }}
        cancelButton={{ onPress: close }}
        title={dialogTitle}
        visible={isAsking}
        onRequestClose={close}
      >
        <QVLabel colorTheme="gray" style={styles.question}>
          {dialogSubtitle}
        </QVLabel>
      </QVModal>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 8 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 16 },
  question: { marginBottom: 16 },
})
