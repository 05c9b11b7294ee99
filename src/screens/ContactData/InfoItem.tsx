/*
 * Draws one row of the contact data list from its description. A row without a title is reduced to
 * a centred button; otherwise the title and value stand on the left and the action, if there is
 * one, on the right. The type of the action decides between a switch and a button.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { Loading, QVButton, QVIcon, QVLabel, QVSwitch, verticalScale } from '@kit'

import { type ContactDataRow, SWITCH_TYPE } from './rows'

/**
 * The suffixes that tell the elements of a row apart in tests.
 */
type Part = 'title' | 'value' | 'icon' | 'editButton' | 'switch' | 'button'

/** One fact about the customer, and what can be done about it. */
export function InfoItem({ item }: { item: ContactDataRow }) {
  const { action, Icon, subtitle, testIdModifier, title } = item
  // The modifier sets the rows apart and the part sets the elements apart: a modifier `phone` ends
  // in `phone.title` for the title.
  const testId = (part: Part) => `${TEST_IDS.ContactData.options}${testIdModifier}.${part}`

  if (!title) {
    // A switch takes its accessibility label from the title, so without a title it is not drawn.
    if (!action || action.type === SWITCH_TYPE) return null
    return (
      <View style={styles.single}>
        <QVButton
          colorTheme={action.destroys ? 'error' : 'primary'}
          dataTestId={testId('button')}
          Icon={action.Icon}
          variant="text"
          onPress={action.onPress}
        >
          {action.children}
        </QVButton>
      </View>
    )
  }

  // Called after the return for untitled rows, so the title can be used here for accessibility
  // labels.
  const drawAction = () => {
    if (!action) return null
    // A button without children shows no text, so a screen reader gets the word for changing plus
    // the lower-case title instead.
    if (action.type !== SWITCH_TYPE) {
      return (
        <QVButton
          accessibilityLabel={
            action.children ? undefined : `${t('ContactData:change')} ${title.toLowerCase()}`
          }
          colorTheme="primary"
          dataTestId={testId('editButton')}
          Icon={action.Icon}
          iconPlacement="right"
          variant="text"
          onPress={action.onPress}
        >
          {action.children}
        </QVButton>
      )
    }
    // The spinner takes the switch's place, so it can't be flipped again while its action is
    // loading.
    if (action.loading) return <Loading size={verticalScale(20)} />
    return (
      <QVSwitch
        accessibilityLabel={title}
        dataTestId={testId('switch')}
        disabled={action.disabled}
        input={action.input}
      />
    )
  }

  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <QVLabel dataTestId={testId('title')} weight="medium">
          {title}
        </QVLabel>
        <View style={styles.line}>
          <QVLabel
            colorTheme="gray"
            dataTestId={testId('value')}
            numberOfLines={action && action.type !== SWITCH_TYPE ? 1 : undefined}
            style={styles.value}
          >
            {subtitle}
          </QVLabel>
          {Icon ? <QVIcon {...Icon} dataTestId={testId('icon')} size={20} /> : null}
        </View>
      </View>
      {drawAction()}
    </View>
  )
}

const styles = StyleSheet.create({
  single: { alignItems: 'center', paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 72, padding: 16, paddingRight: 8 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flexShrink: 1 },
})
