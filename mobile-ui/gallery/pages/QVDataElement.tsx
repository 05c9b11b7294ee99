/*
 * Renders rows of titles and values, a row that holds further lines, and categories that group
 * several rows. The only state is the switch in the `Factura digital` row; the edit action does
 * nothing when pressed.
 */
import { useState } from 'react'

import { QVDataCategory, QVDataElement, QVLabel } from '@kit'

import { Sample } from '../Sample'

const noop = () => {}

export function QVDataElementPage() {
  const [isOn, setIsOn] = useState(true)
  // Two rows pass a zero, one as `Data` and one as `badge`, to show how it is treated: a plain
  // truthiness test would take it for a missing value. `action` comes in two shapes, a switch with
  // `value` and `onChange`, or a button with `onPress` and `children`. Element keys need to be
  // unique only within their own category, so 1 can recur.
  return (
    <>
      <Sample title="Rows" style={{ gap: 0 }}>
        <QVDataElement title="Cargo fijo" Data="$ 1.250,00" />
        <QVDataElement title="Consumo" Data={0} />
        <QVDataElement Icon="IconBolt" prefix="1." title="Energía" badge={0} Data="320 kWh" />
        <QVDataElement orientation="vertical" title="Dirección" Data="Av. Rivadavia 4502" />
        <QVDataElement
          title="Un concepto con un nombre realmente largo que no entra en un renglón"
          Data="$ 123.456.789,00"
          forceShowBadge
        />
        <QVDataElement
          title="Factura digital"
          action={{ type: 'switch', value: isOn, onChange: setIsOn }}
          area
        />
        <QVDataElement title="Correo" action={{ onPress: noop, children: 'Editar' }} />
        <QVDataElement Data="Solo el valor" />
      </Sample>
      <Sample title="Folding">
        <QVDataElement
          orientation="vertical"
          title="Impuestos"
          Data="$ 4.500,00"
          dataProps={{ weight: 'medium' }}
        >
          <QVLabel>IVA 21 %: $ 3.000,00</QVLabel>
          <QVLabel>Municipal: $ 1.500,00</QVLabel>
        </QVDataElement>
      </Sample>
      <Sample title="Categories">
        <QVDataCategory
          area
          title="Lecturas"
          elements={[
            { key: 1, title: 'Anterior', Data: '12.300' },
            { key: 2, title: 'Actual', Data: '12.620' },
          ]}
        />
        <QVDataCategory collapsable={false} title="Fija" elements={[{ key: 1, title: 'Uno', Data: '1' }]} />
        <QVDataCategory elements={[{ key: 1, title: 'Sin título', Data: '1' }]} />
      </Sample>
    </>
  )
}
