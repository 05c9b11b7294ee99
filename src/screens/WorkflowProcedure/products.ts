/** What can be paid of a workflow's products, and when a choice of them may be sent. */
import { asLabel, formatMoney } from '@app/components/formatting'
import { readAmount } from '@app/components/payments/typedAmount'
import { t } from '@app/i18n'
import { addUp } from '@app/services/payments/payload'
import type { WorkflowProduct } from '@app/services/workflowsService'
import { numbersWithDecimals } from '@common/normalizers'

/** Chosen to be paid; the value is a text as soon as the customer has typed one. */
export type ChosenProduct = Omit<WorkflowProduct, 'value'> & { value: number | string }

const amountOf = ({ value }: ChosenProduct): number => (typeof value === 'number' ? value : readAmount(value))

const toText = (value: number | string): string => {
  if (typeof value === 'string') return value
  return Number.isInteger(value) ? String(value) : value.toFixed(2).replace('.', ',')
}

/** "18250,5" as it is drawn while it is typed: "18.250,5". */
export const groupDigits = (value: number | string): string => {
  const [whole, ...cents] = toText(value).split(',')
  return [whole.replace(/\B(?=(\d{3})+$)/g, '.'), ...cents].join(',')
}

/** Only a point at the end was typed, on a keyboard without a comma; the others were drawn. */
export const readDigits = (typed: string, previous: number | string): string =>
  numbersWithDecimals(typed.replace(/\.(?=.)/g, ''), toText(previous)) ?? ''

export const getProductsTotal = (chosen: readonly ChosenProduct[]): number => addUp(chosen.map(amountOf))

export const toggleProduct = (chosen: readonly ChosenProduct[], product: WorkflowProduct): ChosenProduct[] =>
  chosen.some(({ id }) => id === product.id)
    ? chosen.filter(({ id }) => id !== product.id)
    : [...chosen, product]

export const setProductValue = (
  chosen: readonly ChosenProduct[],
  id: WorkflowProduct['id'],
  value: string,
): ChosenProduct[] => chosen.map((product) => (product.id === id ? { ...product, value } : product))

/** Amounts as the backend reads them. */
export const toAnswer = (chosen: readonly ChosenProduct[]) =>
  chosen.map((product) => ({ ...product, value: amountOf(product) }))

/** Why the choice can't be paid; nothing when it can. */
export function checkProducts(
  chosen: readonly ChosenProduct[],
  offered: readonly WorkflowProduct[],
  minimum?: number,
): string | undefined {
  if (chosen.length === 0) return t('PaymentWorkflow:productSelectionValidation')
  if (chosen.some((product) => amountOf(product) <= 0))
    return t('PaymentWorkflow:productSelectionValidation2')
  const isAboveBalance = (product: ChosenProduct) =>
    amountOf(product) > (offered.find(({ id }) => id === product.id)?.value ?? 0)
  if (chosen.some(isAboveBalance)) return t('PaymentWorkflow:productSelectionValidation3')
  const tooLittle = chosen.find((product) => amountOf(product) < (product.min_value ?? 0))
  if (tooLittle) {
    const { min_value: minValue, name } = tooLittle
    return t('PaymentWorkflow:productSelectionValidation4', { minValue, name })
  }
  return minimum !== undefined && getProductsTotal(chosen) < minimum
    ? `La suma de los montos debe ser mayor o igual a ${asLabel(formatMoney(minimum))}`
    : undefined
}
