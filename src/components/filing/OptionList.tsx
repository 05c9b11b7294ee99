/*
 * Draws options as a bordered radio group and reports the one pressed. No state lives here: the
 * parent passes `selected`, gets the pressed option back through `onSelect`, and the highlight and
 * check mark move only when it renders again with the new choice.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVIcon, QVLabel, Touchable } from '@kit'

/**
 * `id` is the React key of a row, so it has to be unique within one list. `code`, where present,
 * takes its place in the test ID.
 */
export type Option = { id: number; code?: string; name: string; brief_description?: string }

type Props<Item> = {
  options: readonly Item[]
  selected?: Item
  onSelect: (option: Item) => void
}

/** One of several things to choose, framed as one list. */
export const OptionList = <Item extends Option>({ options, selected, onSelect }: Props<Item>) => (
  <View accessibilityRole="radiogroup" style={[styles.frame, { borderColor: AppColors.light05 }]}>
    {options.map((option, index) => {
      const { brief_description: about, code, id, name } = option
      // A description that only repeats the name is dropped here, before both uses, so it is
      // neither drawn nor read out twice.
      const description = about === name ? undefined : about
      // Compared by identity: `selected` has to be the very object from `options`. A copy with the
      // same id leaves every row unmarked.
      const isSelected = option === selected
      return (
        <Touchable
          key={id}
          accessibilityLabel={[name, description].filter(Boolean).join(', ')}
          accessibilityRole="radio"
          aria-checked={isSelected}
          style={[
            styles.option,
            index > 0 && { borderTopWidth: 1, borderTopColor: AppColors.light05 },
            { backgroundColor: isSelected ? AppColors.actionAccent04 : AppColors.light01 },
          ]}
          testID={`${TEST_IDS.CustomerSupport.createForm.procedureNameSelection.option}${code ?? id}`}
          onPress={() => onSelect(option)}
        >
          <View style={styles.texts}>
            <QVLabel colorTheme={isSelected ? 'light' : 'dark'} weight="medium">
              {name}
            </QVLabel>
            {description ? (
              <QVLabel colorTheme={isSelected ? 'light' : 'gray'} variant="small">
                {description}
              </QVLabel>
            ) : null}
          </View>
          {isSelected ? <QVIcon colorTheme="light" name="IconCheck" shade="01" size={20} /> : null}
        </Touchable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, padding: 16 },
  texts: { flex: 1, gap: 4 },
})
