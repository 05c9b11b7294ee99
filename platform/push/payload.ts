/** A notification as the app handles it. */
export type PushNotification = {
  id: string
  /** The customer opened it; false when it arrived while the app was in use. */
  userInteraction: boolean
  total_notifications?: string
  data: PushData
}

export type PushData = {
  account_id?: string
  notification_id?: string | number
  type?: string
  message?: string
  title?: string
  image_url?: string
  notification_params?: { form_code?: string; form_type?: string }
}

type Content = { title?: string | null; body?: string | null; data?: Record<string, unknown> | null }

/** The push service carries texts only, so that inner records arrive written as JSON. */
const readRecord = (value: unknown): Record<string, unknown> | undefined => {
  if (typeof value !== 'string') return value && typeof value === 'object' ? { ...value } : undefined
  try {
    return readRecord(JSON.parse(value) as object)
  } catch {
    return undefined
  }
}

/** The backend's ids are numbers; anybody can send a notification that says something else. */
const readId = (value: unknown) => {
  const id = readText(value)
  return id && /^\d+$/.test(id) ? id : undefined
}

const readText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined

export const readNotification = (
  id: string,
  content: Content,
  userInteraction: boolean,
): PushNotification => {
  const payload = content.data ?? {}
  const data = readRecord(payload.data) ?? payload
  const params = readRecord(data.notification_params)
  return {
    id,
    userInteraction,
    total_notifications: readText(payload.total_notifications ?? data.total_notifications),
    data: {
      account_id: readText(data.account_id),
      notification_id: readId(data.notification_id),
      type: readText(data.type),
      message: readText(data.message) ?? content.body ?? undefined,
      title: readText(data.title) ?? content.title ?? undefined,
      image_url: readText(data.image_url),
      notification_params: params && {
        form_code: readText(params.form_code),
        form_type: readText(params.form_type),
      },
    },
  }
}
