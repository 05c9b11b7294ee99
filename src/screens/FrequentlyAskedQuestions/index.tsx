/*
 * Lists the configured FAQ items as collapsible cards; an item's name is both the card's title and
 * the list key, so it must be unique, and its question field fills the part that opens.
 */
import { FlatList, StyleSheet } from 'react-native'

import { CollapsibleCard } from '@app/components/CollapsibleCard'
import { UtilityConfiguration } from '@app/config'

/** The distributor's answers; each opens under its question. */
export function FrequentlyAskedQuestions() {
  return (
    <FlatList
      data={UtilityConfiguration.profile.FAQ.items}
      keyExtractor={({ name }) => name}
      renderItem={({ item }) => <CollapsibleCard title={item.name} content={item.question} />}
      contentContainerStyle={styles.list}
    />
  )
}

const styles = StyleSheet.create({ list: { padding: 16 } })
