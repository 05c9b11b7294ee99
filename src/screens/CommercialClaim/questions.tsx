/** What the steps of the claim ask. */
import { StyleSheet, View } from 'react-native'

import { formatMoney } from '@app/components/formatting'
import { type FieldOfForm, FormField } from '@app/components/forms/FormField'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import type { SmartBill } from '@app/services/billTypes'
import { type ClaimablePeriod, CLAIMS } from '@app/services/commercialClaimService'
import { numberMaxLength, onlyNumbers, normalizeAll } from '@common/normalizers'
import { required } from '@common/validators'
import { QVBanner, QVCheckList, QVSelect, QVTextArea, QVTextInput } from '@kit'
import { QVSelectableCard } from '@kit/QVSelectableCard'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

import {
  CLAIM_TYPE_FIELD,
  COMMENTS_FIELD,
  CONTINUE_CLAIM_FIELD,
  formatPeriod,
  getClaimableLines,
  LINES_FIELD,
  PERIOD_SELECTION,
  READING_FIELD,
} from './steps'

/**
 * Exported because the flow compares the answer with it; `CLAIM` stays private, since whatever
 * isn't `PAY` continues the claim.
 */
export const PAY = 'pay'
const CLAIM = 'claim'

/**
 * Given to the text area as its `maxLength`, so the limit applies while typing and needs no
 * validator.
 */
const COMMENTS_LENGTH = 500
const READING_LENGTH = 8

/**
 * One array shared by the required fields. Made once, it keeps its identity between renders, where
 * a new array each time would look like changed validation.
 */
const REQUIRED = [required(t('Forms:requiredField'))]
/**
 * Applied to what is typed in the reading field, so the form's value is already normalized when it
 * is submitted.
 */
const normalizeReading = normalizeAll([onlyNumbers, numberMaxLength(READING_LENGTH)])

/**
 * The form keeps the bill's external id, not the period. On submit the flow looks the period up
 * again by that id, so the options must come from the same list of claimable periods.
 */
export const PeriodSelection = ({ periods }: { periods: readonly ClaimablePeriod[] }) => (
  <FormField
    name={PERIOD_SELECTION}
    validate={REQUIRED}
    draw={({ error, onChange, value }) => (
      <QVSelect
        {...QVSELECT_DEFAULT_PROPS}
        required
        error={error}
        options={periods.map(({ external_id, period }) => ({
          id: external_id,
          label: formatPeriod(period),
          value: external_id,
        }))}
        title={t('CommercialClaim:selectPeriodPlaceholder')}
        value={value}
        onChange={onChange}
      />
    )}
  />
)

type CardOption = { value: string; mainText: string; description?: string; icon: string }

/**
 * Joins a form field to a group of cards of which one can be chosen. The field's value is renamed
 * `chosen` so that it doesn't clash with each option's own `value`; the card where both are equal
 * is selected. Pressing the selected card again sets the same value, so a choice can be changed
 * but not cleared.
 */
const SelectableCards = ({ options, ...field }: FieldOfForm & { options: readonly CardOption[] }) => (
  <FormField
    {...field}
    draw={({ error, onChange, value: chosen }) => (
      <View accessibilityRole="radiogroup" style={styles.cards}>
        {options.map(({ description, icon, mainText, value }) => (
          <QVSelectableCard
            key={value}
            description={description}
            Icon={{ name: icon }}
            selected={value === chosen}
            titleText={mainText}
            onPress={() => onChange(value)}
          />
        ))}
        <QVValidation validationData={error ? formatErrorToValidation(error) : null} />
      </View>
    )}
  />
)

/**
 * An answer is required, so the flow's handler runs only once one of the two cards has been
 * chosen.
 */
export const PayOrClaim = () => (
  <SelectableCards
    name={CONTINUE_CLAIM_FIELD}
    options={[
      { value: PAY, mainText: t('CommercialClaim:payButton'), icon: 'IconCash' },
      { value: CLAIM, mainText: t('CommercialClaim:claimButton'), icon: 'IconMessage' },
    ]}
    validate={REQUIRED}
  />
)

/**
 * The values are the `CLAIMS` constants themselves: the flow stores the answer as the claim type
 * without translating it, and the list of steps depends on it.
 */
export const ClaimTypeSelection = () => (
  <View style={styles.cards}>
    <SelectableCards
      name={CLAIM_TYPE_FIELD}
      options={[
        {
          value: CLAIMS.BILLING,
          mainText: t('CommercialClaim:billingClaim'),
          description: t('CommercialClaim:billingDescription'),
          icon: 'IconReceipt2',
        },
        {
          value: CLAIMS.CONSUMPTION,
          mainText: t('CommercialClaim:consumptionClaim'),
          description: t('CommercialClaim:consumptionDescription'),
          icon: 'IconBolt',
        },
      ]}
      validate={REQUIRED}
    />
    <QVBanner
      colorTheme="primary"
      description={t('CommercialClaim:claimTypeExplanation')}
      icon={{ name: 'IconInfoCircle', colorTheme: 'accent' }}
    />
  </View>
)

/** The value is the list of the lines' places in the bill. */
export const BillingConcepts = ({ bill }: { bill: SmartBill }) => (
  <FormField<number[]>
    name={LINES_FIELD}
    validate={REQUIRED}
    draw={({ error, onChange, value }) => (
      <QVCheckList
        error={error}
        showSelectAll={false}
        options={getClaimableLines(bill).map(({ amount, title }, index) => ({
          label: `${title}: ${formatMoney(amount, true, true)}`,
          value: index,
        }))}
        value={value || []}
        onChange={onChange}
      />
    )}
  />
)

/**
 * The binding brings the field's value and handlers to the input. `type="numeric"` concerns the
 * input alone; what reaches the form is governed by `normalize`.
 */
export const MeterReading = () => (
  <FormField
    name={READING_FIELD}
    normalize={normalizeReading}
    validate={REQUIRED}
    draw={(binding) => (
      <QVTextInput
        {...binding}
        required
        title={t('CommercialClaim:meterReading')}
        type="numeric"
        version="V1"
      />
    )}
  />
)

/**
 * Has no `validate`, so the step can be submitted without a comment. The binding is spread after
 * `alwaysShowPlaceholder` but before the length and the placeholder, so those two can't be
 * overridden by it.
 */
export const Comments = () => (
  <FormField
    name={COMMENTS_FIELD}
    draw={(binding) => (
      <QVTextArea
        alwaysShowPlaceholder
        {...binding}
        maxLength={COMMENTS_LENGTH}
        placeholder={t('CommercialClaim:commentsPlaceholder')}
      />
    )}
  />
)

const styles = StyleSheet.create({ cards: { gap: 16 } })
