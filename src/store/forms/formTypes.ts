/** The vocabulary of procedures and claims: their types in both notations, statuses, codes and document names. */
import dayjs from 'dayjs'

import { UtilityConfiguration } from '@app/config'
import { CLAIM, COMPLAINT, formResponseStatus, INQUIRY, PROCEDURE, SURVEY } from '@app/config/constants'
import { toFileName } from '@app/services/billDocuments'
import type { FormCategory, FormSummary, FormType } from '@app/services/formTypes'

export const CLAIM_TYPE = 'Forms::Claim'
export const PROCEDURE_TYPE = 'Forms::Procedure'
export const COMPLAINT_TYPE = 'Forms::Complaint'
export const INQUIRY_TYPE = 'Forms::Inquiry'

export const FORM_SCOPES = { ACCOUNT: 'account', USER: 'user' } as const

/** What a filed form may still change from. */
export const OPEN_FORM_STATUS: readonly string[] = [
  formResponseStatus.PENDING,
  formResponseStatus.OBSERVED,
  formResponseStatus.ONGOING_CANCELLATION,
  formResponseStatus.IN_PROGRESS,
]

const SHORT_TYPES: Readonly<Record<string, FormType | undefined>> = {
  [CLAIM_TYPE]: CLAIM,
  [PROCEDURE_TYPE]: PROCEDURE,
  [COMPLAINT_TYPE]: COMPLAINT,
  [INQUIRY_TYPE]: INQUIRY,
}

/** The short type of a server type; a short type stays what it is. */
export const toShortType = (type: string | undefined): FormType | undefined =>
  SHORT_TYPES[type ?? ''] ?? Object.values(SHORT_TYPES).find((short) => short === type)

export const isClaimFormType = (type: string | undefined): boolean => type === CLAIM || type === CLAIM_TYPE

export const isObservedStatusCode = (status: string | undefined): boolean =>
  status === formResponseStatus.OBSERVED

/** The title of the message that a form was sent; an unknown type has none. */
export const SUCCESS_TITLES = {
  [INQUIRY_TYPE]: 'FormSuccess:inquiryResult',
  [COMPLAINT_TYPE]: 'FormSuccess:complaintResult',
  [CLAIM_TYPE]: 'FormSuccess:claimDone',
  [PROCEDURE_TYPE]: 'FormSuccess:procedureDone',
  [SURVEY]: 'FormSuccess:thanks',
} as const

/** Codes of the backend's workflows, where the tenant uses them. */
export const isWorkflowForm = (code: string | undefined, type: FormType): boolean =>
  UtilityConfiguration.customerSupport[type].workflows.enabled && code?.startsWith('wf_') === true

/** Whether a customer without any account sees that there is nothing here. */
export const shouldShowWithoutData = (type: FormType, accounts: readonly unknown[] = []): boolean =>
  !UtilityConfiguration.customerSupport[type].allowWithoutAccounts && accounts.length === 0

export const findFavoriteProcedures = (categories: readonly FormCategory[]): FormSummary[] =>
  categories.flatMap(({ forms = [] }) => forms.filter(({ favorite }) => favorite))

/** Drops what is empty, so that a request carries only what was given. */
export const purgeObject = <T extends object>(values: T): Partial<T> =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => Boolean(value))) as Partial<T>

/** The backend names the file: without a leading dot, which would hide it, and without a way to another folder. */
export const generateDocumentName = (name: string): string =>
  `${toFileName(name).replace(/^\.+/, '')}_${dayjs().tz(UtilityConfiguration.base.parameters.timezone).format('DD_MM_YYYY-hh_mm_ss')}`
