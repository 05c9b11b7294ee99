/*
 * Small status marks for the bill, built on the kit's status and icon components. Their wording
 * comes from the caller, except for the digital bill badge, which reads it from the configured
 * texts and so needs a `SmartBillProvider` above it.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, QVStatus } from '@kit'

import { useSmartBill } from '../context'

/**
 * `alignSelf` keeps a pill as wide as its text instead of stretching it across its parent.
 */
const PILL = { container: { alignSelf: 'flex-start', borderRadius: 20 } } as const
const LABEL = { variant: 'small', weight: 'medium' } as const

/** Whether the account owes anything, in the distributor's own words. */
export const DebtStatusBadge = ({ statusLabel, warning }: { statusLabel?: string; warning?: boolean }) =>
  statusLabel ? (
    <QVStatus labelProps={LABEL} style={PILL} variant={warning ? 'warning' : 'success'}>
      {statusLabel}
    </QVStatus>
  ) : null

/**
 * Sets no variant, so its colours are the default of `QVStatus`.
 */
export const DigitalBillAdherenceBadge = () => (
  <QVStatus labelProps={LABEL} style={PILL}>
    {useSmartBill().config.texts.digitalBillAdherence}
  </QVStatus>
)

/** Says that a reading exceeded its limit, as the distributor words it. */
export const LimitAlert = ({ children }: { children: string }) => (
  <QVStatus
    labelProps={{ style: styles.alertText, variant: 'small' }}
    variant="error"
    Icon="IconAlertTriangle"
  >
    {children}
  </QVStatus>
)

/**
 * Sets title and value at opposite ends of a row; the icon stays in the value's own group, next to
 * the text it warns about.
 */
export const AlertValue = ({ title, children }: { title: string; children: string }) => (
  <View style={styles.alert}>
    <QVLabel>{title}</QVLabel>
    <View style={styles.value}>
      <QVIcon colorTheme="error" name="IconAlertTriangle" size={16} />
      <QVLabel colorTheme="error" weight="medium">
        {children}
      </QVLabel>
    </View>
  </View>
)

const styles = StyleSheet.create({
  alert: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  alertText: { flexShrink: 1 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
