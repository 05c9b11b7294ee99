/** The figures of a plan, row by row; the first one is the table's head. */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'

import { validateAndSanitizeUrl } from '@app/components/links/safety'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { QVButton, QVLabel, SeparatorBar, Surface } from '@kit'
import { openAddress } from '@platform/links'

type LabelProps = Partial<ComponentProps<typeof QVLabel>>

/**
 * One line of the table. A row without a type is a text row, so plain figures need not name one,
 * while a button row must bring its icon, action and loading state.
 */
export type DetailTableRow = {
  label: string
  value?: string
  show: boolean
} & ({ type?: 'text' } | { type: 'button'; Icon: string; action: () => void; loading: boolean })

type Props = {
  data: readonly DetailTableRow[]
  /** A document that belongs to the plan. */
  downloadUrl?: string
  labelProps?: LabelProps
  valueProps?: LabelProps
  headerLabelProps?: LabelProps
  headerValueProps?: LabelProps
}

/**
 * Opens the document behind an address. A throw from the check of the address and a failure to
 * open it end in the same error message, so neither reaches the press handler, which discards the
 * promise.
 */
const openDocument =
  (address: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      // Without the await, a rejection of openAddress would get past the catch below.
      await openAddress(validateAndSanitizeUrl(address).sanitizedUrl)
    } catch {
      dispatch(snackbar.displayError(t('paymentPlan:downloadError')))
    }
  }

export function DetailTable({
  data,
  downloadUrl,
  headerLabelProps,
  headerValueProps,
  labelProps,
  valueProps,
}: Props) {
  const dispatch = useAppDispatch()
  // Filtered before indexes are given out, so the head is the first visible row, not the first
  // entry. With show being false, true, true, the second entry gets the header props and the third
  // the plain ones. A separator then stands between those two, and after the last one only if a
  // download button follows.
  const rows = data.filter(({ show }) => show)
  return (
    <Surface elevation={2} style={[styles.card, { backgroundColor: AppColors.white }]}>
      {rows.map((row, index) => (
        <View key={row.label + index}>
          <Row
            {...row}
            isHeader={index === 0}
            labelProps={index === 0 ? headerLabelProps : labelProps}
            valueProps={index === 0 ? headerValueProps : valueProps}
          />
          {index < rows.length - 1 || downloadUrl ? <SeparatorBar style={styles.separator} /> : null}
        </View>
      ))}
      {downloadUrl ? (
        <QVButton
          colorTheme="negative"
          variant="shadow"
          Icon="IconDownload"
          style={{ root: styles.download }}
          onPress={() => void dispatch(openDocument(downloadUrl))}
        >
          {t('PaymentPlan:download')}
        </QVButton>
      ) : null}
    </Surface>
  )
}

type RowProps = DetailTableRow & { isHeader: boolean; labelProps?: LabelProps; valueProps?: LabelProps }

/**
 * Draws one row as a button or as a label with its value. A button row makes no use of isHeader,
 * labelProps or valueProps, even when it comes first.
 */
function Row({ isHeader, labelProps, valueProps, ...row }: RowProps) {
  if (row.type === 'button') {
    return (
      <QVButton
        colorTheme="primary"
        variant="text"
        Icon={row.Icon}
        loading={row.loading}
        onPress={row.action}
        style={{ root: styles.button }}
      >
        {row.label}
      </QVButton>
    )
  }
  // An undefined or empty value turns the label into a centred title across the whole row. The
  // style stands after the spread props, so callers cannot replace it, while the weight of a value
  // stands before them and can be overridden. Being accessible as a whole, the row is read out as
  // one element.
  return (
    <View accessible style={[styles.row, isHeader && { backgroundColor: AppColors.actionAccent01 }]}>
      <QVLabel {...labelProps} style={row.value ? styles.label : styles.title}>
        {row.label}
      </QVLabel>
      {row.value ? (
        <QVLabel weight="semibold" {...valueProps} style={styles.value} selectable>
          {row.value}
        </QVLabel>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  label: { flexShrink: 1 },
  title: { flex: 1, textAlign: 'center' },
  value: { flexShrink: 0, maxWidth: '60%', textAlign: 'right' },
  separator: { marginHorizontal: 16 },
  button: { minHeight: 52 },
  download: { alignSelf: 'center', marginVertical: 12 },
})
