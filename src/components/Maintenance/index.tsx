/*
 * Shows a notice that fills its room, with optional logo, picture, title, links and buttons around
 * a message. The tenant's configuration decides which of the parts appear, while `unreachable`
 * swaps the icon and the default texts for those of a lost connection. The failure flags from the
 * store don't change what is drawn; they decide whether the view is reported when it mounts, and
 * with which reason.
 */
import { type ReactNode, useEffect } from 'react'
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { QVIcon, QVLabel, Touchable } from '@kit'

import { openUrl } from '@app/components/links/safety'
import { QVAsset } from '@app/components/QVAsset'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'

import { trackMaintenanceSectionViewEvent } from './tracking'

const DEFAULT_ICON_SIZE = 42

/**
 * With an image, pressing the picture opens url and label isn't drawn. Without one only label is
 * drawn, as markdown, so the link has to be written in that text. In both cases url is the React
 * key and must differ within a list.
 */
export type MaintenanceLink = { url: string; image?: ImageSourcePropType; label?: string }

type Props = {
  /**
   * Drawn as markdown. An empty text counts as missing and gives way to the default one.
   */
  message?: string
  /** The phone didn't get through to the backend, so this is no maintenance. */
  unreachable?: boolean
  /**
   * Even when this is on, an event goes out only if the configuration or the health check has
   * failed.
   */
  trackMaintenanceSectionView?: boolean
  /** The ways out. */
  children?: ReactNode
}

const markdownStyles = { link: { textDecorationLine: 'none' } } as const

/** Stands in for the app, or for a part of it, while that doesn't work. */
export function Maintenance({
  message,
  unreachable = false,
  trackMaintenanceSectionView = false,
  children,
}: Props) {
  const { showLogo, showImage, showTitle, showLinks, ...look } = UtilityConfiguration.maintenance
  // A lost connection overrides the tenant's icon. Where showImage is on, an icon is drawn in the
  // round badge and the bundled picture appears only without one, so an unreachable view never
  // shows that picture.
  const Icon = unreachable ? 'IconWifiOff' : look.Icon
  const configFailed = useAppSelector((state) => state.utility.configuration.failed)
  // Only an explicit false is a failure; a value that is still undefined is not.
  const notHealthy = useAppSelector((state) => state.utility.healthCheck.healthy === false)

  // The flags are read as they are on mount, so a failure that arrives while the view is already
  // up sends nothing.
  useEffect(() => {
    if (!trackMaintenanceSectionView || !(configFailed || notHealthy)) return
    trackMaintenanceSectionViewEvent({ configFailed, notHealthy })
    // Once for each time the view shows.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [])

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      {showLogo ? (
        <View style={styles.logo}>
          <QVAsset name="asset-Auth-utilityLogo" width={168} height={64} resizeMode="contain" />
        </View>
      ) : null}
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.content, AppTheme.maintenance.containerProps]}
      >
        {showImage && Icon ? (
          <View style={[styles.badge, { backgroundColor: AppColors.light03 }]}>
            <QVIcon name={Icon} size={DEFAULT_ICON_SIZE} colorTheme="gray" />
          </View>
        ) : null}
        {showImage && !Icon ? (
          <Image
            source={require('@app/assets/Maintenance/maintenance.png')}
            style={[styles.picture, AppTheme.maintenance.imageProps]}
          />
        ) : null}
        {showTitle ? (
          <QVLabel variant="title3" weight="semibold" style={styles.text}>
            {t(unreachable ? 'Maintenance:unreachable' : 'Maintenance:title')}
          </QVLabel>
        ) : null}
        <QVLabel withMarkdown colorTheme="gray" style={styles.text}>
          {message || t(unreachable ? 'FallbackCommonError:networkError' : 'Maintenance:info')}
        </QVLabel>
        {showLinks ? <EmergencyContacts links={showLinks} /> : null}
        {children ? <View style={styles.buttons}>{children}</View> : null}
      </ScrollView>
    </SafeAreaView>
  )
}

/**
 * The choice between picture and text is made for each link, so one list can mix both.
 */
function EmergencyContacts({ links }: { links: MaintenanceLink[] }) {
  return (
    <>
      <QVLabel style={styles.text}>{t('Maintenance:linksTitle')}</QVLabel>
      <View style={styles.links}>
        {links.map(({ url, image, label }) =>
          image ? (
            <Touchable
              borderless
              accessibilityRole="link"
              key={url}
              onPress={() => openUrl(url)}
              style={styles.link}
            >
              <Image source={image} style={AppTheme.maintenance.linkImageProps} />
            </Touchable>
          ) : (
            <QVLabel key={url} withMarkdown weight="bold" markdownStyles={markdownStyles}>
              {label}
            </QVLabel>
          ),
        )}
      </View>
    </>
  )
}

/**
 * The badge is a circle because its radius is half its side, 98 / 2 = 49, so the two change
 * together. The content has flexGrow instead of flex: a short notice is centred in the full
 * height, and a long one can still grow past it and scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { alignItems: 'center', paddingTop: 24 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  badge: { width: 98, height: 98, borderRadius: 49, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '80%', height: 200 },
  text: { textAlign: 'center' },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  link: { width: 48, height: 48 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
})
