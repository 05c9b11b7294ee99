/** Pages that post a gateway's form as soon as they load. */

export type FormField = { name: string; value: string }

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '"': '&quot;',
  "'": '&#39;',
  '<': '&lt;',
  '>': '&gt;',
}

/** Whoever reads the page gets the value unchanged; nothing in it can leave its place. */
export const escapeMarkup = (value: string) =>
  value.replaceAll(/[&"'<>]/g, (character) => ENTITIES[character])

const isWebAddress = (address: string) => /^https?:\/\//i.test(address)

const writePage = (name: string, action: string, inputs: string) => {
  if (!isWebAddress(action)) throw new Error('A payment form has no web address to go to.')
  return `<!DOCTYPE html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"></head><body onload="document.forms['${escapeMarkup(name)}'].submit()"><form action="${escapeMarkup(action)}" method="post" name="${escapeMarkup(name)}">${inputs}</form></body></html>`
}

export const getAutoPostedPage = (name: string, action: string, fields: readonly FormField[]): string =>
  writePage(
    name,
    action,
    fields
      .map(
        (field) =>
          `<input type="hidden" name="${escapeMarkup(field.name)}" value="${escapeMarkup(field.value)}">`,
      )
      .join(''),
  )

/** The page of the gateways that take a token at the address that the backend names. */
export const formPaymentData = (
  fields: readonly FormField[],
  { redirect_url: action = '' }: { redirect_url?: string },
  formName: string,
): string =>
  writePage(
    formName,
    action,
    fields
      .map(({ name, value }) => {
        const key = escapeMarkup(name)
        return `<input type="hidden" key="${key}" name="${key}" value="${escapeMarkup(value)}">`
      })
      .join(''),
  )
