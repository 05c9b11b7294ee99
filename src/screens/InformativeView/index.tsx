/*
 * Renders a configured page chosen by the type in the route: a title, a column of sections with
 * optional pictures and markdown text, and a button when the page has a link. All of the content
 * comes from the configuration, so a new page needs no code here. Section pictures are looked up
 * by number through informativeImage.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { horizontalScale, QVButton, QVLabel, WINDOW_WIDTH } from '@kit'

import { UtilityConfiguration } from '@app/config'
import type { InformativePage } from '@app/config/types'
import type { ScreenProps } from '@app/navigation/params'
import { openAddress } from '@platform/links'

import { informativeImage } from './images'

declare module '@app/navigation/params' {
  interface RouteParams {
    InformativeView: { type: string; title?: string } | undefined
  }
}

/**
 * Used for the page's padding and again in the width of the pictures, which must agree for a
 * picture to fill the column.
 */
const PADDING_HORIZONTAL = horizontalScale(16)

/** A page of the distributor, such as the contact channels or what to do in an emergency. */
export function InformativeView({ route }: ScreenProps<'InformativeView'>) {
  const pages: Record<string, InformativePage | undefined> = UtilityConfiguration.profile.informativeView
  const type = route.params?.type ?? ''
  // The own-property test keeps a type such as toString from matching a member inherited from
  // Object. An unknown or missing type falls back to an object without title, sections or link, so
  // the screen is empty instead of throwing.
  const { title, sections = [], link } = (Object.hasOwn(pages, type) && pages[type]) || { enabled: false }

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <QVLabel variant="title2" weight="medium">
        {title}
      </QVLabel>
      {sections.map((section, index) => {
        // A section without a number, or with one outside the list, is shown as text alone.
        const image = informativeImage(section.image)
        return (
          <View key={index} style={styles.section}>
            {image ? <Image resizeMode="contain" source={image} style={styles.image} /> : null}
            <QVLabel weight="semibold">{section.title}</QVLabel>
            <QVLabel withMarkdown colorTheme="gray">
              {section.body}
            </QVLabel>
          </View>
        )
      })}
      {link?.url ? (
        <QVButton
          colorTheme="primary"
          size="large"
          onPress={() => {
            // A rejected opening is swallowed, so the page stays as it is and no unhandled
            // rejection is raised.
            openAddress(link.url).catch(() => undefined)
          }}
        >
          {link.label}
        </QVButton>
      ) : null}
    </ScrollView>
  )
}

/**
 * The picture's width is the window's less the padding on both sides: with a window of 390 and a
 * padding of 16 it is 358.
 */
const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: PADDING_HORIZONTAL, paddingVertical: 20 },
  section: { gap: 8 },
  image: { width: WINDOW_WIDTH - 2 * PADDING_HORIZONTAL, height: 180 },
})
