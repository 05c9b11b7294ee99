/*
 * Lists offices grouped by zone, with a search that narrows the offices inside each zone but keeps
 * the zones themselves. Loading is dealt with first, then the case of no zones, and only then the
 * list. The search text lives here, above those early returns, so it outlasts a reload while the
 * component stays mounted.
 */
import { useMemo, useState } from 'react'
import { SectionList, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { NoResults } from '@app/components/NoResults'
import { CardSkeleton } from '@app/components/SkeletonLoaderWrapper'
import { t } from '@app/i18n'
import type { Zone } from '@app/services/officesService'
import { QVLabel, QVSearchField } from '@kit'

import { OfficeCard } from './OfficeCard'
import { searchFilter } from './offices'

const SKELETONS = [1, 2, 3, 4]

type Props = {
  /**
   * Wins over the zones: the skeletons show even if there are some already.
   */
  loading: boolean
  zones: readonly Zone[]
  /** Shown where there is no office at all. */
  noDataMessage: string
  withSearch: boolean
}

/** Where the distributor attends, zone by zone. */
export function ZoneList({ loading, noDataMessage, withSearch, zones }: Props) {
  const { bottom } = useSafeAreaInsets()
  const [searchText, setSearchText] = useState('')
  // A zone without offices gets an empty array, since SectionList needs data for each section.
  // Zones without a match stay, so that their footer can say so: if a search matches one office of
  // the first zone and none of the second, the data lengths are 1 and 0.
  const sections = useMemo(
    () =>
      zones.map(({ offices = [], ...zone }) => ({ ...zone, data: offices.filter(searchFilter(searchText)) })),
    [searchText, zones],
  )
  const hasTitles = zones.length > 1
  // Without a search text, an empty section means that the zone has no offices, not that nothing
  // matched.
  const nothingFound = searchText ? t('Zones:notFoundFiltered') : noDataMessage

  if (loading) {
    return (
      <View aria-busy style={styles.loading}>
        {SKELETONS.map((key) => (
          <CardSkeleton key={key} withChildren withTitle withTitleComment />
        ))}
      </View>
    )
  }
  if (zones.length === 0) return <NoResults message={noDataMessage} style={styles.empty} />

  // The search field is passed as an element, not as an inline component, which would be mounted
  // anew at each keystroke and lose the focus. Taps are "handled" so that a card's button responds
  // while the keyboard is open.
  return (
    <SectionList
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ id }) => id}
      ListHeaderComponent={
        withSearch ? (
          <QVSearchField
            placeholder={t('Zones:searchPlaceholder')}
            value={searchText}
            variant="gray"
            onChange={setSearchText}
          />
        ) : null
      }
      renderItem={({ item }) => (
        <View style={styles.office}>
          <OfficeCard office={item} />
        </View>
      )}
      renderSectionFooter={({ section }) => {
        // The footer doubles as the notice for a section without rows.
        if (section.data.length > 0) return null
        return hasTitles ? (
          <QVLabel colorTheme="gray">{nothingFound}</QVLabel>
        ) : (
          <NoResults message={nothingFound} style={styles.empty} />
        )
      }}
      renderSectionHeader={({ section }) =>
        hasTitles ? (
          <QVLabel accessibilityRole="header" style={styles.title} variant="subtitle1" weight="medium">
            {section.name}
          </QVLabel>
        ) : null
      }
      sections={sections}
      stickySectionHeadersEnabled={false}
    />
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, overflow: 'hidden', gap: 8, padding: 16 },
  empty: { flex: 1, backgroundColor: 'transparent' },
  content: { padding: 16 },
  title: { marginTop: 24, marginBottom: 12 },
  office: { marginTop: 4, marginBottom: 12 },
})
