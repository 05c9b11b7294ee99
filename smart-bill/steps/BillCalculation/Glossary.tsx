/*
 * A bottom sheet that lists concepts by title and unfolds the description of the one pressed. The
 * caller owns whether the sheet is visible, while the sheet itself remembers which entry is open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVBottomSheet, QVIcon, QVLabel, SeparatorBar, Touchable } from '@kit'
import { Collapsible } from '@kit/Collapsible'

import { useSmartBill } from '../../context'
import type { ExplainedConcept } from '../../types'

/**
 * The concepts come already filtered: an entry without a description would unfold to nothing.
 */
type Props = { concepts: readonly ExplainedConcept[]; visible: boolean; onClose: () => void }

/** What the concepts mean. Opening one closes the one before. */
export function Glossary({ concepts, visible, onClose }: Props) {
  const { texts } = useSmartBill().config
  // Holding one title instead of a flag per entry is what keeps a second entry from staying open
  // beside the first.
  const [openTitle, setOpenTitle] = useState<string>()
  // The component stays mounted while hidden, so the open entry has to be cleared here; otherwise
  // the sheet would come back with it still unfolded.
  const close = () => {
    onClose()
    setOpenTitle(undefined)
  }
  return (
    <QVBottomSheet
      adjustableHeight
      scrolleable
      buttonText={texts.close}
      title={texts.conceptsDetailsModalHeader}
      visible={visible}
      onClose={close}
    >
      {concepts.map(({ description, title }, index) => {
        // A press on the open entry sets undefined, which closes it and leaves none open.
        const isOpen = title === openTitle
        return (
          <View key={`${title}-${index}`}>
            {index > 0 ? <SeparatorBar /> : null}
            <Touchable
              aria-expanded={isOpen}
              style={styles.row}
              onPress={() => setOpenTitle(isOpen ? undefined : title)}
            >
              <QVLabel style={styles.title} weight="medium">
                {title}
              </QVLabel>
              <QVIcon colorTheme="gray" name={isOpen ? 'IconChevronUp' : 'IconChevronDown'} size={20} />
            </Touchable>
            <Collapsible collapsed={!isOpen}>
              <QVLabel colorTheme="gray" style={styles.description}>
                {description}
              </QVLabel>
            </Collapsible>
          </View>
        )
      })}
    </QVBottomSheet>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 12 },
  title: { flex: 1 },
  description: { paddingBottom: 16 },
})
