import type { Drawing } from '@app/components/AssetRegistry'
import type { AnyNavigation } from '@app/navigation/params'
import type { Account } from '@app/services/accountTypes'
import type { User } from '@app/services/authTypes'
import type { Shortcut } from '@app/services/shortcutsService'
import type { AppDispatch } from '@app/store/types'

type Id = string | number | null | undefined

/** What a destination needs to be run. */
export type DestinationRequest = {
  /** A shortcut's destination, or one of the few that run something else than a screen. */
  destination?: string
  destination_params?: Record<string, unknown>
  navigation: AnyNavigation
  dispatch: AppDispatch
  /** The account that the action is about: rows hand over the one that they were drawn for. */
  currentAccount?: Partial<Account> | null
  accountInContext?: Partial<Account> | null
  /** Runs before the screen opens. */
  callback?: () => void
  flowId?: Id
  flowUserId?: Id
  userId?: Id
}

/** The name of a kit icon, or a picture. */
export type ActionPicture = string | Drawing | undefined

/** One button of a row, a sheet or a drawer of quick actions. */
export type QuickActionItem = Pick<
  Shortcut,
  'icon' | 'badge' | 'category' | 'order' | 'destination' | 'destination_params'
> & {
  /** Configured actions have none. */
  id?: number
  label: string
  /** Absent counts as enabled. */
  enabled?: boolean
  /** The name of a registered picture, or what gives the picture while drawing. */
  Icon?: string | (() => ActionPicture)
  testID?: string
  /** Opens the drawer of further actions, which must stay open then. */
  opener?: boolean
  onPress?: (request: DestinationRequest) => void
}

/** A favourite as the user's preferences keep it: a shortcut with the label that it had. */
export type StoredFavorite = Omit<QuickActionItem, 'Icon' | 'onPress' | 'testID' | 'opener'> &
  Pick<Shortcut, 'filters'>

/** The codes of the forms that quick actions open. */
export type QuickActionFormCodes = {
  automaticDebit?: string
  scheduledCut?: string
  powerOutageInquiry?: string
  outageInquiryByDate?: string
  socialRateInquiry?: string
  reenrollment?: string
}

/** What the lists of quick actions are built from. */
export type QuickActionContext = {
  navigation: AnyNavigation
  currentAccount?: Account | null
  currentUser?: User | null
  dispatch: AppDispatch
  formCode: QuickActionFormCodes
  shortcuts?: readonly Shortcut[]
  currentScope?: string
  /** The route on which the actions stand, for the analytics. */
  pathname: string
}
