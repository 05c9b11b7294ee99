/** Companies pay through Interbanking: the app makes the voucher, their bank takes the money. */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { vouchersPart } from '../backend/vouchers'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
/**
 * The second test pushes into this array to prepare the backend, so it has to be the backend's own
 * array and not a copy.
 */
const vouchersIn = ({ state }: Backend) => state.get(vouchersPart).vouchers

/**
 * Each double click may move on by one step only: after the first, the payment methods must still
 * be there for the radio to be found. It ends past the choice of Interbanking, where a first visit
 * asks for the CUIT and a later one lists the voucher.
 */
const choose = async (page: Page) => {
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
  await nextButton(page).dblclick()
  await page.getByRole('radio', { name: 'Interbanking' }).click()
  await nextButton(page).dblclick()
}

test('a company makes a voucher for a debt, looks at it again, and deletes it', async ({ backend, page }) => {
  // Marked in the backend before signing in, so that the app already reads the debts as payable
  // this way.
  for (const debt of debtsOf(backend.state, LOCAL)) debt.payable_by_interbanking = true
  await changeConfiguration(page, { "paymentMethods:['macro']": "paymentMethods:['macro','interbanking']" })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()

  await choose(page)
  await page.getByLabel('CUIT').fill('30712345671')
  await nextButton(page).click()
  await expect(page.getByText('El CUIT debe empezar con el número 2.')).toBeVisible()
  // The last digit is a check digit. The first ten, weighted by 5,4,3,2,7,6,5,4,3,2, add up to
  // 136; divided by 11 that leaves 4, and 11 - 4 = 7. So 0 is refused and 7 passes.
  await page.getByLabel('CUIT').fill('20-28456123-0')
  await expect(page.getByText('El formato del CUIT ingresado es inválido')).toBeVisible()
  await page.getByLabel('CUIT').fill('20-28456123-7')
  await nextButton(page).dblclick()
  await expect(page.getByText('generado con éxito')).toBeVisible()
  await expect(page.getByText('Para finalizar tu pago ingresa nuevamente a Interbanking')).toBeVisible()
  // One voucher exactly, despite the double click, with the hyphens of the CUIT removed.
  expect(vouchersIn(backend)).toMatchObject([{ payer_cuit: '20284561237', balance_first_expiring: 61480.25 }])
  // A voucher is no payment yet, so no transaction may exist.
  expect(backend.state.get(paymentsPart).transactions).toEqual([])
  await page.getByRole('button', { name: 'Volver al inicio' }).click()

  await choose(page)
  // The identifier is read from the backend at this point, once the voucher exists.
  const code = page.getByText(`Código de pago: ${vouchersIn(backend)[0].debt_identifier}`)
  await code.click()
  await expect(page.getByText('20284561237')).toBeVisible()
  await page.getByRole('button', { name: 'Eliminar volante de pago' }).click()
  await page.getByRole('button', { name: 'Sí', exact: true }).click()
  await expect(page.getByText('El volante fue eliminado.')).toBeVisible()
  expect(vouchersIn(backend)).toEqual([])
})

test('a voucher that the bank has authorised is not made again', async ({ backend, page }) => {
  for (const debt of debtsOf(backend.state, LOCAL)) debt.payable_by_interbanking = true
  vouchersIn(backend).push({
    balance_first_expiring: 1,
    client_number: '10-1001002',
    debt_identifier: 'VEP1',
    payer_cuit: '20284561237',
    status: 'Autorizado',
  })
  // Interbanking is the only method here, so no radio is chosen and the check comes right after
  // the debt.
  await changeConfiguration(page, { "paymentMethods:['macro']": "paymentMethods:['interbanking']" })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
  await nextButton(page).click()
  await expect(page.getByText('La transferencia está en curso.')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
})
