/*
 * Shows the e-mail addresses that receive an account's digital bill and lets the customer add,
 * edit or remove them. Each change works on the whole list: a dialog supplies an address, the next
 * list is computed from the current one, and change sends it to the store. Local state holds the
 * open dialog and the reason for a refusal, while the removal of the account as a whole is opened
 * by a flag in the store. Closing therefore has to reset both places.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AccountCollapsibleHeader } from '@app/components/AccountCollapsibleHeader'
import { addressTitle, removeAddress, replaceAddress } from '@app/components/ebilling/addresses'
import { EmailModal } from '@app/components/ebilling/EmailModal'
import { InfoCardEditable } from '@app/components/ebilling/InfoCardEditable'
import { RemovalModal } from '@app/components/ebilling/RemovalModal'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { TEST_IDS } from '@app/navigation/testIds'
import { ACCOUNT_ID, analyticsEvents, eventMultitracking, MIXPANEL, URL } from '@app/services/analytics'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { EDITION, type EbillMode, REMOVAL } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVButton, verticalScale } from '@kit'

declare module '@app/navigation/params' {
  interface RouteParams {
    ManageEBilling:
      | { accountId?: number; hideCollapsibleHeader?: boolean; procedureRedirection?: boolean }
      | undefined
  }
}

const testIds = TEST_IDS.ManageEBilling
/**
 * One shared empty list, so an account without addresses yields the same reference at each render.
 */
const NO_EMAILS: readonly string[] = []

/** The one dialog that can be open; the header's menu opens the account's removal from outside. */
type Dialog = { type: 'add' } | { type: 'edit' | 'remove'; address: string }

/** The account that the screen was opened for, else the current one. */
function useShownAccount(accountId?: number) {
  // Without an id, or with the current account's, the current account is used directly. Another id
  // is looked up among the loaded accounts and may find nothing; the screen then shows that there
  // is no data.
  return useAppSelector(({ account: { accounts, currentAccount } }) =>
    accountId === undefined || accountId === currentAccount?.id
      ? currentAccount
      : accounts.find(({ id }) => id === accountId),
  )
}

/** To which addresses an account's digital bill goes. */
export function ManageEBilling({ navigation, route }: ScreenProps<'ManageEBilling'>) {
  const { accountId, hideCollapsibleHeader = false, procedureRedirection = false } = route.params ?? {}
  const account = useShownAccount(accountId)
  const emails = account?.contact_emails ?? NO_EMAILS
  const isSaving = useAppSelector((state) => state.ebill.ebillingPreferencesLoading)
  const isLoading = useAppSelector(
    (state) => state.account.loadingGetAccounts || state.account.loadingGetAccount,
  )
  const leavesAccount = useAppSelector((state) => state.ebill.unsubscribeAccountModal)
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const [dialog, setDialog] = useState<Dialog>()
  /** Why the change that the open dialog has asked for was refused. */
  const [refusal, setRefusal] = useState<string>()

  // Reports the arrival from a procedure. It depends on that parameter alone, so redrawing the
  // screen does not send the event again.
  useEffect(() => {
    if (!procedureRedirection) return
    void eventMultitracking(analyticsEvents.CONFIRMAR_NUEVO_TRAMITE, {
      [MIXPANEL]: {
        'form type': 'procedure',
        'form category': 'account',
        'form name': t('Profile:ebill'),
      },
    })
  }, [procedureRedirection])

  // State without a setter freezes the id of the first render. Were the effect to follow
  // account?.id, the account it loads could set it off again. If no account was known at first,
  // undefined is what gets passed on.
  const [openedFor] = useState(account?.id)
  useEffect(() => {
    void dispatch(accountActions.getCurrentAccount(openedFor))
    // The flag outlives the screen, being in the store, so it is lowered on leaving; otherwise the
    // removal dialog would be open at the next visit.
    return () => void dispatch(ebillActions.setEBillUnsubscribeAccountModal(false))
  }, [dispatch, openedFor])

  // Resets everything that can keep a dialog open or leave text in it. The refusal goes too, or
  // the next dialog would open with the reason for the previous one.
  const close = () => {
    if (leavesAccount) dispatch(ebillActions.setEBillUnsubscribeAccountModal(false))
    setDialog(undefined)
    setRefusal(undefined)
  }
  const refuse = (reason: string) => {
    setRefusal(reason)
    // It would tell the same under the dialog.
    dispatch(snackbar.hide())
  }

  // The single way to save. It expects the complete list that should remain, not just the address
  // that changed. Both onDone and refuse are handed to the action; the dialog is not closed here,
  // so a refusal can still be shown in it. Without an account nothing is sent.
  const change = (addresses: string[], mode: EbillMode, onDone: () => void, reason: string | null = null) => {
    if (!account) return
    const numbers = [account.client_number]
    void dispatch(
      ebillActions.updateMultipleEmails(numbers, addresses, mode, onDone, null, null, reason, refuse),
    )
  }

  const place = { [ACCOUNT_ID]: account?.id, [URL]: route.name }

  const askRemoval = (address: string) => {
    // The last address is a special case: removing it ends the digital bill for the account, so
    // the intention is tracked before the dialog opens.
    if (emails.length === 1) {
      void eventMultitracking(analyticsEvents.INTENCION_DE_DESADHESION_FACTURA_DIGITAL, {
        [MIXPANEL]: place,
      })
    }
    setDialog({ type: 'remove', address })
  }

  // Serves both removals. With two addresses, removing one sends the other, and the screen stays.
  // With one, an empty list is sent, the confirmation is tracked and the screen goes back.
  // Removing the account also sends an empty list and goes back, but without that event, as no
  // address was chosen.
  const remove = (reason?: string) => {
    // The account's removal takes precedence over an address dialog that may be open beneath it.
    const address = !leavesAccount && dialog?.type === 'remove' ? dialog.address : undefined
    const rest = address === undefined ? [] : removeAddress(emails, address)
    // Handed on as the completion callback, so leaving the screen is tied to the change and not to
    // the press. It closes over rest and address as they were at the confirmation.
    const leave = () => {
      close()
      if (rest.length > 0) return
      if (address !== undefined) {
        const event = analyticsEvents.CONFIRMACION_DESADHESION_FACTURA_DIGITAL
        void eventMultitracking(event, { [MIXPANEL]: place })
      }
      navigation.goBack()
    }
    change(rest, REMOVAL, leave, reason)
  }

  const { maxEmails } = UtilityConfiguration.manageEBilling
  // Undefined outside of editing, which the e-mail dialog reads as adding: the new address is
  // appended to the list, whereas an edited one is replaced within it.
  const edited = dialog?.type === 'edit' ? dialog.address : undefined

  // The dialogs stand beside the loading branch, not inside it, so they stay mounted while saving
  // and can show their own progress or the refusal. The button for adding disappears once the
  // number of addresses reaches maxEmails.
  return (
    <QVErrorBoundary>
      <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
        {isSaving || isLoading ? (
          <LoadingRender />
        ) : account && emails.length > 0 ? (
          <>
            {hideCollapsibleHeader ? null : <AccountCollapsibleHeader accountData={account} />}
            <ScrollView contentContainerStyle={[styles.list, { paddingBottom: 16 + bottom }]}>
              {emails.map((address, index) => (
                <InfoCardEditable
                  // The same address may stand there twice.
                  key={index}
                  dataTestId={emails.length > 1 ? `${testIds.email.card}.${index}` : testIds.email.card}
                  onDelete={() => askRemoval(address)}
                  onEdit={() => setDialog({ type: 'edit', address })}
                  subtitle={address}
                  title={addressTitle(index)}
                />
              ))}
              {emails.length < maxEmails ? (
                <View style={styles.add}>
                  <QVButton
                    colorTheme="primary"
                    dataTestId={testIds.addEmail}
                    Icon="IconCirclePlus"
                    onPress={() => setDialog({ type: 'add' })}
                    variant="text"
                  >
                    {t('ManageEbilling:addNewEmail')}
                  </QVButton>
                </View>
              ) : null}
            </ScrollView>
          </>
        ) : (
          <NoResults message={t('WithoutData:noData')} />
        )}
        <EmailModal
          dataTestId={testIds.editEmail}
          initialEmail={edited}
          loading={isSaving}
          onClose={close}
          onSubmit={({ email }) =>
            change(
              edited === undefined ? [...emails, email] : replaceAddress(emails, edited, email),
              EDITION,
              close,
            )
          }
          refusal={refusal}
          title={t(edited === undefined ? 'ManageEbilling:addEmail' : 'ManageEbilling:updateEmail')}
          visible={dialog?.type === 'add' || dialog?.type === 'edit'}
        />
        <RemovalModal
          isAccount={leavesAccount}
          loading={isSaving}
          onClose={close}
          onConfirm={remove}
          refusal={refusal}
          visible={leavesAccount || dialog?.type === 'remove'}
        />
      </View>
    </QVErrorBoundary>
  )
}

/**
 * The list's gap of 16 also applies above the add button, so the margin takes it back before
 * adding its own. If verticalScale(15) gave 15, the margin would be 7 and the distance 23.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { gap: 16, paddingHorizontal: 16, paddingTop: 25 },
  add: { alignItems: 'center', marginTop: verticalScale(15) - 16 + 8 },
})
