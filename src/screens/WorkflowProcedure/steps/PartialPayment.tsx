/*
 * Asks for an amount to pay towards the balance and sends it as the step's answer. The context
 * supplies the balance, an optional minimum and optional texts, and the minimum shapes both the
 * help text and the checks. The typed text lives in the redux form under one key, which the field
 * writes and a selector reads back to repeat the amount, formatted, below the input.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { formValueSelector } from 'redux-form'

import { TextField } from '@app/components/forms/fields'
import { asLabel, formatMoney, NumberWithSuperIndex } from '@app/components/formatting'
import { StepForm } from '@app/components/forms/StepForm'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { numbersWithDecimals } from '@common/normalizers'
import { minNum, required, type Validator } from '@common/validators'
import { QVIcon, QVLabel, Surface } from '@kit'

import type { StepFormProps } from '../types'

/**
 * The field's name and the selector must agree on this key, and the submitted answer carries the
 * amount under it too.
 */
const AMOUNT_KEY = 'amount'

/** Without its comma, "1500,50" would be a hundred times as much. */
const isWhole: Validator = (amount) =>
  String(amount).includes(',') ? 'Ingresá el monto en pesos enteros, sin centavos' : undefined
/**
 * "0" becomes 0 and unreadable text becomes NaN; neither is above 0, so both get the message of an
 * empty field. redux-form reports the first check that fails, so an amount with a comma gets the
 * message of isWhole, which stands earlier in the list.
 */
const isPositive: Validator = (amount) => (Number(amount) > 0 ? undefined : t('Forms:requiredField'))

/** The minimum itself may be paid. */
const getAmountChecks = (minimum = 0): Validator[] => [
  required(t('Forms:requiredField')),
  isWhole,
  isPositive,
  ...(minimum > 0 ? [minNum(minimum - 0.01, `El monto mínimo de pago es de $${minimum}`)] : []),
]

/** A part of what is owed, in whole pesos. */
export function PartialPayment({ answer, context, form }: StepFormProps) {
  const { balance = 0, banner, min_payment_amount: minimum, partial_payment_warning: warning } = context
  // A minimum of 500 adds a check against 499.99, which 500 exceeds and 499 doesn't; a minimum of
  // 0 or none adds no check. The memo matters because redux-form registers a field anew when it
  // gets a new validate array.
  const checks = useMemo(() => getAmountChecks(minimum), [minimum])
  // The form holds the typed text, not a number. With nothing typed Number gives NaN, which isn't
  // above 0, so the line that repeats the amount stays away.
  const amount = useAppSelector(
    (state: RootState) => formValueSelector(form)(state, AMOUNT_KEY) as string | undefined,
  )
  return (
    <StepForm form={form} onSubmit={(values: object) => answer(values)}>
      <View style={styles.step}>
        {banner ? (
          <View style={styles.row}>
            <QVIcon colorTheme="accent" name="IconInfoCircle" />
            <QVLabel style={styles.text}>{banner}</QVLabel>
          </View>
        ) : null}
        <Surface elevation={2} style={[styles.row, styles.total]}>
          <QVLabel weight="medium">Deuda total</QVLabel>
          <NumberWithSuperIndex variant="title2" weight="bold">
            {balance}
          </NumberWithSuperIndex>
        </Surface>
        <View style={styles.amount}>
          <TextField
            required
            helpText={minimum ? `Mínimo ${asLabel(formatMoney(minimum))}` : undefined}
            name={AMOUNT_KEY}
            normalize={numbersWithDecimals}
            prefix="$"
            title="Monto a pagar"
            type="numeric"
            validate={checks}
          />
          {Number(amount) > 0 ? (
            <QVLabel weight="semibold">{`Vas a pagar ${asLabel(formatMoney(Number(amount)))}`}</QVLabel>
          ) : null}
        </View>
        <View style={[styles.warning, { backgroundColor: AppColors.semanticWarning01 }]}>
          <QVLabel variant="small">{t('PaymentWorkflow:partialPaymentWarning')}</QVLabel>
          {warning ? <QVLabel variant="small">{warning}</QVLabel> : null}
        </View>
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { gap: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  total: { justifyContent: 'space-between', padding: 16, borderRadius: 12 },
  amount: { gap: 8 },
  warning: { gap: 8, padding: 12, borderRadius: 8 },
})
