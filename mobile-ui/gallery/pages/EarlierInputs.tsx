/*
 * Shows the older text field in three looks, and the older select for one choice and for several.
 * In each look the plain field and the one with an error share a Hold, so what is typed in one
 * appears in the other, while the disabled one has a fixed value.
 */
import { QVSelect } from '@kit/QVSelect'
import { QVTextInput } from '@kit/QVTextInput'

import { Hold, Sample } from '../Sample'

/**
 * The const assertion keeps the literal names, so that each can be passed as a variant and not
 * just as any string.
 */
const LOOKS = ['standard', 'filled', 'outlined'] as const
/**
 * 'Luz' becomes id 0 with the value 'luz'. The selects below start from these lower-case values,
 * so renaming an option means changing their initial values too.
 */
const OPTIONS = ['Luz', 'Gas', 'Agua'].map((label, id) => ({ id, label, value: label.toLowerCase() }))

/** The older generation of the text field and the select. */
export function EarlierInputsPage() {
  // What a select reports is narrowed before it is stored: the single one keeps a string, the
  // multiple one an array with its entries turned into strings, and anything else becomes null.
  return (
    <>
      {LOOKS.map((variant) => (
        <Sample key={variant} title={variant}>
          <Hold initial="">
            {(value, setValue) => (
              <>
                <QVTextInput
                  captionLabel="Como figura en tu factura"
                  dataTestId={variant}
                  label="Nombre y apellido"
                  onChange={setValue}
                  placeholder="Ana Pérez"
                  value={value}
                  variant={variant}
                />
                <QVTextInput
                  error="Este dato es obligatorio"
                  label="Con error"
                  onChange={setValue}
                  tooltip="Una ayuda"
                  value={value}
                  variant={variant}
                />
                <QVTextInput
                  disabled
                  label="Deshabilitado"
                  onChange={setValue}
                  value="Ana"
                  variant={variant}
                />
              </>
            )}
          </Hold>
        </Sample>
      ))}
      <Sample title="Selección">
        <Hold<string | null> initial="gas">
          {(value, setValue) => (
            <QVSelect
              dataTestId="one"
              label="Servicio"
              onChange={(next) => setValue(typeof next === 'string' ? next : null)}
              options={OPTIONS}
              title="Uno"
              value={value}
              variant="outlined"
            />
          )}
        </Hold>
        <Hold<string[] | null> initial={['luz', 'agua']}>
          {(value, setValue) => (
            <QVSelect
              dataTestId="some"
              isMultiple
              label="Servicios"
              onChange={(next) => setValue(Array.isArray(next) ? next.map(String) : null)}
              options={OPTIONS}
              value={value}
            />
          )}
        </Hold>
      </Sample>
    </>
  )
}
