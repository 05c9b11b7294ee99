/*
 * Tests the chat that the profile opens in an iframe, and the list of past conversations. Each
 * test switches its features on, signs in and goes to the profile tab. A conversation must still
 * be there after the customer leaves the frame and returns, and buttons inside the frame must move
 * the app around it.
 */
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * Each pair is a piece of configuration text and its replacement; in JavaScript !1 is false and !0
 * is true.
 */
const ASSISTANT = {
  'pemoChatbot:{enabled:!1': 'pemoChatbot:{enabled:!0',
  'searchProfile:{enabled:!1': 'searchProfile:{enabled:!0',
  'messageStorage:{enabled:!1': 'messageStorage:{enabled:!0',
}

test('a customer talks to the assistant, comes back to the same conversation and is led on from it', async ({
  page,
}) => {
  await changeConfiguration(page, ASSISTANT)
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  const openChat = () => page.getByRole('button', { name: '¿Cómo puedo ayudarte hoy?' }).click()
  await openChat()
  const chat = page.frameLocator('iframe')
  await expect(chat.getByText('Cuenta 10-1001001')).toBeVisible()
  // Quotes, a backslash and a closing script tag would break a message that was put into a script
  // or page unescaped. It must come back just as typed.
  const question = 'Decía "pagada" \\ </script> ¿y ahora?'
  await chat.getByLabel('Mensaje').fill(question)
  await chat.getByRole('button', { name: 'Enviar' }).click()
  await expect(chat.getByText('Gracias por escribirnos')).toBeVisible()

  await chat.getByRole('button', { name: 'Salir' }).click()
  await expect(page.getByText('Datos personales')).toBeVisible()
  await openChat()
  await expect(chat.getByText(question)).toBeVisible()
  // A second greeting would mean that a new conversation was started instead of the old one being
  // resumed.
  await expect(chat.getByText('¡Hola! Soy Pemo')).toHaveCount(1)
  await chat.getByRole('button', { name: 'Reclamos' }).click()
  await expect(page.getByRole('button', { name: 'Generar solicitud' })).toBeVisible()
})

test('past conversations load as the customer scrolls, and open again', async ({ page, backend }) => {
  await changeConfiguration(page, {
    'chatbotConversationsHistory:{enabled:!1': 'chatbotConversationsHistory:{enabled:!0',
  })
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  // Fails once, so the first load shows the error and the retry gets the real list.
  backend.state.faults.push({ match: 'conversation_history', status: 500, times: 1 })
  await page.getByRole('button', { name: 'Historial de chats' }).click()
  await expect(page.getByText('Hubo un problema')).toBeVisible()
  await page.getByRole('button', { name: 'Reintentar' }).click()

  const conversation = page.getByText('Pedido N° 1212')
  // Wheel events go to whatever is under the pointer, so it has to be over the list before
  // scrolling.
  await conversation.hover()
  await page.mouse.wheel(0, 3000)
  await expect(page.getByText('Pedido N° 1201')).toBeVisible()
  // What opened a conversation once doesn't open it again.
  for (let visit = 0; visit < 2; visit += 1) {
    await conversation.click()
    await expect(page.frameLocator('iframe').getByText('El pedido 1212 llega mañana')).toBeVisible()
    await page.getByRole('button', { name: /volver|atrás/i }).click()
  }
})
