/*
 * Shows a button per dialog and opens the matching QVModal when it is pressed, plus a loading
 * modal that closes by itself. DIALOGS holds the static props, while the page adds visibility and
 * the closing handlers at render. One string names the open dialog, so two of them cannot be
 * visible together. The loading modal has its own flag and timer, independent of that string.
 */
import { useEffect, useState } from 'react'

import { QVButton, QVIcon, QVLabel, QVModal, QVTextInput, type QVModalProps } from '@kit'

import { Sample } from '../Sample'

/**
 * The trailing space keeps the sentences apart when the text is repeated 25 times for the long
 * dialog.
 */
const LONG = 'Un texto largo que explica con todo detalle lo que va a pasar si seguís adelante. '

/**
 * Keys serve three purposes: button text, React key and the value compared with shown. An empty
 * object for a button is truthy, so it still receives the close handler below, whereas leaving the
 * button out keeps it undefined. visible is omitted from the type because the page decides it.
 */
const DIALOGS: Record<string, Omit<QVModalProps, 'visible'>> = {
  Confirmation: {
    title: '¿Eliminar la tarjeta?',
    subtitle: 'No vas a poder usarla para pagar tus facturas.',
    cancelButton: {},
    acceptButton: { text: 'Eliminar', colorTheme: 'error' },
  },
  'Image, no separator': {
    title: 'Recibimos tu reclamo',
    imageComponent: <QVIcon colorTheme="success" name="IconCircleCheckFilled" size={56} />,
    hideSeparatorBar: true,
    acceptButton: {},
  },
  'Very long': {
    title: 'Términos y condiciones que conviene leer antes de aceptar, con un título de varios renglones',
    subtitle: LONG.repeat(25),
    cancelButton: { text: 'No acepto los términos' },
    acceptButton: { text: 'Acepto los términos y condiciones' },
  },
  'With a field': { title: 'Poné un nombre', children: <QVTextInput version="V1" title="Nombre" value="" /> },
  'No title, no buttons': { children: <QVLabel>Solo un texto</QVLabel> },
}

export function QVModalPage() {
  // The empty string means no dialog is open, so it must not become a key of DIALOGS.
  const [shown, setShown] = useState('')
  const [isLoading, setIsLoading] = useState(false)
  const close = () => setShown('')

  // Pressing Loading sets the flag, and four seconds later the timer clears it. The cleanup
  // cancels a pending timer when the page unmounts, so no state is set afterwards.
  useEffect(() => {
    if (!isLoading) return undefined
    const timer = setTimeout(() => setIsLoading(false), 4000)
    return () => clearTimeout(timer)
  }, [isLoading])

  // The handlers and visible come after the spread, so they win over anything of the same name in
  // DIALOGS. For Confirmation, acceptButton keeps its text and error theme and gains onPress; for
  // the dialog without buttons, the && passes undefined on.
  return (
    <Sample title="Dialogs">
      {Object.keys(DIALOGS).map((name) => (
        <QVButton key={name} variant="outlined" onPress={() => setShown(name)}>
          {name}
        </QVButton>
      ))}
      <QVButton variant="outlined" onPress={() => setIsLoading(true)}>
        Loading
      </QVButton>
      {Object.entries(DIALOGS).map(([name, dialog]) => (
        <QVModal
          key={name}
          {...dialog}
          acceptButton={dialog.acceptButton && { ...dialog.acceptButton, onPress: close }}
          cancelButton={dialog.cancelButton && { ...dialog.cancelButton, onPress: close }}
          visible={shown === name}
          onRequestClose={close}
        />
      ))}
      <QVModal loading loadingText="Descargando tu factura…" visible={isLoading} />
    </Sample>
  )
}
