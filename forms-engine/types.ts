/** The fields of forms that the backend defines. */
import type { ImageResizeMode, ViewStyle } from 'react-native'

import type { DateRules } from '@common/validators'

export type FieldOption = {
  /** Unique in the whole form. */
  id: number | string
  name: string
  value: string
  order?: number
  /** Shown only while one of these options of another field is chosen. */
  parent_field_option_ids?: (number | string)[]
  configuration?: Record<string, unknown> | null
}

/** What the rules of the backend read; each rule needs a few of them. */
export type RuleParams = {
  errorMessage?: string
  min?: number
  max?: number
  length?: number
  year?: number
  string?: string
  key?: string
  regex?: string
  replacement?: string
  regExps?: { expression: string; error: string }[]
  minDateValue?: string
  maxDateValue?: string
  lowBound?: string
  topBound?: string
  compareValue?: unknown
  dependantFieldValue?: string
  hasSign?: boolean
  invalidBins?: string[]
  /** By document type. */
  messages?: Record<string, string>
  docTypeId?: number | string
  docTypeKey?: string
  docTypeMapping?: Record<string, string>
  exp?: RegExp | string
  keyMap?: Record<string, string>
  logicEvaluation?: string
  idOrKey?: string
  dateValidations?: DateRules
  format?: string
  /** The parts of a bank account, a card or a sketch. */
  cbuEntityKey?: string
  cbuEntitykey?: string
  cbuNumberKey?: string
  invalidFormatErrorMessage?: string
  childKeys?: string[]
  configuration?: { child_keys?: Record<string, string> }
  errorMessages?: Record<string, string>
  passMinLength?: number
  passMaxLength?: number
  requireNumberLetter?: boolean
  requireMultipleGroups?: boolean
  regexs?: string[]
  minRequiredValidations?: number
}

/** A check or a clean-up that the backend asks for by name. */
export type FieldRule = { name: string; params?: RuleParams }

export type FieldConfiguration = {
  maxLength?: number
  /** Several options may be chosen. */
  multiple?: boolean
  /** The date is a month and a year, as on a card. */
  monthYearFormat?: boolean
  date_mask?: string
  /** Calendar rules of the distributor, and a second notation that they read. */
  customDateValidations?: DateRules
  customValidationsFormat?: string
  /** The banks by the beginning of an account's number, and the names under which both travel. */
  entities?: { expression: string; entity_name: string }[]
  cbu_number_key?: string
  cbu_entity_key?: string
  /** The names under which a file's address and description travel. */
  child_keys?: Record<string, string>
  accepted_file_types?: string[]
  max_file_size?: number
  max_files?: number
  scale?: number
  variant?: string
  minLength?: number
  help_text?: string
  enable_camera?: boolean
  enable_gallery?: boolean
  enable_files?: boolean
  form_name?: string
  /** Draws no title. */
  ignore_title?: boolean
  ignoreTitle?: boolean
  resize_mode?: ImageResizeMode
  disable_document?: boolean
  /** The keyboard of a text; the look of a state: "success", "error" or "info". */
  type?: string
  autoCapitalize?: 'none' | 'sentences' | 'words' | 'characters'
  helpText?: string
  tooltipProps?: Record<string, unknown>
  /** Of a card: the beginnings of numbers that aren't taken, and what is said then. */
  invalid_bins?: string[]
  error_message?: string
  /** Of a phone: whether the area code has a place of its own, and what stands before the number. */
  areaCode?: boolean
  countryCode?: string
  label?: string
  helpTextStart?: string
  helpTextEnd?: string
} & Record<string, unknown>

/** A field of a form. Ids are compared by type too: 7 is not "7". */
export type FormField = {
  id: number | string
  /** Names the value in what is sent. */
  key: string
  /** "Fields::" and the kind of field. */
  type: string
  title?: string
  placeholder?: string
  tooltip?: string
  comment?: string
  /** By type: the code of a linked form, an address, or the key under which a map's address text travels. */
  description?: string
  image_url?: string
  /** Said above a file picker. */
  feedback_message?: string
  /** Where the buttons of a state lead, by shortcut, and what they say. */
  properties?: Record<string, unknown>
  /** Stays although none of its options can be chosen. */
  showWithoutOptions?: boolean
  /** The same for a choice with a search. */
  show?: boolean
  /** Of a text that is only read; `ignorePadding` lets it stand close. */
  labelProps?: { ignorePadding?: boolean } & Record<string, unknown>
  styles?: { container?: ViewStyle }
  order?: number
  /** The place in its row. */
  suborder?: number
  /** The step that it belongs to. */
  section?: number | string
  required?: boolean
  required_message?: string
  read_only?: boolean
  disabled?: boolean
  hidden?: boolean
  /** Drawn, but never sent. */
  auxiliary?: boolean
  default_value?: unknown
  /** A regular expression as text. */
  format?: string
  format_error_message?: string
  /** A condition over the fields of the form, and what is said when it doesn't hold. */
  logic_evaluation?: string
  logic_evaluation_error_message?: string
  field_validations?: FieldRule[]
  field_normalizers?: FieldRule[]
  field_options?: FieldOption[]
  /** Under which names a card's value keeps its parts, and those that they travel under. */
  child_keys?: string[]
  childKeys?: string[]
  visibility_parent_field_key_id?: number | string | null
  visibility_parent_field_option_values?: (number | string)[] | null
  visibility_checkbox_field_id?: number | string | null
  visibility_checkbox_field_value?: boolean | null
  visibility_toggleable_field_id?: number | string | null
  visibility_toggleable_field_value?: boolean | null
  configuration?: FieldConfiguration | null
}

/** What is sent: values by field key, `{ empty: true }` when nothing was filled. */
export type ResponseInputValues = Record<string, unknown>
