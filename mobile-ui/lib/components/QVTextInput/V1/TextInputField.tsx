/*
 * Turns plain properties such as an icon, a prefix or a tooltip into the two adornment lists that
 * the base input field takes. Whatever isn't needed for that, such as `error`, `editable` and
 * `style`, passes through unchanged in `box`, and `inputRef` becomes the base field's ref.
 */
import type { ReactElement, Ref } from 'react'

import {
  QVBaseInputField,
  type ActionProps,
  type AdornmentSpec,
  type IconSource,
  type InputFieldHandle,
  type InputStyle,
  type SharedInputProps,
  type TooltipProps,
} from '@kit/QVBaseInputField'

export type TextInputFieldProps = SharedInputProps & {
  action?: ActionProps
  editable?: boolean
  error?: string | boolean | null
  inputRef?: Ref<InputFieldHandle>
  LeftIcon?: IconSource
  prefix?: string
  RightIcon?: IconSource
  style?: InputStyle
  suffix?: string
  /** A text, or a picture that explains more than one. */
  tooltip?: string | ReactElement
  tooltipProps?: TooltipProps
}

/** Fills the places before and after the text from plain properties. */
export function TextInputField({
  action,
  disabled,
  inputRef,
  LeftIcon,
  prefix,
  readOnly,
  RightIcon,
  suffix,
  tooltip,
  tooltipProps,
  ...box
}: TextInputFieldProps) {
  // Both lists keep their length and order whatever is set, so the base field also receives
  // entries whose properties are undefined.
  const leftAdornments: AdornmentSpec[] = [
    { name: 'Icon', props: { Icon: LeftIcon } },
    { name: 'Prefix', props: { text: prefix } },
  ]
  const rightAdornments: AdornmentSpec[] = [
    { name: 'Suffix', props: { text: suffix } },
    { name: 'Icon', props: { Icon: RightIcon, changeOnError: true } },
    { name: 'Action', props: { action } },
    { name: 'Tooltip', props: { tooltip, tooltipProps } },
  ]

  // `readOnly` wins over `disabled`: with both set, the base field gets `disabled` as false and
  // `readOnly` as true.
  return (
    <QVBaseInputField
      {...box}
      disabled={disabled && !readOnly}
      leftAdornments={leftAdornments}
      readOnly={readOnly}
      ref={inputRef}
      rightAdornments={rightAdornments}
    />
  )
}
