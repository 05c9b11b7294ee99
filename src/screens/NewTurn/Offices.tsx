/*
 * Lists the offices where the customer can get an appointment for the chosen procedure. The
 * offices are loaded into the store by client number and filtered here by procedure. A pressed
 * office goes whole to the parent, which gives back its id as `selectedId`.
 */
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { ErrorScreen } from '@app/components/turns/ErrorScreen'
import { t } from '@app/i18n'
import type { OfficeWithTurns } from '@app/services/officesService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as officesActions } from '@app/store/offices/actions'
import { QVLabel, QVLoading } from '@kit'

import { TurnOption } from './TurnOption'
import { Nothing, Section } from './Section'

type Props = {
  clientNumber: string
  /** By its value. */
  procedure: string
  /**
   * Without it no office is marked.
   */
  selectedId?: number
  onSelect: (office: OfficeWithTurns) => void
}

/** The offices that give appointments for the procedure. */
export function Offices({ clientNumber, onSelect, procedure, selectedId }: Props) {
  const dispatch = useAppDispatch()
  const { officesWithTurns, officesWithTurnsError, officesWithTurnsLoading } = useAppSelector(
    (state) => state.offices,
  )
  // The error screen's retry, with the same request as the effect's.
  const load = () => void dispatch(officesActions.getOfficesWithTurns(clientNumber))
  // Before the first drawing, which would show the offices of the last visit.
  useLayoutEffect(() => {
    // Runs again only for another client number. Another procedure needs no request, since the
    // filter below works on the offices already held.
    void dispatch(officesActions.getOfficesWithTurns(clientNumber))
  }, [clientNumber, dispatch])

  // An office is left out when its `hidden_forms` has the procedure's value. One without that list
  // hides nothing and stays.
  const offices = officesWithTurns.filter(({ hidden_forms = [] }) => !hidden_forms.includes(procedure))
  // The error is looked at before the empty list; otherwise a failed request would read as if no
  // office had appointments.
  return (
    <Section title={t('Turns:selectOffice')}>
      <QVLoading loading={officesWithTurnsLoading} style={styles.loading}>
        {officesWithTurnsError ? (
          <ErrorScreen errorMessage={officesWithTurnsError} reloadForm={load} />
        ) : offices.length === 0 ? (
          <Nothing picture="unavailable">{t('Turns:noOfficesAvailable')}</Nothing>
        ) : (
          <View accessibilityRole="radiogroup" style={styles.list}>
            {offices.map((office) => (
              <TurnOption
                key={office.id}
                label={office.name}
                selected={office.id === selectedId}
                onPress={() => onSelect(office)}
              >
                <QVLabel colorTheme="gray">
                  {[office.city, office.address].filter(Boolean).join(' - ')}
                </QVLabel>
              </TurnOption>
            ))}
          </View>
        )}
      </QVLoading>
    </Section>
  )
}

/**
 * Gives the loading state a height of its own, as there is no list yet to set one.
 */
const styles = StyleSheet.create({ loading: { height: 160 }, list: { gap: 12 } })
