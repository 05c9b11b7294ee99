/*
 * Renders a gallery page of form controls, most of them wired to a `Hold` that supplies the
 * current value and its setter to a render function. Each `Hold` keeps a separate value, so typing
 * in one field can't change another. Controls outside a `Hold` get fixed props and show a single
 * state, such as an error or a disabled field. Error texts are constants here: they stay the same
 * whatever is typed or chosen.
 */
import { CheckList, Checkbox, ImageRadio, Input, Picker, RadioGroup, Label } from '@kit'

import { Hold, Sample } from '../Sample'

/**
 * Encodes the whole SVG after the colour is put in, so a colour may be written with its `#`:
 * `#0D6759` ends up as `%230D6759` and is not taken for the start of a URL fragment.
 */
const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="44" height="44"><circle cx="22" cy="22" r="20" fill="${color}"/></svg>`,
  )}`

/**
 * The radio group is given `keyField="value"` and starts at `credit`, which is a `value` here and
 * not an `id`. Changing that `value` means changing the initial selection too. The entries differ
 * on purpose in their optional fields: a sublabel, a `labelValue` with a separator bar, and a long
 * label alone.
 */
const OPTIONS = [
  { id: 'a', label: 'Tarjeta de crédito', sublabel: 'Hasta 3 cuotas', value: 'credit' },
  { id: 'b', label: 'Transferencia', labelValue: '$ 1.250', value: 'transfer', showSeparatorBar: true },
  { id: 'c', label: 'Efectivo en un comercio adherido de tu zona', value: 'cash' },
]
/**
 * Builds two cards from their ids: 1 gives `Hogar` with value `'1'`, 2 gives `Comercio` with value
 * `'2'`. The value is made a string because the selection held by the page is the string `'1'`,
 * not a number. An id other than 1 takes the second set of texts, so a third card would need texts
 * of its own.
 */
const CARDS = [1, 2].map((id) => ({
  id,
  name: id === 1 ? 'Hogar' : 'Comercio',
  description: id === 1 ? 'Tarifa residencial' : 'Tarifa general',
  value: String(id),
  configuration: { image_url: picture('#C9C9C9'), selected_image_url: picture('#0D6759') },
}))

/**
 * The explicit type arguments on `Hold` widen what inference would give: `string | null` lets the
 * radio group hold no choice, and `unknown` lets the check list store whatever shape its
 * `onChange` delivers. The picker opens no file dialog; adding just stores a fixed file name, and
 * deleting clears it.
 */
export function OlderFieldsPage() {
  // The two `ImageRadio` variants are keyed by `String(variant.vertical)`, which gives
  // `'undefined'` for the empty variant and `'true'` for the vertical one. A second variant
  // without `vertical` would repeat the first key.
  return (
    <>
      <Sample title="Input">
        <Hold initial="">
          {(value, setValue) => (
            <Input
              caption="Como figura en tu factura"
              placeholder="Ej.: Lucía Ferreyra"
              title="Nombre"
              value={value}
              onChange={setValue}
            />
          )}
        </Hold>
        <Input error="El número no es válido" title="Documento" value="12.345" />
        <Input disabled title="Correo" value="lucia@example.com" />
        <Hold initial="secreto">
          {(value, setValue) => (
            <Input
              leadingIcon={{ name: 'lock' }}
              secureTextEntry
              showEye
              title="Contraseña"
              tooltip={<Label>Ocho letras o más</Label>}
              value={value}
              onChange={setValue}
            />
          )}
        </Hold>
      </Sample>
      <Sample title="Picker">
        <Hold initial="">
          {(fileName, setFileName) => (
            <Picker
              fileName={fileName}
              filePlaceholder="Adjuntá tu documento"
              icon="file-upload"
              title="Documento"
              onAdd={() => setFileName('dni-frente.pdf')}
              onDelete={() => setFileName('')}
            />
          )}
        </Hold>
      </Sample>
      <Sample title="Checkbox">
        <Hold<boolean> initial>
          {(checked, setChecked) => (
            <Checkbox
              checked={checked}
              label="Recibir la factura por correo"
              subLabel="Dejás de recibirla en papel"
              onPress={() => setChecked(!checked)}
            />
          )}
        </Hold>
        <Checkbox checked disabled label="Obligatorio" />
        <Checkbox label="Al revés" reversed />
      </Sample>
      <Sample title="CheckList">
        <Hold<unknown> initial="['b']">
          {(value, onChange) => (
            <CheckList
              alternateColors
              includesSeparator
              input={{ value, onChange }}
              options={[
                { value: 'a', label: 'Factura de marzo', subLabel: '$ 48.230,50', required: true },
                { value: 'b', label: 'Factura de febrero', subLabel: '$ 39.100,00' },
                { value: 'c', label: 'Factura de enero', subLabel: '$ 41.870,25' },
              ]}
              selectAllLabel="Seleccionar todas"
            />
          )}
        </Hold>
      </Sample>
      <Sample title="RadioGroup">
        <Hold<string | null> initial="credit">
          {(value, setValue) => (
            <RadioGroup
              error="Elegí un medio de pago"
              keyField="value"
              options={OPTIONS}
              selectedOption={value}
              title="¿Cómo querés **pagar**?"
              onOptionChange={setValue}
            />
          )}
        </Hold>
      </Sample>
      <Sample title="ImageRadio">
        {[{}, { vertical: true }].map((variant) => (
          <Hold key={String(variant.vertical)} initial="1">
            {(value, onChange) => (
              <ImageRadio
                options={CARDS}
                title="¿Para qué es el suministro?"
                value={value}
                variant={variant}
                onChange={onChange}
              />
            )}
          </Hold>
        ))}
      </Sample>
    </>
  )
}
