import { type RouteProp, useRoute } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { ScrollView } from 'react-native'

import { DataTypeToggle } from '@app/components/charts/DataTypeToggle'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { HISTORY_GRAPHIC_GRANULARITY, METRICS } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { styles } from '../styles'
import type { SmartMeterTabs } from '..'
import { dataTypeOptions, type DataTypeOption, type HistoryViewProps, type Selection } from './options'
import { SimpleGranularityHistory } from './SimpleGranularityHistory'
import { StackedHistory } from './StackedHistory'
import { VariableGranularityHistory } from './VariableGranularityHistory'

const { DAY, YEAR } = HISTORY_GRAPHIC_GRANULARITY
const WITHOUT_DAYS: string[] = [METRICS.COSINE_PHI, METRICS.TANGENT]

const currentYear = () => dayjs().year()
const startAt = (): Selection => ({ granularity: YEAR, year: String(currentYear()) })

/** This year and the last one of a smart meter, for one kind of figure at a time. */
export function Historic() {
  const { params } = useRoute<RouteProp<SmartMeterTabs, 'Historic'>>()
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { accountHistory, accountHistoryError, accountHistoryLoading } = useAppSelector(
    (state) => state.consumption,
  )
  const scroll = useRef<ScrollView>(null)

  const accountId = account?.id
  const [loadedFor, setLoadedFor] = useState<number>()
  const load = useCallback(() => {
    if (accountId === undefined) return
    const years = [currentYear(), currentYear() - 1].map((year) =>
      dispatch(actionCreators.getAccountYearlyConsumptionHistory(accountId, DAY, year)),
    )
    void Promise.all(years).then(() => setLoadedFor(accountId))
  }, [accountId, dispatch])
  useLayoutEffect(load, [load])

  const options = dataTypeOptions[account?.chart_type ?? '']
  // What is chosen counts for this account, and until a link names something else.
  const [choice, setChoice] = useState<{ option: DataTypeOption; accountId?: number; from?: string }>()
  const isStanding = choice?.accountId === accountId && choice?.from === params?.initialTab
  const initial = options?.find(({ id }) => id === params?.initialTab) ?? options?.[0]
  const selected = isStanding ? choice?.option : initial

  const [held, setHeld] = useState<{ selection: Selection; accountId?: number }>()
  const selection = held?.accountId === accountId && held ? held.selection : startAt()
  const onSelect = (changes: Partial<Selection>) =>
    setHeld({ selection: { ...selection, ...changes }, accountId })

  const isEmpty = Object.keys(accountHistory).length === 0

  const drawView = (option: DataTypeOption) => {
    const view: HistoryViewProps = {
      chartData: accountHistory,
      selectedDataType: option,
      selection,
      onSelect,
    }
    if (option.id === METRICS.AMOUNT) return <StackedHistory {...view} scrollViewRef={scroll} />
    if (WITHOUT_DAYS.includes(option.id)) return <SimpleGranularityHistory {...view} />
    return <VariableGranularityHistory {...view} />
  }

  return (
    <QVLoading loading={loadedFor !== accountId || (accountHistoryLoading && isEmpty)} style={styles.loading}>
      <NoResultsWrapper
        error={isEmpty}
        message={accountHistoryError ?? undefined}
        onRefresh={accountHistoryError ? load : undefined}
      >
        <ScrollView ref={scroll} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          {options ? (
            <DataTypeToggle
              withSelector
              options={options}
              selected={selected}
              onPress={(option) => setChoice({ option, accountId, from: params?.initialTab })}
            />
          ) : null}
          <NoResultsWrapper error={!selected}>{selected ? drawView(selected) : null}</NoResultsWrapper>
        </ScrollView>
      </NoResultsWrapper>
    </QVLoading>
  )
}
