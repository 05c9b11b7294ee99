/*
 * Lists QVProductItem from its fullest form down to one with no props at all. The second item is
 * live: its quantity is held by the page, and its two actions raise or lower it. The others use
 * fixed data, with noop where an action needs a handler but nothing should happen.
 */
import { useState } from 'react'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVProductItem } from '@kit'

import { Sample } from '../Sample'

const noop = () => {}
const picture = { image: AssetRegistry.Orders.productPlaceholder }

export function QVProductItemPage() {
  const [quantity, setQuantity] = useState(1)
  // The secondary action depends on the quantity. At 2 or more it is a minus, at 1 a bin that
  // takes the count to 0, and at 0 an empty object with no handler, so the count cannot go below
  // zero from here.
  return (
    <Sample title="Products" style={{ gap: 0 }}>
      <QVProductItem
        title="Garrafa de 10 kg"
        amount="12.500"
        previousAmount="15.000"
        discount="-17%"
        imageProps={picture}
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
        imageProps={picture}
        statusProps={{ label: 'Disponible', withoutIcon: true, labelProps: { variant: 'xsmall' } }}
        action={{ Icon: 'IconChevronRight', variant: 'filled', onPress: noop }}
      />
      <QVProductItem title="Solo título y monto" amount="1.250" />
      <QVProductItem />
    </Sample>
  )
}
