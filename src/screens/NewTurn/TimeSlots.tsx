/*
 * Lists the free times of one day at an office. A change of day or office loads the times into the
 * store, which holds one day's answer at a time. That answer counts only if its id is the chosen
 * day's, and the times are then narrowed to the available ones. The pressed time goes to the
 * parent.
 */
import { useCallback, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { ErrorScreen } from '@app/components/turns/ErrorScreen'
import { t } from '@app/i18n'
import type { WorkingDay } from '@app/services/officesService'
import type { WorkingDaySlot } from '@app/services/turnsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as officesActions } from '@app/store/offices/actions'
import { QVLoading } from '@kit'

import { TurnOption } from './TurnOption'
import { Nothing, Section } from './Section'

type Props = {
  day: WorkingDay
  officeId: number
  selectedId?: number
  onSelect: (slot: WorkingDaySlot) => void
}

/** The free times of the chosen day. */
export function TimeSlots({ day, officeId, onSelect, selectedId }: Props) {
  const dispatch = useAppDispatch()
  const { availableTimeSlots, availableTimeSlotsError, availableTimeSlotsLoading } = useAppSelector(
    (state) => state.offices,
  )
  // Used by the effect and by the retry. `useCallback` keeps it the same until the day or office
  // changes, so the effect doesn't load at each drawing. A day that isn't available asks for
  // nothing and ends at the empty message.
  const load = useCallback(() => {
    if (day.available) void dispatch(officesActions.getAvailableTimeSlots(officeId, day.id))
  }, [day, dispatch, officeId])
  // Before the next drawing, which would tell that the new day has no times.
  useLayoutEffect(load, [load])

  const { available_turns, id, working_day_slots = [] } = availableTimeSlots
  // What is held may still be another day's.
  const slots = id === day.id && available_turns ? working_day_slots.filter(({ available }) => available) : []

  // An error counts only for an available day. For another no request was made, so an error in the
  // store would come from an earlier day.
  return (
    <Section title={t('Turns:selectTime')}>
      <QVLoading loading={availableTimeSlotsLoading} style={styles.loading}>
        {day.available && availableTimeSlotsError ? (
          <ErrorScreen errorMessage={availableTimeSlotsError} reloadForm={load} />
        ) : slots.length === 0 ? (
          <Nothing picture="timer">{t('Turns:noAvailableTimeSlots')}</Nothing>
        ) : (
          <View accessibilityRole="radiogroup" style={styles.list}>
            {slots.map((slot) => (
              <TurnOption
                key={slot.id}
                centered
                label={`${slot.begins_at} - ${slot.ends_at}`}
                selected={slot.id === selectedId}
                style={styles.slot}
                onPress={() => onSelect(slot)}
              />
            ))}
          </View>
        )}
      </QVLoading>
    </Section>
  )
}

/**
 * Two times fit in a row, as three of 45% would pass the full width. The limit of 49% keeps a
 * last, single one from growing across the whole row.
 */
const styles = StyleSheet.create({
  loading: { height: 160 },
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  slot: { flexBasis: '45%', flexGrow: 1, maxWidth: '49%' },
})
