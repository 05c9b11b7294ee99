/*
 * Renders balances as a controlled group of cards: the selection comes from input.value, and a
 * press converts the entry and hands it to input.onChange. No choice is kept here, so a card looks
 * chosen only once the parent passes the new value back.
 */
import { StyleSheet, View } from 'react-native'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { NumberWithSuperIndex } from '@app/components/formatting'
import { TextTooltip } from '@app/components/TextTooltip'
import type { BalanceEntry } from '@app/services/accountTypes'
import { QVIcon, QVLabel } from '@kit'

import { type BalanceToPay, describeBalance, toBalanceToPay } from './options'

type Props = {
  /**
   * The empty string means that nothing is chosen yet.
   */
  input: { value: BalanceToPay | ''; onChange: (balance: BalanceToPay) => void }
  /**
   * Concepts must be unique in the list: they serve as React keys, and two entries sharing one
   * would both look selected.
   */
  options: readonly BalanceEntry[]
}

/** Which balance to pay, as cards with their amounts. */
export function BalanceOptions({ input, options }: Props) {
  return (
    <View accessibilityRole="radiogroup" style={styles.list}>
      {options.map((entry) => {
        // A concept without texts of its own gives an empty title and no help, so its card shows
        // just the amount.
        const { help, title } = describeBalance(entry)
        // Compared by concept, not by object, so the selection survives a reload of the entries,
        // even with a changed amount.
        const selected = input.value !== '' && input.value.concept === entry.concept
        const colorTheme = selected ? 'accent' : 'dark'
        return (
          <ChoiceCard
            key={entry.concept}
            aside={
              help ? (
                <TextTooltip accessibilityLabel={help} position="top" text={help}>
                  <View style={styles.help}>
                    <QVIcon colorTheme={selected ? 'information' : 'dark'} name="IconInfoCircle" />
                  </View>
                </TextTooltip>
              ) : null
            }
            disabled={!entry.is_payable}
            selected={selected}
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
          </ChoiceCard>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  title: { flex: 1 },
  help: { alignItems: 'center', justifyContent: 'center', minHeight: 48, minWidth: 48 },
})
