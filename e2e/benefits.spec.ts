/*
 * Tests the discounts of an order in two ways: by a typed code when the monthly allowance is used
 * up, and by proving one's identity. Both tests switch orders on and use openBenefits, which fills
 * a cart and stops at the list of discounts. The first ends with the order that the backend
 * stored, the second with a discount that was missing from the list before.
 */
import type { Page } from '@playwright/test'

import { ordersPart } from '../backend/orders'
import { usersPart } from '../backend/users'
import { changeConfiguration } from './configuration'
import { expect, signIn, startSignIn, test } from './support'

/** Puts a product in the cart, chooses cash and opens the discounts. */
async function openBenefits(page: Page) {
  await page.getByText('Nuevo pedido').click()
  await page.getByRole('button', { name: 'Agregar' }).first().click()
  await expect(page.getByText('Cantidad')).toBeVisible()
  // With the quantity open there can be several buttons of this name; the last one confirms the
  // product.
  await page.getByRole('button', { name: 'Agregar' }).last().click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await expect(page.getByText('Sin descuentos')).toBeVisible()
  // The first of these buttons leads to the ways to pay, where cash is chosen next.
  await page.getByRole('button', { name: 'Agregar' }).first().click()
  await page.getByRole('radio', { name: 'Efectivo' }).click()
  await page.getByRole('button', { name: 'Seleccionar' }).click()
  // Needs no first(): Playwright would refuse to click if the name still fitted several buttons,
  // so by now just the one for discounts may be left.
  await page.getByRole('button', { name: 'Agregar' }).click()
}

test('an order takes the discount of a code', async ({ backend, page }) => {
  // Taken before any order exists and read again at the end, so it relies on the backend adding to
  // this same array.
  const { orders } = backend.state.get(ordersPart)
  await changeConfiguration(page, { 'orders:{enabled:!1}': 'orders:{enabled:!0}' })
  await signIn(page)
  await page.getByRole('tab', { name: 'Pedidos' }).click()
  await openBenefits(page)
  // A locator is looked up anew at each use, so this one serves for all the attempts below.
  const select = page.getByRole('button', { name: 'Seleccionar' })

  // What was granted to the customer is used up, and no way around the list changes that.
  await page.getByRole('radio', { name: /JUBILADOS/ }).click()
  await select.click()
  await expect(page.getByText('Ya usaste tus 3 convenios del mes')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByRole('button', { name: 'Agregar cupón' }).click()
  // An unknown code is turned down without closing the form, and the next code goes into the same
  // field.
  await page.getByLabel('¿Tenés un código de descuento?').fill('NADA')
  await page.getByRole('button', { name: 'Validar' }).click()
  await expect(page.getByText('Ese código no es válido para tu pedido.')).toBeVisible()
  await page.getByLabel('¿Tenés un código de descuento?').fill('VECINO20')
  await page.getByRole('button', { name: 'Validar' }).click()
  await expect(page.getByRole('radio', { name: /VECINO20/ })).toBeVisible()
  // Adding a valid code doesn't select it: JUBILADOS is still the chosen one, so the limit must be
  // reported again.
  await select.click()
  await expect(page.getByText('Ya usaste tus 3 convenios del mes')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()

  await page.getByRole('radio', { name: /VECINO20/ }).click()
  await select.click()
  await expect(page.getByText('VECINO20')).toBeVisible()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('button', { name: 'Realizar pedido' }).click()
  // Polled because the order reaches the backend some time after the click; until then orders[0]
  // is undefined. The array has to match in length too, so exactly one benefit is expected.
  await expect.poll(() => orders[0]?.benefits).toMatchObject([{ benefit_code: 'VECINO20' }])
})

test('what a customer is entitled to shows once they have proved who they are', async ({ backend, page }) => {
  // Emptied before signing in, so that the customer counts as one who has yet to prove their
  // identity.
  backend.state.get(usersPart).users[0]!.custom_attributes = {}
  await changeConfiguration(page, {
    'orders:{enabled:!1}': 'orders:{enabled:!0}',
    'secondaryDocumentValidationWorkflow:{enabled:!1': 'secondaryDocumentValidationWorkflow:{enabled:!0',
  })
  // Not signIn, because the offer to validate has to be put off by hand on the way in.
  await startSignIn(page)
  await page.getByRole('button', { name: 'Validarme en otro momento' }).click()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await openBenefits(page)

  // Waiting for this discount first shows that the list has loaded; otherwise the missing
  // JUBILADOS could just be late.
  await expect(page.getByRole('radio', { name: /INVIERNO10/ })).toBeVisible()
  await expect(page.getByText('JUBILADOS')).toHaveCount(0)
  await page.getByRole('button', { name: 'Validar ahora' }).click()
  await page.getByRole('button', { name: 'Validar mi identidad' }).click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await page.getByLabel('Número de documento').fill('A1234567')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('¡Tus respuestas fueron correctas!')).toBeVisible()
  await page.getByRole('button', { name: 'Continuar' }).click()
  // The list isn't opened again: the validation has to lead back to it, with the discount added.
  await expect(page.getByRole('radio', { name: /JUBILADOS/ })).toBeVisible()
})
