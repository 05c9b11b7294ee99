/*
 * Draws one entry as a card with a title, a subtitle and, where the entry has both an icon and an
 * address, a link button beside them. The card's content sits inside an error boundary of its own.
 */
import { StyleSheet, View } from 'react-native'
import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import type { AboutUsItem } from '@app/config/types'
import { openAddress } from '@platform/links'

const ICON_SIZE = 24

/** An entry of the about page; its icon leads to the page that it names. */
export function AboutUsCard({ card }: { card: Omit<AboutUsItem, 'url'> & { url?: string } }) {
  const { dataTestId, RightIcon, subtitle, title, url } = card
  // With a `dataTestId` of `about` this gives `about.label`; without one it gives that missing
  // value back, so no id such as `undefined.label` comes about.
  const part = (name: string) => dataTestId && `${dataTestId}.${name}`

  return (
    <QVErrorBoundary>
      <Surface elevation={1} style={styles.card} testID={dataTestId}>
        <View style={styles.texts}>
          <QVLabel colorTheme="gray" weight="semibold" dataTestId={part('label')}>
            {title}
          </QVLabel>
          <QVLabel variant="small" dataTestId={part('value')}>
            {subtitle}
          </QVLabel>
        </View>
        {RightIcon && url ? (
          <Touchable
            accessibilityLabel={title}
            accessibilityRole="link"
            borderless
            hitSlop={10}
            onPress={() => {
              // A rejection ends here: an address that can't be opened shows the user nothing and
              // leaves no unhandled promise.
              openAddress(url).catch(() => undefined)
            }}
          >
            <QVIcon name={RightIcon} size={ICON_SIZE} colorTheme="neutral" shade="05" />
          </Touchable>
        ) : null}
      </Surface>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12 },
  texts: { flex: 1, gap: 4 },
})
