/*
 * Holds the two dialogs of a chart and the helpers that build legend entries for one of them. An
 * entry is made by lineEntry or fillEntry and shown by InfoModal as a swatch beside its label. The
 * settings dialog works on a draft of the ticked values, which reaches the caller only on
 * accepting.
 */
import type { ReactNode } from 'react'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Line } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVCheckList, QVLabel, QVModal } from '@kit'

import { fillOf, generateGradients } from '../BarChart'
import { Reference } from '../ChartDetails'

/**
 * Side of the square used by drawn lines and colour samples alike, so that the labels line up.
 */
const SWATCH = 25

/**
 * A drawing takes precedence over the colour, which is then not used. The label serves as the
 * React key in the list and so has to be unique within a legend.
 */
export type LegendEntry = { label: string; color?: string; drawing?: ReactNode }

type InfoProps = { open: boolean; onClose: () => void; options: LegendEntry[] }

/** What the colours and lines of a chart stand for. */
export const InfoModal = ({ open, onClose, options }: InfoProps) => (
  <QVModal
    acceptButton={{ text: t('AccountOptions:ok'), onPress: onClose }}
    title={t('Graphics:infoModalTitle')}
    visible={open}
    onRequestClose={onClose}
  >
    <View style={styles.entries}>
      {options.map(({ label, color, drawing }) => (
        <View key={label} style={styles.entry}>
          {drawing ?? (
            <Reference
              concept={{ color }}
              generateGradients={generateGradients}
              style={{ container: styles.swatch }}
            />
          )}
          <QVLabel style={styles.label}>{label}</QVLabel>
        </View>
      ))}
    </View>
  </QVModal>
)

/**
 * The value is read as the starting point of the draft; changes to it while the dialog is open
 * have no effect on the ticks.
 */
type SettingsProps = {
  onClose: () => void
  /** Gets what is ticked; the dialog stays until `open` is taken back. */
  onAccept: (value: string[]) => void
  options: { label: string; value: string }[]
  value: string[]
}

/** Chooses what a chart shows besides its bars. */
export const SettingsModal = ({ open, ...dialog }: SettingsProps & { open: boolean }) =>
  open ? <SettingsDialog {...dialog} /> : null

/** Ticks that are then cancelled go with it. */
function SettingsDialog({ onClose, onAccept, options, value }: SettingsProps) {
  // useState takes its argument only on mounting. As SettingsModal unmounts the dialog when it
  // closes, each opening starts afresh from the value in force.
  const [draft, setDraft] = useState(value)
  return (
    <QVModal
      acceptButton={{ text: t('AccountOptions:apply'), onPress: () => onAccept(draft) }}
      cancelButton={{ onPress: onClose }}
      visible
      title={t('Graphics:settingsModalTitle')}
      onRequestClose={onClose}
    >
      <QVCheckList options={options} showSelectAll={false} value={draft} onChange={setDraft} />
    </QVModal>
  )
}

/**
 * The line runs across the middle of the square, at y 12.5. Last year's is dashed: 5 on and 4 off
 * over a width of 25 makes three full dashes, from 0 to 5, 9 to 14 and 18 to 23.
 */
export const lineEntry = (label: string, isLastYear = false): LegendEntry => ({
  label,
  drawing: (
    <Svg height={SWATCH} width={SWATCH}>
      <Line
        stroke={isLastYear ? AppColors.charts.barChart.lastYearStroke : AppColors.charts.barChart.stroke}
        strokeDasharray={isLastYear ? '5,4' : undefined}
        strokeWidth={2}
        x1={0}
        x2={SWATCH}
        y1={SWATCH / 2}
        y2={SWATCH / 2}
      />
    </Svg>
  ),
})

/**
 * Takes its colour from the bar chart's fillOf, and its parameter type too, so the legend follows
 * when the fill of a series changes.
 */
export const fillEntry = (label: string, series: Parameters<typeof fillOf>[0]): LegendEntry => ({
  label,
  color: fillOf(series),
})

const styles = StyleSheet.create({
  entries: { gap: 16, alignSelf: 'stretch' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
  swatch: { width: SWATCH, height: SWATCH, marginRight: 0 },
})
