/** The steps of a deposit, each with what the customer does on it. */
import { useNavigation } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MethodSelectionCards } from '@app/components/accounts/MethodSelectionCards'
import { TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { asLabel, formatMoneyNoZeros } from '@app/components/formatting'
import { balancesSelector } from '@app/components/payments/balances/options'
import { StepForm } from '@app/components/payments/steps/form'
import { SummaryTable } from '@app/components/payments/steps/SummaryTable'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { MacroPayment } from '@app/screens/MacroPayment'
import { useAppSelector } from '@app/store/hooks'
import { required } from '@common/validators'
import { QVButton, QVLabel, QVModal } from '@kit'

import { advanceDepositOptions, getDepositItem } from './deposit'
import {
  ACCOUNT_DEPOSIT_FIELD,
  ADVANCE_DEPOSIT_FORM,
  ADVANCE_DEPOSIT_METHOD_FIELD,
  getDepositRules,
} from './form'

export type DepositProps = { amount: number; clientNumber: string }
type FormStepProps = { onSubmit: () => void }

const METHOD_STEP = 2
const isChosen = [required(t('Forms:requiredField'))]

export function AdvanceDepositInput({ onSubmit }: FormStepProps) {
  const limits = useAppSelector((state) => state.utility.configuration.advanced_deposit)
  const rules = useMemo(() => getDepositRules(limits), [limits])
  return (
    <StepForm form={ADVANCE_DEPOSIT_FORM} onSubmit={onSubmit}>
      <TextField
        name={ACCOUNT_DEPOSIT_FIELD}
        title={t('AdvanceDeposit:amountTitle')}
        type="numeric"
        {...rules}
      />
    </StepForm>
  )
}

export const ChooseAdvanceDepositMethod = ({ amount, onSubmit }: FormStepProps & { amount: number }) => (
  <StepForm form={ADVANCE_DEPOSIT_FORM} onSubmit={onSubmit}>
    <View style={styles.step}>
      <TotalToPay total={amount} />
      <FormField
        name={ADVANCE_DEPOSIT_METHOD_FIELD}
        validate={isChosen}
        draw={({ error, ...input }) => (
          <View style={styles.step}>
            <MethodSelectionCards
              currentStep={METHOD_STEP}
              dataTestId="advanceDeposit.method."
              formName={ADVANCE_DEPOSIT_FORM}
              input={input}
              options={advanceDepositOptions}
            />
            {error ? (
              <QVLabel accessibilityLiveRegion="polite" colorTheme="error" variant="small">
                {error}
              </QVLabel>
            ) : null}
          </View>
        )}
      />
    </View>
  </StepForm>
)

export function MacroDeposit({ amount, clientNumber }: DepositProps) {
  const balances = useAppSelector(balancesSelector)
  // The bank takes the item with which the payment began.
  const [debts] = useState(() => [getDepositItem(clientNumber, amount, balances)])
  return <MacroPayment amount={amount} debts={debts} />
}

const DownloadDialog = () => {
  const isDownloading = useAppSelector((state) => state.bill.paymentCouponLoading)
  return <QVModal visible={isDownloading} loading loadingText={t('AdvanceDeposit:downloadLoading')} />
}

export const ConfirmAdvanceDeposit = ({ amount, clientNumber, onSubmit }: DepositProps & FormStepProps) => (
  <StepForm form={ADVANCE_DEPOSIT_FORM} onSubmit={onSubmit}>
    <SummaryTable
      rows={[
        { id: 'account', name: t('AdvanceDeposit:accountNumber'), value: clientNumber },
        {
          id: 'amount',
          name: t('AdvanceDeposit:amountToDeposit'),
          // Coupons are for whole pesos.
          value: asLabel(formatMoneyNoZeros(Math.trunc(amount))),
        },
      ]}
    />
    <DownloadDialog />
  </StepForm>
)

export function AdvanceDepositSuccess({ onDownload }: { onDownload: () => void }) {
  const navigation = useNavigation<AppNavigation>()
  return (
    <View style={styles.step}>
      <QVButton size="large" variant="semitransparent" Icon="IconDownload" onPress={onDownload}>
        {t('AdvanceDeposit:download')}
      </QVButton>
      <QVButton size="large" variant="text" onPress={() => goToDashboardWithCleanStack(navigation)}>
        {t('AdvanceDeposit:back')}
      </QVButton>
      <DownloadDialog />
    </View>
  )
}

const styles = StyleSheet.create({ step: { gap: 16 } })
