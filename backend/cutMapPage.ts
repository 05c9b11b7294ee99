/** The distributor's map of supply cuts, for development: a few streets, a cut and the customer's place. */
const escape = (text: string) => text.replace(/[<&]/g, (character) => `&#${character.charCodeAt(0)};`)

/**
 * Draws two lines that cross the whole map. For 90, one runs from (0, 90) to (412, 30) and the
 * other from (90, 0) to (0, 915).
 */
const street = (at: number) =>
  `<path d="M0 ${at} L412 ${at - 60} M${at} 0 L${at - 90} 915" stroke="#fff" stroke-width="14"/>`

/**
 * The client number goes through `escape` because it is placed inside markup. That covers text
 * between tags; quotes aren't replaced, so it wouldn't do for an attribute. `slice` makes the
 * drawing fill the screen and crop its edges.
 */
export const cutMapPage = (clientNumber: string) => `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Mapa de cortes</title>
<style>body { margin: 0; font: 16px system-ui, sans-serif } svg { display: block; width: 100vw; height: 100vh }</style>
<svg viewBox="0 0 412 915" preserveAspectRatio="xMidYMid slice">
  <rect width="412" height="915" fill="#e8ecef"/>
  ${[90, 220, 350, 480, 610, 740, 870].map(street).join('')}
  <circle cx="206" cy="430" r="120" fill="#e4002b" fill-opacity="0.2" stroke="#e4002b"/>
  <circle cx="206" cy="430" r="9" fill="#0d6759" stroke="#fff" stroke-width="3"/>
  <text x="206" y="465" text-anchor="middle">Cliente ${escape(clientNumber)}</text>
</svg>
</html>`
