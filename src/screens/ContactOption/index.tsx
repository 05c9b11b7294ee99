/*
 * Shows one contact channel as a card: a header with an optional icon and the title, then the
 * content blocks in their configured order. Everything comes from the route parameters, so whoever
 * navigates here must pass the channel's entry; without content the screen shows NoResults instead
 * of a card.
 */
import { ScrollView, StyleSheet, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { QVAsset } from '@app/components/QVAsset'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import type { ContactEntry } from '@app/config/types'
import type { ScreenProps } from '@app/navigation/params'
import { QVLabel, SeparatorBar, Surface } from '@kit'

import { ContactBlockView } from './ContactBlockView'

/**
 * Merges this route into the shared RouteParams interface, which is what lets
 * ScreenProps<'ContactOption'> type the parameters below.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** `options` is missing where the tenant has configured nothing for the channel. */
    ContactOption: { title: string; options?: ContactEntry }
  }
}

/**
 * Compared with the key of the entry, so it has to match the configured text exactly.
 */
const URGENCIES = 'urgencies'
const ICON_SIZE = 24

/** What the tenant tells about one way to reach it. */
export function ContactOption({ route }: ScreenProps<'ContactOption'>) {
  const { options } = route.params
  // One test covers missing options, missing content and an empty list, whose length 0 is falsy.
  // Below it, options and content are known to exist.
  if (!options?.content?.length) return <NoResults />

  const { Icon, content, key, title } = options
  // Only the urgencies channel gets the error colour; any other key gets the neutral one.
  const circle = {
    backgroundColor: key === URGENCIES ? AppColors.semanticError01 : AppColors.actionNeutral01,
  }
  return (
    <QVErrorBoundary>
      <ScrollView contentContainerStyle={styles.screen}>
        <Surface elevation={2} style={styles.card}>
          <View style={styles.header}>
            {Icon ? (
              <View style={[styles.circle, circle]}>
                <QVAsset height={ICON_SIZE} name={Icon} width={ICON_SIZE} />
              </View>
            ) : null}
            <QVLabel colorTheme="gray" style={styles.title} variant="subtitle1" weight="bold">
              {title}
            </QVLabel>
          </View>
          <SeparatorBar />
          <View style={styles.content}>
            {content.map((block, index) => (
              <ContactBlockView key={index} block={block} />
            ))}
          </View>
        </Surface>
      </ScrollView>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  screen: { padding: 16, paddingBottom: 32 },
  card: { borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  circle: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 18 },
  title: { flex: 1 },
  content: { gap: 16, padding: 16 },
})
