/*
 * Shows a password's rules as a checklist, with a box of error texts beneath it. Each render tests
 * the current `value` through `testRules`, which leaves out rules that don't compile. A rule with
 * a `requirement` becomes a row whose state picks its icon and colour; one without shows its
 * `error` while it fails and `shouldShowError` is set. Theme icons come first, and a plain glyph
 * stands in where the theme has none.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { Icon } from '@kit/Icon'
import { Label } from '@kit/Label'
import { useTheme } from '@kit/theme'
import { moderateVerticalScale } from '@kit/utils/scale'

import { testRules } from './rules'
import type { PasswordRule, RuleStyles } from './types'

const ICON_SIZE = 20

/**
 * `icon` is a key of the theme's `passwordIcons` and of the styles around the icon, `color` a key
 * of the theme's `validation`. Both have to match the names in `types.ts`; `glyph` is what `Icon`
 * draws without a theme icon.
 */
const STATES = {
  pass: { icon: 'ValidationPassedIcon', glyph: 'check-circle', color: 'validationPassedColor' },
  fail: { icon: 'ValidationFailedIcon', glyph: 'cancel', color: 'validationFailedColor' },
  noValue: { icon: 'NoValueIcon', glyph: 'fiber-manual-record', color: 'noValueColor' },
} as const

export type ValidationStyles = { errorsContainer?: StyleProp<ViewStyle>; validation?: RuleStyles }

type Props = {
  disabled: boolean
  rules: readonly PasswordRule[]
  shouldShowError: boolean
  style?: ValidationStyles
  value: string
}

/** The live list of what a password must hold. */
export function PasswordValidations({ disabled, rules, shouldShowError, style, value }: Props) {
  const theme = useTheme().QVPasswordField
  const tested = testRules(rules, value)
  // A rule with a requirement shows its failure in its own row, so its `error`, if it has one, is
  // not listed.
  const failedErrors = tested.filter(({ passes, requirement }) => !requirement && !passes)
  // An empty field is not judged at first, so its rows are neutral. Once errors are due, an empty
  // value counts as tested: a rule such as `\d` goes from 'noValue' to 'fail'. A disabled field
  // that is empty stays neutral.
  const isTested = !!value || (shouldShowError && !disabled)

  return (
    <View style={styles.list}>
      {tested.map(({ passes, requirement }, index) =>
        requirement ? (
          <Validation
            key={index}
            requirement={requirement}
            state={isTested ? (passes ? 'pass' : 'fail') : 'noValue'}
            style={style?.validation}
          />
        ) : null,
      )}
      {shouldShowError && failedErrors.length ? (
        <View style={[styles.errors, theme?.container?.errorsContainer, style?.errorsContainer]}>
          {failedErrors.map(({ error }, index) => (
            <ErrorMessage key={index}>{error}</ErrorMessage>
          ))}
        </View>
      ) : null}
    </View>
  )
}

type ValidationProps = { requirement: string; state: keyof typeof STATES; style?: RuleStyles }

function Validation({ requirement, state, style }: ValidationProps) {
  const theme = useTheme().QVPasswordField
  const own = theme?.validation
  const { color: colorName, glyph, icon } = STATES[state]
  const size = own?.iconSize ?? ICON_SIZE
  // Colours the label and the glyph; `ThemeIcon` is given a size but no colour.
  const color = own?.[colorName]
  const ThemeIcon = theme?.passwordIcons?.[icon]

  return (
    <View style={[styles.row, own?.container, style?.container]}>
      <View style={[own?.[icon], style?.[icon]]}>
        {ThemeIcon ? (
          <ThemeIcon height={size} width={size} />
        ) : (
          <Icon color={color} name={glyph} size={size} />
        )}
      </View>
      <Label
        color={color}
        style={[styles.requirement, own?.label, style?.label]}
        {...own?.validationLabelProps}
      >
        {requirement}
      </Label>
    </View>
  )
}

function ErrorMessage({ children }: { children?: string }) {
  const theme = useTheme().QVPasswordField
  const own = theme?.ErrorMessage
  // The size comes from `validation`, as the theme's `ErrorMessage` has none of its own.
  const size = theme?.validation?.iconSize ?? ICON_SIZE
  const ThemeIcon = theme?.passwordIcons?.ErrorIcon

  return (
    <View style={[styles.row, own?.container]}>
      {ThemeIcon ? (
        <ThemeIcon height={size} width={size} />
      ) : (
        <Icon color={own?.color} name="info" size={size} />
      )}
      <Label color={own?.color} style={[styles.error, own?.label]} {...own?.errorLabelProps}>
        {children}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: moderateVerticalScale(8) },
  row: { flexDirection: 'row', alignItems: 'center' },
  requirement: { marginLeft: 10, marginBottom: 8 },
  errors: { borderTopWidth: 1, marginTop: 15, paddingTop: 10 },
  error: { marginLeft: 10, marginTop: -1 },
})
