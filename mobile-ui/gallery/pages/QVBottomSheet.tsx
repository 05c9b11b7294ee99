/*
 * Shows one bottom sheet in three setups, each opened by its own button. The chosen name selects
 * the texts from `SHEETS`, and a separate flag controls visibility. Closing changes only that
 * flag, so the sheet keeps its content while it goes away.
 */
import { useState } from 'react'

import { QVButton, QVLabel } from '@kit'
import { QVBottomSheet } from '@kit/QVBottomSheet'

const SHEETS = {
  'Con dos acciones': { primaryActionText: 'Cancelar', secondaryActionText: 'Pagar ahora' },
  'Con tres acciones': {
    primaryActionText: 'Guardar y seguir',
    secondaryActionText: 'Pagar ahora',
    tertiaryActionText: 'Ahora no',
  },
  'Del alto de su contenido': { adjustableHeight: true, primaryActionText: 'Entendido' },
}

type Name = keyof typeof SHEETS

export function QVBottomSheetPage() {
  const [name, setName] = useState<Name>('Con dos acciones')
  const [isOpen, setIsOpen] = useState(false)
  // The setups don't all have the same keys, so the type is widened to make each text readable,
  // and undefined where missing. An action gets a handler only when its text exists: `Del alto de
  // su contenido` has just the primary one.
  const texts: Partial<Record<`${'primary' | 'secondary' | 'tertiary'}ActionText`, string>> = SHEETS[name]
  const close = () => setIsOpen(false)

  // Returns the press handler rather than running it, so `open(...)` can be called while
  // rendering.
  const open = (next: Name) => () => {
    setName(next)
    setIsOpen(true)
  }

  return (
    <>
      <QVButton onPress={open('Con dos acciones')}>Con dos acciones</QVButton>
      <QVButton onPress={open('Con tres acciones')}>Con tres acciones</QVButton>
      <QVButton onPress={open('Del alto de su contenido')}>Del alto de su contenido</QVButton>
      <QVBottomSheet
        {...SHEETS[name]}
        buttonText="Cerrar"
        dataTestId="sheet"
        description="Vence el 12 de mayo"
        onClose={close}
        primaryAction={texts.primaryActionText ? close : undefined}
        scrolleable
        secondaryAction={texts.secondaryActionText ? close : undefined}
        tertiaryAction={texts.tertiaryActionText ? close : undefined}
        title="Factura de **abril**"
        visible={isOpen}
      >
        <QVLabel>Una factura con saldo a favor se descuenta sola de la siguiente.</QVLabel>
      </QVBottomSheet>
    </>
  )
}
