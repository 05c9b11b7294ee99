/*
 * Shows a download button that opens a menu of formats. `getOptionsFormatted` builds the options
 * from the formats and the caller's download function, and each option is drawn as a text button
 * that reports itself when pressed.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVIcon, QVLabel, QVMenu, SeparatorBar } from '@kit'

import { type DownloadOptions, getOptionsFormatted } from '../billDownload'

/**
 * Derived from the function that builds the options, so the two can't drift apart.
 */
type Option = ReturnType<typeof getOptionsFormatted>[number]

/**
 * Stands at module level to keep one identity between renders; defined inside the menu, it would
 * be remounted each time.
 */
function MenuOptionComponent({ item, onPress }: { item: Option; onPress: (option: Option) => void }) {
  return (
    <QVButton size="small" style={{ root: styles.option }} variant="text" onPress={() => onPress(item)}>
      {item.label}
    </QVButton>
  )
}

type Props = {
  billFormats: readonly string[]
  isDownloadable: boolean
  onDownloadPress: (options: DownloadOptions) => void
  dataTestId: string
}

/** Offers the formats in which a bill can be downloaded. */
export function DownloadBillMenu({ billFormats, isDownloadable, onDownloadPress, dataTestId }: Props) {
  // The anchor is a plain view, so the opacity has to show what `disabled` does to the menu.
  return (
    <QVMenu
      fullWidth
      dataTestId={dataTestId}
      disabled={!isDownloadable}
      ItemSeparatorComponent={SeparatorBar}
      MenuOptionComponent={MenuOptionComponent}
      options={getOptionsFormatted(billFormats, onDownloadPress)}
    >
      <View style={[styles.anchor, !isDownloadable && styles.disabled]}>
        <QVLabel colorTheme="accent" weight="medium">
          {t('BillsHistory:downloadBill')}
        </QVLabel>
        <QVIcon colorTheme="accent" name="IconDownload" />
      </View>
    </QVMenu>
  )
}

const styles = StyleSheet.create({
  anchor: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, padding: 15 },
  disabled: { opacity: 0.5 },
  option: { minHeight: 48 },
})
