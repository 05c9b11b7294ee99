/** Associates supplies without leaving the screen in front: look them up, then choose among those found. */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { relationshipOptions } from '@app/components/accounts/association/details'
import { inputFields } from '@app/components/accounts/association/inputFields'
import { isRequired } from '@app/components/auth/rules'
import { SelectField, TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { AccountLookupRecord } from '@app/store/account/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { writeName } from '@common/text'
import { QVButton, QVCheckList, QVLabel, QVModal } from '@kit'

import { type AssociationValues, chosenAccounts, getClientValues } from './values'

/**
 * Ties the accept button's submit action to the form made by reduxForm; both have to use the same
 * name, or the press reaches no form.
 */
const FORM = 'AccountAssociation'

/**
 * Each key has to equal the key of an entry in inputFields, since that picks the field to draw. It
 * also becomes the field's name, under which getClientValues reads what was typed.
 */
const MODES = [
  { key: 'account', label: t('AccountAssociation:account') },
  { key: 'meter', label: t('AccountAssociation:meter') },
  { key: 'document', label: t('AccountAssociation:document') },
]

/** The number by which the supplies are found. */
function AccountInput() {
  const [mode, setMode] = useState('account')
  // Keeps the entries whose key is the current mode; without a match only the mode buttons are
  // drawn.
  const fields = inputFields.filter(({ key }) => key === mode)
  return (
    <View style={styles.fields}>
      <View style={styles.modes}>
        {MODES.map(({ key, label }) => (
          <QVButton
            key={key}
            onPress={() => setMode(key)}
            size="small"
            variant={key === mode ? 'filled' : 'semitransparent'}
          >
            {label}
          </QVButton>
        ))}
      </View>
      {fields.map(({ key, ...field }) => (
        <TextField
          {...field}
          dataTestId={`AccountAssociationWorkflow.accountAssociationInput.${key}`}
          key={key}
          name={key}
          required
        />
      ))}
    </View>
  )
}

/**
 * Drawn when exactly one supply was found, in place of the check list that tells several apart by
 * client number.
 */
function FoundAccount({ account }: { account: AccountLookupRecord }) {
  // The district line needs both the configuration's switch and a value on the account.
  const { rows } = UtilityConfiguration.accountAssociation.selectAccountsList
  return (
    <View>
      <QVLabel colorTheme="gray" weight="bold">
        {t('AccountAssociation:accountHolder', { accountHolderName: account.holder_name })}
      </QVLabel>
      <QVLabel colorTheme="gray">
        {t('AccountAssociation:clientNumber', { accountNumber: account.client_number })}
      </QVLabel>
      <QVLabel colorTheme="gray">
        {t('AccountAssociation:address', { accountAddress: writeName(account.address) })}
      </QVLabel>
      {rows.district.enabled && account.district ? (
        <QVLabel colorTheme="gray">
          {t('AccountAssociation:districtText', { accountDistrict: account.district })}
        </QVLabel>
      ) : null}
    </View>
  )
}

/** Which of the found supplies are the customer's, and what they are to them. */
function AccountSelection({ found }: { found: readonly AccountLookupRecord[] }) {
  // The hint shows above this number, not at it: with the fallback of 10, the eleventh tick brings
  // it up. It informs without blocking the form, and a configured 0 is kept, as ?? replaces only
  // null and undefined.
  const warning = useAppSelector((state) => state.utility.configuration.account_association_warning) ?? 10
  // Undefined when nothing was found, hence the check on it beside the length test below.
  const [only] = found
  // The value is the client number itself, so the ticked entries are exactly what chosenAccounts
  // looks for in the found records.
  const options = found.map(({ client_number: value }) => {
    const label = t('AccountAssociation:clientNumber', { accountNumber: value })
    return { id: value, label, value }
  })
  return (
    <View style={styles.fields}>
      {only && found.length === 1 ? <FoundAccount account={only} /> : null}
      <SelectField
        clearable={false}
        name="relationship"
        options={relationshipOptions}
        required
        title={t('AccountAssociation:relationshipPlaceholder')}
        validate={isRequired}
      />
      {found.length === 1 ? (
        <TextField name="alias" title={t('AccountAssociation:aliasPlaceholder')} />
      ) : null}
      {found.length > 1 ? (
        <FormField<string[]>
          name="accounts"
          draw={({ value, onChange, error }) => (
            <>
              <QVCheckList
                error={error}
                onChange={onChange}
                options={options}
                selectAllLabel={t('App:selectAll')}
                value={value}
              />
              {value && value.length > warning ? (
                <QVLabel colorTheme="information" shade="04" weight="medium">
                  {t('AccountAssociation:warning')}
                </QVLabel>
              ) : null}
            </>
          )}
        />
      ) : null}
    </View>
  )
}

type DialogProps = { found: readonly AccountLookupRecord[]; isSelecting: boolean }

/**
 * Wrapped once at module level, so the component stays the same between renders; wrapping it
 * inside AccountAssociationDialog would make a new component, and so a remount, on each render.
 * One form serves both steps, and only its body is swapped.
 */
const Dialog = reduxForm<AssociationValues, DialogProps>({ form: FORM })(function AssociationDialog({
  found,
  invalid,
  isSelecting,
}: DialogProps & InjectedFormProps<AssociationValues, DialogProps>) {
  const dispatch = useAppDispatch()
  // One running request of the three is enough to put the modal in its loading state.
  const busy = useAppSelector(
    ({ account }) => account.loadingAddAccount || account.loadingGetAccounts || account.loadingAccountDetails,
  )
  const close = () => dispatch(accountActions.closeAccountAssociationDialog())

  return (
    <QVModal
      acceptButton={{
        text: t('AccountAssociation:continue'),
        disabled: invalid,
        // The button belongs to the modal and not to a field, so it submits through the store:
        // redux-form validates the mounted form of that name and then calls its onSubmit, which is
        // next in AccountAssociationDialog.
        onPress: () => dispatch(submit(FORM)),
      }}
      cancelButton={{ text: t('AccountAssociation:cancel'), onPress: close }}
      loading={busy}
      onRequestClose={close}
      title={t('AccountAssociation:accountAssociation')}
      visible
    >
      <View style={styles.content}>
        {isSelecting ? <AccountSelection found={found} /> : <AccountInput />}
      </View>
    </QVModal>
  )
})

/**
 * A shared constant, so that a missing result gives the same array on each render instead of a new
 * one that would look like a changed prop.
 */
const NOTHING_FOUND: readonly AccountLookupRecord[] = []

/**
 * Runs two steps in one modal. The store's currentStep decides both the body that is drawn and
 * what submitting does; this component doesn't set the step itself but follows the store.
 */
export function AccountAssociationDialog() {
  const found = useAppSelector((state) => state.account.tempAccountDetails) ?? NOTHING_FOUND
  const isSelecting = useAppSelector((state) => state.account.currentStep === 'AccountSelection')
  const dispatch = useAppDispatch()

  // Handles the submit of both steps. In the first, an account typed as 123 becomes {
  // client_number: '123' } for the lookup; in the second, the values are matched with the records
  // that were found.
  const next = (values: AssociationValues) => {
    if (!isSelecting) {
      void dispatch(accountActions.getAccountDetails(getClientValues(values)))
      return
    }
    // A single found account comes back without a tick, so this is empty only when nothing was
    // found or when none of several is ticked.
    const accounts = chosenAccounts(values, found)
    // With an empty list no request is sent; the customer gets an error message and the dialog
    // stays as it was.
    if (accounts.length > 0) void dispatch(accountActions.addAccount(accounts))
    else dispatch(snackbar.displayError(t('AccountAssociation:noAccountsError')))
  }

  return <Dialog found={found} isSelecting={isSelecting} onSubmit={next} />
}

const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  fields: { gap: 20 },
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
