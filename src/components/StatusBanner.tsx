/*
 * Draws a coloured panel with an icon in a tinted holder for one of four statuses, and packs it as
 * header props for a dialog. `statusHeader` hands the status to the banner, which uses that one
 * key to look up the icon and both background colours. The icon table is also the source of the
 * status type, so a status added there does not compile until it has its colours too.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon } from '@kit'

export const STATUS_ICONS = {
  success: 'IconCircleCheck',
  error: 'IconCircleX',
  warning: 'IconAlertTriangle',
  information: 'IconInfoCircle',
} as const

export type BannerStatus = keyof typeof STATUS_ICONS

/**
 * A function, so the colours are read from `AppColors` whenever a banner is drawn and not once at
 * load.
 */
const getColors = (): Record<BannerStatus, { back: string; holder: string }> => ({
  success: { back: AppColors.semanticSuccess04, holder: AppColors.semanticSuccess01 },
  error: { back: AppColors.semanticError04, holder: AppColors.semanticError01 },
  warning: { back: AppColors.semanticWarning04, holder: AppColors.semanticWarning01 },
  information: { back: AppColors.semanticInformation04, holder: AppColors.semanticInformation01 },
})

/** What kind of news a dialog brings, at its top. */
export function StatusBanner({ status }: { status: BannerStatus }) {
  const { back, holder } = getColors()[status]
  return (
    <View style={[styles.banner, { backgroundColor: back }]}>
      <View style={[styles.holder, { backgroundColor: holder }]}>
        <QVIcon colorTheme={status} name={STATUS_ICONS[status]} shade="04" size={32} />
      </View>
    </View>
  )
}

/**
 * `banner` and `picture` measure themselves in percentages of their parent, so the 120 of `area`
 * is the one fixed height here.
 */
const styles = StyleSheet.create({
  area: { height: 120, padding: 0, paddingBottom: 0, gap: 0 },
  picture: { width: '100%', height: '100%', marginBottom: 0 },
  banner: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
  },
  holder: { padding: 12, borderRadius: 28 },
})

/** Gives a dialog this top, in place of its closing cross. */
export const statusHeader = (status: BannerStatus) => ({
  hideCloseButton: true,
  imageComponent: <StatusBanner status={status} />,
  imageStyles: styles.area,
  style: { imageContainer: styles.picture },
})
