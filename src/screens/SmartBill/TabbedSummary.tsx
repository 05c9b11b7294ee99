/** Explains a bill in tabs: its consumption, what is charged, and what its words mean. */
import { type ComponentProps, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { getComparableRates } from '@app/components/billEstimate'
import { formatMoney } from '@app/components/formatting'
import { restrictionMessage } from '@app/components/quickActions/destinations'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { formatters } from '@app/components/smartBill/formatters'
import { TABS_TEXTS } from '@app/components/smartBill/summaryTexts'
import {
  trackAccessToAutomaticDebit,
  trackAccessToDigitalBill,
  trackClickGlossarySection,
  trackDownloadBill,
  trackRedirectionToExternalLink,
  trackTabChange,
} from '@app/components/smartBill/trackers'
import { useExplainedBill } from '@app/components/smartBill/useExplainedBill'
import { StatusBackground } from '@app/components/StatusBackground'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { PROCEDURE_TYPE } from '@app/store/forms/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as smartConsumptionActions } from '@app/store/smartConsumption/actions'
import { isEmpty } from '@common/collections'
import { SmartBillSummary } from '@smart-bill/index'

import { askForLastBill } from './askForLastBill'
import { PemoFAB } from './PemoFAB'
import { TourStop, useSmartBillTour } from './tour'
import { useQuestions } from './useQuestions'

/**
 * These settings are read once, when the module loads, and stay the same for as long as the app
 * runs.
 */
const { manageEBilling, pemoChatbot, smartBill } = UtilityConfiguration
const { aiQuestionsPanel, billingLayout, consumptionLayout, periodSpan, progressBarConcept, tabOptions } =
  smartBill.parameters

const Wave = AssetRegistry.SmartBill['bimestral-consumption-card-vector']

/**
 * Kept outside the component so that the wrapped vector is the same component type on each render;
 * made inside, it would be remounted every time.
 */
const ASSETS = {
  UtilityLogo: AssetRegistry.Auth['utility-logo'],
  // The aspect ratio comes after the spread, so it wins over one passed in. With slice the drawing
  // covers its whole box and is cropped where it does not fit, while its right and bottom edges
  // stay in place.
  BackgroundVector: (props: ComponentProps<typeof Wave>) => (
    <Wave {...props} preserveAspectRatio="xMaxYMax slice" />
  ),
  StatusBackground,
}

/**
 * The formatAmount given here replaces any that the shared formatters have, which is why it
 * follows the spread.
 */
const FORMATTERS = { ...formatters, formatAmount: (amount?: number) => formatMoney(amount, true, true) }

export function TabbedSummary({ navigation }: ScreenProps<'SmartBill'>) {
  const dispatch = useAppDispatch()
  const { bill: explained, clientNumber, externalId } = useExplainedBill()
  const account = useAppSelector((state) => state.account.currentAccount)
  const {
    glossaryData,
    glossaryDataError,
    glossaryDataLoading,
    smartBill: bill,
    smartBillLoading,
  } = useAppSelector((state) => state.bill)
  const consumptionLevels = useAppSelector((state) => state.smartConsumption.consumptionLevels)
  const forms = useAppSelector((state) => state.utility.configuration)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  // Follows only a download started from this screen, and is set by hand around the request below.
  const [isDownloading, setIsDownloading] = useState(false)

  // An empty bill counts as loading, so the questions and the tour wait until there is something
  // to explain.
  const isLoading = smartBillLoading || isEmpty(bill)
  const questions = useQuestions(aiQuestionsPanel, !isLoading)
  useSmartBillTour(!isLoading)

  // Runs when the client number or the bill id changes. Without an id it can only ask for the last
  // bill, and only if there is a client number; the id that this brings makes the effect run
  // again, and then the explanation is fetched.
  const load = useEffectEvent(() => {
    if (!externalId) {
      if (clientNumber) void dispatch(askForLastBill(clientNumber))
      return
    }
    // The levels only feed the rates to compare with, so this request is quiet and does not send
    // the customer back when it fails. A failure of the bill's own request below does, as there
    // would be nothing to show.
    void dispatch(smartConsumptionActions.getConsumptionLevels({ isQuiet: true }))
    void dispatch(
      billActions.getSmartBill(externalId, { onFailure: ({ navigation: back }) => back.goBack() }),
    )
  })
  // Asked for before anything is drawn: the store still holds the bill that was looked at before.
  useLayoutEffect(() => load(), [clientNumber, externalId])
  // Empties the explained bill on leaving, so that the next visit starts from the loading state
  // and not from this bill.
  useEffect(() => () => void dispatch(billActions.cleanSmartBill()), [dispatch])

  // Both procedures open the same form screen and differ only in code and title. The code comes
  // from the utility's configuration and is undefined while that is not there.
  const openProcedure = (formCode: string | undefined, title: string) =>
    navigation.navigate(ROUTES.UserForm, { formCode, formType: PROCEDURE_TYPE, title })

  const handlers = {
    trackRedirectionToExternalLink,
    // The press is tracked whatever comes next. Then the order decides: an account that may not
    // manage the digital bill gets the restriction message, one that is unsubscribed goes to the
    // workflow for joining, and the rest go to the management screen.
    handleGoToDigitalBill: () => {
      trackAccessToDigitalBill()
      // Only an explicit false restricts the customer. A missing account or a missing value
      // passes, so incomplete data does not block the way.
      if (account?.can_manage_digital_bill === false) {
        dispatch(restrictionMessage())
        return
      }
      if (account?.adherence_to_digital_bill === UNSUBSCRIBED) {
        navigation.navigate(ROUTES.ManageEbillingWorkflow, { account })
        return
      }
      // The setting says whether the header collapses, while the route asks whether to hide that
      // header, hence the negation.
      navigation.navigate(ROUTES.ManageEBilling, {
        accountId: account?.id,
        hideCollapsibleHeader: !manageEBilling.collapsibleHeader,
      })
    },
    handleAutomaticDebitAdherence: () => {
      trackAccessToAutomaticDebit()
      openProcedure(
        forms?.automatic_debit_adherence_form_code,
        t('AccountConfiguration:automaticDebitProcedure'),
      )
    },
    handleGoToReiteration: () =>
      openProcedure(forms?.reiteration_form_code, t('SmartBillNewExperience:reiterationFormTitle')),
    // The viewer comes first: if it is enabled and the bill has an external address, the screen
    // opens it and nothing is downloaded. That path needs no account, so the check for one stands
    // after it.
    handleDownloadBill: async () => {
      trackDownloadBill()
      const { billViewer } = UtilityConfiguration.lastBill.parameters
      if (billViewer.enabled && explained?.bill_download_external_url) {
        navigation.navigate(ROUTES.BillViewer, { url: explained.bill_download_external_url })
        return
      }
      // The download needs both the account and the bill; without either the press ends here,
      // already tracked.
      if (!account || !explained) return
      // Set before the request and cleared after awaiting it, so the summary can show the progress
      // in between.
      setIsDownloading(true)
      await dispatch(
        billActions.downloadBill(account, explained, {
          successCallback: () => getRequestReview(dispatch, preferences),
        }),
      )
      setIsDownloading(false)
    },
  }

  // Missing values are settled here, before they reach the summary. Without an account, or without
  // a known adherence, the automatic debit counts as unsubscribed, so hasAutomaticDebit is false.
  // Levels that have not arrived become an empty list for the comparison of rates.
  return (
    <QVErrorBoundary>
      <SmartBillSummary
        assets={ASSETS}
        bill={bill}
        billingLayout={billingLayout}
        consumptionLayout={consumptionLayout}
        FabComponent={pemoChatbot.enabled && pemoChatbot.parameters.fab.enabled ? PemoFAB : undefined}
        formatters={FORMATTERS}
        glossary={{
          data: glossaryData,
          loading: glossaryDataLoading,
          error: glossaryDataError,
          // The glossary is not fetched with the bill but when the summary calls this. The request
          // depends on whether the bill's client has a delinquency, where a missing client counts
          // as none, and on the account's normalized rate.
          load: () =>
            void dispatch(
              billActions.getGlossaryData(Boolean(bill.client?.delinquency), account?.normalized_rate),
            ),
          trackSection: trackClickGlossarySection,
        }}
        handlers={handlers}
        hasAutomaticDebit={(account?.adherence_to_automatic_debit ?? UNSUBSCRIBED) !== UNSUBSCRIBED}
        isDownloading={isDownloading}
        loading={isLoading}
        periodSpan={periodSpan}
        progressBarConcept={progressBarConcept}
        questions={questions}
        ratesTableLink={t('SmartBill:ratesTableLink')}
        stages={getComparableRates(consumptionLevels ?? [], account)}
        tabOptions={tabOptions}
        texts={TABS_TEXTS}
        TourStop={TourStop}
        trackTabChange={trackTabChange}
      />
    </QVErrorBoundary>
  )
}
