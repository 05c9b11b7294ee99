/*
 * Draws one row with a label and an icon that downloads the bill when pressed. A single flag both
 * blocks the press and switches the colours of label and icon.
 */
import { StyleSheet } from 'react-native'

import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVIcon, QVLabel, Touchable } from '@kit'

import type { ActionButtonProps } from './types'

/** One row that downloads the bill. */
export function ActionButton({
  isDownloadable,
  onPress,
}: Pick<ActionButtonProps, 'isDownloadable' | 'onPress'>) {
  const colorTheme = isDownloadable ? 'accent' : 'light'
  // `onPress` is wrapped because it takes optional download options; passed directly, it would
  // receive the touch event in their place.
  return (
    <Touchable
      accessibilityRole="button"
      disabled={!isDownloadable}
      onPress={() => onPress()}
      style={styles.row}
    >
      <QVLabel colorTheme={colorTheme} dataTestId={TEST_IDS.billsHistory.downloadButton} weight="bold">
        {t('BillsHistory:downloadBill')}
      </QVLabel>
      <QVIcon colorTheme={colorTheme} name="IconDownload" shade={isDownloadable ? '05' : '04'} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 15 },
})
