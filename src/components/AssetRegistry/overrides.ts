/*
 * Holds two sets of pictures in one shape: the default set, which is merged over the base map when
 * the registry is built, and the premium set, which can be merged over that in place. Merging goes
 * entry by entry and removes nothing, so an entry that just one set names keeps its last value
 * when the other set is applied. The form helpers wrap each pictogram in a component that reads
 * its data on drawing, which keeps building both sets cheap.
 */
import { ornaments } from '@app/assets/art/ornaments'

import { type Drawing } from './drawing'
import { art, line, ring, solid } from './forms'
import { image, type ImageHandle } from './image'

/** Pictures that a user type may bring or replace: a drawing, or the name of an icon of the kit. */
type Icon = Drawing | string

/**
 * Fields without a question mark must be in both sets, so a switch in either direction replaces
 * them. Optional fields and the open records may differ from set to set.
 */
type UserTypePictures = {
  /**
   * Drawings only, no icon names. A key may be missing, so a lookup has to allow for undefined:
   * Procedures is in the premium set alone, SOSRecharge in the default one.
   */
  Dashboard: { quickActions: Record<string, Drawing | undefined> }
  /**
   * Each source goes through image, so that a source given as an object is merged as one value and
   * not field by field. UtilityIcon comes with the default set and KalvexIcon with the premium
   * one; once merged, either stays, so its presence does not tell which user type is active.
   */
  topBar: { background: ImageHandle; UtilityIcon?: ImageHandle; KalvexIcon?: ImageHandle }
  Profile: {
    LogOutIcon: Icon
    /**
     * The same key can change its kind between the sets: NewAccount is the name 'IconSquarePlus'
     * by default and a ring drawing for premium. Whoever draws it has to tell a string from a
     * component each time.
     */
    quickActions: Record<string, Icon | undefined>
    /**
     * Both sets give names of kit icons here, though a drawing would be accepted too.
     */
    actions: Record<string, Icon | undefined>
  }
  /**
   * The nine keys are spelled out, so the compiler refuses a set that leaves one out; with the
   * open records above, a forgotten key goes unnoticed and the other set's picture would remain
   * after a switch.
   */
  Footer: Record<
    | 'ConsumptionFocused'
    | 'HomeFocused'
    | 'ProfileFocused'
    | 'Shortcuts'
    | 'ShortcutsFocused'
    | 'ShortcutsPressed'
    | 'CustomerSupportFocused'
    | 'ProcedureFocused'
    | 'OrdersFocused',
    Drawing
  >
}

/** This distributor's own pictures, which are also those of a user without premium. */
export const overrides: UserTypePictures = {
  Dashboard: {
    quickActions: {
      AdvanceDeposit: ring('pig-money'),
      PaymentPlan: ring('calendar-dollar'),
      CustomerSupport: ring('headset'),
      DigitalBill: ring('receipt'),
      Debit: ring('credit-card'),
      MyTurns: ring('calendar-user'),
      Inquiries: ring('zoom-question'),
      AccountExecutive: ring('user-star'),
      SOSRecharge: ring('bolt'),
      sentInvoice: ring('send'),
      TechnicalServiceIcon: ring('tool'),
    },
  },
  topBar: {
    background: image(require('@app/assets/TopBar/default/background-default.png')),
    UtilityIcon: image(require('@app/assets/TopBar/default/utilityIcon.png')),
  },
  Profile: {
    LogOutIcon: 'IconLogout',
    quickActions: {
      IconFire: ring('flame'),
      NewAccount: 'IconSquarePlus',
      RecentActivity: ring('history'),
      DelegateAccount: ring('user-share'),
    },
    actions: {
      UserIcon: 'IconUser',
      BellRingingIcon: 'IconBell',
      Danger: 'IconAlertTriangle',
      QuestionMark: 'IconQuestionMark',
      SmartBill: 'IconReceipt',
      PhoneCallIcon: 'IconPhone',
      OfficeIcon: 'IconBuilding',
      EnergyIcon: 'IconBulb',
      AboutUs: 'IconInfoCircle',
      PaymentMethods: 'IconReceipt2',
      TechnicalServiceIcon: 'EnergyIconTruck',
    },
  },
  Footer: {
    ConsumptionFocused: solid('chart-histogram-solid', 'accent'),
    HomeFocused: solid('home-filled', 'accent'),
    ProfileFocused: solid('user-filled', 'accent'),
    Shortcuts: art(() => ornaments.shortcuts),
    ShortcutsFocused: art(() => ornaments.shortcutsFocused),
    ShortcutsPressed: art(() => ornaments.shortcutsPressed),
    CustomerSupportFocused: line('headset', 'accent'),
    ProcedureFocused: solid('file-text-filled', 'accent'),
    OrdersFocused: solid('package-solid', 'accent'),
  },
}

/** What a premium user sees in their place. */
export const premiumPictures: UserTypePictures = {
  Dashboard: {
    quickActions: {
      Procedures: ring('file-pencil', 'premium'),
      Debit: ring('credit-card', 'premium'),
      EBill: ring('mail-check', 'premium'),
      DigitalBill: ring('receipt', 'premium'),
      PaymentPlan: ring('calendar-dollar', 'premium'),
      Inquiries: ring('zoom-question', 'premium'),
      AccountExecutive: ring('user-star', 'premium'),
      ScheduledCut: ring('plug-off', 'premium'),
      Consumption: ring('chart-histogram', 'premium'),
    },
  },
  topBar: {
    background: image(require('@app/assets/TopBar/premium/background-premium.png')),
    KalvexIcon: image(require('@app/assets/TopBar/premium/utilityIcon.png')),
  },
  Profile: {
    LogOutIcon: 'IconLogout',
    quickActions: {
      DelegateAccount: ring('user-share', 'premium'),
      Grouping: ring('folders', 'premium'),
      NewAccount: ring('square-plus', 'premium'),
      NewNis: ring('home-plus', 'premium'),
      RecentActivity: ring('history', 'premium'),
    },
    actions: {
      Adjustments: 'IconAdjustmentsHorizontal',
      UserIcon: 'IconUser',
      PhoneCallIcon: 'IconPhoneCall',
      SmartBill: 'IconFileDescription',
      BellRingingIcon: 'IconBellRinging',
      FilesIcon: 'IconFiles',
      TechnicalServiceIcon: 'EnergyIconTruck',
    },
  },
  Footer: {
    ConsumptionFocused: solid('chart-histogram-solid', 'royal'),
    HomeFocused: solid('home-filled', 'royal'),
    ProfileFocused: solid('user-filled', 'royal'),
    Shortcuts: art(() => ornaments.shortcutsPremium),
    ShortcutsFocused: art(() => ornaments.shortcutsPremiumFocused),
    ShortcutsPressed: art(() => ornaments.shortcutsPremiumPressed),
    CustomerSupportFocused: line('headset', 'royal'),
    ProcedureFocused: solid('file-text-filled', 'royal'),
    OrdersFocused: solid('package-solid', 'royal'),
  },
}
