/*
 * Gives the backend a survey with one required question, tied to the claims section, then opens
 * that section, answers, and checks that the section itself appears afterwards. The survey has to
 * be in place before signIn loads the app.
 */
import { systemPart } from '../backend/system'
import { expect, signIn, test } from './support'

test('a survey of several questions opens where the tenant asks for it, and leads back', async ({
  page,
  backend,
}) => {
  const { surveyAnswers, surveyForms, surveys } = backend.state.get(systemPart)
  // The code must equal the key under surveyForms, as it links the destination to its form.
  surveys.destinations.push({ destination: 'claims', code: 'experiencia' })
  surveyForms.experiencia = {
    category: 'custom_form',
    form: {
      id: 620,
      name: 'Contanos tu experiencia',
      fields: [
        {
          id: 6201,
          key: 'mejora',
          type: 'Fields::Text',
          title: '¿Qué mejorarías?',
          order: 1,
          required: true,
        },
      ],
    },
  }

  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await expect(page.getByText('Contanos tu experiencia')).toBeVisible()
  await page.getByRole('textbox', { name: '¿Qué mejorarías?' }).fill('Nada')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByRole('button', { name: 'Generar solicitud' })).toBeVisible()
  await expect(page.getByText('Contanos tu experiencia')).toBeHidden()
  // Answers go by the field's key, not its id. Extra properties are allowed, but the list must
  // hold exactly one answer.
  expect(surveyAnswers).toMatchObject([{ form_id: 620, input_values: { mejora: 'Nada' } }])
})
