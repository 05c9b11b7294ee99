/*
 * Assembles the field from the floating label, the text input, the bottom line, the tooltip and
 * the caption. It holds the focus and two measurements: the input reports its height and the root
 * its width, and both go to the label, which needs them to find its place and its greatest width.
 * Looks are layered the same way in each container: built-in styles first, then the theme's, then
 * the caller's.
 */
import { useState } from 'react'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'

import { CaptionLabel } from '@kit/CaptionLabel'
import { Icon } from '@kit/Icon'
import { QVLabel } from '@kit/QVLabel'
import { QVTooltip } from '@kit/QVTooltip'
import { useTheme } from '@kit/theme'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { BaseInput } from './BaseInput'
import { InputBottomBorder } from './InputBottomBorder'
import { InputLabel } from './InputLabel'
import { CONTAINER_PADDINGS, getFrame } from './looks'
import type { TextInputV0Props } from './types'

export type { TextInputV0Props } from './types'

/** The earlier text field, whose label floats up out of the text. */
export function TextInputV0({
  borderless = false,
  captionLabel,
  configuration,
  controlledFocus = false,
  errorTextProps,
  labelBackgroundColor,
  labelBackgroundColorDisabled,
  onBlur,
  onFocus,
  tooltip,
  tooltipIconProps,
  tooltipProps,
  variant = 'standard',
  ...input
}: TextInputV0Props) {
  // These stay in input as well, so BaseInput still receives them through the spread; here they
  // are only read.
  const { dataTestId, disabled = false, error, label, multiline, select, styles: given, value } = input
  const theme = useTheme()
  // A select field takes the theme's QVSelect look whole when there is one for this variant. The
  // two looks are not merged.
  const look = (select && theme.QVSelect?.[variant]) || theme.QVTextInput?.[variant]
  const [hasFocus, setHasFocus] = useState(false)
  // Stays 0 until the first layout, and the label is transparent for that long.
  const [inputHeight, setInputHeight] = useState(0)
  const [rootWidth, setRootWidth] = useState(0)

  // controlledFocus can only add the focused look. Passing false doesn't hide a real focus.
  const focused = hasFocus || controlledFocus
  // Text and a plain true both count as an error, while null and an empty text don't.
  const state = { disabled, error: !!error, focused }
  const isOutlined = variant === 'outlined'

  const measureRoot = ({ nativeEvent }: LayoutChangeEvent) => setRootWidth(nativeEvent.layout.width)
  // Measures the text input with its padding, not the whole row, because the label's positions are
  // fractions of that height. A multiline input that grows moves its resting label along.
  const measureInput = ({ nativeEvent }: LayoutChangeEvent) => setInputHeight(nativeEvent.layout.height)

  // Later entries in a style list win, so the caller's styles override the theme's and those
  // override the defaults. The outlined variant draws its frame on the inner box and gets no
  // bottom line; for the others borderless simply leaves that line out.
  return (
    <View
      onLayout={measureRoot}
      style={[styles.root, isOutlined && styles.outlinedRoot, look?.root, given?.container]}
    >
      <View
        style={[
          styles.row,
          (variant === 'standard' || multiline) && styles.atBottom,
          look?.innerContainer,
          given?.innerContainer,
        ]}
      >
        <View style={styles.column}>
          <View
            style={[
              styles.box,
              { paddingRight: CONTAINER_PADDINGS[variant].right },
              styles[variant],
              isOutlined && getFrame(theme, look, state, borderless),
              look?.container,
              isOutlined && disabled && look?.containerDisabled,
              given?.inputContainer,
            ]}
          >
            {label ? (
              <InputLabel
                {...state}
                dataTestId={partTestId(dataTestId, 'inputLabel')}
                inputHeight={inputHeight}
                labelBackgroundColor={labelBackgroundColor}
                labelBackgroundColorDisabled={labelBackgroundColorDisabled}
                overflowControl={configuration?.overflowControl}
                rootWidth={rootWidth}
                value={value}
                variant={variant}
              >
                {label}
              </InputLabel>
            ) : null}
            <BaseInput
              {...input}
              focused={focused}
              look={look}
              onBlur={(event) => {
                // BaseInput calls this for the blur and also for the end of editing. Clearing the
                // flag twice changes nothing, but the owner's onBlur is handed each of these
                // events.
                setHasFocus(false)
                onBlur?.(event)
              }}
              onFocus={(event) => {
                // This handler reaches the platform's input through BaseInput's spread of
                // remaining properties. The flag is set before the owner's handler runs, and the
                // owner can't replace it by passing onFocus.
                setHasFocus(true)
                onFocus?.(event)
              }}
              onMeasure={measureInput}
              variant={variant}
            />
          </View>
          {isOutlined || borderless ? null : (
            <InputBottomBorder error={!!error} focused={focused} value={value} variant={variant} />
          )}
        </View>
        {tooltip ? (
          <View style={[styles.help, variant === 'standard' && styles.standardHelp]}>
            <QVTooltip
              content={<QVLabel>{tooltip}</QVLabel>}
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.tooltip)}
              position="left"
              {...tooltipProps}
            >
              <Icon
                color={look?.tooltip?.color}
                name="questioncircleo"
                size={25}
                type="antdesign"
                {...tooltipIconProps}
              />
            </QVTooltip>
          </View>
        ) : null}
      </View>
      <CaptionLabel
        color={theme.colors.primary}
        dataTestId={partTestId(dataTestId, 'captionLabel')}
        error={error || undefined}
        errorColor={theme.colors.error}
        style={[look?.errorLabel, given?.errorLabel]}
        textProps={errorTextProps}
      >
        {captionLabel}
      </CaptionLabel>
    </View>
  )
}

/**
 * The keys filled, standard and outlined are looked up as styles[variant], so they have to match
 * the Variant type.
 */
const styles = StyleSheet.create({
  root: { width: '100%' },
  outlinedRoot: { marginTop: 5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  atBottom: { alignItems: 'flex-end' },
  column: { flex: 1 },
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', width: '100%' },
  filled: { backgroundColor: '#E0E0E0', borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  standard: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  outlined: { backgroundColor: 'transparent', borderRadius: 4 },
  help: { marginLeft: 10, justifyContent: 'center' },
  standardHelp: { paddingBottom: 6 },
})
