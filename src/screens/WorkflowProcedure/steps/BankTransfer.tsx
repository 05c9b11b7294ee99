import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { DocumentFields } from '@app/components/auth/DocumentFields'
import { openSite } from '@app/components/externalLink'
import { SelectField } from '@app/components/forms/fields'
import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { buildKeys } from '@app/config/buildKeys'
import { IS_PROD } from '@app/config/environment'
import { t } from '@app/i18n'
import type { PaymentIdentifier } from '@app/services/payments/types'
import type { WorkflowContext } from '@app/services/workflowsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { DocumentType } from '@common/documents'
import { required } from '@common/validators'
import { QVLoading } from '@kit'
import { type Bank, connectBankTransfers } from '@platform/bankTransfer'

import { toItems, totalToPay } from '../debts'
import type { StepFormProps } from '../types'

const GATEWAY = 'kushki-pse'
const NO_BANKS: readonly Bank[] = []
const isChosen = [required('Debes seleccionar un banco')]

const transfers = connectBankTransfers({
  merchantId: buildKeys.REACT_APP_KUSHKI_MERCHANT_ID ?? '',
  isTest: !IS_PROD,
})

/** What banks call the documents; they do without the others. */
const documentCodes: Partial<Record<string, 'CC' | 'CE' | 'PP' | 'TI'>> = {
  [DocumentType.DNI]: 'CC',
  [DocumentType.PASSPORT]: 'PP',
  [DocumentType.ID_CARD]: 'TI',
  [DocumentType.OTHER]: 'CE',
}

type Values = { bank: string; documentType?: string; documentNumber: string }

/** Names the transfer to the backend, and opens the bank's site. Tells whether the customer is there. */
const startTransfer =
  (
    { bank, documentNumber, documentType = '' }: Values,
    { debts }: WorkflowContext,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const email = getState().auth.currentUser?.email ?? ''
    const amount = totalToPay(debts)
    const { data: token, error } = await transfers.getToken({
      amount,
      bankId: bank,
      callbackUrl: `${buildKeys.URL_HOST}api/v1/payments/${buildKeys.UTILITY_ID}/kushki_pse_callback`,
      description: t('PaymentWorkflow:kushkiPaymentDescription'),
      documentNumber,
      documentType: documentCodes[documentType],
      email,
    })
    if (error !== undefined) {
      dispatch(snackbar.displayError(error))
      return false
    }
    const answer: { identifier?: PaymentIdentifier } = {}
    await dispatch(
      paymentActions.newPaymentIdentifier(
        {
          email,
          externalToken: token,
          gateway: GATEWAY,
          items: toItems(debts),
          paymentMethod: GATEWAY,
          totalAmount: amount,
        },
        { successCallback: (identifier) => (answer.identifier = identifier) },
      ),
    )
    return answer.identifier !== undefined && dispatch(openSite(answer.identifier.redirect_url))
  }

/** Pays the workflow's debts from the customer's own bank, whose site takes it from here. */
export function BankTransfer({ context, form }: StepFormProps) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.auth.currentUser)
  const isBusy = useAppSelector((state) => state.workflows.disabled)
  const [banks, setBanks] = useState(NO_BANKS)
  const initialValues = useMemo(
    () => ({ documentType: user?.document_type, documentNumber: user?.document_number }),
    [user?.document_number, user?.document_type],
  )

  useEffect(() => {
    const enable = () => void dispatch(workflowsActionCreators.setWorkflowDisabled(false))
    dispatch(workflowsActionCreators.setWorkflowDisabled(true))
    let isOpen = true
    void transfers.getBanks().then(({ data, error }) => {
      if (!isOpen) return
      if (data) setBanks(data)
      else dispatch(snackbar.displayError(error))
      enable()
    })
    return () => {
      isOpen = false
      enable()
    }
  }, [dispatch])

  const pay = async (values: object) => {
    dispatch(workflowsActionCreators.setWorkflowDisabled(true))
    if (await dispatch(startTransfer(values as Values, context))) navigation.goBack()
    else dispatch(workflowsActionCreators.setWorkflowDisabled(false))
  }

  return (
    <StepForm form={form} initialValues={initialValues} onSubmit={(values: object) => void pay(values)}>
      <QVLoading loading={isBusy} style={styles.loading}>
        <View style={styles.step}>
          <TotalToPay total={totalToPay(context.debts)} />
          <SelectField
            name="bank"
            options={banks.map(({ code, name }) => ({ label: name, value: code }))}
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
