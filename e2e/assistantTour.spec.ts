/*
 * Follows a two-step introduction from the home screen to the profile and back, then reloads the
 * page to see that it doesn't start again.
 */
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('the assistant is introduced once, from the home screen to the profile and back', async ({ page }) => {
  // Source text rather than a value, because it is placed inside the configuration's own text
  // below.
  const steps =
    "[{title:'Conocé a Pemo',description:'Responde'},{title:'Está en tu perfil',description:'Siempre'}]"
  await changeConfiguration(page, {
    'pemoChatbot:{enabled:!1': 'pemoChatbot:{enabled:!0',
    'walkthrough:{enabled:!1,steps:(0,r(d[0]).setting)([])}': `walkthrough:{enabled:!0,steps:${steps}}`,
  })
  await signIn(page)
  await expect(page.getByText('Conocé a Pemo')).toBeVisible()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await expect(page.getByText('Está en tu perfil')).toBeVisible()
  await expect(page.getByText('Datos personales')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByText('Última factura')).toBeVisible()

  await page.reload()
  await page.getByRole('button', { name: 'Entendido' }).click()
  // toBeHidden passes at once while nothing has shown yet, so the introduction gets a second in
  // which it could wrongly appear.
  await page.waitForTimeout(1000)
  await expect(page.getByText('Conocé a Pemo')).toBeHidden()
})
