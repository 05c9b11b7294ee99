/** The page on which a distributor shows a bill to whoever has its address, for development. */
import type { BackendBill } from './sampleBills'

export const billPage = ({ amount, document_number, period }: BackendBill) => `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Factura</title>
<style>
  body { margin: 24px; font: 16px system-ui, sans-serif; color: #222 }
  table { width: 100%; border-collapse: collapse } td { padding: 12px 0; border-bottom: 1px solid #ddd }
  td + td { text-align: right; font-weight: 600 }
</style>
<h1>Factura ${document_number}</h1>
<table>
  <tr><td>Período</td><td>${period.slice(4)}/${period.slice(0, 4)}</td></tr>
  <tr><td>Total</td><td>$${amount.toLocaleString('es-AR', { minimumFractionDigits: 2 })}</td></tr>
</table>
</html>`
