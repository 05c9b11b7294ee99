/*
 * Shows the form fields for phone, CUIT, CBU and password in one page. The editable ones sit in a
 * Hold, which keeps the value between renders and passes it back with a setter, so the page itself
 * has no state. Two calling styles appear: value and onChange as separate props, or both bundled
 * in an input object. Starting values are picked to put a field in a given state as soon as the
 * page opens.
 */
import { QVCBUInput } from '@kit/QVCBUInput'
import { QVCuit } from '@kit/QVCuit'
import { QVPasswordField } from '@kit/QVPasswordField'
import { QVPhoneInput } from '@kit/QVPhoneInput'

import { Hold, Sample } from '../Sample'

/**
 * The two key settings name the properties of the CBU value: with 'number' and 'entity', the value
 * has the form { number, entity }. They must agree with the initial value in the CBU sample. The
 * expression is a regular expression source, and '^011' matches the starting number '0110', whose
 * entity is the same bank name.
 */
const BANKS = {
  configuration: {
    cbu_entity_key: 'entity',
    cbu_number_key: 'number',
    entities: [{ expression: '^011', entity_name: 'Banco de la Nación' }],
  },
}

export function QVPhoneInputPage() {
  // Phone values are single strings: '221-4567890' puts a hyphen between area code and number,
  // while '1145678901' goes with withAreaCode={false} and has no hyphen. The second CUIT has a
  // fixed value and a handler that ignores changes, so its text stays put. Both password fields
  // start with 'secreta', seven characters: against the rules of the second, '.{8}' fails, '[a-z]'
  // matches, and '^\\S*$' matches because there is no space. The doubled backslash is needed for
  // the string to contain \S.
  return (
    <>
      <Sample title="Teléfono">
        <Hold initial="">
          {(value, setValue) => (
            <QVPhoneInput
              areaCodePlaceholder="11"
              dataTestId="phone"
              helpText="Sin 0 y sin 15"
              onChange={setValue}
              placeholder="4567 8901"
              required
              title="Celular"
              value={value}
            />
          )}
        </Hold>
        <Hold initial="221-4567890">
          {(value, setValue) => (
            <QVPhoneInput error="El número no existe" onChange={setValue} title="Con error" value={value} />
          )}
        </Hold>
        <Hold initial="1145678901">
          {(value, setValue) => (
            <QVPhoneInput
              countryCode="+54"
              onChange={setValue}
              title="Sin código de área"
              value={value}
              withAreaCode={false}
            />
          )}
        </Hold>
      </Sample>
      <Sample title="CUIT">
        <Hold initial="">{(value, setValue) => <QVCuit onChange={setValue} value={value} />}</Hold>
        <QVCuit
          editableDocument={false}
          formError="El CUIT no es válido"
          onChange={() => undefined}
          title="CUIL"
          value="27-12345678-3"
        />
      </Sample>
      <Sample title="CBU">
        <Hold<Record<string, string | undefined> | null>
          initial={{ number: '0110', entity: 'Banco de la Nación' }}
        >
          {(value, setValue) => (
            <QVCBUInput field={BANKS} input={{ value, onChange: setValue }} title="CBU" type="numeric" />
          )}
        </Hold>
      </Sample>
      <Sample title="Contraseña">
        <Hold initial="secreta">
          {(value, setValue) => (
            <QVPasswordField
              dataTestId="password"
              onChange={setValue}
              title="Contraseña"
              value={value}
              version="V1"
            />
          )}
        </Hold>
        <Hold initial="secreta">
          {(value, setValue) => (
            <QVPasswordField
              input={{ value, onChange: setValue }}
              label="Contraseña"
              passwordValidations={[
                { expression: '.{8}', requirement: 'Al menos 8 caracteres' },
                { expression: '[a-z]', requirement: 'Una minúscula' },
                { expression: '^\\S*$', error: 'No puede tener espacios' },
              ]}
              shouldShowError={false}
              showValidations
              variant="outlined"
            />
          )}
        </Hold>
      </Sample>
    </>
  )
}
