/*
 * Shows the introduction to a step in a modal until the customer accepts or closes it.
 */
import { useState } from 'react'
import { ScrollView, useWindowDimensions } from 'react-native'

import { t } from '@app/i18n'
import { QVLabel, QVModal } from '@kit'

/** What the backend has to say before a step is answered, as Markdown. */
export function StepIntro({ text, title }: { text?: string; title?: string }) {
  const { height } = useWindowDimensions()
  // Nothing sets this back to true, so a closed intro returns only with a new mount. Text that
  // arrives late still opens it, since visibility also waits for `text`.
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(false)
  return (
    <QVModal
      disableTouchable
      acceptButton={{ text: t('App:accept'), onPress: close }}
      title={title}
      visible={isOpen && Boolean(text)}
      onRequestClose={close}
    >
      <ScrollView bounces={false} style={{ maxHeight: height / 2 }}>
        <QVLabel withMarkdown>{text}</QVLabel>
      </ScrollView>
    </QVModal>
  )
}
