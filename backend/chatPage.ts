/** The chat's page, for development: a short conversation that uses everything the page and the app tell each other. */

const inScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c')

/**
 * The author doubles as the CSS class of the drawn paragraph. The stylesheet has a rule for
 * customer alone, which colours it and moves it to the right, while agent keeps the plain look, so
 * a new author needs no rule to be shown. The text is set as textContent, so markup in it appears
 * as typed. Past messages reach the page as JSON within its script, where inScript escapes every
 * less-than sign; otherwise a text holding a closing script tag would end the script early. They
 * are only drawn, whereas new ones also get an id and a timestamp and are posted to the app.
 */
export type PastMessage = { author: 'agent' | 'customer'; text: string }

/** Without a bot the page only shows what was said. */
export const chatPage = (past?: PastMessage[]) => `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<title>Chat de prueba</title>
<style>
  * { box-sizing: border-box }
  body { font: 16px system-ui, sans-serif; margin: 0; height: 100vh; display: flex; flex-direction: column; color: #1f2937; background: #f5f7fa }
  header { display: flex; align-items: center; justify-content: space-between; padding: 12px 16px; background: #fff; border-bottom: 1px solid #e5e7eb }
  header b, header small { display: block } small { color: #6b7280 }
  main { flex: 1; overflow: auto; padding: 16px; display: flex; flex-direction: column; gap: 8px }
  p { margin: 0; padding: 10px 14px; border-radius: 16px; max-width: 80%; white-space: pre-wrap; background: #fff; align-self: flex-start }
  p.customer { background: #5d2fef; color: #fff; align-self: flex-end }
  nav { display: flex; flex-wrap: wrap; gap: 8px; padding: 8px 16px }
  button, a { font: inherit; min-height: 44px; padding: 10px 14px; border: 1px solid #d1d5db; border-radius: 22px; background: #fff; color: #5d2fef; text-decoration: none }
  form { display: flex; gap: 8px; padding: 12px 16px; background: #fff } input { flex: 1; min-width: 0; font: inherit; padding: 10px 14px; border: 1px solid #d1d5db; border-radius: 22px }
</style>
<header><span><b>Pemo</b><small id="context">Asistente de prueba</small></span><button id="exit">Salir</button></header>
<main id="messages"></main>
<nav id="links"></nav>
<form id="form"><input aria-label="Mensaje" placeholder="Escribí tu consulta" autocomplete="off"><button>Enviar</button></form>
<script>
  const past = ${inScript(past ?? null)}
  const $ = (id) => document.getElementById(id)
  const post = (event) => window.ReactNativeWebView?.postMessage(JSON.stringify(event))
  const draw = ({ author, text }) => {
    const line = document.createElement('p')
    line.className = author
    line.textContent = text
    $('messages').append(line)
    line.scrollIntoView()
  }
  const say = (author, text, isWelcomeMessage = false) => {
    const activity = { id: String(Math.random()), timestamp: new Date().toISOString(), author, text, isWelcomeMessage }
    draw(activity)
    post({ action: 'BRNTchatbotSaveActivity', activity })
  }

  window.BRNTchatbot = {
    handleMobileAppEvent(json) {
      const event = JSON.parse(json)
      if (event.action === 'update context' && event.context) {
        $('context').textContent = 'Cuenta ' + event.context.client_number
      }
      if (event.action === 'set activities') {
        $('messages').replaceChildren()
        event.activities.forEach(draw)
      }
      if (event.action === 'set link handler') {
        $('links').replaceChildren(...event.handledUrls.map((url) => {
          const button = document.createElement('button')
          button.textContent = { '/pagos': 'Pagar', '/tramites': 'Trámites', '/reclamos': 'Reclamos' }[url] ?? url
          button.onclick = () => post({ action: 'BRNTchatbotLinkHandler', url })
          return button
        }))
      }
      if (event.postAction === 'exit') post({ action: 'exit chat' })
    },
  }

  $('exit').onclick = () => post({ action: 'exit chat' })
  $('form').onsubmit = (event) => {
    event.preventDefault()
    const input = event.target.querySelector('input')
    if (!input.value.trim()) return
    say('customer', input.value)
    input.value = ''
    setTimeout(() => say('agent', 'Gracias por escribirnos. En un rato te respondemos.'), 300)
  }

  // In the browser the app opens its channel only once the page has loaded.
  const start = () => {
    if (!window.ReactNativeWebView) return setTimeout(start, 50)
    if (past) {
      past.forEach(draw)
      $('form').remove()
      $('exit').remove()
      return
    }
    say('agent', '¡Hola! Soy Pemo. ¿En qué te ayudo?', true)
    post({ action: 'BRNTchatbotReady' })
  }
  start()
</script>
</html>`
