/*
 * Lets the customer answer with a place, either a free point of the map or one of the options that
 * carry coordinates. A free point is stored as a record under the names that the backend sets, and
 * an option as its plain value. On the way back in, the shape of the value decides: a record
 * becomes the chosen point, and a value equal to an option lights up its pin.
 */
import { createElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { Pin } from '@app/components/map/Pin'
import { PlacePicker } from '@app/components/map/PlacePicker'
import type { FieldOption } from '@app/services/formTypes'
import { useAppSelector } from '@app/store/hooks'
import { isPlainRecord } from '@common/merge'
import type { Point } from '@platform/maps'
import type { FoundPlace } from '@platform/placeSearch'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

type Props = {
  title?: string
  required?: boolean
  disabled?: boolean
  error?: string
  options: readonly FieldOption[]
  /** Under which names the parts of the place travel. */
  addressComponents: unknown
  value: unknown
  onChange: (value: unknown) => void
}

/**
 * The key doubles as the default: without a text under 'latitude', the latitude travels as
 * 'latitude'.
 */
const textOf = (record: unknown, key: string) =>
  isPlainRecord(record) && typeof record[key] === 'string' ? record[key] : key

/**
 * Reads with the same names that onChange writes with; if the two differed, a chosen point would
 * vanish on the next render.
 */
function readPlace(value: unknown, names: Record<keyof FoundPlace, string>): FoundPlace | undefined {
  if (!isPlainRecord(value)) return undefined
  const { [names.address]: address, [names.latitude]: latitude, [names.longitude]: longitude } = value
  // Both coordinates have to be numbers already, while a missing address merely becomes an empty
  // text.
  return typeof latitude === 'number' && typeof longitude === 'number'
    ? { latitude, longitude, address: String(address ?? '') }
    : undefined
}

const coordinatesOf = ({ configuration }: FieldOption): Point[] => {
  const point = configuration?.coordinates
  if (!isPlainRecord(point)) return []
  // Options may bring their coordinates as text: '-34.6' becomes -34.6, and an absent one becomes
  // NaN, which drops the point below.
  const [latitude, longitude] = [Number(point.latitude), Number(point.longitude)]
  return latitude && longitude ? [{ latitude, longitude }] : []
}

/** A place: any point of the map, or one of those that the form offers. */
export function MapField({
  addressComponents,
  disabled,
  error,
  onChange,
  options,
  required,
  title,
  value,
}: Props) {
  const account = useAppSelector((state) => state.account.currentAccount)
  const names = {
    latitude: textOf(addressComponents, 'latitude'),
    longitude: textOf(addressComponents, 'longitude'),
    address: textOf(addressComponents, 'formatted_address'),
  }

  // An option yields one pin or none, hence flatMap. Pressing the active pin clears the answer to
  // null, and pressing another one replaces it; a disabled field gives its pins no handler.
  const places = options.flatMap((option) =>
    coordinatesOf(option).map((point) => ({
      ...point,
      id: option.id,
      label: option.value,
      drawing: createElement(Pin, { active: option.value === value, label: option.value }),
      onPress: disabled ? undefined : () => onChange(option.value === value ? null : option.value),
    })),
  )

  return (
    <View style={styles.field}>
      <QVFieldLabel required={required}>{title}</QVFieldLabel>
      <PlacePicker
        chosen={readPlace(value, names)}
        disabled={disabled}
        places={places}
        start={{ latitude: Number(account?.latitude), longitude: Number(account?.longitude) }}
        onChange={({ address, latitude, longitude }) =>
          onChange({ [names.latitude]: latitude, [names.longitude]: longitude, [names.address]: address })
        }
      />
      <QVValidation validationData={error ? formatErrorToValidation(error) : null} />
    </View>
  )
}

const styles = StyleSheet.create({ field: { gap: 8 } })
