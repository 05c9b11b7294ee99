/** What the steps of the claim ask. */
import { t } from '@app/i18n'
import type { FieldOption, FormField } from '@app/services/formTypes'

import { APPLIANCES, BRANDS, COSTS, UNITS } from './catalogue'

/** The distributor's codes for its reasons. */
export const REASONS = {
  VOLTAGE_FLUCTUATION: 'RE17-RECLAMOS POR FLUCTUACIÓN DE VOLTAJE',
  DAMAGE: 'RE16-RECLAMOS POR DAÑOS A EQUIPOS',
  POWER_OUTAGE: 'RE15-INTERRUPCIONES O APAGONES',
} as const

/**
 * Used as both id and key of the field. The screen finds the chosen reason through this same
 * constant, so the two can't drift apart.
 */
export const REASON_KEY = 'motivo_reclamo'
/**
 * The date range check reads both dates by these keys, behind the prefix "id", as in
 * idevento_desde. Changing a key here means changing the validation and its test.
 */
export const START_KEY = 'evento_desde'
export const END_KEY = 'evento_hasta'
/**
 * The screen stores the list of appliances under this key, and APPLIANCES_FIELDS declares it, so
 * that the value and its field are sent under one name.
 */
export const APPLIANCES_KEY = 'artefactos'

/**
 * Applied twice to a description: as the limit of the text area and as a normalizer on what is
 * typed.
 */
const DESCRIPTION_LENGTH = 150

/**
 * Leaves out what field fills in itself. The question is spread last there, so without this Omit
 * it could replace the id, key or type.
 */
type Question = Omit<FormField, 'id' | 'key' | 'type'>

/** Keys are unique among the steps, so they name the values too. */
const field = (key: string, type: string, question: Question): FormField => ({
  id: key,
  key,
  type: `Fields::${type}`,
  ...question,
})

/**
 * The name is shown and the value is stored. The id follows the value, so values must be unique
 * within a list, while names may be translated.
 */
const option = (name: string, value = name): FieldOption => ({ id: value, name, value })
/**
 * The arrow matters: passing option straight to map would hand it the index as its second
 * argument, and the values would become 0, 1, 2 instead of the names.
 */
const options = (names: readonly string[]) => names.map((name) => option(name))

/** "1" to "9", and "10+" for any more. */
export const generateRangeOptions = (from: number, to: number): FieldOption[] =>
  options([...Array.from({ length: to - from }, (_, index) => String(from + index)), `${to}+`])

const rule = (name: string, params = {}) => ({ name, params })
/**
 * The second argument is the name of the rule for spaces, which differs between the description
 * and the short texts.
 */
const clean = (length: number, spaces: string) => [
  rule('maxLength', { length }),
  rule(spaces),
  rule('noEmojis'),
]

/**
 * Both lists that use it get the same key. The values of all steps are merged into one object when
 * sending, so if one claim held both lists, the later text would replace the earlier.
 */
const description = (title: string) =>
  field('descripcion_reclamo', 'TextArea', {
    title,
    required: true,
    configuration: { maxLength: DESCRIPTION_LENGTH },
    field_normalizers: clean(DESCRIPTION_LENGTH, 'noInitialSpace'),
  })

/**
 * The options pair a translated title with a fixed code. The screen reads the code to choose the
 * steps, so the translation can change without affecting the path.
 */
export const REASON_FIELDS = [
  field(REASON_KEY, 'Select', {
    title: t('TensionLevels:reasonClaimSelectLabel'),
    required: true,
    field_options: [
      option(t('TensionLevels:voltageFluctuationTitle'), REASONS.VOLTAGE_FLUCTUATION),
      option(t('TensionLevels:damageTitle'), REASONS.DAMAGE),
      option(t('TensionLevels:powerOutageTitle'), REASONS.POWER_OUTAGE),
    ],
  }),
]

export const EVENT_DATE_FIELDS = [
  field(START_KEY, 'Date', { title: t('TensionLevels:eventDateStart'), required: true }),
  field(END_KEY, 'Date', { title: t('TensionLevels:eventDateEnd'), required: true }),
]

/**
 * generateRangeOptions(0, 11) gives "0" to "10" and then "11+", twelve options in all. The
 * branches pass a value of their own because what is stored differs from the name shown; the yes
 * or no of the meter stores the name itself.
 */
export const CLAIM_FIELDS = [
  ...EVENT_DATE_FIELDS,
  field('cantidad_apagones', 'Select', {
    title: t('TensionLevels:customClaimOutageQuantity'),
    required: true,
    field_options: generateRangeOptions(0, 11),
  }),
  field('medidor_encerrado', 'Select', {
    title: t('TensionLevels:customClaimMeterSealed'),
    field_options: options(['NO', 'SI']),
  }),
  field('sucursal_respuesta', 'Select', {
    title: t('TensionLevels:customClaimBranchResponse'),
    required: true,
    field_options: [
      option('LA DOÑA', 'la_doña'),
      option('LOS PUEBLOS', 'los_pueblos'),
      option('LOS ANDES', 'los_andes'),
      option('COLON', 'colon'),
      option('PLAZA TOLEDANO', 'plaza_toledano'),
      option('SABANITAS', 'sabanitas'),
      option('CHEPO', 'chepo'),
      option('BETANIA', 'betania'),
      option('PACORA', 'pacora'),
      option('VILLA LUCRE', 'villa_lucre'),
    ],
  }),
  description(t('TensionLevels:customClaimDescription')),
]

/**
 * The same two date keys also open CLAIM_FIELDS through EVENT_DATE_FIELDS, whereas this list holds
 * the description alone.
 */
export const DESCRIPTION_FIELDS = [description(t('TensionLevels:damageDateAppointmentDescription'))]

/** Names the list of appliances in what is sent. */
export const APPLIANCES_FIELDS = [field(APPLIANCES_KEY, 'ViewTable', {})]

/**
 * Describes one appliance; the screen hands the list to DamagedAppliancesField, which asks for it.
 * Only the type is required, and its key is repeated in the screen's CARD_ROWS. For the year, the
 * normalizers limit what can be typed to four digits, and the validation then rejects a year above
 * the current one, which is read when the module loads.
 */
export const APPLIANCE_FIELDS = [
  field('tipo_electrodomestico', 'Select', {
    title: t('TensionLevels:damagedAppliancesApplianceType'),
    required: true,
    field_options: options(APPLIANCES),
  }),
  field('marca', 'Select', {
    title: t('TensionLevels:damagedAppliancesApplianceBrand'),
    field_options: options(BRANDS),
  }),
  field('modelo', 'Text', {
    title: t('TensionLevels:damagedAppliancesApplianceModel'),
    field_normalizers: clean(14, 'noConsecutiveSpaces'),
  }),
  field('serie', 'Text', {
    title: t('TensionLevels:damagedAppliancesApplianceSerial'),
    field_normalizers: clean(18, 'noConsecutiveSpaces'),
  }),
  field('cantidad_unidades', 'Select', {
    title: t('TensionLevels:damagedAppliancesApplianceQuantity'),
    field_options: generateRangeOptions(1, 10),
  }),
  field('unidad_artefacto', 'Select', {
    title: t('TensionLevels:damagedAppliancesApplianceUnit'),
    field_options: options(UNITS),
  }),
  field('año_artefacto', 'Text', {
    title: t('TensionLevels:damagedAppliancesApplianceYear'),
    field_normalizers: [rule('onlyNumbers'), rule('maxLength', { length: 4 })],
    field_validations: [
      rule('maxNum', { max: new Date().getFullYear(), errorMessage: t('Forms:invalidFormat') }),
    ],
  }),
  field('costo_artefacto', 'Select', {
    title: t('TensionLevels:damagedAppliancesApplianceCost'),
    field_options: options(COSTS),
  }),
]
