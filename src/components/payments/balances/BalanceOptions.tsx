import { StyleSheet, View } from 'react-native'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppColors } from '@app/components/theme/colors'
import type { BalanceEntry } from '@app/services/accountTypes'
import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

import { type BalanceToPay, describeBalance, toBalanceToPay } from './options'

type Props = {
  input: { value: BalanceToPay | ''; onChange: (balance: BalanceToPay) => void }
  options: readonly BalanceEntry[]
}

/** Which balance to pay, as cards with their amounts. */
export function BalanceOptions({ input, options }: Props) {
  return (
    <View accessibilityRole="radiogroup" style={styles.list}>
      {options.map((entry) => {
        const { help, title } = describeBalance(entry)
        const selected = input.value !== '' && input.value.concept === entry.concept
        const colorTheme = selected ? 'accent' : 'dark'
        return (
          <Surface
            key={entry.concept}
            elevation={entry.is_payable ? 4 : 0}
            style={[
              styles.card,
              {
                backgroundColor: AppColors.white,
                borderColor: selected ? AppColors.actionAccent05 : 'transparent',
              },
              !entry.is_payable && styles.disabled,
            ]}
          >
            <Touchable
              accessibilityRole="radio"
              aria-checked={selected}
              disabled={!entry.is_payable}
              style={styles.row}
              testID={`balanceSelection.${entry.concept}`}
              onPress={() => input.onChange(toBalanceToPay(entry))}
            >
              <QVLabel colorTheme={colorTheme} variant="subtitle1" weight="semibold" style={styles.title}>
                {title}
              </QVLabel>
              <NumberWithSuperIndex
                colorTheme={colorTheme}
                decimalProps={{ variant: 'subtitle2' }}
                variant="subtitle1"
                weight="bold"
              >
                {entry.amount}
              </NumberWithSuperIndex>
            </Touchable>
            {help ? (
              <TextTooltip accessibilityLabel={help} position="top" text={help}>
                <View style={styles.help}>
                  <QVIcon colorTheme={selected ? 'information' : 'dark'} name="IconInfoCircle" />
                </View>
              </TextTooltip>
            ) : null}
          </Surface>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { flexDirection: 'row', alignItems: 'center', borderRadius: 5, borderWidth: 2 },
  disabled: { opacity: 0.4 },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 4,
  },
  title: { flex: 1 },
  help: { alignItems: 'center', justifyContent: 'center', minHeight: 48, minWidth: 48 },
})
