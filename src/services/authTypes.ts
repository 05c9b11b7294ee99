/** The records of the users-and-sessions family of the backend. */

/** What the personal-data step must ask; anything else is shown as it is known. */
export type IdentificationFlags = {
  request_email?: boolean
  request_phone?: boolean
  request_gender?: boolean
  request_document?: boolean
  request_date_of_birth?: boolean
}

export type UserPhone = { id: number; number: string; verified?: boolean }

export type UserPreferences = Record<string, unknown>

/** How the backend names the provider in the user's record; an e-mail user has none. */
export type ProviderCode = 'apple_id' | 'facebook' | 'google_oauth2' | 'microsoft_graph' | 'twitter'

/** How the federated sign-in request names the provider. */
export type SignInProvider = 'google' | 'facebook' | 'apple' | 'microsoft'

export type User = {
  id: number
  external_id?: string
  person_external_id?: string
  email: string
  username?: string | null
  first_name?: string
  last_name?: string
  gender?: string
  document_type?: string
  document_number?: string
  provider?: string | null
  uid?: string | null
  confirmed?: boolean
  phone_verified?: boolean
  updated_profile?: { status?: boolean; attributes?: IdentificationFlags }
  phones?: UserPhone[]
  additional_information?: { mobiles?: { number: string }[]; phones?: { number: string }[] }
  new_notifications?: number
  premium?: boolean
  preferences?: UserPreferences
  custom_attributes?: { secondary_document_validated?: boolean; can_use_entitlements?: boolean }
}

export type IdentityQuestion = {
  id: number
  order: number
  question: string
  field_type: string
  /** Response keys and their texts; absent when the answer is typed. */
  answers?: Record<string, string>
}

export type IdentityQuestions = {
  person?: {
    first_name?: string
    last_name?: string
    document_type?: string
    document_number?: string | number
    gender?: string
  }
  validation_questions?: {
    id: string
    provider: string
    transaction_id: string
    questions: IdentityQuestion[]
  }
}

export type IdentityAnswer = { question_id?: number; response_key?: string | null; response_value?: string }

/** What the user told so far about the account to be created. */
export type SignUpInformation = {
  email?: string
  password?: string
  document_type?: string
  document_number?: string
  documentNumber?: string
  cuil_number?: string
  first_name?: string
  last_name?: string
  gender?: string
  phone?: string | { number?: string | null; prefix?: string | null } | null
  phones?: { number: string; prefix?: string; main?: boolean }[]
  provider?: string | null
  uid?: string | null
  confirm_user_token?: string
  secondary_document_number?: string
  /** What the distributor asks beyond the usual, by the keys of its own fields. */
  custom_attributes?: Record<string, unknown>
  enable_notifications?: boolean
  terms?: boolean
  policy?: boolean
  privacy_policy?: boolean
}

/** A session, or what is still missing for one. */
export type SignInAnswer = {
  access_token?: string
  user?: SignUpInformation
  identification?: IdentificationFlags
}

/** The user that belongs to a document; the e-mail is masked until the customer names it. */
export type RecoveredUser = { email?: string; provider?: string | null; external_id?: string | number }

/** The last customer of this device, offered on the welcome screens. */
export type RememberedUser = {
  email?: string
  firstName?: string
  provider?: string | null
  userName?: string | null
}

/** What writes answer: a text for the customer and the colour of its bar. */
export type MessageAnswer = { message?: string; alert?: string }
