import { memo, useCallback } from 'react'

import { QVCheckBox, type QVCheckBoxProps } from '@kit/QVCheckBox'

import type { CheckOption } from './selection'

type Props = Pick<
  QVCheckBoxProps,
  'dataTestId' | 'disabled' | 'isSimple' | 'reversed' | 'spacing' | 'style' | 'variant'
> & {
  isTicked: boolean
  onPress(value: unknown): void
  option: CheckOption
}

/** One option of a check list; it draws again only when something about it changes. */
export const CheckListRow = memo(function CheckListRow({ isTicked, onPress, option, ...look }: Props) {
  const { label, value } = option
  const press = useCallback(() => onPress(value), [onPress, value])
  return <QVCheckBox {...look} onChange={press} title={label} value={isTicked} />
})
