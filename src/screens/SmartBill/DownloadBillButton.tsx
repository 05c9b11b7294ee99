import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'

import { getRequestReview } from '@app/components/storeReview'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  ORVEL,
} from '@app/services/analytics'
import type { BillReference } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { moderateVerticalScale, QVIcon, QVLabel, Touchable } from '@kit'

const READING_TIME = 3000
const SLIDE = 500
/** What stays in sight: the icon with its margins. */
const ICON_END = 48

/** A tab at the edge of the screen that gets the bill that is explained. */
export function DownloadBillButton({ bill }: { bill: BillReference }) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const isDownloading = useAppSelector((state) => state.bill.downloadBillLoading)
  const { currentUser, flowId, flowUserId } = useAppSelector((state) => state.auth)
  const [offset] = useState(() => new Animated.Value(0))
  const [width, setWidth] = useState(ICON_END)

  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: width - ICON_END,
      delay: READING_TIME,
      duration: SLIDE,
      useNativeDriver: true,
    })
    slide.start()
    return () => slide.stop()
  }, [offset, width])

  const download = () => {
    const URL = ROUTES.SmartBill
    eventMultitracking(analyticsEvents.DESCARGA_FACTURA, {
      [MIXPANEL]: { URL },
      [ORVEL]: { ...generateDataForOrvelEvent(flowId, currentUser?.id, flowUserId), data: { URL } },
    })
    if (!account) return
    const successCallback = () => getRequestReview(dispatch, currentUser?.preferences)
    void dispatch(billActions.downloadBill(account, bill, { successCallback }))
  }

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.tab, { backgroundColor: AppColors.actionAccent04, transform: [{ translateX: offset }] }]}
    >
      <Touchable
        accessibilityLabel={t('SmartBill:downloadBill')}
        disabled={isDownloading}
        style={styles.button}
        onPress={download}
      >
        <QVIcon colorTheme="light" name="IconDownload" size={24} />
        <QVLabel colorTheme="light" weight="semibold">
          {t(isDownloading ? 'BillsHistory:downloadLoading' : 'SmartBill:downloadBill')}
        </QVLabel>
      </Touchable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    top: moderateVerticalScale(280),
    right: 0,
    borderTopLeftRadius: 8,
    borderBottomLeftRadius: 8,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 12 },
})
