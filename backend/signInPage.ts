/** A page in the place of a provider's own one, with every way in which that one can end. */
const choices = [
  { label: 'Continuar como Lucía Ferreyra', answer: { outcome: 'success', token: 'known' } },
  {
    label: 'Continuar con una cuenta nueva',
    answer: {
      outcome: 'success',
      token: 'new',
      profile: { name: { firstName: 'Sofía', lastName: 'Molina' } },
    },
  },
  { label: 'Continuar con una cuenta rechazada', answer: { outcome: 'success', token: 'refused' } },
  { label: 'Cancelar', answer: { outcome: 'cancel' } },
  { label: 'Fallar', answer: { outcome: 'failure' } },
]

/**
 * The names go into the page and its message exactly as written here.
 */
const PROVIDERS = ['google', 'facebook', 'apple', 'microsoft']

/**
 * A name that isn't in the list becomes google, so the text that was asked for is never itself
 * written into the page or its script.
 */
export function signInPage(asked: string): string {
  const provider = PROVIDERS.find((name) => name === asked) ?? 'google'
  // The index ties a button to its answer: the script below gets the answers of the same list in
  // the same order. The second button calls answer(1), which sends the token "new" and a profile.
  const buttons = choices
    .map(({ label }, index) => `<button onclick="answer(${index})">${label}</button>`)
    .join('')
  // The answer goes to the window that opened this page, and only if that one has the same origin.
  // Without an opener a button does nothing, and the page doesn't close itself.
  return `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Ingreso con ${provider}</title>
<style>
  body { font: 16px system-ui, sans-serif; max-width: 360px; margin: 48px auto; padding: 0 24px; color: #1f2937 }
  button { display: block; width: 100%; margin: 12px 0; padding: 14px; font: inherit; border: 1px solid #d1d5db; border-radius: 12px; background: #fff }
</style>
<h1 style="text-transform: capitalize">${provider}</h1>
<p>Página de prueba en lugar de la del proveedor.</p>
${buttons}
<script>
  const answers = ${JSON.stringify(choices.map(({ answer }) => answer))}
  const answer = (index) => window.opener?.postMessage({ provider: '${provider}', ...answers[index] }, location.origin)
</script>
</html>`
}
