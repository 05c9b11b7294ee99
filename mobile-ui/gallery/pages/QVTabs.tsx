/*
 * Gathers tabs, button groups, ratings, selectable cards and an autocomplete field on one page.
 * Constants at the top supply the options, and each interactive group sits in its own Hold, so a
 * choice in one group does not touch another. Inside a group, controls that share a Hold show the
 * same value. Samples without a Hold get fixed props, and what they do on a press is up to the
 * component.
 */
import { QVLabel } from '@kit'
import { QVAutocomplete } from '@kit/QVAutocomplete'
import { QVButtonGroup } from '@kit/QVButtonGroup'
import { QVRating } from '@kit/QVRating'
import { QVSelectableCard } from '@kit/QVSelectableCard'
import { QVTabs } from '@kit/QVTabs'

import { Hold, Sample } from '../Sample'

/**
 * Reused as the start of the three-tab sample through a spread, so a change here shows up in both.
 */
const TWO = [{ label: 'Consumo' }, { label: 'Importe', badge: true }]
/**
 * Seven entries, enough to overflow a narrow row for the scrolling sample. Index 5, selected at
 * the start, is 'Junio'.
 */
const MONTHS = ['Enero', 'Febrero', 'Marzo', 'Abril', 'Mayo', 'Junio', 'Julio'].map((label) => ({ label }))
/**
 * Values are strings, as the rating's Hold starts with '3' and not the number 3.
 */
const SCALE = ['1', '2', '3', '4', '5'].map((value) => ({ value, name: value }))
/**
 * Eleven entries, because the scale includes both ends: '0' to '10'.
 */
const TEN = Array.from({ length: 11 }, (_, index) => ({ value: `${index}`, name: `${index}` }))
/**
 * The value is the city name and not the id, which is why the field can start from 'Rosario'.
 */
const CITIES = ['Córdoba', 'La Plata', 'Rosario'].map((label, id) => ({ id, label, value: label }))

export function QVTabsPage() {
  // The month label stays empty until onChange runs, even though a tab is selected at the start,
  // because Hold begins with ''. Button group ids may be strings or numbers, but selected has to
  // be of the same kind as the ids it is compared with. The three ratings share one value:
  // choosing '8' on the eleven-point scale leaves the five-point ones with a value that is not
  // among their options. The cards act as a radio group, where 0 is the credit card and 1 the
  // direct debit; the disabled cash card takes no part.
  return (
    <>
      <Sample title="Solapas">
        <QVTabs tabs={TWO} />
        <QVTabs
          hierarchy="primary"
          selectedIndex={1}
          tabs={[...TWO, { label: 'Historial', icon: 'IconHistory' }]}
        />
        <Hold initial="">
          {(value, setValue) => (
            <>
              <QVTabs
                onChange={({ label }) => setValue(label)}
                scrollableTabs
                selectedIndex={5}
                tabs={MONTHS}
              />
              <QVLabel dataTestId="month">{value}</QVLabel>
            </>
          )}
        </Hold>
        <QVTabs tabs={[{ label: 'Una sola' }]} />
      </Sample>
      <Sample title="Grupo de botones" row>
        <Hold initial="list">
          {(value, setValue) => (
            <QVButtonGroup
              actions={[
                { id: 'list', Icon: 'IconMenu2', onPress: () => setValue('list') },
                { id: 'chart', Icon: 'IconChartPie', onPress: () => setValue('chart') },
              ]}
              selected={value}
            />
          )}
        </Hold>
        <QVButtonGroup
          actions={[
            { id: 1, Icon: 'IconBolt' },
            { id: 2, Icon: 'IconHome' },
          ]}
          selected={2}
          shape="circle"
        />
      </Sample>
      <Sample title="Puntaje">
        <Hold initial="3">
          {(value, setValue) => (
            <>
              <QVRating onChange={setValue} options={SCALE} title="¿Cómo te atendimos?" value={value} />
              <QVRating
                helpTextEnd="Muy buena"
                helpTextStart="Muy mala"
                onChange={setValue}
                options={SCALE}
                value={value}
                variant="faces"
              />
              <QVRating
                error="Elegí un valor"
                onChange={setValue}
                options={TEN}
                value={value}
                variant="text"
              />
            </>
          )}
        </Hold>
      </Sample>
      <Sample title="Tarjetas">
        <Hold initial={0}>
          {(value, setValue) => (
            <>
              <QVSelectableCard
                additionalInfo={{ title: '$ 12.000', description: 'por mes' }}
                description="Terminada en 4321"
                Icon={{ name: 'IconCreditCard' }}
                onPress={() => setValue(0)}
                selected={value === 0}
                titleText="Tarjeta de crédito"
                tooltip="Se debita cada mes"
              />
              <QVSelectableCard
                appearance="gray"
                description="Desde tu cuenta"
                onPress={() => setValue(1)}
                selected={value === 1}
                size="small"
                titleText="Débito automático"
              />
              <QVSelectableCard disabled Icon={{ name: 'IconCash' }} titleText="Efectivo" />
            </>
          )}
        </Hold>
      </Sample>
      <Sample title="Autocompletar">
        <Hold initial="Rosario">
          {(value, setValue) => (
            <QVAutocomplete
              autoCompletePlaceholder="Buscar"
              filterOptions
              input={{ value, onChange: setValue }}
              label="Ciudad"
              options={CITIES}
            />
          )}
        </Hold>
      </Sample>
    </>
  )
}
