/*
 * Shows the ticket text from the navigation parameters unchanged, in a scrollable and selectable
 * label.
 */
import { ScrollView, StyleSheet } from 'react-native'

import type { ScreenProps } from '@app/navigation/params'
import { QVLabel } from '@kit'

/**
 * Adds the route to the shared parameter map. The ticket is optional, and without it the label is
 * simply empty.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    RechargeTicket: { ticket?: string }
  }
}

/** A recharge's ticket, as the backend wrote it. */
export const RechargeTicket = ({ route }: ScreenProps<'RechargeTicket'>) => (
  <ScrollView contentContainerStyle={styles.ticket}>
    <QVLabel selectable weight="semibold">
      {route.params.ticket}
    </QVLabel>
  </ScrollView>
)

const styles = StyleSheet.create({ ticket: { paddingBottom: 24, paddingHorizontal: 24 } })
