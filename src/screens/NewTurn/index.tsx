/*
 * Draws the booking page as a chain of sections, each shown once the answers it needs exist. The
 * answers live in one booking state, and the submitted contact is held apart from it. Choosing a
 * procedure, an office or a day goes through the booking functions, which drop the answers that
 * depended on the old value, and the steps derived from the result decide what is drawn. As
 * sections appear, the parts helper scrolls to them. Confirming dispatches either a new turn or a
 * change to an existing one.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { AppColors } from '@app/components/theme/colors'
import { describeTime } from '@app/components/turns/describeTime'
import { t } from '@app/i18n'
import type { TurnContact } from '@app/services/turnsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as officesActions } from '@app/store/offices/actions'
import { turnsActionCreators } from '@app/store/turns/actions'
import { QVSelect } from '@kit'
import { KeyboardAvoider } from '@platform/keyboard'

import { AttentionTypes } from './AttentionTypes'
import {
  type Booking,
  chooseDay,
  chooseOffice,
  chooseProcedure,
  getAttentionTypes,
  getSteps,
} from './booking'
import { Calendar } from './Calendar'
import { ConfirmationCard, type Part } from './ConfirmationCard'
import { getKnownContact } from './contact'
import { Offices } from './Offices'
import { Notice, Section } from './Section'
import { TimeSlots } from './TimeSlots'
import { TurnUserData } from './TurnUserData'
import { useParts } from './useParts'

/** Books an appointment, or moves the one that was chosen for it: each answer brings the next question. */
export function NewTurn() {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  // The defaults stand in for lists that are undefined, so the filters and maps below can run
  // before the configuration holds them.
  const { attention_type_values: knownTypes = [], turn_forms: procedures = [] } = useAppSelector(
    (state) => state.utility.configuration,
  )
  // The selectors return stored values and the object is built outside them. Built inside a
  // selector, it would be a new reference at each run and cause needless renders.
  const knownContact = getKnownContact(
    useAppSelector((state) => state.auth.currentUser),
    useAppSelector((state) => state.account.currentAccount?.client_number),
  )
  const { modifyTurnId, userTurns } = useAppSelector((state) => state.turns)
  // Serves only the notice at the top; whether a turn is created or moved is decided by the id
  // itself when confirming.
  const moved = userTurns.find(({ id }) => id === modifyTurnId)
  const [booking, setBooking] = useState<Booking>({})
  /** Absent while it is being filled in. */
  const [contact, setContact] = useState<TurnContact>()
  // A ref changes at once, whereas a state would still hold its old value for a second press
  // handled before the next render.
  const isConfirmed = useRef(false)
  const { content, moveTo, register, scroll } = useParts<Part>()

  // The inner function is the cleanup, so the office data in the store is cleared when the page is
  // left, not when it opens.
  useEffect(() => () => void dispatch(officesActions.cleanFields()), [dispatch])

  const { attentionType, day, isDayProposed, office, procedure, slot } = booking
  const types = getAttentionTypes(office, knownTypes)
  // Derived at each render and never stored, so the steps can't disagree with the booking.
  const steps = getSteps(booking, knownTypes)

  const selectProcedure = (value: string | null) => {
    const next = chooseProcedure(
      booking,
      procedures.find((one) => one.value === value),
    )
    // The same object means the same procedure was picked again. Going on would clear the store's
    // office data while the booking still held its office.
    if (next === booking) return
    // The contact is a separate state and survives this, so the customer doesn't fill it in again
    // for another procedure.
    setBooking(next)
    dispatch(officesActions.cleanFields())
  }

  // The offices are looked up with the contact's client number, so the chosen office and what
  // follows go too. If they stayed, the calendar and later sections would still be drawn, since
  // they test the office and not the contact.
  const editContact = () => {
    setContact(undefined)
    setBooking({ procedure })
  }

  const confirmTurn = () => {
    // The page takes a moment to leave, in which the button can still be pressed.
    if (!slot || !procedure || !contact || isConfirmed.current) return
    isConfirmed.current = true
    // The test is strictly for null, so an id of 0 would still mean moving a turn. Both actions
    // must accept the same four arguments.
    const book = modifyTurnId === null ? turnsActionCreators.createUserTurn : turnsActionCreators.modifyTurn
    // An office with no known attention type leaves the type undefined, which is sent as null.
    void dispatch(book(slot.id, procedure, contact, attentionType ?? null))
  }

  // The second argument of register decides whether the page scrolls to a part when it is laid
  // out. The procedure is first and needs no scrolling; a single attention type is already chosen,
  // so only two or more are worth stopping at; and the time slots of a proposed day don't pull the
  // customer away from the calendar they have still to look at. The content ref must stay on the
  // view around the parts, because their positions are measured against it.
  return (
    <KeyboardAvoider style={styles.screen}>
      <ScrollView
        ref={scroll}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={{ backgroundColor: AppColors.white }}
      >
        <View ref={content} style={[styles.content, { paddingBottom: bottom + 40 }]}>
          {moved ? (
            <Notice>
              {t('Turns:movedTurn', { procedure: moved.procedure_name, time: describeTime(moved) })}
            </Notice>
          ) : null}
          <View {...register('procedure', false)}>
            <Section title={t('Turns:procedureTitle')}>
              <QVSelect
                {...QVSELECT_DEFAULT_PROPS}
                clearable={false}
                options={procedures.map(({ label, value }) => ({ id: value, label, value }))}
                title={t('Turns:procedureSelectorPlaceholder')}
                value={procedure?.value ?? null}
                onChange={selectProcedure}
              />
              {procedure?.form_ov ? <Notice>{t('Turns:ovAvailableProcedureMessage')}</Notice> : null}
            </Section>
          </View>

          {procedure ? (
            <TurnUserData
              initialValues={knownContact}
              isSubmitted={Boolean(contact)}
              onEdit={editContact}
              onSubmit={setContact}
            />
          ) : null}

          {procedure && contact ? (
            <View {...register('office')}>
              <Offices
                clientNumber={contact.clientNumber ?? ''}
                procedure={procedure.value}
                selectedId={office?.id}
                onSelect={(chosen) => setBooking(chooseOffice(booking, chosen, knownTypes))}
              />
            </View>
          ) : null}

          {types.length > 0 ? (
            <View {...register('attentionType', types.length > 1)}>
              <AttentionTypes
                selected={attentionType}
                types={types}
                onSelect={(type) => setBooking({ ...booking, attentionType: type })}
              />
            </View>
          ) : null}

          {office && steps.calendar ? (
            <View {...register('calendar')}>
              <Calendar
                officeId={office.id}
                selected={day}
                onSelect={(chosen, isProposed) => setBooking(chooseDay(booking, chosen, isProposed))}
              />
            </View>
          ) : null}

          {office && day && steps.timeSlots ? (
            <View {...register('timeSlots', !isDayProposed)}>
              <TimeSlots
                day={day}
                officeId={office.id}
                selectedId={slot?.id}
                onSelect={(chosen) => setBooking({ ...booking, slot: chosen })}
              />
            </View>
          ) : null}

          {procedure && office && day && slot && steps.confirmation ? (
            <View {...register('confirmation')}>
              <ConfirmationCard
                attentionType={attentionType}
                confirmTurn={confirmTurn}
                day={day}
                moveTo={moveTo}
                office={office}
                procedure={procedure}
                slot={slot}
              />
            </View>
          ) : null}
        </View>
      </ScrollView>
    </KeyboardAvoider>
  )
}

/**
 * The bottom padding is set where the view is drawn, as it depends on the device: an inset of 34
 * gives 74.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 32, padding: 16, paddingTop: 24 },
})
