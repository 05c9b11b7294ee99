import { useState } from 'react'

import { QVProductItem } from '@kit'

import { Sample } from '../Sample'

const noop = () => {}
const picture =
  'data:image/svg+xml;utf8,<svg xmlns="http://www.w3.org/2000/svg" width="70" height="70"><rect width="70" height="70" fill="#C3D9D5"/><circle cx="35" cy="35" r="18" fill="#0D6759"/></svg>'

export function QVProductItemPage() {
  const [quantity, setQuantity] = useState(1)
  return (
    <Sample title="Products" style={{ gap: 0 }}>
      <QVProductItem
        title="Garrafa de 10 kg"
        amount="12.500"
        previousAmount="15.000"
        discount="-17%"
        imageProps={{ image: picture, withUri: true }}
        quantity={2}
        action={{ Icon: 'IconPlus', onPress: noop }}
      />
      <QVProductItem
        title="Con cantidades"
        additionalInfo="Hasta cinco por pedido"
        amount="1.250"
        counter={{ current: quantity, limit: 5 }}
        selectedQuantity={quantity}
        action={{ Icon: 'IconPlus', onPress: () => setQuantity(quantity + 1) }}
        secondaryAction={
          quantity > 0
            ? { Icon: quantity > 1 ? 'IconMinus' : 'IconTrash', onPress: () => setQuantity(quantity - 1) }
            : {}
        }
      />
      <QVProductItem
        title="Vale por una garrafa de 10 kg y una de 15 kg para usar en cualquier comercio adherido"
        additionalInfo="Vence el 31/12/2026"
        imageProps={{ image: picture, withUri: true }}
        statusProps={{ label: 'Disponible', withoutIcon: true, labelProps: { variant: 'xsmall' } }}
        action={{ Icon: 'IconChevronRight', variant: 'filled', onPress: noop }}
      />
      <QVProductItem title="Solo título y monto" amount="1.250" />
      <QVProductItem />
    </Sample>
  )
}
