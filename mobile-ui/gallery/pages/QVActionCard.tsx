/*
 * Renders a gallery page of action cards: pressable, with status words, adornments, header and
 * bottom actions, and loading states. Two pieces of state drive it. The press counter is shared by
 * the first card's main action and by the buttons of later samples, and its result shows in the
 * first sample's title. The loading flag is flipped by one button and read by three cards at once,
 * so their loading styles can be compared side by side.
 */
import { useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { QVButton, QVLabel } from '@kit'
import { QVActionCard } from '@kit/QVActionCard'

import { Sample } from '../Sample'

/**
 * Makes the loading card pressable without touching the counter, which only its bottom action
 * raises.
 */
const noop = () => {}

/**
 * The action has no `onPress` of its own; in the first card, the press handler is the one given as
 * `mainAction`.
 */
const chevron = [{ id: 'open', isPrimary: true, Icon: 'IconChevronRight', colorTheme: 'neutral' }]
/**
 * Long enough to wrap, to show how the description shares the width with an adornment at its left.
 */
const LONG =
  'Una descripción que cuenta todo lo que hay que saber de esta cuenta, y que por eso ocupa varios renglones'

/**
 * Props of the component handed over as `BackgroundImage`. `Ground` reads only `style` and fills
 * its parent whatever `height` and `width` say.
 */
type Background = { height: number | string; width: number | string; style: StyleProp<ViewStyle> }

/**
 * The passed `style` comes last in the array, so it overrides the defaults, including the colour.
 * Keep this component at module level: if it were created inside the page, each render would make
 * a new component type and React would remount the background.
 */
const Ground = ({ style }: Background) => (
  <View style={[{ height: '100%', width: '100%', backgroundColor: '#E7F0EE' }, style]} />
)

export function QVActionCardPage() {
  const [presses, setPresses] = useState(0)
  // Starts as true, so the three cards first appear loading and the button offers to end it.
  const [loading, setLoading] = useState(true)
  // Adds one to the count seen by the current render. Two calls before the next render would
  // therefore add one, not two.
  const press = () => setPresses(presses + 1)

  // The status words mix upper case, lower case and underscores, and end with `otra`, to show how
  // the card treats differing spellings. The action lists vary in the same way: the header menu
  // has one primary entry and two plain ones, the group marks one entry with `selectedDefault`,
  // and the disabled bottom action carries no handler. For loading, one card passes no
  // `loadingProps`, one an internal strategy with a count of 2, and one an empty object.
  return (
    <>
      <Sample title={`Pressable card, pressed ${presses} times`}>
        <QVActionCard
          dataTestId="card"
          title="Última factura"
          description="Vence el 15/04"
          headerActions={chevron}
          mainAction={press}
          status="pending"
        >
          <QVLabel variant="title1" weight="medium">
            $ 48.230,50
          </QVLabel>
        </QVActionCard>
      </Sample>
      <Sample title="Status words">
        {['ACTIVE', 'inactive', 'on_hold', 'in_progress', 'draft', 'otra'].map((status) => (
          <QVActionCard key={status} status={status} statusAlignment="center" title="Trámite" />
        ))}
      </Sample>
      <Sample title="Adornments">
        <QVActionCard
          adornment={{
            type: 'icon',
            position: 'left',
            props: { name: 'IconBolt', area: true, colorTheme: 'accent', size: 24 },
          }}
          title="A la izquierda"
          description={LONG}
        />
        <QVActionCard
          adornment={{
            type: 'avatar',
            position: 'left',
            props: { userName: '  Ana Pérez', textColor: 'light' },
          }}
          title="Ana Pérez"
          description="Titular"
        />
        <QVActionCard
          size="medium"
          adornment={{
            type: 'icon',
            position: 'top',
            props: { name: 'IconSun', size: 40, colorTheme: 'warning' },
          }}
          title="Arriba, tarjeta mediana"
          additionalMessage={{
            icon: 'IconInfoCircle',
            message: 'Un aviso con **negrita** que sigue en otro renglón',
          }}
        />
      </Sample>
      <Sample title="Header actions: button, menu, group">
        <QVActionCard
          title="Un botón y un menú"
          headerActions={[
            { id: 1, isPrimary: true, children: 'Pagar', colorTheme: 'primary', onPress: press },
            { id: 2, label: 'Descargar', onPress: press },
            { id: 3, label: 'Compartir', onPress: press },
          ]}
        />
        <QVActionCard
          title="Grupo"
          headerActions={[
            { id: 1, Icon: 'IconList', onPress: press },
            { id: 2, Icon: 'IconChartBar', onPress: press, selectedDefault: true },
          ]}
          headerActionLabel="Ver como"
          headerActionsProps={{ variant: 'buttonGroup' }}
        />
      </Sample>
      <Sample title="Bottom actions: two, three, with a background">
        <QVActionCard
          title="Dos acciones"
          bottomActions={[
            { label: 'Ver factura', onPress: press },
            { label: 'Pagar', Icon: 'IconCreditCard', onPress: press },
          ]}
        />
        <QVActionCard
          BackgroundImage={Ground}
          title="Tres acciones"
          bottomActions={[
            { label: 'Medios de pago', onPress: press },
            { label: 'Historial', onPress: press, colorTheme: 'secondary' },
            { label: 'Plan de pagos, que no está disponible para tu cuenta', disabled: true },
          ]}
        />
        <QVActionCard
          title="Una, como línea"
          bottomActionsVariant="redirection"
          bottomActions={[{ label: 'Ir' }]}
        />
      </Sample>
      <Sample title="Loading, without titles, flat">
        <QVButton onPress={() => setLoading(!loading)}>{loading ? 'Terminar la carga' : 'Cargar'}</QVButton>
        <QVActionCard loading={loading} title="Toda la tarjeta" description="Sus propios bloques" />
        <QVActionCard
          BackgroundImage={Ground}
          loading={loading}
          loadingProps={{ strategy: 'internal', styles: { skeletonContainer: { padding: 16 } }, count: 2 }}
          mainAction={noop}
          title="Adentro de la tarjeta"
          bottomActions={[{ label: 'Ver', onPress: press }]}
        />
        <QVActionCard loading={loading} loadingProps={{}} title="Una línea" />
        <QVActionCard surfaceElevation={0} withBodyPadding={false}>
          <QVLabel>Sin títulos ni sombra</QVLabel>
        </QVActionCard>
      </Sample>
    </>
  )
}
