/*
 * Lets the customer choose a bank and confirm a document, then hands both to the transfer. The
 * banks are loaded when the step appears, and until they arrive, or while a payment is being
 * started, the form is covered and the workflow is disabled in the store. The pay button belongs
 * to the surrounding frame, so this step only tells it what to say and when to hide. If the banks
 * can't be loaded, a message with a way to retry takes the form's place.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { DocumentFields } from '@app/components/auth/DocumentFields'
import { SelectField } from '@app/components/forms/fields'
import { asLabel, formatMoney } from '@app/components/formatting'
import { StepForm } from '@app/components/forms/StepForm'
import { NoResults } from '@app/components/NoResults'
import { useAccountRefresh } from '@app/components/payments/gateway/useAccountRefresh'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { required } from '@common/validators'
import { QVLoading } from '@kit'

import { type Payer, startTransfer, transfers } from '../bankTransfer'
import { totalToPay } from '../debts'
import type { StepFormProps } from '../types'

const isChosen = [required('Debes seleccionar un banco')]

type Banks = Awaited<ReturnType<typeof transfers.getBanks>>

/** The banks to choose among; nothing while they load. */
function useBanks() {
  // Undefined means that the answer is still awaited; a failed load is an answer too, with its
  // error set.
  const [banks, setBanks] = useState<Banks>()
  const load = useCallback(() => void transfers.getBanks().then(setBanks), [])
  useEffect(load, [load])
  const reload = () => {
    // Emptied before loading again, so that the old error gives way to the loading state during
    // the retry.
    setBanks(undefined)
    load()
  }
  return { banks, reload }
}

/** Pays the workflow's debts from the customer's own bank. */
export function BankTransfer({ context, form, setFrame }: StepFormProps) {
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.auth.currentUser)
  const { banks, reload } = useBanks()
  const [isPaying, setIsPaying] = useState(false)
  const isBusy = !banks || isPaying
  const hasFailed = banks?.error !== undefined
  const initialValues = useMemo(
    () => ({ documentType: user?.document_type, documentNumber: user?.document_number }),
    [user?.document_number, user?.document_type],
  )
  useAccountRefresh()

  const total = totalToPay(context.debts)
  // The next button is hidden after a failure because no form is drawn then that it could submit.
  useEffect(() => {
    setFrame({
      hidesNext: hasFailed,
      nextLabel: `${t('AdvanceDeposit:pay')} ${asLabel(formatMoney(total))}`,
    })
  }, [hasFailed, setFrame, total])
  // The cleanup lifts the lock when the step goes away; the flag lives in the store and would
  // otherwise outlast it.
  useEffect(() => {
    dispatch(workflowsActionCreators.setWorkflowDisabled(isBusy))
    return () => void dispatch(workflowsActionCreators.setWorkflowDisabled(false))
  }, [dispatch, isBusy])

  const pay = async (payer: object) => {
    setIsPaying(true)
    await dispatch(startTransfer(payer as Payer, context))
    // Needed for the outcomes that keep the customer here, such as a refused token: the form
    // becomes usable again.
    setIsPaying(false)
  }

  // An error with an empty text counts as a failure as well, and gets the default message.
  if (hasFailed) {
    return <NoResults message={banks.error || t('FallbackCommonError:default')} onRefresh={reload} />
  }
  return (
    <StepForm form={form} initialValues={initialValues} onSubmit={(payer: object) => void pay(payer)}>
      <QVLoading loading={isBusy} style={styles.loading}>
        <View style={styles.step}>
          <TotalToPay total={total} />
          <SelectField
            name="bank"
            options={(banks?.data ?? []).map(({ code, name }) => ({ label: name, value: code }))}
            required
            title="Selecciona tu banco"
            validate={isChosen}
          />
          <DocumentFields canChooseType />
        </View>
      </QVLoading>
    </StepForm>
  )
}

const styles = StyleSheet.create({ loading: { minHeight: 240 }, step: { gap: 16, paddingBottom: 24 } })
