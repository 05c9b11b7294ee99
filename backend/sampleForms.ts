/** The forms that the sample distributor offers, and what the sample customer has filed with them. */
import type { FieldOption, FormField } from '../forms-engine/types'
import type { Calendar } from './dates'
import { CASA, LOCAL } from './sampleAccounts'
import { WORKS_FIELDS } from './sampleWorksForm'

/**
 * The intersection makes these five properties mandatory, whatever FormField says about them. The
 * helper fields() fills in four of them and leaves the title to the form; WORKS_FIELDS brings its
 * own numbers.
 */
export type BackendField = FormField & {
  /**
   * Conditions refer to a field by this number, so moving a field can break them. fields() counts
   * from ten times the form's id plus one: form 101 gets 1011, 1012, 1013 and 1014. The number
   * identifies a field within its form, not across forms, as 202 and 203 both start at 2021.
   */
  id: number
  title: string
  order: number
  suborder: number
  /**
   * The step of the form that the field is on, counted from 1. fields() puts a field on 1 unless
   * it brings another number, as the email and the checkbox of form 201 do with 2.
   */
  section: number
}

/**
 * The type carries a prefix here, as in 'Forms::Claim', while categories and responses write the
 * same kind as 'claim', so comparing them takes a conversion.
 */
export type BackendForm = {
  id: number
  code: string
  name: string
  type: 'Forms::Claim' | 'Forms::Procedure' | 'Forms::Complaint' | 'Forms::Inquiry'
  /**
   * False out of form(); the new supply form, 231, switches it on by spreading that result and
   * setting the flag afterwards.
   */
  user_form: boolean
  custom: boolean
  favorite: boolean
  reiterable: boolean
  /**
   * The id of an entry in CATEGORIES, or 0 for a form that belongs to none, as with 231, 407 and
   * 408. The type accepts any number, so a new form needs an id that exists there.
   */
  form_category_id: number
  brief_description: string
  detailed_description?: string
  /**
   * Can be an empty list, as in form 408, so a reader must not count on a first field.
   */
  fields: BackendField[]
  /** A claim about the supply itself. */
  technical?: boolean
}

/**
 * Repeats the name and kind of its form as plain values, so renaming a form in sampleForms leaves
 * the responses as they were until they are edited too.
 */
export type BackendResponse = {
  id: number
  account_id?: number
  form_id: number
  form_name: string
  form_type: string
  form_category_name?: string
  form_technical: boolean
  external_id: string
  status: string
  /**
   * Can't be worked out from the status alone: 'finished' reads 'Resuelto' on claim 6990 and
   * 'Finalizado' on procedure 3200. Set the two together.
   */
  status_label: string
  cancellable: boolean
  /**
   * The response's own flag, not a copy of the form's: form 102 is reiterable, while its finished
   * response 6990 is not.
   */
  reiterable: boolean
  reiteration_count: number
  created_at: string
  started_at: string
  /**
   * Don't infer one date from another: pending 7001 has just an expected completion, and finished
   * 3200 has a completion without an attended_at.
   */
  attended_at?: string
  completion_at?: string
  expected_completion_at?: string
  created_by: string
  /**
   * The value is either plain text, as in 6990, or a list of further name and value pairs under a
   * heading, as in 7001, so a reader has to tell the two apart.
   */
  field_details: { name: string; value: unknown }[]
  /**
   * Keyed by the field's key and holding the option's value, not its label: 'sin_luz' for what
   * field_details shows as 'No tengo luz'.
   */
  input_values: Record<string, unknown>
  /**
   * Uses the same keys as input_values: in 3301, documento holds the given number there and the
   * objection to it here.
   */
  output_values: Record<string, unknown>
}

/**
 * Ids count up from firstId and order from 1, so options(10, ...) with three names gives ids 10,
 * 11 and 12. Conditions list these ids and not the values, so inserting an option shifts the
 * numbers that they rely on.
 */
const options = (firstId: number, ...names: [name: string, value: string][]): FieldOption[] =>
  names.map(([name, value], index) => ({ id: firstId + index, name, value, order: index + 1 }))

/** Fields in the order in which they are given; each has a row of its own. */
const fields = (
  formId: number,
  ...list: (Pick<BackendField, 'key' | 'type' | 'title'> & Partial<BackendField>)[]
): BackendField[] =>
  list.map((field, index) => ({
    id: formId * 10 + index + 1,
    order: index + 1,
    suborder: 1,
    section: 1,
    ...field,
    type: `Fields::${field.type}`,
  }))

/**
 * The type of more leaves out the three flags, which start as false. A form that needs one spreads
 * the result into a new object and sets the flag after it; set before the spread, it would be
 * overwritten with false.
 */
const form = (
  id: number,
  more: Omit<BackendForm, 'id' | 'user_form' | 'custom' | 'favorite'>,
): BackendForm => ({
  id,
  user_form: false,
  custom: false,
  favorite: false,
  ...more,
})

/**
 * A base that forms spread and then adjust: form 202 gives it the key 'motivo' and another title.
 * The type lacks 'Fields::' because fields() adds it; written here, it would end up as
 * 'Fields::Fields::TextArea'. The spread is shallow, so the forms share one configuration object,
 * and a form with another limit must bring a whole new one.
 */
const DESCRIPTION = {
  key: 'detalle',
  type: 'TextArea',
  title: 'Contanos más',
  placeholder: 'Escribí acá los detalles que nos ayuden',
  configuration: { maxLength: 500 },
}
/**
 * Needs no spread where it is used, since fields() copies it and puts the id and order on the
 * copy: the same constant becomes field 1014 in form 101 and 1034 in form 103.
 */
const PHOTOS = {
  key: 'fotos',
  type: 'AttachmentList',
  title: 'Fotos (opcional)',
  configuration: {
    max_files: 3,
    accepted_file_types: ['.jpg', '.jpeg', '.png', '.pdf'],
    enable_camera: true,
    enable_gallery: true,
  },
}
/**
 * Builds one entry for field_validations. In the CBU field a min of 22 meets a maxLength of 22,
 * which leaves 22 characters as the one length that fits both.
 */
const longEnough = (min: number, errorMessage: string) => ({
  name: 'minLength',
  params: { min, errorMessage },
})

/**
 * Forms point here by id through form_category_id. The order starts again at 1 within each
 * forms_type, so it ranks a category among those of its own kind: 11, 21, 31 and 41 all have order
 * 1.
 */
export const CATEGORIES = [
  { id: 11, order: 1, name: 'Problemas con el suministro', forms_type: 'claim', code: 'suministro' },
  { id: 12, order: 2, name: 'Vía pública', forms_type: 'claim', code: 'via_publica' },
  { id: 21, order: 1, name: 'Titularidad y datos', forms_type: 'procedure', code: 'titularidad' },
  { id: 22, order: 2, name: 'Formas de pago', forms_type: 'procedure', code: 'pagos' },
  { id: 23, order: 3, name: 'Obras', forms_type: 'procedure', code: 'obras' },
  { id: 31, order: 1, name: 'Denuncias', forms_type: 'complaint', code: 'denuncias' },
  { id: 41, order: 1, name: 'Consultas', forms_type: 'inquiry', code: 'consultas' },
]

/**
 * Each call builds new form objects, but constants such as WORKS_FIELDS are shared between calls,
 * so treat their contents as read-only. In form 101 the details field depends on two numbers:
 * parent 1011 is the form's first field, and option 3 is the third of options(1, ...), 'Otro'.
 * Putting a field before the first one, or an option before 'Otro', means changing those numbers
 * too.
 */
export const sampleForms = (): BackendForm[] => [
  form(101, {
    code: 'reclamo_sin_luz',
    name: 'Estoy sin luz',
    type: 'Forms::Claim',
    form_category_id: 11,
    reiterable: true,
    technical: true,
    brief_description: 'Falta de suministro en tu domicilio',
    fields: fields(
      101,
      {
        key: 'ALTA_RECLAMO_PROBLEMA',
        type: 'Select',
        title: '¿Qué sucede?',
        required: true,
        field_options: options(
          1,
          ['No tengo luz', 'sin_luz'],
          ['Tengo luz en una parte de la casa', 'parcial'],
          ['Otro', 'otro'],
        ),
      },
      {
        ...DESCRIPTION,
        required: true,
        visibility_parent_field_key_id: 1011,
        visibility_parent_field_option_values: [3],
      },
      {
        key: 'vecinos',
        type: 'Radio',
        title: '¿Tus vecinos tienen luz?',
        required: true,
        field_options: options(10, ['Sí', 'si'], ['No', 'no'], ['No lo sé', 'no_se']),
      },
      PHOTOS,
    ),
  }),
  form(102, {
    code: 'reclamo_tension',
    name: 'La luz sube y baja',
    type: 'Forms::Claim',
    form_category_id: 11,
    reiterable: true,
    technical: true,
    brief_description: 'Tensión baja, alta o inestable',
    fields: fields(
      102,
      {
        key: 'ALTA_RECLAMO_PROBLEMA',
        type: 'Radio',
        title: '¿Qué notás?',
        required: true,
        field_options: options(20, ['Baja tensión', 'baja'], ['Alta tensión', 'alta'], ['Varía', 'varia']),
      },
      { key: 'desde', type: 'Date', title: '¿Desde cuándo?', required: true },
      DESCRIPTION,
    ),
  }),
  form(103, {
    code: 'reclamo_via_publica',
    name: 'Poste o cable en mal estado',
    type: 'Forms::Claim',
    form_category_id: 12,
    reiterable: false,
    technical: true,
    brief_description: 'Instalaciones que pueden ser peligrosas',
    detailed_description:
      'Si hay **cables caídos**, no los toques ni te acerques. Si hay personas en peligro, llamá al 911.',
    fields: fields(
      103,
      {
        key: 'lugar',
        type: 'Text',
        title: '¿Dónde está?',
        placeholder: 'Calle y altura, o una esquina',
        required: true,
        field_validations: [longEnough(5, 'Escribí la calle y la altura')],
      },
      {
        key: 'ubicacion',
        type: 'Map',
        title: 'Marcalo en el mapa',
        description: 'ubicacion_direccion',
        configuration: {
          address_components: {
            latitude: 'latitud',
            longitude: 'longitud',
            formatted_address: 'direccion',
          },
        },
      },
      { ...DESCRIPTION, required: true },
      PHOTOS,
    ),
  }),
  form(201, {
    code: 'cambio_titularidad',
    name: 'Cambio de titularidad',
    type: 'Forms::Procedure',
    form_category_id: 21,
    reiterable: false,
    brief_description: 'Poné el servicio a tu nombre',
    fields: fields(
      201,
      { key: 'nombre', type: 'Text', title: 'Nombre y apellido', required: true },
      { key: 'documento', type: 'Number', title: 'DNI', required: true },
      { key: 'email', type: 'Email', title: 'Email', required: true, section: 2 },
      {
        key: 'acepta',
        type: 'Checkbox',
        title: 'Declaro que los datos son verdaderos',
        required: true,
        section: 2,
      },
    ),
  }),
  form(202, {
    code: 'baja_servicio',
    name: 'Baja del servicio',
    type: 'Forms::Procedure',
    form_category_id: 21,
    reiterable: false,
    brief_description: 'Dejá de recibir el suministro en una dirección',
    fields: fields(
      202,
      { key: 'fecha', type: 'Date', title: '¿Desde qué día?', required: true },
      { ...DESCRIPTION, key: 'motivo', title: 'Motivo', required: true },
    ),
  }),
  form(203, {
    code: 'conexion_obra',
    name: 'Conexión de obra',
    type: 'Forms::Procedure',
    form_category_id: 23,
    reiterable: false,
    brief_description: 'Electricidad mientras construís',
    fields: WORKS_FIELDS,
  }),
  form(221, {
    code: 'automatic_debit_adherence',
    name: 'Adhesión al débito automático',
    type: 'Forms::Procedure',
    form_category_id: 22,
    reiterable: false,
    brief_description: 'Pagá tus facturas sin acordarte',
    fields: fields(
      221,
      {
        key: 'cbu',
        type: 'Number',
        title: 'CBU de tu cuenta bancaria',
        placeholder: '22 números',
        required: true,
        field_validations: [longEnough(22, 'El CBU tiene 22 números')],
        configuration: { maxLength: 22 },
      },
      { key: 'titular', type: 'Text', title: 'Titular de la cuenta bancaria', required: true },
    ),
  }),
  {
    ...form(231, {
      code: 'nuevo_suministro',
      name: 'Solicitud de nuevo suministro',
      type: 'Forms::Procedure',
      form_category_id: 0,
      reiterable: false,
      brief_description: '',
      fields: fields(
        231,
        { key: 'domicilio', type: 'Text', title: 'Dirección del nuevo suministro', required: true },
        { ...DESCRIPTION, title: 'Aclaraciones' },
      ),
    }),
    user_form: true,
  },
  form(301, {
    code: 'denuncia_conexion',
    name: 'Conexión irregular',
    type: 'Forms::Complaint',
    form_category_id: 31,
    reiterable: false,
    brief_description: 'Avisanos de una conexión clandestina',
    fields: fields(
      301,
      { key: 'lugar', type: 'Text', title: '¿Dónde?', required: true },
      { ...DESCRIPTION, required: true },
    ),
  }),
  ...[
    { id: 401, code: 'consulta_cortes_programados', name: 'Cortes programados' },
    { id: 402, code: 'consulta_corte_programado', name: 'Cortes en una fecha' },
    { id: 403, code: 'corte_futuro', name: 'Próximo corte' },
    { id: 404, code: 'consulta_tarifa_social', name: 'Tarifa social' },
  ].map(({ id, code, name }) =>
    form(id, {
      code,
      name,
      type: 'Forms::Inquiry',
      form_category_id: 41,
      reiterable: false,
      brief_description: '',
      fields: fields(id, { key: 'fecha', type: 'Date', title: '¿Para qué día?' }),
    }),
  ),
  // In no category: only distributors with screens of the app's own for them offer these.
  {
    ...form(408, {
      code: 'form_123123',
      name: 'Reclamo por una factura',
      type: 'Forms::Claim',
      form_category_id: 0,
      reiterable: false,
      brief_description: 'Importes, cargos o consumo facturado',
      fields: [],
    }),
    custom: true,
  },
  {
    ...form(407, {
      code: 'form_992',
      name: 'Niveles de tensión',
      type: 'Forms::Claim',
      form_category_id: 0,
      reiterable: false,
      technical: true,
      brief_description: 'Fluctuaciones, apagones y equipos dañados',
      fields: fields(
        407,
        { key: 'motivo_reclamo', type: 'Select', title: 'Motivo', required: true },
        { key: 'evento_desde', type: 'Date', title: 'Desde', required: true },
        { key: 'evento_hasta', type: 'Date', title: 'Hasta', required: true },
        { key: 'cantidad_apagones', type: 'Select', title: 'Apagones' },
        { key: 'medidor_encerrado', type: 'Select', title: 'Medidor encerrado' },
        { key: 'sucursal_respuesta', type: 'Select', title: 'Sucursal' },
        { key: 'artefactos', type: 'ViewTable', title: 'Equipos dañados' },
        { key: 'descripcion_reclamo', type: 'TextArea', title: 'Descripción', required: true },
      ),
    }),
    custom: true,
  },
]

/**
 * days counts backwards: 41 goes to the calendar as -41, and created_at and started_at both get
 * 09:20 of that day. more is spread last, so what a response sets wins over the defaults, the
 * external_id made from its id included.
 */
const response = (
  calendar: Calendar,
  days: number,
  more: Partial<BackendResponse> &
    Pick<BackendResponse, 'id' | 'form_id' | 'form_name' | 'form_type' | 'status' | 'status_label'>,
): BackendResponse => ({
  external_id: String(more.id),
  form_technical: false,
  cancellable: false,
  reiterable: false,
  reiteration_count: 0,
  created_at: calendar.moment(-days, '09:20:00'),
  started_at: calendar.moment(-days, '09:20:00'),
  created_by: 'LUCÍA FERREYRA',
  field_details: [],
  input_values: {},
  output_values: {},
  ...more,
})

/**
 * Dates are relative to the calendar passed in, so the samples keep their age: 6990 was created 41
 * days back and completed 40 days back, the day after. The form ids, form names and keys of
 * input_values have to be kept in step with sampleForms by hand, since no code links them.
 */
export const sampleResponses = (calendar: Calendar): BackendResponse[] => [
  response(calendar, 0, {
    id: 7001,
    account_id: LOCAL,
    form_id: 101,
    form_name: 'Estoy sin luz',
    form_type: 'claim',
    form_technical: true,
    status: 'pending',
    status_label: 'Pendiente',
    reiterable: true,
    cancellable: true,
    expected_completion_at: calendar.moment(0, '18:30:00'),
    field_details: [
      {
        name: 'Reclamo',
        value: [
          { name: '¿Qué sucede?', value: 'No tengo luz' },
          { name: '¿Tus vecinos tienen luz?', value: 'No' },
        ],
      },
    ],
    input_values: { ALTA_RECLAMO_PROBLEMA: 'sin_luz', vecinos: 'no' },
  }),
  response(calendar, 41, {
    id: 6990,
    account_id: LOCAL,
    form_id: 102,
    form_name: 'La luz sube y baja',
    form_type: 'claim',
    form_technical: true,
    status: 'finished',
    status_label: 'Resuelto',
    attended_at: calendar.moment(-40, '16:05:00'),
    completion_at: calendar.moment(-40, '16:05:00'),
    field_details: [{ name: '¿Qué notás?', value: 'Baja tensión' }],
    input_values: { ALTA_RECLAMO_PROBLEMA: 'baja' },
  }),
  response(calendar, 6, {
    id: 3301,
    account_id: CASA,
    form_id: 201,
    form_name: 'Cambio de titularidad',
    form_type: 'procedure',
    status: 'observed',
    status_label: 'Con observaciones',
    cancellable: true,
    attended_at: calendar.moment(-2, '11:40:00'),
    input_values: { nombre: 'Lucía Ferreyra', documento: '28456123' },
    output_values: { documento: 'El número no coincide con el documento que enviaste.' },
  }),
  response(calendar, 95, {
    id: 3200,
    account_id: CASA,
    form_id: 202,
    form_name: 'Baja del servicio',
    form_type: 'procedure',
    status: 'finished',
    status_label: 'Finalizado',
    completion_at: calendar.moment(-80, '10:00:00'),
    input_values: { motivo: 'Mudanza' },
  }),
]
