/*
 * Lays out QVTextInput and QVTextArea in their main states: plain, with icon, prefix and suffix,
 * action, error, rules, disabled, read-only, small and multi-line. The page owns four strings and
 * passes them back as values, so a field shows what the state holds and not simply what was typed.
 * Several fields share the text state, which makes an edit in one visible in the others. Fields
 * with a literal value keep showing it whatever is entered.
 */
import { useState } from 'react'

import { QVTextArea } from '@kit/QVTextArea'
import { QVTextInput } from '@kit/QVTextInput'
import type { ValidationGroup } from '@kit/QVValidation'

/**
 * The statuses are fixed data and are not computed from the field's value. They match the sample
 * 'juan perez': it has nine letters, contains a space and lacks the optional point.
 */
const RULES: ValidationGroup[] = [
  {
    title: 'Tu alias debe tener',
    items: [
      { text: 'al menos 6 letras', status: 'success' },
      { text: 'ningún espacio', status: 'error' },
      { text: 'un punto, si querés', status: 'default' },
    ],
  },
]

/** Text fields in their states; what is typed comes back as each owner makes it. */
export function QVTextInputPage() {
  // Shared by the plain, action and small fields. The fixed-value fields also report to it, so an
  // edit reported by the error field changes those three while its own text stays '123'.
  const [text, setText] = useState('')
  // Holds digits and nothing else: the handler strips other characters before storing, so typing
  // '12a,5' stores '125'. A decimal comma is lost, hence whole amounts. It is a string, so an
  // empty field is '' and leading zeros survive.
  const [digits, setDigits] = useState('')
  // Long on purpose of the sample: it shows how a value wider than the field sits beside the icon.
  const [email, setEmail] = useState('una.direccion.de.correo.bastante.larga@kalvexdigital.com.ar')
  const [note, setNote] = useState('Se cortó la luz')

  // The text area starts with a short note and a maxLength of 150, leaving room to type before the
  // limit matters.
  return (
    <>
      <QVTextInput
        dataTestId="plain"
        helpText="Como figura en tu factura"
        onChange={setText}
        placeholder="Nombre y apellido"
        required
        title="Titular"
        value={text}
        version="V1"
      />
      <QVTextInput
        dataTestId="email"
        LeftIcon="IconMail"
        onChange={setEmail}
        title="Correo electrónico"
        tooltip="Te escribimos solo por tu servicio."
        type="email"
        value={email}
        version="V1"
      />
      <QVTextInput
        alwaysShowPlaceholder
        dataTestId="digits"
        onChange={(typed) => setDigits(typed.replace(/\D/g, ''))}
        placeholder="0"
        prefix="$"
        suffix="pesos"
        title="Importe (solo cifras)"
        type="number"
        value={digits}
        version="V1"
      />
      <QVTextInput
        dataTestId="reset"
        action={{
          Icon: 'IconReload',
          // Changes the value from outside the keyboard path, so the sample shows that a field
          // follows its owner's state as well as typing. The plain and small fields change too.
          onPress: () => setText('Puesto desde afuera'),
          accessibilityLabel: 'Poner un texto',
        }}
        onChange={setText}
        title="El mismo titular, con acción"
        value={text}
        version="V1"
      />
      <QVTextInput
        dataTestId="error"
        error="Ingresá un número de cliente válido"
        onChange={setText}
        title="Con error"
        value="123"
        version="V1"
      />
      <QVTextInput
        onChange={setText}
        title="Con reglas"
        validations={RULES}
        value="juan perez"
        version="V1"
      />
      <QVTextInput
        disabled
        onChange={setText}
        title="Deshabilitado"
        value="No se puede cambiar"
        version="V1"
      />
      <QVTextInput
        onChange={setText}
        readOnly
        title="Solo lectura"
        value="Av. Corrientes 1234"
        version="V1"
      />
      <QVTextInput
        inputSize="small"
        onChange={setText}
        title="Chico"
        titleVariant="small"
        value={text}
        version="V1"
      />
      <QVTextArea
        dataTestId="area"
        maxLength={150}
        onChange={setNote}
        title="Contanos qué pasó"
        value={note}
        version="V1"
      />
    </>
  )
}
