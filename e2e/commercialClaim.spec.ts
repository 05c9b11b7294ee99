/*
 * Disputes a line of a bill through the claim forms and checks that just one claim is stored, even
 * though the first sending fails. The helper open walks from the chosen procedure to the lines of
 * a bill, and it runs twice: for the last period listed, which is past its deadline, and for the
 * first, which can still be claimed. The form's category is changed in the backend's state before
 * signing in, so that the app loads it already changed.
 */
import { commercialClaimsPart } from '../backend/commercialClaims'
import { formsPart } from '../backend/forms'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer disputes the lines of a bill, once it has been explained', async ({ page, backend }) => {
  await changeConfiguration(page, { 'hasCustomProcedures:!1': 'hasCustomProcedures:!0' })
  const form = backend.state.get(formsPart).forms.find(({ code }) => code === 'form_123123')
  if (form) form.form_category_id = 11
  const next = () => page.getByRole('button', { name: 'Siguiente' }).click()
  // It expects the procedure to be chosen already and begins by pressing Siguiente, so it can run
  // again after Volver a trámites without choosing anew.
  const open = async (period: 'first' | 'last') => {
    await next()
    await page.getByLabel('Seleccioná un período').first().click()
    await page
      .getByText(/Período \d\d - \d\d/)
      [period]()
      .click()
    await next()
    const decision = page.getByRole('radio', { name: 'Generar reclamo' })
    await expect(page.getByText('Datos principales de tu factura')).toBeVisible()
    // The number of pages that explain the bill isn't fixed here. Each round presses Siguiente
    // only while the decision is out of sight, and the short timeout makes a round fail quickly so
    // that the next one can press again.
    await expect(async () => {
      if (!(await decision.isVisible())) await next()
      await expect(decision).toBeVisible({ timeout: 500 })
    }).toPass()
    await decision.click()
    await next()
    await page.getByRole('radio', { name: /Facturación/ }).click()
    await next()
  }

  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await page.getByRole('button', { name: 'Generar solicitud' }).click()
  await page.getByRole('radio', { name: 'Problemas con el suministro' }).click()
  await next()
  await page.getByRole('radio', { name: /Reclamo por una factura/ }).click()
  await open('last')
  await expect(page.getByText('Ya pasó el plazo para reclamar esta factura.')).toBeVisible()
  await page.getByRole('button', { name: 'Volver a trámites' }).click()

  await open('first')
  await page.getByRole('checkbox', { name: /Tasa municipal/ }).click()
  await next()
  await page.getByPlaceholder('Ingrese su comentario aquí').fill('Es un comercio')
  // The pattern ends with $, so only the sending itself fails, and not a request to a longer path
  // under billing.
  backend.state.faults.push({ match: /POST \/api\/v1\/commercial_claims\/billing$/, status: 500, times: 1 })
  const send = () => page.getByRole('button', { name: 'Enviar' }).click()
  await send()
  await page.getByRole('button', { name: 'Confirmar' }).click()
  await expect(page.getByText('No pudimos confirmar el envío')).toBeVisible()
  await send()
  await page.getByRole('button', { name: 'Confirmar' }).click()
  await expect(page.getByText('¡Reclamo creado!')).toBeVisible()
  // The list must hold exactly this one claim: the failed attempt may not have left another beside
  // it.
  expect(backend.state.get(commercialClaimsPart).claims).toEqual([
    expect.objectContaining({
      type: 'billing',
      comments: 'Es un comercio',
      claimed_lines: [expect.objectContaining({ title: 'Tasa municipal' })],
    }),
  ])
})
