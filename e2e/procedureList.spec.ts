/*
 * Checks that a long list of procedures can be paged, filtered and cancelled from. The backend's
 * responses are padded with copies before sign-in, so that the list needs a second page, and the
 * screen is then followed through paging, a filter, a cancellation under that filter and its
 * removal.
 */
import { formsPart } from '../backend/forms'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer with many procedures turns the pages and narrows the list', async ({ page, backend }) => {
  await changeConfiguration(page, {
    "procedure:{version:'V0',newForm": "procedure:{version:'V1',newForm",
    'myProcedures:{enabled:!1}': 'myProcedures:{enabled:!0}',
  })
  const { responses } = backend.state.get(formsPart)
  const [model] = responses.filter(({ form_type }) => form_type === 'procedure')
  // Six copies with the ids 4000 to 4005. The later spreads win, so each keeps the shape of the
  // model but has its own name, status and id. With #3301 that makes the 7 expected below.
  for (let id = 4000; id < 4006; id += 1) {
    const more = { status: 'pending', form_id: 202, form_name: 'Baja del servicio', output_values: {} }
    responses.push({ ...model, ...more, id, external_id: String(id) })
  }
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Trámites en curso' }).click()
  await expect(page.getByText('#3301')).toBeVisible()
  await expect(page.getByText('de 7')).toBeAttached()
  await page.getByRole('button', { name: 'Página siguiente' }).click()
  await expect(page.getByText('#4005')).toBeVisible()
  await expect(page.getByText('#3301')).toBeHidden()

  await page.getByRole('button', { name: 'Filtros' }).click()
  await page.getByRole('checkbox', { name: 'Cambio de titularidad' }).click()
  await page.getByRole('button', { name: 'Aplicar filtro' }).click()
  // The filter is applied from the second page, yet its one match must show; staying on that page
  // would leave the list empty.
  await expect(page.getByText('#3301')).toBeVisible()
  await expect(page.getByText('Baja del servicio')).toBeHidden()
  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  // Empty only because the filter still holds: the six copies are in progress and return once it
  // is removed.
  await expect(page.getByText('No hay trámites en curso')).toBeVisible()

  await page.getByRole('button', { name: /Filtros/ }).click()
  await page.getByRole('button', { name: 'Quitar Cambio de titularidad' }).click()
  await page.getByRole('button', { name: 'Aplicar filtro' }).click()
  await expect(page.getByText('#4000')).toBeVisible()
})
