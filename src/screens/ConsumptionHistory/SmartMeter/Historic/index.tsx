/*
 * Loads two years of an account's consumption and hands them to the view that suits the chosen
 * kind of figure. The histories come from the store, while the choice of figure and the selection
 * of year, period and day are state of this tab, which is why they outlive a switch between views.
 * Both are stored with the account they were made for and are ignored once another account is
 * current. The loader stays until the requests for the current account have ended.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { ScrollView } from 'react-native'

import { DataTypeToggle } from '@app/components/charts/DataTypeToggle'
import { GranularityToggle } from '@app/components/charts/GranularityToggle'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { t } from '@app/i18n'
import { HISTORY_GRAPHIC_GRANULARITY, METRICS } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { styles } from '../styles'
import type { SmartMeterTabs } from '..'
import {
  dataTypeOptions,
  type DataTypeOption,
  getYearLevel,
  type HistoryViewProps,
  type Selection,
} from './options'
import { SimpleGranularityHistory } from './SimpleGranularityHistory'
import { StackedHistory } from './StackedHistory'
import { VariableGranularityHistory } from './VariableGranularityHistory'

const { DAY, YEAR } = HISTORY_GRAPHIC_GRANULARITY
/**
 * These are compared with the id of an option and not with its dataType, which differs for the
 * tangent.
 */
const WITHOUT_DAYS: string[] = [METRICS.COSINE_PHI, METRICS.TANGENT]

/** The last year and this one. */
const getYears = () => [dayjs().year() - 1, dayjs().year()].map(String)
const startAt = (): Selection => ({ granularity: YEAR, year: getYears().at(-1) ?? '' })

/** This year and the last one of a smart meter, for one kind of figure at a time. */
export function Historic() {
  const { params } = useRoute<RouteProp<SmartMeterTabs, 'Historic'>>()
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { accountHistory, accountHistoryError } = useAppSelector((state) => state.consumption)
  const scroll = useRef<ScrollView>(null)

  const accountId = account?.id
  const [loadedFor, setLoadedFor] = useState<number>()
  // One request for each year, sent together. The account is marked as loaded only after both, so
  // a view isn't drawn with one year still on its way.
  const load = useCallback(() => {
    if (accountId === undefined) return
    const loads = getYears().map((year) =>
      dispatch(actionCreators.getAccountYearlyConsumptionHistory(accountId, DAY, year)),
    )
    void Promise.all(loads).then(() => setLoadedFor(accountId))
  }, [accountId, dispatch])
  useLayoutEffect(load, [load])
  // Forgetting the account first brings the loader back while the years are asked for again.
  const reload = () => {
    setLoadedFor(undefined)
    load()
  }

  const options = dataTypeOptions[account?.chart_type ?? '']
  // What is chosen counts for this account, and until a link names something else.
  const [choice, setChoice] = useState<{ option: DataTypeOption; accountId?: number; from?: string }>()
  // The choice is stored with the link's tab at that moment. If 'Potencia' was pressed while no
  // tab was named and a link then names one, the two differ and the link's option is shown.
  const isStanding = choice?.accountId === accountId && choice?.from === params?.initialTab
  // A tab that this tariff doesn't offer, or none, gives the first option.
  const initial = options?.find(({ id }) => id === params?.initialTab) ?? options?.[0]
  const selected = isStanding ? choice?.option : initial

  const [held, setHeld] = useState<{ selection: Selection; accountId?: number }>()
  // Nothing is reset when the account changes: a selection held for another one is passed over,
  // and the view starts at the current year.
  const selection = held?.accountId === accountId && held ? held.selection : startAt()
  // Changes are partial and are merged into what is shown, so { granularity } alone keeps the year
  // and the day. A field is cleared only by naming it as undefined.
  const onSelect = (changes: Partial<Selection>) =>
    setHeld({ selection: { ...selection, ...changes }, accountId })

  // A year that didn't load keeps its key with an undefined value. The toggle builds its options
  // from the keys, so that year can still be chosen, and left.
  const chartData = Object.fromEntries(getYears().map((year) => [year, accountHistory[year]]))

  const drawView = (option: DataTypeOption) => {
    const view: HistoryViewProps = {
      chartData,
      selectedDataType: option,
      selection,
      onSelect,
    }
    // A year that couldn't be loaded must not look like one without consumption.
    if (!chartData[selection.year])
      return (
        <>
          <GranularityToggle selectedGranularity={YEAR} selectorOptions={[getYearLevel(view)]} />
          <NoResultsWrapper
            error
            message={accountHistoryError ?? t('Graphics:errorMessage')}
            onRefresh={reload}
          />
        </>
      )
    // Amount and the metrics without days are sorted out first; what remains is drawn by year,
    // period and day.
    if (option.id === METRICS.AMOUNT) return <StackedHistory {...view} scrollViewRef={scroll} />
    if (WITHOUT_DAYS.includes(option.id)) return <SimpleGranularityHistory {...view} />
    return <VariableGranularityHistory {...view} />
  }

  return (
    <QVLoading loading={loadedFor !== accountId} style={styles.loading}>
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
    </QVLoading>
  )
}
