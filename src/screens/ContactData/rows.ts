/** What the screen lists; the tenant configuration chooses and orders the rows. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'

import { type ModalStatus, modalOptionsStatus } from './modalOptionsStatus'
import type { ContactDataUser } from './user'

export const BUTTON_TYPE = 'QVButton'
export const SWITCH_TYPE = 'QVSwitch'

type ButtonAction = {
  /**
   * May be left out, as the rows built by infoToShow do. Code that tells the two actions apart has
   * to compare with SWITCH_TYPE and take a missing type for a button.
   */
  type?: typeof BUTTON_TYPE
  onPress: () => void
  /** The name of a kit icon. */
  Icon?: string
  children?: string
  destroys?: boolean
}

export type SwitchInput = { value: boolean; onChange: (value: boolean) => void }

type SwitchAction = { type: typeof SWITCH_TYPE; input: SwitchInput; disabled: boolean; loading: boolean }

export type ContactDataRow = {
  /** Without one the row is a single button. */
  title?: string
  subtitle?: string
  testIdModifier: string
  action?: ButtonAction | SwitchAction
  /** Tells a state, beside the value. */
  Icon?: { name: string; colorTheme: string; shade: '01' | '04' }
  enabled: boolean
  /**
   * Sorts the row only against another row whose order is also a number.
   */
  order?: number | null
}

/**
 * Read once, when the module loads. It is the title of the password row and also what
 * insertBiometricOption searches for, so both have to go on using this constant.
 */
export const PASSWORD_KEY = t('Profile:password')

/**
 * A fixed ten asterisks, so the row tells nothing about the real password or its length.
 */
const HIDDEN_PASSWORD = '*'.repeat(10)
const EDIT_ICON = 'IconPencil'

/**
 * Builds a candidate for each possible row, then drops the disabled ones and sorts the rest. The
 * rows hold plain data and callbacks: a press either opens a dialog through setModalStatus or
 * navigates.
 */
export function infoToShow(
  user: ContactDataUser,
  navigation: AnyNavigation,
  setModalStatus: (status: ModalStatus) => void,
): ContactDataRow[] {
  const { auth, contactData, secondaryDocumentValidationWorkflow: documentCheck } = UtilityConfiguration
  const { phone } = contactData
  const edit = (status: ModalStatus) => ({ Icon: EDIT_ICON, onPress: () => setModalStatus(status) })
  // Both switches must be on. Then a press on the phone row opens phoneChangeWarning first,
  // otherwise it goes straight to editPhone.
  const warnsBeforePhone = documentCheck.enabled && documentCheck.parameters.phoneChangeWarning.enabled

  // Each spread of the configuration brings enabled and order. It stands first so that the fields
  // written after it win, which the password row needs to narrow enabled.
  const candidates: ContactDataRow[] = [
    {
      ...contactData.userName,
      testIdModifier: 'chosenAlias',
      title: t('ContactData:chosenAlias'),
      subtitle: user.username,
      action: edit(modalOptionsStatus.editAlias),
    },
    {
      ...contactData.fullName,
      testIdModifier: 'fullName',
      title: t('Profile:fullName'),
      subtitle: `${user.first_name ?? ''} ${user.last_name ?? ''}`,
    },
    { ...contactData.email, testIdModifier: 'email', title: t('Profile:email'), subtitle: user.email },
    {
      ...contactData.document,
      testIdModifier: 'dni',
      title: t('Profile:dni'),
      subtitle: user.document_number,
    },
    {
      enabled: phone.enabled,
      order: phone.order,
      testIdModifier: 'phone',
      title: t('ContactData:phone'),
      subtitle: phone.prefix.enabled ? `${auth.phonePrefix} ${user.phone}` : user.phone,
      action: edit(warnsBeforePhone ? modalOptionsStatus.phoneChangeWarning : modalOptionsStatus.editPhone),
      Icon: phone.validationWarning.enabled
        ? {
            name: 'IconCircleCheck',
            ...(user.phoneVerified
              ? { colorTheme: 'success', shade: '04' }
              : { colorTheme: 'gray', shade: '01' }),
          }
        : undefined,
    },
    {
      ...contactData.alternativesPhones,
      testIdModifier: 'alternativePhones',
      title: t('ContactData:alternativePhones'),
      action: {
        children: t('ContactData:seePhones'),
        onPress: () => navigation.navigate(ROUTES.AlternativePhones),
      },
    },
    {
      ...contactData.password,
      // Whoever signs in through a provider has no password here.
      enabled: contactData.password.enabled && !user.provider,
      testIdModifier: 'password',
      title: PASSWORD_KEY,
      subtitle: HIDDEN_PASSWORD,
      action: edit(modalOptionsStatus.editPassword),
    },
    {
      ...contactData.storedCards,
      testIdModifier: 'storedCards',
      title: t('App:StoredCards'),
      action: {
        children: t('ContactData:seeCards'),
        Icon: 'IconChevronRight',
        onPress: () => navigation.navigate(ROUTES.StoredCards),
      },
    },
    {
      ...contactData.deleteUser,
      testIdModifier: 'deleteUser',
      action: {
        children: t('Profile:deleteUser'),
        destroys: true,
        // The press only opens the dialog; nothing is deleted from here.
        onPress: () => setModalStatus(modalOptionsStatus.deleteUser),
      },
    },
  ]

  // The filter returns a new array, so sorting in place touches nothing else. Orders 1 and 3 give
  // -2, which puts the first one ahead. Rows with equal orders keep the sequence in which they are
  // written above, and so does the whole list if no row has a numeric order.
  return candidates
    .filter(({ enabled }) => enabled)
    .sort((one, other) =>
      typeof one.order === 'number' && typeof other.order === 'number' ? one.order - other.order : 0,
    )
}

/**
 * The rest pattern gathers value and onChange into input, while disabled and loading stay beside
 * it in the action. The row is always enabled, since the caller decides whether to build it at
 * all.
 */
export const getBiometricOption = ({
  disabled,
  loading,
  ...input
}: SwitchInput & { disabled: boolean; loading: boolean }): ContactDataRow => ({
  enabled: true,
  testIdModifier: 'biometricAuth',
  title: t('Auth:biometricAuthOptionTitle'),
  subtitle: t('Auth:biometricAuthOptionSubtitle'),
  action: { type: SWITCH_TYPE, input, disabled, loading },
})

/** Biometry stands beside the password; without one, above the last row, which deletes the user. */
export function insertBiometricOption(rows: ContactDataRow[], biometry: ContactDataRow): ContactDataRow[] {
  const password = rows.findIndex(({ title }) => title === PASSWORD_KEY)
  // A search without a match gives -1. A password at index 3 puts biometry at 4; with four rows
  // and no password it goes to 3. Math.max keeps an empty list at 0 instead of -1.
  const place = password >= 0 ? password + 1 : Math.max(0, rows.length - 1)
  // Copies the list, so the array passed in stays unchanged.
  return [...rows.slice(0, place), biometry, ...rows.slice(place)]
}
