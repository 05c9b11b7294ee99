/*
 * Shows the adherence form for the accounts in the route and saves the answer through the
 * e-billing store. The ticked accounts are read back from the form's state, and whether there are
 * any decides which fields are offered and what the button says. On submit, getChange turns the
 * values into an update, or into nothing, in which case the screen just goes back. While the store
 * is loading, a loading view takes the form's place, so the values must live longer than the
 * mounted form.
 */
import { useEffect, useMemo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { destroy, type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { Card } from '@app/components/Card'
import { type EBillingField, eBillingFields } from '@app/components/ebilling/fields'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { Account } from '@app/services/accountTypes'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { ADHERENCE, E_BILLING_ADHERENCE } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

import { AdherenceField } from './AdherenceField'
import { type AdherenceValues, getChange, selectChosenAccounts } from './change'

/**
 * Merges this screen's parameters into the shared RouteParams, which gives `route.params` its type
 * here.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    EBillingAdherence: { accounts: Account[]; fromUserProfile?: boolean; updateEmails?: boolean }
  }
}

/** Offers the digital bill for some accounts at once, or to be left in peace about them. */
export function EBillingAdherence({ navigation, route }: ScreenProps<'EBillingAdherence'>) {
  const { accounts, fromUserProfile = false, updateEmails = false } = route.params
  const userEmail = useAppSelector((state) => state.auth.currentUser?.email)
  const termsUrl = useAppSelector((state) => state.ebill.termsAndConditionsUrl)
  // Selects a boolean instead of the array, so this selector causes a render when the choice goes
  // from none to some or back, not with each further account.
  const isSomeChosen = useAppSelector((state) => selectChosenAccounts(state).length > 0)
  const loading = useAppSelector(
    ({ ebill }) => ebill.ebillingPreferencesLoading || ebill.termsAndConditionsLoading,
  )
  const dispatch = useAppDispatch()

  useEffect(() => {
    dispatch(ebillActions.ignoreUserPreferences(false))
    // The form outlives its view, so that a failure leaves what was typed.
    return () => void dispatch(destroy(E_BILLING_ADHERENCE))
  }, [dispatch])
  // Terms that are already in the store are used as they are, without another request.
  useEffect(() => {
    if (!termsUrl) void dispatch(ebillActions.getEBillingTermsAndConditions())
  }, [dispatch, termsUrl])

  // Rebuilt when isSomeChosen flips, because the offered fields depend on it. An account without
  // an address still gets a readable option: number 1 becomes "1 - ".
  const fields = useMemo(() => {
    const options = accounts.map(({ address, client_number }) => ({
      value: client_number,
      name: `${client_number} - ${address ?? ''}`,
    }))
    return eBillingFields(options, termsUrl, fromUserProfile, isSomeChosen, updateEmails)
  }, [accounts, fromUserProfile, isSomeChosen, termsUrl, updateEmails])

  const answer = (values: AdherenceValues) => {
    void eventMultitracking(analyticsEvents.CONFIRMAR_NUEVO_TRAMITE, {
      [MIXPANEL]: {
        'form type': 'procedure',
        'form category': 'account',
        'form name': t('App:EBillingAdherence'),
      },
    })
    // Undefined means that no account was chosen and no wish was expressed, so there is nothing to
    // save.
    const change = getChange(values, accounts, userEmail)
    if (!change) {
      navigation.goBack()
      return
    }
    // With accounts 1 and 2 offered, ticking 2 gives clientNumbers ['2'] and joins true; ticking
    // none but asking for no more suggestions gives ['1', '2'] and joins false. `leave` is handed
    // to the action rather than called here, so going back is up to the action.
    const { clientNumbers, emails, joins } = change
    const leave = () => navigation.goBack()
    void dispatch(ebillActions.updateMultipleEmails(clientNumbers, emails, ADHERENCE, leave, joins, joins))
  }

  if (loading) return <LoadingRender />
  return (
    <QVErrorBoundary>
      <AdherenceForm
        buttonLabel={t(isSomeChosen ? 'EInvoiceAdherence:accept' : 'EInvoiceAdherence:close')}
        offeredFields={fields}
        onSubmit={answer}
        title={t(updateEmails ? 'EInvoiceAdherence:eBillingUpdate' : 'EInvoiceAdherence:eBillingInfo')}
      />
    </QVErrorBoundary>
  )
}

type FormProps = { offeredFields: readonly EBillingField[]; title: string; buttonLabel: string }

/**
 * The loading view unmounts this form during a save, and by default redux-form would then drop its
 * values. In exchange, the screen has to destroy the form itself when it goes.
 */
const AdherenceForm = reduxForm<AdherenceValues, FormProps>({
  destroyOnUnmount: false,
  form: E_BILLING_ADHERENCE,
})(function AdherenceForm({
  buttonLabel,
  offeredFields,
  title,
}: FormProps & InjectedFormProps<AdherenceValues, FormProps>) {
  // Needed for the remote submit: the button dispatches `submit` with the form's name, and
  // redux-form runs the validators before it calls onSubmit.
  const dispatch = useAppDispatch()
  // Added to the fixed 16 so that the button can scroll clear of the bottom inset: an inset of 34
  // gives a padding of 50.
  const { bottom } = useSafeAreaInsets()
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={{ paddingBottom: 16 + bottom }}
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: AppColors.background.appBackgroundColor }}
    >
      <Card customTitleNumberOfLines={10} title={title}>
        <View style={styles.fields}>
          {offeredFields.map((field) => (
            <AdherenceField key={field.id} field={field} />
          ))}
        </View>
      </Card>
      <View style={styles.button}>
        <QVButton colorTheme="primary" onPress={() => dispatch(submit(E_BILLING_ADHERENCE))} size="large">
          {buttonLabel}
        </QVButton>
      </View>
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  fields: { gap: 24, paddingTop: 16 },
  button: { alignItems: 'center', margin: 16 },
})
