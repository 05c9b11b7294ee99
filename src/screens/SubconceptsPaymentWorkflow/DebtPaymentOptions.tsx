/*
 * Draws the step that asks whether a debt is paid in full or in part, with the total above two
 * cards. The choice is held by the redux form that the workflow's steps share, so the workflow can
 * read it and decide what follows. A pressed card hands its value to the field's onChange, and the
 * value that comes back marks the card as selected. isChosen checks the field, and its error
 * appears below the cards.
 */
import { StyleSheet, View } from 'react-native'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { ChoiceError, isChosen } from '@app/components/forms/choice'
import { FormField } from '@app/components/forms/FormField'
import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

import { DEBT_PAYMENT_OPTION_FIELD, DEBT_SUBCONCEPTS_PAYMENT_FORM, SUBCONCEPTS, TOTAL_DEBT } from './form'

/**
 * The values are the form's own constants, because the workflow compares the stored choice with
 * TOTAL_DEBT. SUBCONCEPTS is also the name of the field that holds the chosen parts; here it only
 * stands for the second option.
 */
const DEBT_PAYMENT_OPTIONS = [
  {
    value: TOTAL_DEBT,
    title: t('DebtSubconcepts:totalDebtOptionTitle'),
    subtitle: t('DebtSubconcepts:totalDebtOptionSubtitle'),
  },
  {
    value: SUBCONCEPTS,
    title: t('DebtSubconcepts:subconceptsDebtOptionTitle'),
    subtitle: t('DebtSubconcepts:subconceptsDebtOptionSubitle'),
  },
]

type OptionProps = { title: string; subtitle: string; selected: boolean; onPress: () => void }

/**
 * Selection is shown by the card and by the title's colour; the card doesn't keep it but gets it
 * from the field's value.
 */
const PaymentOption = ({ onPress, selected, subtitle, title }: OptionProps) => (
  <ChoiceCard contentStyle={styles.option} selected={selected} onPress={onPress}>
    <QVLabel colorTheme={selected ? 'accent' : 'dark'} variant="subtitle1" weight="bold">
      {title}
    </QVLabel>
    <QVLabel colorTheme="gray">{subtitle}</QVLabel>
  </ChoiceCard>
)

/** Whether all of the debt is paid, or some of it. */
export const DebtPaymentOptions = ({ onSubmit, total }: { onSubmit: () => void; total: number }) => (
  <StepForm form={DEBT_SUBCONCEPTS_PAYMENT_FORM} onSubmit={onSubmit}>
    <View accessibilityRole="radiogroup" style={styles.step}>
      <TotalToPay total={total} />
      <FormField
        name={DEBT_PAYMENT_OPTION_FIELD}
        validate={isChosen}
        draw={({ error, onChange, value }) => (
          <View style={styles.step}>
            {DEBT_PAYMENT_OPTIONS.map((option) => (
              <PaymentOption
                key={option.value}
                {...option}
                selected={value === option.value}
                onPress={() => onChange(option.value)}
              />
            ))}
            <ChoiceError>{error}</ChoiceError>
          </View>
        )}
      />
    </View>
  </StepForm>
)

const styles = StyleSheet.create({
  step: { gap: 16 },
  option: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
})
