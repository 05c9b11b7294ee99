/** A gateway's page inside the app, with what the customer sees before it and when the connection is lost. */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { Loading } from '@kit'
import { WebView } from '@platform/webview'

import { ConnectionLost } from './ConnectionLost'
import { GatewayLoading } from './GatewayLoading'
import { type GatewayResult, readGatewayResult } from './result'

type Props = {
  /** The page that posts the gateway's form; absent until the payment has begun. */
  html?: string
  /** The gateway's page itself, where it needs no form. */
  uri?: string
  advice?: string
  /** Asked before each address that the page leads to; the first that it refuses ends the payment. */
  shouldOpen: (url: string) => boolean
  /** Tells the addresses that end it, where the gateway has its own. */
  readResult?: (url: string) => GatewayResult | undefined
  /** The page only stores a card: nothing is paid there. */
  isFree?: boolean
  dataTestId?: string
}

/** On the way to the gateway, at its page, without a connection before or at its page, or done with it. */
type Stage = 'waiting' | 'gateway' | 'unreachable' | 'interrupted' | 'over'

type Progress = {
  address?: string
  /** The gateway's own page has loaded: from then on the customer may have paid. */
  mayHavePaid: boolean
  isPending: boolean
  /** The customer has been told how it ended. */
  isTold: boolean
}

/** A page that takes this long to load its last picture can be used before; until then a small sign says that it loads. */
const LONGEST_WAIT = 8000

const WEB_PAGE = /^(?:https?|about|blob|data):/i

/** Neither "paid" nor "refused" is known to be true. */
const tellOpenEnd =
  (isPending: boolean): AppThunk =>
  (dispatch, getState) => {
    if (!getState().auth.currentUser) return
    dispatch(
      snackbar.displayInfo(t(isPending ? 'PaymentWorkflow:paymentPending' : 'Payment:infoRedirection')),
    )
  }

export function GatewayFrame({
  advice,
  dataTestId,
  html,
  isFree = false,
  readResult = readGatewayResult,
  shouldOpen,
  uri,
}: Props) {
  const source = useMemo(() => (html ? { html } : uri && { uri }), [html, uri])
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const [stage, setStage] = useState<Stage>('waiting')
  const [isLoading, setIsLoading] = useState(true)
  const progress = useRef<Progress>({ mayHavePaid: false, isPending: false, isTold: false })

  useEffect(
    () => () => {
      const { isPending, isTold, mayHavePaid } = progress.current
      if (mayHavePaid && !isTold) dispatch(tellOpenEnd(isPending))
    },
    [dispatch],
  )

  useEffect(() => {
    if (!source || stage !== 'waiting') return undefined
    const timer = setTimeout(() => setStage('gateway'), LONGEST_WAIT)
    return () => clearTimeout(timer)
  }, [source, stage])

  /** A web view may ask more than once about one address: the first result ends the payment, later ones do nothing. */
  const watch = (url: string): boolean => {
    if (progress.current.isTold) return false
    // The page that the payment begins with may name the ways back from it.
    if (url === uri) return true
    const result = readResult(url)
    progress.current.isPending = result === 'pending'
    progress.current.isTold = result === 'success' || result === 'failure'
    // Other apps aren't opened from here: the payment would go on out of sight.
    if (!result && !WEB_PAGE.test(url)) return false
    const isAllowed = shouldOpen(url)
    if (!isAllowed) setStage('over')
    return isAllowed
  }

  const handleNavigation = (url: string) => {
    progress.current.address = url
    // A web view doesn't ask about a result that is posted; it only tells of it here.
    watch(url)
  }

  const handleLoad = () => {
    // The page that posts the form has no address of its own.
    if (!/^https?:/.test(progress.current.address ?? '')) return
    progress.current.mayHavePaid = !isFree
    setIsLoading(false)
    setStage((current) => (current === 'waiting' ? 'gateway' : current))
  }

  const handleError = () => {
    const { isTold, mayHavePaid } = progress.current
    if (isTold) return
    progress.current.isTold = mayHavePaid
    setStage(mayHavePaid ? 'interrupted' : 'unreachable')
  }

  if (stage === 'unreachable' || stage === 'interrupted') {
    return (
      <ConnectionLost
        mayHavePaid={stage === 'interrupted'}
        onLeave={() => goToDashboardWithCleanStack(navigation)}
        onRetry={() => setStage('waiting')}
      />
    )
  }

  return (
    <View style={{ flex: 1 }}>
      {source && stage !== 'over' && (
        <WebView
          source={source}
          shouldOpen={watch}
          onNavigation={handleNavigation}
          onLoadStart={() => setIsLoading(true)}
          onLoad={handleLoad}
          onError={handleError}
          style={{ flex: 1 }}
          dataTestId={dataTestId}
        />
      )}
      {stage === 'gateway' && isLoading && (
        <View pointerEvents="none" style={styles.sign}>
          <Loading size={28} />
        </View>
      )}
      {stage !== 'gateway' && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: AppColors.workflow.backgroundWorkflow }]}>
          <GatewayLoading advice={stage === 'waiting' ? advice : undefined} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  sign: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    borderRadius: 24,
    padding: 8,
    backgroundColor: AppColors.light01,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
})
