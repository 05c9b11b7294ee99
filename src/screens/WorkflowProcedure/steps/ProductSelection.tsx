/*
 * Shows the context's products as cards to tick, keeps the chosen ones as one array in the form
 * and sends them as the step's answer. The card holds no state: presses and typing go up through
 * callbacks, helpers work out the next array, and onChange puts it in the form, from which the
 * total, the ticks and the amounts are drawn. Validation judges the array as a whole, so its error
 * stands once, below the cards.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { CardItem } from '@app/components/CardItem'
import { FormField } from '@app/components/forms/FormField'
import { asLabel, formatMoney } from '@app/components/formatting'
import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { WORKFLOW_FORM_CODES } from '@app/config/constants'
import type { WorkflowProduct } from '@app/services/workflowsService'
import type { Validator } from '@common/validators'
import { QVLabel, QVTextInput } from '@kit'

import {
  checkProducts,
  type ChosenProduct,
  getProductsTotal,
  groupDigits,
  readDigits,
  setProductValue,
  toAnswer,
  toggleProduct,
} from '../products'
import type { StepFormProps } from '../types'

const PRODUCTS_KEY = 'products'
/**
 * A constant, so that a context without products keeps the memos below from running on each
 * render.
 */
const NO_PRODUCTS: WorkflowProduct[] = []

type ProductProps = {
  product: WorkflowProduct
  chosen?: ChosenProduct
  takesAmount: boolean
  onToggle: () => void
  onType: (value: string) => void
}

/**
 * `chosen` is undefined for a product that isn't ticked, so it decides both the tick and whether
 * the amount input may show. The input shows the chosen entry's value, which can differ from the
 * product's own value in the header.
 */
const Product = ({ chosen, onToggle, onType, product, takesAmount }: ProductProps) => {
  const { id, interest_value: interest, min_value: minimum, name, required, value } = product
  // A balance of 0 or none hides the interest line too, as both stand in the same block.
  const { pending_balance: capital } = product
  return (
    <CardItem
      showCheckBox
      disabled={required}
      elevation={1}
      label={`${name}, ${asLabel(formatMoney(value))}`}
      selected={chosen !== undefined}
      testID={`workflow.product.${id}`}
      header={
        <View style={styles.header}>
          <QVLabel style={styles.name} weight="semibold">
            {name}
          </QVLabel>
          <QVLabel weight="semibold">{asLabel(formatMoney(value))}</QVLabel>
        </View>
      }
      onPress={onToggle}
    >
      {capital ? (
        <View>
          <QVLabel variant="small">{`Saldo capital: ${asLabel(formatMoney(capital))}`}</QVLabel>
          <QVLabel colorTheme="gray" variant="small">
            {`+ Valor de intereses causada: ${asLabel(formatMoney(interest, true))}`}
          </QVLabel>
        </View>
      ) : null}
      {takesAmount && chosen ? (
        <View style={styles.amount}>
          <QVTextInput
            helpText={minimum ? `Mínimo ${asLabel(formatMoney(minimum))}` : undefined}
            prefix="$"
            title="Monto a pagar"
            type="numeric"
            value={groupDigits(chosen.value)}
            version="V1"
            onChange={(typed: string) => onType(readDigits(typed, chosen.value))}
          />
        </View>
      ) : null}
    </CardItem>
  )
}

/** Which services are paid, and how much of each where that may be chosen. */
export function ProductSelection({ answer, context, form, workflowForm }: StepFormProps) {
  const { min_payment_amount: minimum, products = NO_PRODUCTS } = context
  // Amounts can be typed unless the form's code contains TOTAL_PAYMENT. A form without a code
  // takes them as well, since the optional call gives undefined and its negation is true.
  const takesAmount = !workflowForm.code?.includes(WORKFLOW_FORM_CODES.TOTAL_PAYMENT)
  // The validator is bound to the products and the minimum, and is rebuilt only when they change,
  // because redux-form registers a field anew when its validate array is a new one. A form without
  // a value is checked as an empty choice.
  const validate = useMemo((): Validator[] => {
    return [(chosen) => checkProducts((chosen || []) as ChosenProduct[], products, minimum)]
  }, [minimum, products])
  // Required products must be in from the start, since their cards are disabled and can't be
  // ticked by hand. With A required and B not, the form starts with A alone.
  const initialValues = useMemo(
    () => ({ [PRODUCTS_KEY]: products.filter(({ required }) => required) }),
    [products],
  )
  // The form's entries aren't sent as they are: toAnswer converts them first, and a form without a
  // value goes through it as an empty list.
  const send = (values: object) => {
    const { products: chosen = [] } = values as { products?: ChosenProduct[] }
    answer({ [PRODUCTS_KEY]: toAnswer(chosen) })
  }

  return (
    <StepForm form={form} initialValues={initialValues} onSubmit={send}>
      <FormField<ChosenProduct[]>
        name={PRODUCTS_KEY}
        validate={validate}
        draw={({ error, onChange, value }) => {
          // The callbacks below work out the next array from the one that this render shows, and
          // give onChange the whole array, not just the product that changed.
          const chosen = value || []
          return (
            <View style={styles.step}>
              <TotalToPay total={getProductsTotal(chosen)} />
              {products.map((product) => (
                <Product
                  key={product.id}
                  chosen={chosen.find(({ id }) => id === product.id)}
                  product={product}
                  takesAmount={takesAmount}
                  onToggle={() => onChange(toggleProduct(chosen, product))}
                  onType={(typed) => onChange(setProductValue(chosen, product.id, typed))}
                />
              ))}
              {error ? (
                <QVLabel accessibilityLiveRegion="polite" colorTheme="error">
                  {error}
                </QVLabel>
              ) : null}
            </View>
          )
        }}
      />
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { gap: 16, paddingBottom: 24 },
  header: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  name: { flex: 1 },
  amount: { marginTop: 12 },
})
