/*
 * Puts a shared frame around the history of a smart meter: waiting, failure, inner tabs and the
 * scrolling content. Periods, selection and requests belong to the parent; the one thing held here
 * is which tab was chosen. The history is keyed by the tab's label, so changing tabs mounts it
 * afresh and drops its own state, while the selection lives on in the parent.
 */
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { historicContainerHorizontalPadding } from '@app/components/charts/DataTypeToggle'
import { useConditions } from '@app/components/hooks'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import type { HistoryTabConfig } from '@app/config/types'
import { t } from '@app/i18n'
import type { SmartHistoryPeriod } from '@app/services/consumptionTypes'
import { QVLoading, QVTabs } from '@kit'

import type { Selection } from './selection'
import { VariableGranularityHistory } from './VariableGranularityHistory'

type Props = {
  configured: readonly HistoryTabConfig[]
  periods: readonly SmartHistoryPeriod[]
  /**
   * Controlled by the parent: a press changes nothing until onSelect has led to a new value here.
   */
  selection: Selection
  /** The tab says how far the customer can go into detail. */
  onSelect: (selection: Selection, tab: HistoryTabConfig) => void
  loading: boolean
  /**
   * Shown in place of the content only when there are no periods; otherwise the history is just
   * told that something has failed.
   */
  error?: string | null
  onReload: () => void
  radial?: boolean
  /** Above the history. */
  children?: ReactNode
}

/** What the configured inner tabs tell of a smart meter's periods. */
export function SmartTab({
  configured,
  periods,
  selection,
  onSelect,
  loading,
  error,
  onReload,
  radial,
  children,
}: Props) {
  const tabs = useConditions(configured)
  const [chosen, setChosen] = useState<string>()
  // The label identifies a tab, so labels must differ. If the conditions remove the chosen tab,
  // the first one takes over, and with no tabs at all this is undefined.
  const tab = tabs.find(({ label }) => label === chosen) ?? tabs[0]
  // Decides how much a request may cover. With periods at hand, a further load or a failure leaves
  // them on screen; without any, the wait or the error fills the view, and a retry is offered
  // after an error.
  const isEmpty = periods.length === 0

  return (
    <QVLoading loading={loading && isEmpty} style={styles.fill}>
      <NoResultsWrapper
        error={isEmpty || !tab}
        message={(isEmpty && error) || t('ConsumptionHistory:noResults')}
        onRefresh={isEmpty && error ? onReload : undefined}
      >
        <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          {tabs.length > 1 ? (
            <QVTabs
              scrollableTabs
              hierarchy="primary"
              selectedIndex={tab ? tabs.indexOf(tab) : 0}
              tabs={tabs.map(({ label }) => ({ label }))}
              onChange={({ label }) => setChosen(label)}
            />
          ) : null}
          {children}
          {tab ? (
            <VariableGranularityHistory
              key={tab.label}
              hasFailed={Boolean(error)}
              loading={loading}
              periods={periods}
              radial={radial}
              selection={selection}
              tab={tab}
              onSelect={(chosen) => onSelect(chosen, tab)}
            />
          ) : null}
        </ScrollView>
      </NoResultsWrapper>
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 8, paddingHorizontal: historicContainerHorizontalPadding, paddingBottom: 32 },
})
