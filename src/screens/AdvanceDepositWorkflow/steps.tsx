/** The steps of a deposit, each with what the customer does on it. */
import { useNavigation } from '@react-navigation/native'
import { type ComponentType, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MethodSelectionCards } from '@app/components/accounts/MethodSelectionCards'
import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { MacroPayment } from '@app/components/payments/gateway/MacroPayment'
import { CouponReady, CouponSummary } from '@app/components/payments/steps/Coupon'
import { StepForm } from '@app/components/forms/StepForm'
import { balancesSelector } from '@app/components/payments/balances/options'
import {
  SencillitoPayment,
  ServipagPayment,
  WebpayPayment,
} from '@app/components/payments/gateway/PagePayments'
import type { PaymentGatewayProps } from '@app/components/payments/gateway/types'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { useAppSelector } from '@app/store/hooks'

import { advanceDepositOptions, getDepositItem, MACRO, SENCILLITO, SERVIPAG, WEBPAY } from './deposit'
import {
  ACCOUNT_DEPOSIT_FIELD,
  ADVANCE_DEPOSIT_FORM,
  ADVANCE_DEPOSIT_METHOD_FIELD,
  getDepositRules,
} from './form'

export type DepositProps = { amount: number; clientNumber: string }
type FormStepProps = { onSubmit: () => void }

/**
 * One-based, like the step number that the workflow shows: the method is chosen at index 1, thus
 * step 2.
 */
const METHOD_STEP = 2

export function AdvanceDepositInput({ onSubmit }: FormStepProps) {
  const limits = useAppSelector((state) => state.utility.configuration.advanced_deposit)
  // Each call of `getDepositRules` builds new functions, and redux-form registers a field again
  // when its `validate` changes. The memo keeps them the same until the limits change. A limit the
  // backend omits keeps its default: a minimum of 100 alone allows 100 to 99,999,999.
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

/**
 * Writes the method into the same form that holds the amount; the workflow reads it from there and
 * adds the steps that follow. The amount is only shown here.
 */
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
            <ChoiceError>{error}</ChoiceError>
          </View>
        )}
      />
    </View>
  </StepForm>
)

/**
 * Keyed by the names that the form stores. The coupon is missing on purpose of the flow:
 * `isGateway` is false for it, and the workflow draws its own two steps. A new gateway needs an
 * entry here as well as a row in the catalogue.
 */
const gateways: Readonly<Record<string, ComponentType<PaymentGatewayProps> | undefined>> = {
  [MACRO]: MacroPayment,
  [SERVIPAG]: ServipagPayment,
  [SENCILLITO]: SencillitoPayment,
  [WEBPAY]: WebpayPayment,
}

/**
 * Before a method is chosen the answer is false, so no gateway step exists yet.
 */
export const isGateway = (method?: string): boolean => gateways[method ?? ''] !== undefined

type GatewayDepositProps = DepositProps & { method?: string; onUnavailable: () => void }

export function GatewayDeposit({ amount, clientNumber, method = '', onUnavailable }: GatewayDepositProps) {
  // Balances may be refreshed while the customer pays, but the initial function of the state below
  // runs only on mount. A payment begun with a signed 250.5 therefore keeps that signature. Going
  // back to the methods unmounts this component, and the next try builds its item from the
  // balances of that moment.
  const balances = useAppSelector(balancesSelector)
  // The gateway takes the item with which the payment began.
  const [debts] = useState(() => [getDepositItem(clientNumber, amount, balances)])
  // Capitalised because JSX takes a lower-case name for a built-in element.
  const Gateway = gateways[method]
  // The workflow adds this step only for a known gateway; the check also narrows the type for the
  // element below.
  if (!Gateway) return null
  return (
    <>
      {/* Its page is told no amount: the customer enters it there. */}
      {method === SENCILLITO && <TotalToPay total={amount} />}
      <Gateway amount={amount} debts={debts} onUnavailable={onUnavailable} />
    </>
  )
}

/**
 * Submitting doesn't move on by itself: the workflow passes an `onSubmit` that requests the coupon
 * and goes to the next step once that has succeeded.
 */
export const ConfirmAdvanceDeposit = ({ amount, clientNumber, onSubmit }: DepositProps & FormStepProps) => (
  <CouponSummary
    accountLabel={t('AdvanceDeposit:accountNumber')}
    amount={amount}
    amountLabel={t('AdvanceDeposit:amountToDeposit')}
    clientNumber={clientNumber}
    form={ADVANCE_DEPOSIT_FORM}
    onSubmit={onSubmit}
  />
)

/**
 * A download here requests the coupon again for the same amount and leaves the step as it is.
 * Leaving goes to the dashboard with a clean stack, so the finished deposit isn't waiting behind
 * it.
 */
export function AdvanceDepositSuccess({ onDownload }: { onDownload: () => void }) {
  const navigation = useNavigation<AppNavigation>()
  return <CouponReady onDownload={onDownload} onLeave={() => goToDashboardWithCleanStack(navigation)} />
}

const styles = StyleSheet.create({ step: { gap: 16 } })
