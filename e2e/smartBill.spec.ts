/*
 * Follows the explanation of a bill in its two versions: V0 is a walk from step to step, V1 a set
 * of tabs with questions. The version is fixed in the configuration before signing in. Two tests
 * reach the explanation from a bill's detail through openExplanation, the third through a shortcut
 * that names no bill. Failures are queued at the backend, each for one request, so that the next
 * attempt succeeds.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * The configuration picks the version by whether it is a production build; this puts a fixed one
 * in its place.
 */
const version = (name: 'V0' | 'V1') => ({
  "smartBill:{parameters:{version:r(d[0]).IS_PROD?'V0':'V1'": `smartBill:{parameters:{version:'${name}'`,
})
/**
 * Both are needed to get from a bill to its explanation: the detail in V1 and the explanation
 * enabled.
 */
const BILL_DETAILS_LEAD_ON = {
  "billDetails:{version:(0,r(d[0]).setting)('V0')": "billDetails:{version:(0,r(d[0]).setting)('V1')",
  'smartBill:{enabled:!1,hasSmartBillCondition': 'smartBill:{enabled:!0,hasSmartBillCondition',
}

/** From the dashboard to a bill, and from the bill to its explanation. */
const openExplanation = async (page: Page, position = 0) => {
  // The position counts from the newest bill: 0 opens B-0012-00000413 and 1 opens B-0012-00000412.
  await page.getByTestId('Dashboard.lastBill.container').click()
  await page.getByTestId(`billCard.${position}.open`).click()
  await page.getByText('Le explicamos su factura').click()
}

test('a customer is walked through a bill, from what it says to how it compares', async ({
  backend,
  page,
}) => {
  await changeConfiguration(page, { ...version('V0'), ...BILL_DETAILS_LEAD_ON })
  await signIn(page)
  await openExplanation(page, 1)
  const next = page.getByTestId('workflowContainer.bottomActions.nextButton')

  await expect(page.getByText('Datos principales de tu factura')).toBeVisible()
  // The older bill of the two that share a reading.
  await expect(page.getByText('B-0012-00000412')).toBeVisible()
  await expect(page.getByText('Liquidación 1 de 2')).toBeVisible()
  await expect(page.getByText('Próxima Liquidación')).toBeVisible()
  await next.click()
  await expect(page.getByText('Consumo del período')).toBeVisible()
  await next.click()
  await page.getByRole('button', { name: /Impuestos y tasas/ }).click()
  await expect(page.getByText('Tasa de tu municipio.')).toBeVisible()
  await next.click()
  await expect(page.getByText('Conceptos facturados')).toBeVisible()
  // One step back from the billed items shows the calculation again, so two steps forward are
  // needed to reach the comparison.
  await page.getByRole('button', { name: 'Anterior' }).click()
  await expect(page.getByText('Cálculo de tu factura')).toBeVisible()
  await next.click()
  await next.click()
  await expect(page.getByText(/tu consumo un \d+% con respecto al mismo bimestre/)).toBeVisible()
  await page.getByRole('button', { name: 'Finalizar' }).click()
  await expect(page.getByTestId('Dashboard.lastBill.container')).toBeVisible()

  // Both requests fail, and that leads back by one screen only.
  backend.state.faults.push(
    { match: 'GET /api/v1/bills/smart_bill', status: 503, times: 1 },
    { match: 'GET /api/v1/bills/rate_stages', status: 503, times: 1 },
  )
  // This uses up both failures, so the press on the same link below loads normally.
  await openExplanation(page)
  await expect(page.getByText('Datos principales de tu factura')).toHaveCount(0)
  // Pressing without opening the bill again works just because its detail is still on screen; had
  // the failure led back to the dashboard, this would time out.
  await page.getByText('Le explicamos su factura').click()
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
})

test('a customer looks a bill up in its tabs, and asks about it', async ({ backend, page }) => {
  await changeConfiguration(page, {
    ...version('V1'),
    ...BILL_DETAILS_LEAD_ON,
    'aiQuestionsPanel:!1': 'aiQuestionsPanel:!0',
  })
  await signIn(page)
  await openExplanation(page)
  await expect(page.getByText('Consumo bimestral')).toBeVisible()
  await expect(page.getByText(/Tu consumo (bajó|subió) un \d+%/)).toBeVisible()

  await page.getByRole('tab', { name: 'Facturación' }).click()
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
  await expect(page.getByText(/^T1-R\d$/)).toBeVisible()

  // Without a glossary there is nothing to see in its tab, until it is asked for again.
  backend.state.faults.push({ match: 'GET /api/v1/bills/smart_bill/glossary', status: 503, times: 1 })
  const glossary = page.getByRole('tab', { name: 'Glosario' })
  // The first press meets the failure and leaves the tab that was open before; the second asks
  // again and gets the glossary.
  await glossary.click()
  await expect(page.getByText('Consumo bimestral')).toBeVisible()
  await glossary.click()
  // The term looked for is on the second page of the glossary.
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await expect(page.getByText('Cargo variable', { exact: true })).toBeVisible()

  // The bills that the question needs are still being fetched when it is asked.
  backend.state.faults.push({ match: 'POST /api/v1/smart_bill_questions', status: 503, times: 1 })
  await page.getByRole('button', { name: 'Preguntas sobre tu factura' }).click()
  await page.getByRole('button', { name: /factura cambió/ }).click()
  // The queued failure is spent on the first question, so the retry gets the answer.
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect(page.getByText(/Comparé tus dos últimas facturas/)).toBeVisible()
})

test('the explanation that is asked for without a bill is about the last one, if there is any', async ({
  page,
}) => {
  await changeConfiguration(page, {
    ...version('V0'),
    'shortcuts:{enabled:!1},createForm': 'shortcuts:{enabled:!0},createForm',
    // Alerts lead to the explanation as such; here a shortcut stands for them.
    'bills_and_payments_history:r(d[0]).ROUTES.BillsAndPaymentsList':
      'bills_and_payments_history:r(d[0]).ROUTES.SmartBill',
  })
  await signIn(page)
  // Opens the shortcut, whose name still speaks of the bill history although it now leads to the
  // explanation.
  const explain = async () => {
    await page.getByRole('button', { name: 'Ver más', exact: true }).click()
    await page.getByRole('button', { name: 'Historial de facturas' }).click()
  }
  await explain()
  // No bill was handed over, so the newest one has to be found first.
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
  // Going on shows that the later steps, too, work with the bill that was found.
  await page.getByTestId('workflowContainer.bottomActions.nextButton').click()
  await expect(page.getByText('Consumo del período')).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).first().click()

  // A prepaid meter has no bills.
  await page.getByTestId('accountSelector.arrowButton').last().click()
  await page.getByRole('radio', { name: /Los Aromos 2250/ }).click()
  // Waits until the selector shows the new account. Asking earlier could still be about the former
  // one, which has bills.
  await expect(page.getByTestId('accountSelector.arrowButton').last()).toContainText(/los aromos 2250/i)
  await explain()
  await expect(page.getByText('Esta cuenta todavía no tiene facturas.')).toBeVisible()
  // The message has to stand in place of the first step, not beside it.
  await expect(page.getByText('Datos principales de tu factura')).toHaveCount(0)
})
