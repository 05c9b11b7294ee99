/*
 * Draws a charger as a group of cards, one for each socket, with its plug, price and power. The
 * choice isn't kept here but in the store, as the one active socket, so choosing a socket on one
 * charger releases that of another. A press sends the socket to the store, or null if it was the
 * chosen one, and the new state comes back as `selected`, which colours the card's drawing.
 */
import { createElement, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { type ChargerSocket, type LocationCharger, SOCKET_STATUS } from '@app/services/locationsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as locationsActions } from '@app/store/locations/actions'
import { QVBadge, QVLabel, QVSelectableCard } from '@kit'

import { getIcon } from './connectors'
import { PowerLightnings } from './PowerLightnings'
import { getRate } from './rates'

/**
 * Shared by the drawing and its box, so the texts stay aligned when a connector has no drawing.
 */
const ICON_SIZE = 56

function ConnectorIcon({ socket, selected }: { socket: ChargerSocket; selected: boolean }) {
  // The first connector stands for the socket, in the drawing as in the card's title. From two on
  // a badge gives the total: three connectors show one drawing and a 3.
  const connectors = socket.connectors ?? []
  const drawing = getIcon(connectors[0]?.code)
  const color = selected ? AppColors.actionAccent05 : AppColors.dark05
  return (
    <View style={styles.icon}>
      {drawing ? createElement(drawing, { color, height: ICON_SIZE, width: ICON_SIZE }) : null}
      {connectors.length > 1 ? (
        <QVBadge colorTheme="gray" style={styles.count}>
          {connectors.length}
        </QVBadge>
      ) : null}
    </View>
  )
}

type SocketProps = { socket: ChargerSocket; selected: boolean; onPress: () => void }

function Socket({ socket, selected, onPress }: SocketProps) {
  // To React, a function made anew on each render is another component, to be mounted afresh. The
  // memo keeps it the same until the socket or its selection changes.
  const icon = useMemo(
    () => ({ Component: () => <ConnectorIcon selected={selected} socket={socket} /> }),
    [selected, socket],
  )
  // Any status but available disables the card, a missing one included.
  return (
    <QVSelectableCard
      checkIcon={false}
      disabled={socket.status !== SOCKET_STATUS.AVAILABLE}
      Icon={icon}
      selected={selected}
      size="small"
      titleText={socket.connectors?.[0]?.type}
      onPress={onPress}
    >
      <View style={styles.details}>
        <QVLabel style={styles.price} weight="medium">
          {getRate(socket.rates, '\n+ ')}
        </QVLabel>
        <View style={styles.power}>
          <PowerLightnings power={socket.power} />
          <QVLabel colorTheme="gray">
            {t('ChargingLocations:Charger:power', {
              value: numberFormatter(socket.power).format('0,0.[00]'),
            })}
          </QVLabel>
        </View>
      </View>
    </QVSelectableCard>
  )
}

/**
 * Every field of the charger may be missing; without sockets the group is simply empty.
 */
type Props = Partial<LocationCharger> & { showHeader?: boolean }

/** A charger with its sockets, one of which can be chosen for a charge. */
export function Charger({ id, name, sockets = [], showHeader = true }: Props) {
  const dispatch = useAppDispatch()
  // Only the id is read, so a change elsewhere in the locations state doesn't draw the charger
  // again.
  const chosenId = useAppSelector((state) => state.locations.activeSocket?.id)

  return (
    <View style={showHeader && styles.withHeader}>
      {showHeader ? (
        <View style={styles.header}>
          <QVLabel colorTheme="gray" style={styles.name} weight="medium">
            {name}
          </QVLabel>
          <QVBadge colorTheme="gray">{t('ChargingLocations:Charger:id')}</QVBadge>
          <QVLabel colorTheme="gray" style={styles.id} variant="small">
            {id}
          </QVLabel>
        </View>
      ) : null}
      <View accessibilityRole="radiogroup" style={styles.sockets}>
        {sockets.map((socket) => {
          // Compared by id and not by object, so the choice still matches after the sockets were
          // loaded anew.
          const selected = socket.id === chosenId
          return (
            <Socket
              key={socket.id}
              selected={selected}
              socket={socket}
              onPress={() => dispatch(locationsActions.setActiveSocket(selected ? null : socket))}
            />
          )
        })}
      </View>
    </View>
  )
}

/**
 * In the header a long name shrinks while the id keeps its width. The count is placed against the
 * corner of the icon's box and takes no room of its own.
 */
const styles = StyleSheet.create({
  withHeader: { padding: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 16 },
  name: { flexShrink: 1 },
  sockets: { gap: 8 },
  icon: { width: ICON_SIZE, height: ICON_SIZE, marginRight: 16 },
  count: { position: 'absolute', right: 2, bottom: 2 },
  details: { flexShrink: 1, alignItems: 'flex-end', gap: 4, marginLeft: 8 },
  price: { textAlign: 'right' },
  id: { flexShrink: 0 },
  power: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
