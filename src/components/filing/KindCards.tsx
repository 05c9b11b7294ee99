import { StyleSheet, View } from 'react-native'

import { TEST_IDS } from '@app/navigation/testIds'
import { QVSelectableCard } from '@kit/QVSelectableCard'

const { cardOption } = TEST_IDS.CustomerSupport.createForm.procedureTypeSelection

type Props<Option> = {
  /** Of the way that leads over one of the accounts; none without an account. */
  accountTitle?: string
  /** What needs no account. */
  options: readonly Option[]
  selected?: 'account' | Option
  onSelect: (kind: 'account' | Option) => void
}

/** Whether something is filed for an account, or one of the things that need none. */
export const KindCards = <Option extends { id: number | string; name: string }>({
  accountTitle,
  options,
  selected,
  onSelect,
}: Props<Option>) => (
  <View accessibilityRole="radiogroup" style={styles.list}>
    {accountTitle ? (
      <QVSelectableCard
        dataTestId={`${cardOption}accountForms`}
        Icon={{ name: 'IconFilePlus' }}
        selected={selected === 'account'}
        titleText={accountTitle}
        onPress={() => onSelect('account')}
      />
    ) : null}
    {options.map((option) => (
      <QVSelectableCard
        key={option.id}
        dataTestId={`${cardOption}${option.id}`}
        Icon={{ name: 'IconFileArrowRight' }}
        selected={selected === option}
        titleText={option.name}
        onPress={() => onSelect(option)}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({ list: { gap: 16 } })
