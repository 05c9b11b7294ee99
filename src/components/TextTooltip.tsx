import type { ComponentProps } from 'react'

import { QVLabel, QVTooltip, useTheme } from '@kit'

type Props = Omit<ComponentProps<typeof QVTooltip>, 'content' | 'styles'> & { text?: string | null }

/** Explains its anchor in a text, in the tenant's look. */
export function TextTooltip({ text, ...tooltip }: Props) {
  const { QVTooltip: styles } = useTheme()
  return (
    <QVTooltip
      {...tooltip}
      content={
        <QVLabel colorTheme="light" variant="small">
          {text}
        </QVLabel>
      }
      styles={styles}
    />
  )
}
