/** What leads to pages outside the app. */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'

import { QVButton, Touchable } from '@kit'
import { openAddress } from '@platform/links'

/** Where nothing can open a page, the explanation has nothing else to offer. */
export const openPage = (url: string): void => void openAddress(url).catch(() => undefined)

/**
 * Renders nothing without an address, so callers can pass an optional link unchecked.
 */
export const ExternalLink = ({ url, children }: { url?: string; children: string }) =>
  url ? (
    <QVButton
      accessibilityRole="link"
      Icon="IconExternalLink"
      iconPlacement="right"
      size="small"
      variant="text"
      onPress={() => openPage(url)}
    >
      {children}
    </QVButton>
  ) : null

type BannerProps = { image: ImageSourcePropType; url: string; label: string }

/**
 * The picture is the whole link and has no text, so `label` is what a screen reader has to
 * announce.
 */
export const Banner = ({ image, url, label }: BannerProps) => (
  <Touchable
    accessibilityLabel={label}
    accessibilityRole="link"
    style={styles.banner}
    onPress={() => openPage(url)}
  >
    <Image resizeMode="contain" source={image} style={styles.picture} />
  </Touchable>
)

/**
 * The height follows from the width, 345.6 wide giving 200 high, so the banner keeps its place
 * before the picture loads; `contain` then fits the picture inside uncut.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 1.728, borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
})
