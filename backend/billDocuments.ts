/** The papers of the sample bills, as real PDF files. */
import { PDFDocument, type PDFFont, type PDFPage, rgb, StandardFonts } from 'pdf-lib'

/**
 * In points, with the origin at the bottom left as PDF has it: a larger `y` is higher on the page.
 */
const PAGE = { width: 595, height: 842, margin: 48 }
const INK = rgb(0.13, 0.16, 0.2)
const FAINT = rgb(0.42, 0.46, 0.5)
const BRAND = rgb(0.106, 0.267, 0.31)
const LINE = rgb(0.85, 0.87, 0.89)

/**
 * The decimal comma goes in before the thousands dots, since the first `replace` would otherwise
 * hit a thousands dot. -1234567.5 becomes `-$ 1.234.567,50`, with the sign ahead of the symbol.
 */
const money = (amount: number) =>
  `${amount < 0 ? '-' : ''}$ ${Math.abs(amount)
    .toFixed(2)
    .replace('.', ',')
    .replaceAll(/\B(?=(\d{3})+(?!\d))/g, '.')}`

/**
 * Rearranges the text without a `Date`, so no time zone can move the day; anything after the first
 * ten characters, such as a time, is cut off.
 */
const day = (date: string) => date.slice(0, 10).split('-').reverse().join('/')

/**
 * One page with a cursor, `y`, that runs downwards. `row`, `rule` and `barcode` move it; `text`
 * and `right` only draw, so whoever calls those lowers `y` afterwards.
 */
class Sheet {
  y = PAGE.height - PAGE.margin
  private constructor(
    readonly page: PDFPage,
    readonly plain: PDFFont,
    readonly bold: PDFFont,
  ) {}

  /**
   * The way to make a sheet: embedding fonts has to be awaited, which a constructor cannot do, so
   * the constructor is private.
   */
  static async add(document: PDFDocument, title: string, subtitle: string) {
    const sheet = new Sheet(
      document.addPage([PAGE.width, PAGE.height]),
      await document.embedFont(StandardFonts.Helvetica),
      await document.embedFont(StandardFonts.HelveticaBold),
    )
    sheet.page.drawRectangle({
      x: 0,
      y: PAGE.height - 110,
      width: PAGE.width,
      height: 110,
      color: BRAND,
    })
    sheet.text('kalvex', { size: 28, bold: true, color: rgb(1, 1, 1), y: PAGE.height - 58 })
    sheet.text(subtitle, { size: 11, color: rgb(1, 1, 1), y: PAGE.height - 80 })
    sheet.right(title, { size: 15, bold: true, color: rgb(1, 1, 1), y: PAGE.height - 58 })
    // Puts the cursor 40 points below the 110-point band, at 692.
    sheet.y = PAGE.height - 150
    return sheet
  }

  text(text: string, { x = PAGE.margin, y = this.y, size = 11, bold = false, color = INK } = {}) {
    this.page.drawText(text, { x, y, size, color, font: bold ? this.bold : this.plain })
  }

  right(text: string, { y = this.y, size = 11, bold = false, color = INK } = {}) {
    // Measured with the same font and size as it is drawn with; otherwise the text would not end
    // at the margin.
    const width = (bold ? this.bold : this.plain).widthOfTextAtSize(text, size)
    this.text(text, { x: PAGE.width - PAGE.margin - width, y, size, bold, color })
  }

  row(label: string, value: string, { bold = false, size = 11, indent = 0, faint = false } = {}) {
    const color = faint ? FAINT : INK
    this.text(label, { x: PAGE.margin + indent, bold, size, color })
    this.right(value, { bold, size, color })
    // Advances with the type size: 20 points for the usual 11, 25 for the 16 of a total.
    this.y -= size + 9
  }

  rule() {
    // The cursor already stands on the next baseline, so the line is drawn 8 points above it,
    // between the rows.
    this.page.drawLine({
      start: { x: PAGE.margin, y: this.y + 8 },
      end: { x: PAGE.width - PAGE.margin, y: this.y + 8 },
      color: LINE,
    })
    this.y -= 12
  }

  /** Bars whose widths follow the digits, as on the coupons that are paid at a counter. */
  barcode(code: string) {
    let x = PAGE.margin
    for (const digit of code) {
      // Expects digits only, as a letter would make the width `NaN`. A 7 gives a bar of 2 and a
      // gap of 2, a 4 a bar of 2 and a gap of 1.
      const width = 1 + (Number(digit) % 3)
      this.page.drawRectangle({ x, y: this.y - 46, width, height: 46, color: INK })
      x += width + 1 + (Number(digit) % 2)
    }
    this.y -= 64
    this.text(code, { size: 10, color: FAINT })
    this.y -= 30
  }
}

type Holder = { holder_name: string; client_number: string; address: string; city: string; rate: string }

/**
 * Amounts and totals are printed as given, without being added up here, so the caller must see
 * that they agree.
 */
export type BillPaper = {
  holder: Holder
  number: string
  period: string
  issued: string
  expires: string
  from: string
  to: string
  consumption: number
  amount: number
  concepts: { title: string; total: number; lines: { title: string; amount: number }[] }[]
}

const drawHolder = (sheet: Sheet, { holder_name, client_number, address, city }: Holder) => {
  sheet.text(holder_name, { bold: true, size: 14 })
  sheet.y -= 18
  sheet.text(`${address}, ${city}`, { color: FAINT })
  sheet.y -= 16
  sheet.text(`Cliente N° ${client_number}`, { color: FAINT })
  sheet.y -= 30
}

async function save(document: PDFDocument, title: string): Promise<Buffer> {
  document.setTitle(title)
  return Buffer.from(await document.save())
}

/** The bill itself; with `explained` also the kWh and what each concept is. */
export async function printBill(bill: BillPaper, title = 'Factura'): Promise<Buffer> {
  const document = await PDFDocument.create()
  const sheet = await Sheet.add(document, `${title} ${bill.number}`, 'Distribuidora de energía eléctrica')
  drawHolder(sheet, bill.holder)
  sheet.row('Período', bill.period)
  sheet.row('Consumo', `${bill.consumption} kWh, del ${day(bill.from)} al ${day(bill.to)}`)
  sheet.row('Tarifa', bill.holder.rate)
  sheet.row('Emisión', day(bill.issued))
  sheet.row('Vencimiento', day(bill.expires), { bold: true })
  sheet.rule()
  for (const { title: concept, total, lines } of bill.concepts) {
    sheet.row(concept, money(total), { bold: true })
    for (const line of lines) {
      sheet.row(line.title, money(line.amount), { indent: 14, size: 10, faint: true })
    }
  }
  sheet.rule()
  sheet.row('TOTAL A PAGAR', money(bill.amount), { bold: true, size: 16 })
  return save(document, `${title} ${bill.number}`)
}

/** What was agreed, installment by installment. */
export async function printPlan(plan: {
  holder: Holder
  id: string
  installments: { number: number; amount: number }[]
}): Promise<Buffer> {
  const document = await PDFDocument.create()
  const sheet = await Sheet.add(document, `Plan de pagos ${plan.id}`, 'Cuotas')
  drawHolder(sheet, plan.holder)
  for (const { amount, number } of plan.installments) sheet.row(`Cuota ${number}`, money(amount))
  return save(document, `Plan de pagos ${plan.id}`)
}

/** What a customer takes to the counter to pay in cash. */
export async function printCoupon(coupon: {
  holder?: Holder
  reference: string
  items: { label: string; amount: number }[]
  total: number
}): Promise<Buffer> {
  const document = await PDFDocument.create()
  const sheet = await Sheet.add(document, 'Cupón de pago', 'Pagalo en cualquier centro de cobro')
  if (coupon.holder) drawHolder(sheet, coupon.holder)
  for (const { label, amount } of coupon.items) sheet.row(label, money(amount))
  sheet.rule()
  sheet.row('TOTAL A PAGAR', money(coupon.total), { bold: true, size: 16 })
  sheet.y -= 20
  // The reference's digits followed by the total in cents, padded to 12: 1234.5 gives
  // 000000123450. Rounding is needed because 19.99 * 100 is 1998.9999999999998.
  const digits = `${coupon.reference.replaceAll(/\D/g, '')}${String(Math.round(coupon.total * 100)).padStart(12, '0')}`
  sheet.barcode(`0447${digits}`)
  return save(document, 'Cupón de pago')
}
