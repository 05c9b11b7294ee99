/*
 * Shows a summary of the accounts and addresses held in the ebill store, and serves two steps of
 * the workflow. Before sending, it fetches the terms if they are needed and puts the acceptance
 * field below the summary; with isFinal it drops the terms and offers a button back instead. A
 * single account or address is written out in the card, while several are shown as a count that
 * opens a drawer listing them. The component never sends the change itself: submitting belongs to
 * the surrounding form.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TermsField } from '@app/components/ebilling/TermsField'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { DrawerResume } from '@app/navigation/headers/DrawerResume'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { type EbillMode, REMOVAL } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { required } from '@common/validators'
import { QVButton, QVLabel, QVLoading, SeparatorBar, Surface, Touchable, verticalScale } from '@kit'

import { TERMS_FIELD } from './form'

const testIds = TEST_IDS.ManageEbillingWorkflow.confirmEmailTable
/**
 * Kept outside the component so that every render passes the same array. A redux-form field
 * compares validate by identity and registers again when it gets a new one.
 */
const acceptTerms = [required(t('Forms:requiredField'))]

type Props = { mode: EbillMode; isFinal?: boolean; navigateBack: () => void }

/** What is about to be changed and the terms to accept; after that, the way home. */
export function ConfirmEmailTable({ mode, isFinal = false, navigateBack }: Props) {
  const {
    accounts,
    email: emails,
    ebillingPreferencesLoading,
    loading,
    termsAndConditionsError,
    termsAndConditionsLoading,
    termsAndConditionsUrl,
  } = useAppSelector((state) => state.ebill)
  const dispatch = useAppDispatch()
  // One value drives the drawer: undefined is closed, the other two say which list was asked for.
  // Closing it therefore means setting undefined, not a separate flag.
  const [details, setDetails] = useState<'accounts' | 'emails'>()

  const { hideSummary, termsAndConditions } = UtilityConfiguration.manageEBilling
  // Turns false as soon as a URL is in the store, so terms loaded earlier aren't fetched again.
  // The result step never asks for them.
  const isMissingTerms = termsAndConditions.enabled && !termsAndConditionsUrl && !isFinal
  useEffect(() => {
    // A request that fails leaves the URL empty and isMissingTerms true; as the dependencies
    // haven't changed, the effect doesn't fire again and there is no loop of requests.
    if (isMissingTerms) void dispatch(ebillActions.getEBillingTermsAndConditions())
  }, [dispatch, isMissingTerms])

  const isRemoval = mode === REMOVAL
  // Both tests are for more than one, and they choose the wording, the value and the details
  // button together. With 3 accounts the row reads "3" and opens the drawer; with 1 it shows that
  // account's address and has no button.
  const severalAccounts = accounts.length > 1
  const severalEmails = emails.length > 1
  // EDITION falls into the second branch and shares its texts with ADHERENCE; only REMOVAL has its
  // own.
  const accountsLabel = isRemoval
    ? t(
        severalAccounts
          ? 'EInvoiceAdherence:accountsToBeUnsubscribed'
          : 'EInvoiceAdherence:accountToBeUnsubscribed',
      )
    : t(severalAccounts ? 'EInvoiceAdherence:accountsToBeAdded' : 'EInvoiceAdherence:accountToBeAdded')
  const chosenAccounts = `${accounts.length} ${severalAccounts ? 'cuentas seleccionadas' : 'cuenta seleccionada'}`
  // Anything but 'emails' gives the account count, the closed state included, so the drawer has a
  // label even while it isn't visible.
  const drawerLabel = details === 'emails' ? t('EInvoiceAdherence:emailsToSubscribe') : chosenAccounts

  // hideSummary affects the result step alone; before sending, the summary is shown whatever the
  // configuration says. The terms field waits for either a URL or an error, so a failed fetch
  // still leaves the customer something to accept.
  return (
    <QVLoading
      loading={loading || ebillingPreferencesLoading || termsAndConditionsLoading}
      style={styles.loading}
    >
      {isFinal && hideSummary ? null : (
        <Surface
          elevation={3}
          style={[styles.card, { backgroundColor: AppColors.white }]}
          testID={testIds.summary}
        >
          <View style={[styles.header, AppTheme.manageEbillWorkflow.ConfirmEmailTable.header]}>
            <QVLabel colorTheme="light" variant="title3" weight="bold">
              {t('EInvoiceAdherence:summary')}
            </QVLabel>
          </View>
          {isRemoval ? null : (
            <>
              <SummaryRow
                label={t(
                  severalEmails ? 'EInvoiceAdherence:adheredEmails' : 'EInvoiceAdherence:adheredEmail',
                )}
                value={severalEmails ? String(emails.length) : emails[0]}
                onPressDetails={severalEmails ? () => setDetails('emails') : undefined}
              />
              <SeparatorBar />
            </>
          )}
          <SummaryRow
            label={accountsLabel}
            value={severalAccounts ? String(accounts.length) : accounts[0]?.address}
            onPressDetails={severalAccounts ? () => setDetails('accounts') : undefined}
          />
        </Surface>
      )}
      {!isFinal && (termsAndConditionsUrl || termsAndConditionsError) ? (
        <View style={styles.terms}>
          <TermsField
            dataTestId={testIds.termsAndConditions}
            name={TERMS_FIELD}
            title={t('EInvoiceAdherence:termsAndConditions', { termsAndConditions: termsAndConditionsUrl })}
            validate={acceptTerms}
            withMarkdown
          />
        </View>
      ) : null}
      {isFinal ? (
        <Touchable
          accessibilityRole="button"
          onPress={navigateBack}
          style={styles.back}
          testID={testIds.backButton}
        >
          <QVLabel colorTheme="accent" weight="semibold">
            {t('PaymentWorkflow:back')}
          </QVLabel>
        </Touchable>
      ) : null}
      <DrawerResume
        emails={emails}
        emailsVisible={details === 'emails'}
        label={drawerLabel}
        onClose={() => setDetails(undefined)}
        options={accounts}
        visible={details !== undefined}
      />
    </QVLoading>
  )
}

type RowProps = { label: string; value?: ReactNode; onPressDetails?: () => void }

/** A number stands beside its label, with a way to what it counts; a text stands below. */
function SummaryRow({ label, value, onPressDetails }: RowProps) {
  // The presence of onPressDetails, not the type of the value, picks the layout. Whoever passes a
  // count must pass the handler too, or the number is drawn as a line of text below the label.
  return (
    <View style={[styles.row, onPressDetails && styles.counted]}>
      <QVLabel colorTheme="gray" weight="semibold">
        {label}
      </QVLabel>
      {onPressDetails ? (
        <View style={styles.count}>
          <QVLabel colorTheme="accent" weight="semibold">
            {value}
          </QVLabel>
          <QVButton
            accessibilityLabel={`${t('SendDigitalInvoice:detail')}: ${label}`}
            colorTheme="primary"
            Icon="IconSearch"
            onPress={onPressDetails}
            variant="text"
          />
        </View>
      ) : (
        <QVLabel numberOfLines={1} weight="semibold">
          {value}
        </QVLabel>
      )}
    </View>
  )
}

/**
 * A counted row gets both row and counted: paddingVertical 8 takes the place of the 16 above and
 * below, while the 16 at the sides stays.
 */
const styles = StyleSheet.create({
  loading: { minHeight: 320 },
  card: { borderRadius: 12, overflow: 'hidden' },
  header: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  row: { gap: 4, padding: 16 },
  counted: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
  },
  count: { flexDirection: 'row', alignItems: 'center' },
  terms: { paddingTop: 32 },
  back: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    marginVertical: verticalScale(25) - 12,
  },
})
