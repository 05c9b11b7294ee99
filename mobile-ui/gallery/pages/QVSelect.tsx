/*
 * Exercises QVSelect and QVMenu with a short and a very long option list. Two selects are
 * controlled by the page's state, one for a single value and one for several; the others show the
 * error and disabled states. Both menus write to the same picked state, which the label at the
 * bottom prints.
 */
import { useState } from 'react'

import { QVMenu } from '@kit/QVMenu'
import { QVButton } from '@kit/QVButton'
import { QVLabel } from '@kit/QVLabel'
import { QVSelect } from '@kit/QVSelect'

/**
 * The array index becomes both id and value, so reordering the names changes what a stored number
 * means: 0 is Buenos Aires and 2 is Entre Ríos.
 */
const PROVINCES = [
  'Buenos Aires',
  'Córdoba',
  'Entre Ríos',
  'La Pampa',
  'Mendoza',
  'Río Negro',
  'Santa Fe',
].map((label, value) => ({ id: value, label, value }))
/**
 * Labels count from 1 but values from 0, so value 3 is 'Calle 4' and value 999 is 'Calle 1000'.
 */
const STREETS = Array.from({ length: 1000 }, (_, value) => ({
  id: value,
  label: `Calle ${value + 1}`,
  value,
}))

/**
 * as const keeps 'V1' as a literal type; otherwise it would widen to string when the object is
 * spread into a select.
 */
const TEXTS = {
  version: 'V1',
  closeButtonText: 'Listo',
  noMatchesText: 'No encontramos ninguna opción',
  noOptionsText: 'No hay opciones',
  searchPlaceholder: 'Buscar',
} as const

export function QVSelectPage() {
  // Starts at 0, a real choice that is also falsy, so emptiness has to be tested against null.
  const [province, setProvince] = useState<number | null>(0)
  const [streets, setStreets] = useState<number[] | null>([3])
  // Typed unknown because the menus store different things: the first a number from value, the
  // second a label. Until a choice is made, the text reads 'Elegido: undefined'.
  const [picked, setPicked] = useState<unknown>()

  return (
    <>
      <QVSelect
        {...TEXTS}
        dataTestId="province"
        helpText="Donde está el medidor"
        onChange={setProvince}
        options={PROVINCES}
        placeholder="Elegí una provincia"
        required
        title="Provincia"
        value={province}
      />
      <QVSelect
        {...TEXTS}
        dataTestId="streets"
        multiple
        onChange={setStreets}
        options={STREETS}
        placeholder="Elegí las calles"
        selectAllLabel="Todas"
        showSelectAll
        title="Calles (1.000)"
        value={streets}
      />
      <QVSelect
        {...TEXTS}
        error="Elegí una provincia"
        options={PROVINCES}
        placeholder="Elegí una provincia"
        title="Con error"
      />
      <QVSelect {...TEXTS} disabled options={PROVINCES} title="Deshabilitado" value={2} />
      <QVMenu
        dataTestId="menu"
        onPress={(option) => setPicked(option.value)}
        options={STREETS}
        selectedOption={4}
      >
        <QVButton variant="outlined">Abrir un menú</QVButton>
      </QVMenu>
      <QVMenu
        autoCompletePlaceholder="Buscar provincia"
        filterOptions
        fullWidth
        onPress={(option) => setPicked(option.label)}
        options={PROVINCES}
        withAutocomplete
        dataTestId="search"
        withGoogleAttribution
      >
        <QVButton variant="semitransparent">Menú con búsqueda</QVButton>
      </QVMenu>
      <QVLabel dataTestId="picked">{`Elegido: ${String(picked)}`}</QVLabel>
    </>
  )
}
