/*
 * Filters the configured help cards by the text in the search field and lists the matches. The
 * cards pass through useConditions first, then through the filter on each render, so the list
 * follows the typing. Pressing a card is handled by HelpCard, which gets the whole configuration
 * entry as its props.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { QVLabel, QVTextInput } from '@kit'

import { useConditions } from '@app/components/hooks/useConditions'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

import { HelpCard } from './HelpCard'

/** Tutorials to search, each leading to what it explains. */
export function HelpSection() {
  const [search, setSearch] = useState('')
  const cards = useConditions(UtilityConfiguration.helpSection.parameters.cards)
  // Case is ignored: BILL finds Smart bill. An empty search is contained in every title, so at
  // first all enabled cards are shown.
  const shown = cards.filter(
    ({ enabled, title }) => enabled && title.toLowerCase().includes(search.toLowerCase()),
  )

  return (
    <View style={styles.screen}>
      <QVTextInput
        version="V1"
        LeftIcon="IconSearch"
        placeholder={t('HelpSection:search')}
        alwaysShowPlaceholder
        value={search}
        onChange={setSearch}
      />
      <QVLabel colorTheme="gray">{t('HelpSection:tutorial')}</QVLabel>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.cards}>
        {shown.map((card) => (
          <HelpCard key={card.id} {...card} />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, paddingTop: 16, paddingHorizontal: 16 },
  cards: { gap: 12, paddingHorizontal: 2, paddingBottom: 24 },
})
