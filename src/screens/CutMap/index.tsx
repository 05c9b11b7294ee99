/*
 * Shows a configured web map for the current account, with a button over it that opens the outage
 * details in a bottom sheet. The stage state follows the web page alone, while the sheet has its
 * own loader fed by the store. The two fail and reload separately: refreshing the map mounts a new
 * WebView, and reloading the sheet asks for the technical status again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { OutageDetail } from '@app/screens/TechnicalStatus/OutageDetail'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVBottomSheet, QVIcon, QVLoading, Touchable } from '@kit'
import { WebView } from '@platform/webview'

declare module '@app/navigation/params' {
  interface RouteParams {
    /** Loads the outage and the claims anew. */
    CutMap: { getTechnicalStatus?: () => void } | undefined
  }
}

/**
 * Read once when the module loads. Without an address the screen shows NoResults with neither a
 * network message nor a refresh.
 */
const { src } = UtilityConfiguration.customerSupport.claim.technicalStatus.map

/** The distributor's map of supply cuts, around the current account. */
export function CutMap({ route }: ScreenProps<'CutMap'>) {
  const dispatch = useAppDispatch()
  const { currentAccount, technicalStatus, technicalStatusLoading } = useAppSelector(({ account }) => account)
  // The sheet waits for the claims as well as the outage, since a reload passed in by the route
  // may fetch both.
  const claimsLoading = useAppSelector(({ forms }) => forms.claimFormResponsesLoading)
  // Starts at 'loading', which lays an opaque cover over the map. onLoad leads to 'shown' and
  // onError to 'failed'; refreshing after a failure returns to 'loading'.
  const [stage, setStage] = useState<'loading' | 'shown' | 'failed'>('loading')
  const [isDetailOpen, setIsDetailOpen] = useState(false)

  // Becomes an empty text while there is no current account, so the map address can be built
  // regardless.
  const clientNumber = String(currentAccount?.client_number ?? '')
  // Prefers the loader given by the route. Without it, only the technical status of the current
  // account is fetched, and with no account nothing happens.
  const reload = () => {
    if (route.params?.getTechnicalStatus) route.params.getTechnicalStatus()
    else if (currentAccount) void dispatch(accountActions.getTechnicalStatus(currentAccount.id))
  }

  // A failure takes the WebView out of the tree, so setting the stage back to 'loading' creates a
  // fresh one and loads the page from the start.
  if (!src || stage === 'failed') {
    return (
      <NoResults
        message={src ? t('FallbackCommonError:networkError') : undefined}
        style={styles.screen}
        onRefresh={src ? () => setStage('loading') : undefined}
      />
    )
  }
  // The client number is encoded before it enters the address, so '12/3' would go in as '12%2F3'
  // and not split the path. Only the first placeholder is replaced. The WebView stays mounted
  // beneath the loading cover, as it has to load for the cover to go away.
  return (
    <View style={styles.screen}>
      <WebView
        source={{ uri: src.replace('{{clientNumber}}', () => encodeURIComponent(clientNumber)) }}
        style={styles.screen}
        onError={() => setStage('failed')}
        onLoad={() => setStage('shown')}
      />
      {stage === 'loading' ? (
        <View style={[StyleSheet.absoluteFill, styles.loading, { backgroundColor: AppColors.light01 }]}>
          <QVLoading loading />
        </View>
      ) : null}
      <Touchable
        accessibilityLabel={t('TechnicalStatus:cutDetail')}
        style={[styles.button, { backgroundColor: AppColors.actionAccent05 }]}
        onPress={() => setIsDetailOpen(true)}
      >
        <QVIcon colorTheme="light" name="IconInfoCircle" shade="01" size={28} />
      </Touchable>
      <QVBottomSheet
        adjustableHeight
        scrolleable
        title={t('TechnicalStatus:cutDetail')}
        visible={isDetailOpen}
        onClose={() => setIsDetailOpen(false)}
      >
        <QVLoading loading={technicalStatusLoading || claimsLoading}>
          <OutageDetail outage={technicalStatus.outage} onReload={reload} />
        </QVLoading>
      </QVBottomSheet>
    </View>
  )
}

/**
 * The button is positioned absolutely so that it floats over the map without taking room from it;
 * a radius of 28 on a size of 56 makes it a circle.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { justifyContent: 'center' },
  button: {
    position: 'absolute',
    top: 34,
    right: 32,
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
})
