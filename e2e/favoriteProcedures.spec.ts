/*
 * Marks a procedure as a favourite in the backend's state, then finds it in the profile and
 * narrows down the list of what was filed. The feature and the mark are both set before signing
 * in, so the app meets them from the start.
 */
import { formsPart } from '../backend/forms'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer finds the usual procedures, and what was filed with them', async ({ page, backend }) => {
  await changeConfiguration(page, { 'myFavoriteProcedures:{enabled:!1': 'myFavoriteProcedures:{enabled:!0' })
  const { forms } = backend.state.get(formsPart)
  const usual = forms.find(({ name }) => name === 'Baja del servicio')
  // If no form had this name nothing would be marked, and the check for its button below would
  // fail.
  if (usual) usual.favorite = true
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await expect(page.getByRole('button', { name: 'Baja del servicio' })).toBeVisible()
  await page.getByRole('button', { name: 'Trámites generados' }).click()
  await expect(page.getByText('#3301')).toBeVisible()
  await page.getByRole('combobox', { name: 'Estado' }).click()
  await page.getByRole('checkbox', { name: 'Finalizado' }).click()
  // The filter for the state leaves out 3301 and keeps 3200, which is therefore a finished one.
  await expect(page.getByText('#3301')).toBeHidden()
  await expect(page.getByText('#3200')).toBeVisible()

  await page.getByRole('combobox', { name: 'Cuenta' }).click()
  // The filters add up: 3200 passed the first one but belongs to an account, so asking for those
  // without one hides it too.
  await page.getByRole('checkbox', { name: 'Trámites sin cuenta' }).click()
  await expect(page.getByText('#3200')).toBeHidden()
})
