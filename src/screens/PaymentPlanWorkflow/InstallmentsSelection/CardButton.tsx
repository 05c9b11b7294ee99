/*
 * Draws one offer of installments as a card that can be pressed, with its label at the left and
 * its conditions at the right. Whether it is selected is decided outside and comes in as a prop; a
 * press is only passed on. The configuration decides if the amount and the tooltip show, and the
 * offer's interest decides the rest.
 */
import { StyleSheet, View } from 'react-native'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { formatMoney } from '@app/components/formatting'
import { TextTooltip } from '@app/components/TextTooltip'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ChosenInstallments } from '@app/store/paymentPlan/types'
import { QVIcon, QVLabel } from '@kit'

type Props = { option: ChosenInstallments; selected: boolean; onPress: () => void }

/** One number of installments. */
export function CardButton({ onPress, option, selected }: Props) {
  const { showAmountTooltip, showInstallmentAmount } = UtilityConfiguration.paymentPlan.installmentsSelection
  // Interest has three cases here. True shows the line with interest and allows the tooltip, false
  // shows the line without interest and no tooltip. When it is undefined, the line is left out but
  // the tooltip is still allowed, because only an explicit false rules it out.
  const { installment_amount: amount, label, subLabel, with_interest: withInterest } = option
  // One colour for the icon and all the texts, so that the whole card changes together when it is
  // selected.
  const colorTheme = selected ? 'accent' : 'dark'
  return (
    <ChoiceCard
      aside={
        showAmountTooltip && withInterest !== false ? (
          <View style={styles.help}>
            <TextTooltip position="top" text={t('PaymentPlan:totalAmountsInNextStep')}>
              <QVIcon name="IconInfoCircle" size={24} colorTheme={colorTheme} />
            </TextTooltip>
          </View>
        ) : null
      }
      selected={selected}
      testID={`paymentPlan.installments.${option.installments}`}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <QVLabel colorTheme={colorTheme} variant="subtitle1" weight="semibold">
          {label}
        </QVLabel>
        {subLabel ? (
          <QVLabel colorTheme={colorTheme} variant="small">
            {subLabel}
          </QVLabel>
        ) : null}
      </View>
      <View style={styles.conditions}>
        {showInstallmentAmount ? (
          <QVLabel colorTheme={colorTheme} weight="semibold">
            {t('PaymentPlan:installmentDetail', { amount: formatMoney(amount, true) || '' })}
          </QVLabel>
        ) : null}
        {typeof withInterest === 'boolean' ? (
          <QVLabel colorTheme={colorTheme} variant="small">
            {t(withInterest ? 'PaymentPlan:withInterest' : 'PaymentPlan:withoutInterest')}
          </QVLabel>
        ) : null}
      </View>
    </ChoiceCard>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  conditions: { alignItems: 'flex-end', gap: 2 },
  help: { paddingRight: 16 },
})
