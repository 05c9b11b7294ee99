import { formsPart } from '../backend/forms'
import { expect, signIn, test } from './support'

test('a customer files a claim with a photo, finds it in the list and takes it back', async ({
  page,
  backend,
}) => {
  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await expect(page.getByText('Sin reclamos')).toBeVisible()
  await page.getByRole('button', { name: 'Generar solicitud' }).click()
  await page.getByRole('radio', { name: 'Problemas con el suministro' }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('radio', { name: /Estoy sin luz/ }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()

  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Campo obligatorio')).toHaveCount(2)
  await page.getByLabel('¿Qué sucede?').first().click()
  await page.getByText('Otro').click()
  await page.getByRole('textbox', { name: 'Contanos más' }).fill('Se corta cuando llueve')
  await page.getByRole('radio', { name: 'No lo sé' }).click()
  await page.getByRole('button', { name: 'Subir archivo' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Fotos' }).click()
  await (await chooser).setFiles({ name: 'cable.png', mimeType: 'image/png', buffer: PHOTO })
  await expect(page.getByText('cable.png')).toBeVisible()
  await page.getByRole('button', { name: 'Enviar' }).click()

  await expect(page.getByText('¡Reclamo creado!')).toBeVisible()
  const { files, responses } = backend.state.get(formsPart)
  const [{ external_id: number, input_values: sent }] = responses
  expect(sent).toMatchObject({ ALTA_RECLAMO_PROBLEMA: 'otro', detalle: 'Se corta cuando llueve' })
  expect(sent.fotos).toEqual([{ fotos_0: expect.stringContaining('/peers/files/') }])
  expect(files.size).toBe(1)

  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByText(`Número de reclamo: ${number}`)).toBeVisible()
  await page.getByRole('button', { name: 'Reclamos en curso' }).click()
  await expect(page.getByText(`#${number}`)).toBeVisible()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByText('No hay reclamos en curso')).toBeVisible()
})

/** One pixel. */
const PHOTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)
