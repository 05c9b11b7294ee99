/*
 * Puts the kit's form fields through the same three states: with an error, disabled and read only.
 * Each state gets one Sample, and its flags are spread into most of the fields. Holds keep the
 * values separately for each state, so typing in one group leaves the others as they were; the CBU
 * field alone has a fixed empty value and ignores changes.
 */
import { QVAutocomplete } from '@kit/QVAutocomplete'
import { QVCBUInput } from '@kit/QVCBUInput'
import { QVCheckBox } from '@kit/QVCheckBox'
import { QVCuit } from '@kit/QVCuit'
import { QVPasswordField } from '@kit/QVPasswordField'
import { QVPhoneInput } from '@kit/QVPhoneInput'
import { QVRating } from '@kit/QVRating'
import { QVSearchField } from '@kit/QVSearchField'
import { QVSelect } from '@kit/QVSelect'
import { QVTextArea } from '@kit/QVTextArea'
import { QVTextInput } from '@kit/QVTextInput'

import { Hold, Sample } from '../Sample'

/**
 * Serves as value, title, help text and tooltip alike, to show how each copes with lack of room.
 * Its 100 characters fit within the text area's limit of 150.
 */
const LONG =
  'Nombre y apellido del titular del suministro, tal como figura en el documento y en la última factura'

/**
 * Everything is optional, so a state names only what it sets and the spread leaves the other props
 * of a field alone.
 */
type State = { disabled?: boolean; error?: string; readOnly?: boolean; required?: boolean }
/**
 * The keys are the headings of the groups, in this order, and must be unique because they are
 * React keys too. The error state also sets required, so both show together.
 */
const STATES: Record<string, State> = {
  'With an error': {
    error: 'No pudimos validar este dato. Revisalo y volvé a intentarlo en unos minutos.',
    required: true,
  },
  Disabled: { disabled: true },
  'Read only': { readOnly: true },
}

/**
 * The label doubles as id and value, so a field that starts with a city's value starts with that
 * option chosen: the select with both cities, the autocomplete with the first.
 */
const CITIES = ['San Carlos de Bariloche, provincia de Río Negro', 'Rosario'].map((label) => ({
  id: label,
  label,
  value: label,
}))
/**
 * The values are text, which is why the rating starts at '2' and not at the number 2.
 */
const SCALE = ['1', '2', '3', '4', '5'].map((value) => ({ value, name: value }))

/** The same states for every field, with texts that are too long for one line. */
export function FieldStatesPage() {
  // Two fields don't take the whole state. QVCuit gets it translated: editable is false when the
  // state is disabled or read only, and the error goes in as formError. The search field gets only
  // disabled, so it looks the same in the error and read-only groups. The check boxes share one
  // Hold, whose bare initial means true, so they start ticked and change together.
  return Object.entries(STATES).map(([name, state]) => (
    <Sample key={name} style={{ gap: 24 }} title={name}>
      <Hold initial={LONG}>
        {(value, onChange) => (
          <>
            <QVTextInput
              {...state}
              LeftIcon="IconUser"
              RightIcon="IconCalendar"
              action={{ Icon: 'IconCopy' }}
              helpText={LONG}
              suffix="kWh"
              title={LONG}
              tooltip={LONG}
              value={value}
              version="V1"
              onChange={onChange}
            />
            <QVTextArea {...state} maxLength={150} title="Detalle" value={value} onChange={onChange} />
          </>
        )}
      </Hold>
      <Hold initial="secreta">
        {(value, onChange) => (
          <QVPasswordField {...state} title="Contraseña" value={value} version="V1" onChange={onChange} />
        )}
      </Hold>
      <Hold initial="2202-456789">
        {(value, onChange) => (
          <QVPhoneInput
            {...state}
            helpText="Sin 0 y sin 15"
            title="Celular"
            value={value}
            onChange={onChange}
          />
        )}
      </Hold>
      <Hold initial="27-12345678-3">
        {(value, onChange) => (
          <QVCuit
            editable={!state.disabled && !state.readOnly}
            formError={state.error}
            value={value}
            onChange={onChange}
          />
        )}
      </Hold>
      <QVCBUInput
        {...state}
        input={{ value: null, onChange: () => undefined }}
        placeholder="22 cifras"
        title="CBU"
      />
      <Hold<string[] | null> initial={CITIES.map(({ value }) => value)}>
        {(value, onChange) => (
          <QVSelect
            {...state}
            multiple
            options={CITIES}
            title="Ciudades"
            value={value}
            version="V1"
            onChange={onChange}
          />
        )}
      </Hold>
      <Hold initial={CITIES[0]?.value ?? ''}>
        {(value, onChange) => (
          <QVAutocomplete {...state} input={{ value, onChange }} label="Ciudad" options={CITIES} />
        )}
      </Hold>
      <Hold initial="Calle">
        {(value, onChange) => (
          <QVSearchField
            disabled={state.disabled}
            placeholder="Buscar una calle"
            size="small"
            value={value}
            variant="gray"
            onChange={onChange}
          />
        )}
      </Hold>
      <Hold initial="2">
        {(value, onChange) => (
          <QVRating {...state} options={SCALE} title="Puntaje" value={value} onChange={onChange} />
        )}
      </Hold>
      <Hold<boolean> initial>
        {(value, onChange) => (
          <>
            <QVCheckBox {...state} title={LONG} value={value} onChange={onChange} />
            <QVCheckBox {...state} title={LONG} value={value} variant="button" reversed onChange={onChange} />
            <QVCheckBox {...state} isSimple title="Un tilde solo" value={value} onChange={onChange} />
          </>
        )}
      </Hold>
    </Sample>
  ))
}
