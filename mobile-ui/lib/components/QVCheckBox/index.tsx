/*
 * Draws a tick box, or a bare check mark, with a title and an optional error message, the whole of
 * it pressable. It holds no state: a press or the space bar goes through `press`, which reports
 * the opposite of the current value, and the mark changes when the owner passes that value back.
 * `getStyles` derives the look from the same state that is announced to screen readers.
 */
import { memo, useId, useMemo } from 'react'
import { Pressable, View } from 'react-native'

import { describeField } from '@kit/QVBaseInputField/describeField'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { toSpokenText } from '@kit/QVFieldLabel/markdown'
import { QVIcon } from '@kit/QVIcon'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'
import { useTheme } from '@kit/theme'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { pressWithSpace } from './pressWithSpace'
import { getStyles, styles } from './styles'
import type { QVCheckBoxProps } from './types'

export { BUTTON_VARIANT, SPACING } from './styles'
export type { QVCheckBoxProps } from './types'

export const CHECKED_ICON = 'IconCheck'
export const INDETERMINATE_ICON = 'IconMinus'

/**
 * Fills the box exactly: 20 wide less a border of 2 on each side.
 */
const ICON_SIZE = 16
/**
 * The row is at least 32 high, so 6 above and below make a target of 44.
 */
const TOUCH_MARGIN = { top: 6, bottom: 6 }

/** One yes or no, with its title. */
export const QVCheckBox = memo(function QVCheckBox({
  CustomTitleComponent,
  dataTestId,
  disabled = false,
  error,
  indeterminate = false,
  isSimple = false,
  onChange,
  required = false,
  reversed = false,
  spacing,
  style,
  title,
  value,
  variant,
  withMarkdown,
}: QVCheckBoxProps) {
  const theme = useTheme()
  // Given to both `describeField` and the validation message, so the two share one id. An `error`
  // of true colours the box but shows no message.
  const messageId = useId()
  // The value may be text from a form: empty text and null are not ticked, any other text is.
  const isTicked = !!value
  // All that `getStyles` reads has to be in the dependency list, or the box would keep an outdated
  // look.
  const look = useMemo(
    () => getStyles(theme, { error, indeterminate, reversed, spacing, value: isTicked, variant }),
    [theme, error, indeterminate, reversed, spacing, isTicked, variant],
  )
  // Indeterminate wins over ticked. The bare mark does not use this: it always draws the check and
  // hides it by opacity, so the title does not move when it is ticked.
  const boxIcon = indeterminate ? INDETERMINATE_ICON : isTicked && CHECKED_ICON

  // The check for `disabled` is needed here because the space bar calls this function directly,
  // past the Pressable's own `disabled`. An indeterminate box with a false value reports true.
  const press = () => {
    if (!disabled) onChange?.(!isTicked)
  }

  return (
    <Pressable
      {...pressWithSpace(press)}
      {...describeField({ error, label: toSpokenText(title), messageId, required })}
      accessibilityRole="checkbox"
      aria-checked={indeterminate ? 'mixed' : isTicked}
      disabled={disabled}
      hitSlop={TOUCH_MARGIN}
      onPress={press}
      style={[styles.target, look.target]}
      testID={dataTestId}
    >
      <View style={styles.column}>
        <View style={[styles.row, reversed && styles.reversed, disabled && styles.disabled, style?.root]}>
          {isSimple ? (
            <QVIcon
              colorTheme="accent"
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
              name={CHECKED_ICON}
              shade="04"
              style={[look.simpleMark, !isTicked && styles.unseen]}
            />
          ) : (
            <View style={look.markArea}>
              <View style={look.box} testID={partTestId(dataTestId, 'checkbox')}>
                {boxIcon ? (
                  <QVIcon
                    colorTheme="light"
                    dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
                    name={boxIcon}
                    size={ICON_SIZE}
                  />
                ) : null}
              </View>
            </View>
          )}
          <View style={[styles.title, style?.title]}>
            <QVFieldLabel
              colorTheme={look.titleColorTheme}
              CustomTitleComponent={CustomTitleComponent}
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
              required={required}
              withMarkdown={withMarkdown}
            >
              {title}
            </QVFieldLabel>
          </View>
        </View>
        {error && typeof error === 'string' ? (
          <QVValidation
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.validation)}
            id={messageId}
            validationData={formatErrorToValidation(error)}
          />
        ) : null}
      </View>
    </Pressable>
  )
})
