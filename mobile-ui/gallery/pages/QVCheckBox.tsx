/*
 * Renders checkboxes, switches and check lists that are controlled by the page. The enabled
 * checkboxes and the first switch share one boolean, so pressing any of them changes them all,
 * which shows the same value in each style side by side. The two check lists have separate state.
 */
import { useState } from 'react'

import { QVCheckBox } from '@kit/QVCheckBox'
import { QVCheckList } from '@kit/QVCheckList'
import { QVSwitch } from '@kit/QVSwitch'

/**
 * Used by both lists, so a change here shows in each. The last entry is disabled in both.
 */
const OPTIONS = [
  { label: 'Correo electrónico', value: 'email' },
  { label: 'Mensaje de texto', value: 'sms' },
  { label: 'Notificación en el teléfono', value: 'push' },
  { label: 'Carta, que ya no enviamos', value: 'letter', disabled: true },
]

export function QVCheckBoxPage() {
  // The indeterminate box reads this value too; its `indeterminate` prop is constant and stays set
  // when the value changes.
  const [isTicked, setIsTicked] = useState(false)
  const [channels, setChannels] = useState(['sms'])
  // An array even though the simple list is meant for one choice, the same shape as `channels`.
  const [one, setOne] = useState(['email'])

  return (
    <>
      <QVCheckBox
        dataTestId="terms"
        onChange={setIsTicked}
        required
        title="Acepto los **términos y condiciones**"
        value={isTicked}
      />
      <QVCheckBox indeterminate onChange={setIsTicked} title="Algunos" value={isTicked} />
      <QVCheckBox disabled title="Deshabilitado" value />
      <QVCheckBox
        error="Tenés que aceptar para seguir"
        onChange={setIsTicked}
        title="Con error"
        value={isTicked}
      />
      <QVCheckBox
        onChange={setIsTicked}
        title="Como botón, con un título largo que no entra en un solo renglón"
        value={isTicked}
        variant="button"
        reversed
      />
      <QVSwitch
        dataTestId="switch"
        accessibilityLabel="Avisos"
        input={{ value: isTicked, onChange: setIsTicked }}
      />
      <QVSwitch disabled input={{ value: true, onChange: setIsTicked }} />
      <QVCheckList
        dataTestId="channels"
        error="Elegí al menos uno"
        onChange={setChannels}
        options={OPTIONS}
        required
        selectAllLabel="Todos"
        title="¿Cómo te avisamos?"
        value={channels}
      />
      <QVCheckList
        isSimple
        onChange={setOne}
        options={OPTIONS}
        title="Uno solo"
        value={one}
        variant="button"
      />
    </>
  )
}
