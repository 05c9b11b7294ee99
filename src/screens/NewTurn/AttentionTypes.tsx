/*
 * Shows the kinds of attention as a radio group and reports the pressed one through `onSelect`.
 * The choice itself is held by the parent and comes back as `selected`.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { withCapital } from '@common/text'

import { TurnOption } from './TurnOption'
import { Notice, Section } from './Section'

type Props = { types: readonly string[]; selected?: string; onSelect: (type: string) => void }

/** How the office attends, when there is something to choose. */
export function AttentionTypes({ onSelect, selected, types }: Props) {
  const [onlyType] = types
  // A single kind is only told in a notice, and `onSelect` is not called for it here.
  if (types.length === 1) return <Notice>{`${t('Turns:singleAttentionTypeAvailable')} ${onlyType}`}</Notice>
  return (
    <Section title={t('Turns:selectAttentionType')}>
      <View accessibilityRole="radiogroup" style={styles.list}>
        {types.map((type) => (
          <TurnOption
            key={type}
            label={withCapital(type)}
            selected={type === selected}
            onPress={() => onSelect(type)}
          />
        ))}
      </View>
    </Section>
  )
}

const styles = StyleSheet.create({ list: { gap: 12 } })
