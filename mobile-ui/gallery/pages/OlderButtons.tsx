/*
 * Renders a gallery page of button, image and menu controls, grouped into titled samples. Constant
 * arrays drive the repeated controls, one element per entry. The two menus differ in their
 * `origin`, and each sits in its own `Hold`, so opening or choosing in one leaves the other as it
 * was. Pressing the anchor sets `visible`, dismissing clears it and keeps `chosen`, and picking an
 * item closes the menu and makes that item's label the anchor's new title.
 */
import {
  ActionButton,
  AvatarImage,
  Button,
  Dropdown,
  Icon,
  IconButton,
  ImageButton,
  ImageIcon,
  QVLabel,
  WINDOW_HEIGHT,
  WINDOW_WIDTH,
} from '@kit'

import { Hold, Sample } from '../Sample'

/**
 * The SVG must be percent-encoded because its fill colour holds a `#`, which in a URL starts the
 * fragment and would cut the image off there.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><circle cx="20" cy="20" r="20" fill="#E3574B"/></svg>',
)}`
/**
 * `as const` keeps the literal types, so `mode` is one of three words and not any string. The page
 * maps this array twice under one parent; the repeated keys don't clash, because React compares
 * keys within a single array.
 */
const MODES = ['contained', 'outlined', 'text'] as const
const GLYPHS = [
  'add',
  'check',
  'close',
  'chevron-right',
  'expand-more',
  'info-outline',
  'delete',
  'visibility',
]
/**
 * The label is what the page stores on a press: choosing id 2 turns the anchor's title from
 * `Opciones` into `Descargar`. The id is not kept.
 */
const ITEMS = [
  { id: 1, label: 'Ver factura', leadingIcon: { name: 'search' } },
  { id: 2, label: 'Descargar' },
  { id: 3, label: 'Compartir con otra persona' },
]

export function OlderButtonsPage() {
  return (
    <>
      <Sample row title="Button">
        {MODES.map((mode) => (
          <Button key={mode} mode={mode} title="Aceptar" />
        ))}
        {MODES.map((mode) => (
          <Button key={mode} disabled mode={mode} title="Aceptar" />
        ))}
        <Button icon={{ name: 'add' }} lowerCase secondary title="Agregar" />
        <Button icon={{ name: 'chevron-right' }} iconPlacement="right" mode="outlined" title="Seguir" />
      </Sample>
      <Sample row title="Action buttons">
        <ActionButton onPress={() => undefined} />
        <ActionButton icon="add" title="Nuevo trámite" onPress={() => undefined} />
        <AvatarImage image={{ uri: PICTURE }} size={40} />
        <ImageIcon image={{ uri: PICTURE }} />
        <ImageButton accessibilityLabel="Foto" image={{ uri: PICTURE }} size={40} onPress={() => undefined} />
      </Sample>
      <Sample row title="Glyphs">
        {GLYPHS.map((name) => (
          <IconButton key={name} name={name} onPress={() => undefined} />
        ))}
        <Icon color="#0D6759" name="questioncircleo" size={25} type="antdesign" />
      </Sample>
      {(['top_left', 'bottom_right'] as const).map((origin) => (
        <Sample key={origin} title={`Menu from ${origin}`}>
          <Hold initial={{ visible: false, chosen: 'Opciones' }}>
            {(state, setState) => (
              <Dropdown
                anchor={
                  <Button
                    outerContainerStyles={{ alignItems: 'stretch' }}
                    title={state.chosen}
                    onPress={() => setState({ ...state, visible: true })}
                  />
                }
                boundary={{ height: WINDOW_HEIGHT, width: WINDOW_WIDTH }}
                items={ITEMS}
                origin={origin}
                visible={state.visible}
                onDismiss={() => setState({ ...state, visible: false })}
                onItemPress={({ label }) => setState({ visible: false, chosen: label })}
              />
            )}
          </Hold>
        </Sample>
      ))}
      <QVLabel>Fin</QVLabel>
    </>
  )
}
