/*
 * Lists the drawers in `DRAWERS` as buttons and mounts them all, with at most one visible. The
 * name in state links the two: a drawer is shown when its key equals that name.
 */
import { useState } from 'react'

import { QVButton, QVDetailDrawer, QVLabel, type QVDetailDrawerProps } from '@kit'

import { Sample } from '../Sample'

const sheet = { animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' } as const

/**
 * `lines(4)` gives rows 1 to 4; the larger counts give content tall enough to need scrolling on
 * usual screens.
 */
const lines = (count: number) =>
  Array.from({ length: count }, (_, index) => (
    <QVLabel key={index} style={{ paddingVertical: 12 }}>{`Renglón ${index + 1} del detalle`}</QVLabel>
  ))

/**
 * `visible` and `onClose` are left out of the type because the page sets them itself. In the last
 * entry, `swipeDirection` must follow the spread, or `sheet` would put `down` back.
 */
const DRAWERS: Record<string, Omit<QVDetailDrawerProps, 'visible' | 'onClose'>> = {
  'From the right': { title: 'Detalle de la deuda', iconButton: true, children: lines(30) },
  'Sheet, short': { ModalProps: sheet, width: '100%', title: 'Más opciones', children: lines(4) },
  'Sheet, long': { ModalProps: sheet, width: '100%', title: 'Todas las facturas', children: lines(60) },
  'Sheet with a header of its own, no swipe': {
    ModalProps: { ...sheet, swipeDirection: null },
    width: '100%',
    header: <QVLabel variant="title3">Encabezado propio</QVLabel>,
    children: lines(5),
  },
}

export function QVDetailDrawerPage() {
  const [shown, setShown] = useState('')
  return (
    <Sample title="Drawers">
      {Object.keys(DRAWERS).map((name) => (
        <QVButton key={name} variant="outlined" onPress={() => setShown(name)}>
          {name}
        </QVButton>
      ))}
      {Object.entries(DRAWERS).map(([name, drawer]) => (
        <QVDetailDrawer key={name} {...drawer} visible={shown === name} onClose={() => setShown('')} />
      ))}
    </Sample>
  )
}
