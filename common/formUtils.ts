/**
 * Helpers for forms whose fields the backend defines. Such a form keeps its values under "id" and the field's
 * id, and its file fields hold picked files until they are uploaded.
 */
import { ERROR_CODES } from './errors'
import { isPlainRecord } from './merge'

export const FIELD_LABEL = 'Fields::Label'
export const FIELD_URL = 'Fields::Url'
export const FIELD_CHECKBOX = 'Fields::Checkbox'
export const FIELD_IMAGE_LABEL = 'Fields::ImageLabel'
export const FIELD_MAP = 'Fields::Map'
export const FIELD_SELECT = 'Fields::Select'
export const FIELD_DATE = 'Fields::Date'
export const FIELD_PHONE = 'Fields::Phone'
export const FIELD_TEXT_AREA = 'Fields::TextArea'
export const FIELD_IMAGE = 'Fields::Image'
export const FIELD_CAPTCHA = 'Fields::Captcha'
export const FIELD_TEXT = 'Fields::Text'
export const FIELD_RADIO = 'Fields::Radio'
export const FIELD_FORM_LINK = 'Fields::FormLink'
export const FIELD_CREDIT_CARD = 'Fields::CreditCard'
export const FIELD_PASSWORD = 'Fields::Password'
export const FIELD_PDF = 'Fields::Pdf'
export const FIELD_ANIMATED_CREDIT_CARD = 'Fields::AnimatedCreditCard'

export type FormValues = Readonly<Record<string, unknown>>

/** What the helpers read of a field; the forms engine's own type has more. */
export type FormField = {
  id?: string | number
  key?: string | null
  type?: string
  auxiliary?: boolean | null
  configuration?: { child_keys?: ChildKeys | null } | null
}
type ChildKeys = { url?: string; type?: string; thumbnail_url?: string }

/** A picked file: its content itself in the browser, the address of its content on the device. */
export type PickedFile = Blob | { uri: string; type?: string; name?: string }

type Answer<T> =
  | { ok: true; data?: T | null; error?: unknown }
  | { ok: false; data?: unknown; error?: unknown }
type UploadAddress = { url?: string; get_url?: string }

const fieldOf = <F extends FormField>(fields: readonly F[], name: string): F | undefined =>
  fields.find(({ id }) => String(id) === name.slice(2))

/** A form that is edited again also holds files that were stored before; they stay as they are. */
const isPicked = (entry: unknown): entry is PickedFile =>
  typeof entry === 'object' && entry !== null && ('uri' in entry || 'size' in entry)

const filesOf = (value: unknown): { files: unknown[]; isList: boolean } | undefined => {
  if (typeof value !== 'object' || value === null) return undefined
  const { file, files } = value as { file?: unknown; files?: unknown }
  if (Array.isArray(files))
    return { isList: true, files: files.map((entry) => (entry as { file?: unknown } | null)?.file ?? entry) }
  return file ? { isList: false, files: [file] } : undefined
}

const contentOf = async (file: PickedFile): Promise<Blob> =>
  'uri' in file ? (await fetch(file.uri)).blob() : file

/** A photo takes minutes over a bad connection; over a dead one nobody would ever hear that it failed. */
const UPLOAD_LIMIT = 5 * 60 * 1000

async function put(address: string, body: Blob, type = ''): Promise<Response> {
  const aborter = new AbortController()
  const limit = setTimeout(() => aborter.abort(), UPLOAD_LIMIT)
  try {
    return await fetch(address, {
      method: 'PUT',
      body,
      headers: { 'Content-Type': type },
      signal: aborter.signal,
    })
  } catch {
    throw Object.assign(new Error(), { name: ERROR_CODES.NETWORK_ERROR })
  } finally {
    clearTimeout(limit)
  }
}

/** Sends one file to an address of its own and gives where it can be read; nothing when it failed. */
async function uploadFile(
  file: PickedFile,
  requestUploadAddress: () => Promise<Answer<UploadAddress>>,
  onError?: (error: unknown) => void,
): Promise<string | undefined> {
  try {
    const answer = await requestUploadAddress()
    if (!answer.ok || !answer.data?.url) {
      onError?.(answer.error)
      return undefined
    }
    const sent = await put(answer.data.url, await contentOf(file), file.type)
    return sent.ok ? answer.data.get_url || answer.data.url : undefined
  } catch (error) {
    onError?.(error)
    return undefined
  }
}

/** An uploaded file as the form keeps it: its address, or a record when the field names its entries. */
function storedForm(address: string, file: PickedFile, keys?: ChildKeys | null): unknown {
  if (!keys?.url) return address
  const type = file.type ?? ''
  return {
    [keys.url]: address,
    ...(keys.type ? { [keys.type]: type.slice(type.indexOf('/') + 1) } : {}),
    ...(keys.thumbnail_url ? { [keys.thumbnail_url]: address } : {}),
  }
}

/** The values with every picked file uploaded and replaced by its address; nothing as soon as a file fails. */
export async function uploadFiles(
  values: FormValues,
  fields: readonly FormField[],
  requestUploadAddress: () => Promise<Answer<UploadAddress>>,
  onError?: (error: unknown) => void,
): Promise<Record<string, unknown> | undefined> {
  const uploaded: Record<string, unknown> = { ...values }
  for (const [name, value] of Object.entries(values)) {
    const picked = filesOf(value)
    if (!picked) continue

    const keys = fieldOf(fields, name)?.configuration?.child_keys
    const stored = await Promise.all(
      picked.files.map(async (file) => {
        if (!isPicked(file)) return file
        const address = await uploadFile(file, requestUploadAddress, onError)
        return address && storedForm(address, file, keys)
      }),
    )
    if (stored.includes(undefined)) return undefined
    uploaded[name] = picked.isList ? stored : stored[0]
  }
  return uploaded
}

/** The part of a form's state that the plug-in reads. */
export type FormState = {
  values?: Record<string, unknown>
  initial?: Record<string, unknown>
  registeredFields?: Record<string, { count?: number } | undefined>
}
type FormAction = { type: string; payload?: unknown; meta?: { field?: string } }

const without = (values: Record<string, unknown>, name: string) => {
  const { [name]: _removed, ...rest } = values
  return rest
}

const holdsNothing = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (Array.isArray(value) && value.length === 0) ||
  (isPlainRecord(value) && Object.keys(value).length === 0)

/** A form that outlives its screen keeps the fields that left it, with a count of 0. */
const isOnScreen = (field: { count?: number } | undefined) => !!field && field.count !== 0

const nameOf = (payload: unknown) => String((payload as { name?: unknown } | undefined)?.name ?? '')

/**
 * A plug-in of the form-state library, which runs after its own reducer. It keeps a form's values equal to the
 * fields on screen: a field brings its initial value when it appears and takes its value along when it leaves.
 */
export function deleteValue<S extends FormState | undefined>(state: S, action: FormAction): S {
  if (!state || Object.keys(state).length === 0) return state
  const { values, initial, registeredFields } = state

  switch (action.type) {
    case '@@redux-form/REGISTER_FIELD': {
      const name = nameOf(action.payload)
      const value = initial?.[name]
      if (value === undefined || value === null || (values && Object.hasOwn(values, name))) return state
      return { ...state, values: { ...values, [name]: value } }
    }
    case '@@redux-form/UNREGISTER_FIELD': {
      const name = nameOf(action.payload)
      return values && Object.hasOwn(values, name) ? { ...state, values: without(values, name) } : state
    }
    case '@@redux-form/INITIALIZE':
      return { ...state, values: {} }
    case '@@redux-form/RESET': {
      if (holdsNothing(values) || holdsNothing(registeredFields)) return state
      const kept = Object.entries(values ?? {}).filter(([name]) => isOnScreen(registeredFields?.[name]))
      return { ...state, values: Object.fromEntries(kept) }
    }
    case '@@redux-form/CHANGE': {
      const name = action.meta?.field ?? ''
      const cleared = values && holdsNothing(action.payload) && Object.hasOwn(values, name)
      return cleared ? { ...state, values: without(values, name) } : state
    }
    default:
      return state
  }
}

/** From values under field keys to values under field ids. */
export const transformInputValuesWithFieldIds = (
  values: FormValues,
  fields: readonly FormField[],
): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => {
      const field = fields.find((candidate) => candidate.key === key)
      return [field ? `id${field.id}` : key, value]
    }),
  )

export const removeAuxiliaryFields = <F extends FormField>(fields: readonly F[]): F[] =>
  fields.filter(({ auxiliary }) => !auxiliary)

const findByType = (values: FormValues, fields: readonly FormField[], type: string) =>
  Object.keys(values).find((name) => fieldOf(fields, name)?.type === type)

/** Whether the form's captcha holds; a form without one passes, an answer without content doesn't. */
export async function evaluateCaptcha(
  values: FormValues,
  fields: readonly FormField[],
  verify: (value: unknown) => Promise<Answer<{ success?: boolean }>>,
): Promise<boolean> {
  const captcha = findByType(values, fields, FIELD_CAPTCHA)
  if (captcha === undefined) return true
  const answer = await verify(values[captcha])
  return answer.ok && !!answer.data?.success
}

/** The values with the parts of the card in place of the card. */
export function retrieveCreditCardValues(
  values: FormValues,
  fields: readonly FormField[],
  cardKey?: string,
): FormValues {
  const name = cardKey ?? findByType(values, fields, FIELD_ANIMATED_CREDIT_CARD)
  if (name === undefined) return values
  return { ...without(values, name), ...(values[name] as Record<string, unknown> | undefined) }
}

export const shouldShowErrors = (meta: {
  active?: boolean
  invalid?: boolean
  submitFailed?: boolean
}): boolean => !!meta.invalid && !!meta.submitFailed

export function submitListener(
  event: { key: string; shiftKey?: boolean; preventDefault: () => void },
  submit?: () => void,
): void {
  if (event.key !== 'Enter' || event.shiftKey !== false) return
  event.preventDefault()
  submit?.()
}

/** Brings the first field with an error into view; only a form on a web page has anything to scroll. */
export function scrollToInvalid(errors?: Readonly<Record<string, unknown>> | null): void {
  const name = Object.entries(errors ?? {}).find(([, error]) => error !== undefined)?.[0]
  if (name === undefined || typeof document === 'undefined') return
  const element = document.getElementsByName(name)[0]
  if (element) window.scrollTo(0, window.scrollY + element.getBoundingClientRect().top - 100)
}

export const FORM_UTILS = {
  uploadFiles,
  deleteValue,
  transformInputValuesWithFieldIds,
  removeAuxiliaryFields,
  evaluateCaptcha,
  retrieveCreditCardValues,
  shouldShowErrors,
  submitListener,
  scrollToInvalid,
}

export const FIELD_TYPES = {
  FIELD_LABEL,
  FIELD_URL,
  FIELD_CHECKBOX,
  FIELD_IMAGE_LABEL,
  FIELD_MAP,
  FIELD_SELECT,
  FIELD_DATE,
  FIELD_PHONE,
  FIELD_TEXT_AREA,
  FIELD_IMAGE,
  FIELD_CAPTCHA,
  FIELD_TEXT,
  FIELD_RADIO,
  FIELD_FORM_LINK,
  FIELD_CREDIT_CARD,
  FIELD_PASSWORD,
  FIELD_PDF,
  FIELD_ANIMATED_CREDIT_CARD,
} as const
