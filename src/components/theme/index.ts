// What the kit's components and the screens take from this distributor's look, a section per component or
// screen family. Colours, fonts and sizes are fixed when this loads; the user type adds its own later.
import { COLOR_THEMES, type Palette } from '@kit/theme/colors'
import { moderateHorizontalScale, moderateVerticalScale, verticalScale } from '@kit/utils/scale'

import { passwordIcons } from './passwordIcons'
import { type ColorMap } from './colorMap'
import { AppColors } from './colors'
import {
  BOLD_FONT_FAMILY,
  FONT_FAMILY,
  ITALIC_FONT_FAMILY,
  LIGHT_FONT_FAMILY,
  MEDIUM_BOLD_FONT_FAMILY,
  MEDIUM_FONT_FAMILY,
  SEMI_BOLD_FONT_FAMILY,
} from './fonts'

/**
 * The same object as `AppColors`, not a copy. Each read below takes the value of that moment,
 * though: `colors.primary` goes into a section as a plain string, so a later change to `AppColors`
 * doesn't reach it. That holds for the getter `colors.defaultButtonColor` too, which is read once
 * for the `primary` font variant. A section that should follow the user type has to be changed in
 * `AppTheme` itself.
 */
const colors = AppColors
/**
 * Names of colour themes, handed on as `colorTheme`, `variant` or `type`, where a style would take
 * a colour. They are easily confused with the colours of similar name: `success` is a theme,
 * `colors.success` a colour to paint with. A theme may be paired with a shade: the inactive label
 * of `badgeWithIcon` is `gray` with shade "05". Among the voucher states, `redeemed` is the one
 * that sets a shade and label props of its own and leaves `type` out.
 */
const { accent, dark, error, gray, light, neutral, success, warning } = COLOR_THEMES

/**
 * Shared by three registration steps. `userData` spreads it into a new object to add its bottom
 * margin, while `identityValidation` and `emailValidation` hold this very object. A key added here
 * reaches all three, but a change made in place at run time to the title of one of the latter two
 * shows in the other as well, and not in `userData`.
 */
const registrationTitle = {
  color: colors.dark04,
  fontFamily: MEDIUM_BOLD_FONT_FAMILY,
  fontSize: moderateVerticalScale(20),
}
/**
 * Held as one object by `identityValidation` and `emailValidation`, so a change in place shows in
 * both; `userData` has no subtitle. Its size goes through the same scale function as the title's,
 * from 16 where the title starts from 20. Both are computed once, at load, and don't follow a
 * later change of the window's size.
 */
const registrationSubtitle = {
  color: colors.gray04,
  fontFamily: FONT_FAMILY,
  fontSize: moderateVerticalScale(16),
}

/**
 * The closing `as const` keeps values such as "column-reverse" as literal types, which style
 * properties need, where a plain object would widen them to `string`. It marks the keys readonly
 * for the compiler but freezes nothing, so the theme can still be changed in place at run time.
 * The types below derive from this object: a new section shows up in `AppTheme` and, as an
 * optional one, in `useTheme()`. A section that the kit declares too must also be named in
 * `KitSection`, or its type here would be set against the kit's.
 */
const sections = {
  alert: {
    info: colors.info,
    warning: colors.warning,
    success: colors.success,
    error: colors.error,
  },
  button: { borderWidth: 1, defaultButtonColor: colors.actionNeutral05 },
  colors: {
    appBackgroundColor: '#F6F7F8',
    overlayColor: '#00000066',
    inputBackground: 'transparent',
    effect: 'rgba(0, 0, 0, 0.2)',
    primary: colors.primary,
    primary05: colors.primary05,
    secondary: colors.secondary,
    disabled: colors.midNeutral,
    error: colors.error,
    separatorColor: '#E4E6EA',
  },
  fonts: {
    fontFamily: FONT_FAMILY,
    fontColor: colors.darkNeutral,
    fontDisabledColor: colors.lightNeutral,
    fontSizes: {
      xbig: moderateHorizontalScale(26),
      base: moderateVerticalScale(16),
      medium: moderateVerticalScale(14),
      small: moderateVerticalScale(13),
      xsmall: moderateVerticalScale(10),
    },
    customVariants: {
      thin: { fontFamily: LIGHT_FONT_FAMILY },
      light: { fontFamily: LIGHT_FONT_FAMILY },
      extralight: { fontFamily: LIGHT_FONT_FAMILY },
      regular: { fontFamily: FONT_FAMILY },
      medium: { fontFamily: MEDIUM_FONT_FAMILY },
      mediumBold: { fontFamily: MEDIUM_BOLD_FONT_FAMILY },
      semibold: { fontFamily: SEMI_BOLD_FONT_FAMILY },
      bold: { fontFamily: BOLD_FONT_FAMILY },
      extrabold: { fontFamily: BOLD_FONT_FAMILY },
      black: { fontFamily: BOLD_FONT_FAMILY },
      h1: { fontSize: moderateVerticalScale(30) },
      h2: { fontSize: moderateVerticalScale(24) },
      h3: { fontSize: moderateVerticalScale(22) },
      h4: { fontSize: moderateVerticalScale(18) },
      h5: { fontSize: moderateVerticalScale(16) },
      h6: { fontSize: moderateVerticalScale(14) },
      xsmall: { fontSize: moderateVerticalScale(10) },
      midGray: { color: colors.midNeutral },
      gray: { color: colors.darkNeutral },
      lightGray: { color: colors.lightNeutral },
      italic: { fontFamily: ITALIC_FONT_FAMILY },
      primary: { color: colors.defaultButtonColor },
    },
  },
  modal: { accept: colors.button.defaultButtonColor, cancel: colors.darkGray },
  badge: { backgroundColor: colors.error },
  picker: {
    iconColor: colors.tertiary,
    inputBackgroundColor: colors.actionAccent01,
    buttonBackgroundColor: colors.actionAccent01,
    buttonTextColor: colors.actionAccent05,
    accentColor: colors.actionAccent04,
    trashIconColor: colors.actionNeutral05,
    dark: colors.dark05,
  },
  StepFeedback: {
    title: { fontFamily: SEMI_BOLD_FONT_FAMILY },
    titleLabel: { complete: 'transparent', active: colors.primary, future: 'transparent' },
    stepLabel: { complete: colors.primary, active: colors.white, future: '#677489' },
    activeStep: { backgroundColor: colors.primary },
    completedStep: { backgroundColor: colors.white, borderColor: colors.primary },
    futureStep: { backgroundColor: colors.white, borderColor: '#677489' },
    stepSeparatorComplete: { borderBottomColor: '#118460' },
    checkContainer: { backgroundColor: '#118460' },
    variant: 'default',
  },
  registrationSteps: {
    userData: { title: { ...registrationTitle, marginBottom: verticalScale(20) } },
    identityValidation: { title: registrationTitle, subtitle: registrationSubtitle },
    emailValidation: {
      titleContainer: { marginVertical: 16, margin: verticalScale(20) },
      title: registrationTitle,
      subtitle: registrationSubtitle,
      buttonsContainer: { flexDirection: 'column-reverse', justifyContent: 'space-between', flex: 1 },
    },
  },
  QVPasswordField: {
    validation: {
      validationPassedColor: '#107F5C',
      validationFailedColor: '#D40A28',
      iconSize: 20,
      noValueColor: '#677489',
    },
    ErrorMessage: { color: '#936115', iconSize: 20, label: { paddingRight: 20 } },
    container: { errorsContainer: { borderTopColor: '#936115' } },
    passwordIcons,
  },
  QVWorkflowContainer: { titleProps: {} },
  progressBar: {
    progressBar: { backgroundColor: colors.identitySolidTone1 },
    barContainer: { backgroundColor: colors.light04 },
  },
  notificationsConfig: {
    notificationOption: {
      container: {
        flexDirection: 'row',
        alignItems: 'flex-start',
        justifyContent: 'space-between',
        width: '100%',
      },
      textContainer: { justifyContent: 'flex-start', borderRadius: 0, width: '70%' },
      switch: { alignSelf: 'flex-start' },
      onSwitchContainer: { borderColor: colors.primary, borderWidth: 1 },
      offSwitchContainer: { borderColor: colors.midNeutral, borderWidth: 1 },
    },
    byAccountsNotification: { iconBackgroundColor: 'transparent' },
    manageAccount: { backgroundColor: 'transparent' },
  },
  switch: {
    container: { onColor: colors.actionAccent04 },
    thumb: { onColor: colors.light01, offColor: colors.light01 },
  },
  badgeWithIcon: {
    active: { backgroundColor: colors.semanticSuccess01 },
    inactive: { backgroundColor: colors.light04 },
    icon: { marginRight: 8 },
    innerContainer: { borderRadius: 4, paddingHorizontal: 8 },
    labelActive: { colorTheme: success },
    labelInactive: { colorTheme: gray, shade: '05' },
  },
  accountCollapsibleHeader: {
    container: {
      backgroundColor: colors.primary,
      borderBottomLeftRadius: 0,
      borderBottomRightRadius: 0,
      marginBottom: verticalScale(5),
    },
  },
  simpleAccountItem: { arrowTouchable: { backgroundColor: colors.transparent } },
  manageEbillWorkflow: { ConfirmEmailTable: { header: { backgroundColor: colors.actionNeutral04 } } },
  formAccountSelector: {
    backgroundColor: colors.white,
    labelProps: {
      title: { colorTheme: accent, weight: 'bold' },
      subtitle: { colorTheme: accent },
      arrowTouchable: { backgroundColor: '#E5ECF0', color: colors.primary },
    },
  },
  maintenance: {
    imageProps: { resizeMode: 'contain', marginBottom: verticalScale(45) },
    linkImageProps: { resizeMode: 'contain', flex: 1, aspectRatio: 1 },
    containerProps: { paddingHorizontal: 24 },
  },
  newProcedure: {
    iconBackgroundStyle: { backgroundColor: '#E6EEF5' },
    backgroundProps: { backgroundColor: colors.background.formsBackground },
  },
  barChart: { gridProps: { stroke: colors.light05, strokeWidth: '1', strokeDasharray: '8' } },
  accountSelectionList: {
    accountItem: { activeCircle: colors.actionAccent04, container: colors.actionAccent01 },
  },
  paymentPlan: {
    paymentPlanScreen: {
      accountSelector: { backgroundColor: colors.actionNeutral05 },
      accountSelectorLabelProps: {
        title: { colorTheme: light, h2: true, mediumBold: true },
        subtitle: { colorTheme: light },
        arrowTouchable: { backgroundColor: colors.actionNeutral01, color: colors.actionNeutral05 },
      },
      container: { backgroundColor: colors.light02 },
      failureIconAndLabel: { flexDirection: 'column' },
      failureContainer: { backgroundColor: colors.light02 },
    },
    paymentPlanCard: {
      elevation: 5,
      touchable: { justifyContent: 'space-between' },
      paymentPlanCard: { borderRadius: 10 },
      amountWithSuperIndex: true,
      viewDetail: { colorTheme: neutral },
    },
    paymentPlanDetail: {
      installment: {
        paymentBadge: {
          icon: { activeColor: colors.success, inactiveColor: colors.midNeutral },
          labelInactive: { colorTheme: neutral },
          labelActive: { colorTheme: success },
          inactive: { backgroundColor: colors.light02 },
        },
      },
    },
  },
  QVTooltip: {
    tooltip: { backgroundColor: colors.dark05 },
    arrow: { borderBottomColor: colors.dark05 },
  },
  tabBar: {
    container: {
      flexDirection: 'row',
      justifyContent: 'space-around',
      width: '100%',
      borderTopLeftRadius: verticalScale(12),
      borderTopRightRadius: verticalScale(12),
      backgroundColor: colors.white,
      shadowColor: colors.black,
      shadowOffset: { width: 0, height: 7 },
      shadowOpacity: 0.41,
      shadowRadius: 9.11,
      elevation: 14,
    },
  },
  cardAlert: {
    container: { borderRadius: 20 },
    buttonInterruption: {
      alignSelf: 'flex-end',
      flexDirection: 'column',
      borderWidth: 1,
      borderColor: colors.white,
      borderRadius: 19,
      height: moderateHorizontalScale(40),
      marginVertical: moderateVerticalScale(10),
      marginRight: moderateHorizontalScale(15),
    },
  },
  ArrowButton: {
    backgroundlessDashboard: {
      title: { colorTheme: dark },
      subtitle: { colorTheme: dark },
      arrowTouchable: { backgroundColor: colors.actionNeutral01 },
    },
  },
  topbar: { notificationBell: { fill: '#FFFFFF' } },
  NotificationBadge: { backgroundColor: '#E80C2C', borderColor: '#E80C2C' },
  lastReadingInput: {
    meterReading: {
      backgroundColor: colors.primary,
      reading: { digit: { backgroundColor: colors.tertiary10 } },
    },
  },
  consumptionProjection: {
    billingProjectionDetail: {
      itemTitleProps: {
        unselectedBackgroundColor: colors.light02,
        selectedBackgroundColor: colors.primary10,
      },
      projectionDetail: {
        unselectedBackgroundColor: colors.lightGray,
        selectedBackgroundColor: colors.primary,
      },
    },
  },
  consumptionSimulator: {
    periodConsumptionSelection: { selectedBackgroundColor: colors.primary },
    applianceSelection: { applianceCounter: { backgroundColor: colors.primary } },
    applianceLoad: {
      tooltipColor: colors.primary,
      buttonBackgroundColor: colors.primary,
      load: {
        borderColor: colors.primary,
        selectedBackgroundColor: colors.primary25,
        selectedBorderColor: '#024BAC',
        unselectedBorderColor: colors.primary,
      },
    },
    categoryEdition: {
      loadType: {
        addition: {
          backgroundColor: colors.semanticSuccess01,
          labelProps: { color: colors.semanticSuccess05 },
        },
        subtraction: {
          backgroundColor: colors.actionError01,
          labelProps: { color: colors.actionError05 },
        },
      },
    },
  },
  noAccountsLayout: {
    innerContainer: { backgroundColor: colors.white },
    outerContainer: { backgroundColor: colors.white },
  },
  auth: {
    authOptions: {
      variant: 'shortcut',
      options: {
        facebook: { colorTheme: dark },
        outlook: { colorTheme: dark },
        google: { colorTheme: light },
        apple: { colorTheme: dark },
      },
    },
  },
  passwordTooltip: {
    tooltip: { backgroundColor: colors.dark05 },
    arrowTouchable: { backgroundColor: colors.transparent, borderBottomColor: colors.dark05 },
    labelProps: { withMarkdown: true, colorTheme: light, variant: 'xsmall' },
  },
  smartConsumption: { tabBar: { backgroundColor: colors.primary, label: { colorTheme: light } } },
  appUpdate: { headerContainer: { backgroundColor: colors.actionNeutral05 } },
  digitalVouchers: {
    status: {
      available: { variant: success, type: success },
      on_transfer: { variant: accent, type: accent },
      transferred: { variant: warning, type: warning },
      expired: { variant: error, type: error },
      redeemed: { variant: light, shade: '04', labelProps: { colorTheme: gray, shade: '05' } },
    },
  },
  quickAction: { gradientColor1: colors.identitySolidTone1, gradientColor2: colors.actionNeutral05 },
  entitlementPlaceholder: {
    crownColor: '#FF9500',
    separatorTopColor: '#072531',
    separatorBottomColor: '#CCEDF9',
  },
  QVStepper: {
    activeStepContainer: { backgroundColor: colors.actionAccent04 },
    completeStepContainer: { backgroundColor: colors.actionAccent04 },
    coloredProgress: { backgroundColor: colors.actionAccent04 },
    completeStepInnerContainer: { backgroundColor: colors.actionAccent04 },
    stepInnerContainer: { backgroundColor: colors.light05 },
    connector: { backgroundColor: colors.light05 },
    stepContainer: { backgroundColor: colors.light03 },
  },
  QVHeader: {
    helpTextColor: gray,
    requiredFieldInfoColor: gray,
    subtitleColor: gray,
    taglineColor: gray,
  },
} as const

/** Sections that the kit reads too; it has types of its own for them. */
type KitSection =
  | 'QVHeader'
  | 'QVPasswordField'
  | 'QVStepper'
  | 'QVTooltip'
  | 'QVWorkflowContainer'
  | 'StepFeedback'
  | 'alert'
  | 'badge'
  | 'button'
  | 'colors'
  | 'fonts'
  | 'modal'
  | 'picker'
  | 'progressBar'
  | 'switch'

/** The app's own sections; the last ones are read by screens, though this distributor sets none of them. */
type AppSections = Partial<Omit<typeof sections, KitSection>> & {
  /**
   * Written by hand because `sections` has no such key to derive a type from. Every level is
   * optional, so a reader needs `addressBadge?.labelProps?.colorTheme` and a fallback for
   * undefined. The key exists on the kit's theme type alone: `AppTheme` is typed from `sections`
   * and `Completion`, which don't have it.
   */
  addressBadge?: { labelProps?: { colorTheme?: string } }
  /**
   * Should `sections` gain an `avatarProfile`, its derived type is intersected with this one. A
   * `textColor` of "#FFFFFF" would fit, as a literal is a `string`; a number would not.
   */
  avatarProfile?: { textColor?: string }
}

/**
 * Merges into the kit's own interface, so the path must be the module that declares `KitTheme`;
 * another path would leave that interface as it was. This is type information only and puts
 * nothing into the theme at run time. `Partial` makes each section optional but goes one level
 * deep: a screen writes `theme.tabBar?.container.flexDirection`, with a check on the section and
 * none on what lies inside it.
 */
declare module '@kit/theme/types' {
  // Screens find the app's own sections in `useTheme()`.
  interface KitTheme extends AppSections {}
}

/** What the app adds to the theme once it knows the user's type. */
type Completion = {
  /**
   * Optional, as is `componentsProps`, because `sections` has neither when it is assigned to
   * `AppTheme` below. Until the completion has run, both read as undefined, so code that may run
   * earlier has to allow for that.
   */
  Palette?: Palette
  /**
   * Two levels of names: a component's, then a prop's. The values are `unknown`, so whoever reads
   * one must narrow it before use, and the compiler won't notice a prop of the wrong type being
   * put in.
   */
  componentsProps?: Record<string, Record<string, unknown>>
  /**
   * Required, since `sections` already has a `colors` object. The intersection keeps its own keys,
   * such as `appBackgroundColor`, as certain, while names that come from the colour map alone,
   * such as `dark05`, may be undefined. This object is separate from `AppColors` and holds values
   * copied at load, some under another name: `disabled` is the map's `midNeutral`. A new look
   * therefore has to be written to both objects to show in both.
   */
  colors: Partial<ColorMap>
}

/** The one theme. It is completed and changed in place, so a part that imported it sees the current look. */
export const AppTheme: typeof sections & Completion = sections
