/*
 * Draws a bar with an optional detail button and, beside it, either a menu of formats or a single
 * download button, depending on the bill's formats. The single button sends its press through the
 * digital bill adherence hook, whose dialog is rendered along with it, while the menu gets the
 * caller's download function directly. The bar keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native'

import { ActionModal, useDigitalBillAdherence } from '@app/components/DigitalBillAdherence'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

import { shouldShowDownloadMenu } from '../billDownload'
import { DownloadBillMenu } from './DownloadBillMenu'
import type { ActionButtonProps } from './types'

/**
 * `as const` keeps `size` and `variant` as literal types instead of plain strings when the object
 * is spread into a button.
 */
const ACTION_BUTTON_PROPS = {
  size: 'large',
  variant: 'text',
  style: {
    root: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      padding: 15,
    },
  },
} as const

type DownloadButtonProps = {
  colorTheme: string
  disabled: boolean
  handleOnPress: () => void
  dataTestId: string
}

/**
 * The download isn't tied to the button itself: the hook receives it with the client number and
 * the `downloadBill` setting, and the button calls the handler that the hook returns. The client
 * number is undefined while there is no current account.
 */
function DownloadButton({ colorTheme, disabled, handleOnPress, dataTestId }: DownloadButtonProps) {
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  const { downloadBill } = UtilityConfiguration.billsAndPayments.parameters
  const adherence = useDigitalBillAdherence(clientNumber, handleOnPress, downloadBill)

  return (
    <>
      <QVButton
        {...ACTION_BUTTON_PROPS}
        colorTheme={colorTheme}
        dataTestId={dataTestId}
        disabled={disabled}
        Icon="IconDownload"
        onPress={adherence.handleClickDownload}
      >
        {t('BillsHistory:downloadBill')}
      </QVButton>
      <ActionModal {...adherence.dialog} />
    </>
  )
}

/** The way to the details, where the tenant has one, beside the download. */
export function ActionButton({
  billFormats = [],
  canAccessDetail,
  isDownloadable,
  onDetailPress,
  onPress,
  onSmartBillDetail,
  dataTestId,
}: ActionButtonProps) {
  // Either setting brings up the detail button, and `billHistoryDetail` wins when both are on;
  // `onSmartBillDetail` is used only when the smart bill alone is enabled. With neither, the
  // download half fills the bar.
  const { billHistoryDetail, smartBill } = UtilityConfiguration.billsAndPayments.parameters
  const showsDetail = billHistoryDetail.enabled || smartBill.enabled
  const { detailButton, downloadButton, downloadMenu } = TEST_IDS.billsHistory

  // The single button calls `onPress` with no argument, so that download carries no format
  // options, whereas the menu's may.
  return (
    <View style={styles.bar}>
      {showsDetail ? (
        <View style={[styles.half, styles.detail, { borderRightColor: AppColors.light04 }]}>
          <QVButton
            {...ACTION_BUTTON_PROPS}
            colorTheme="neutral"
            dataTestId={`${dataTestId}.${detailButton}`}
            disabled={!canAccessDetail}
            onPress={billHistoryDetail.enabled ? onDetailPress : onSmartBillDetail}
          >
            {t('BillsHistory:detailBill')}
          </QVButton>
        </View>
      ) : null}
      <View style={styles.half}>
        {shouldShowDownloadMenu(billFormats) ? (
          <DownloadBillMenu
            billFormats={billFormats}
            dataTestId={`${dataTestId}.${downloadMenu}`}
            isDownloadable={isDownloadable}
            onDownloadPress={onPress}
          />
        ) : (
          <DownloadButton
            colorTheme={showsDetail ? 'primary' : 'neutral'}
            dataTestId={`${dataTestId}.${downloadButton}`}
            disabled={!isDownloadable}
            handleOnPress={() => onPress()}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-around' },
  half: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  detail: { borderRightWidth: 1 },
})
