/**
 * The one sample form that has every kind of field, and every setting that a field can have: the connection of a
 * building site. Whoever changes the forms tries it here first.
 */
import type { FieldOption, FormField } from '../forms-engine/types'

/**
 * The id is left out because numbered() assigns it, and the types below go without their
 * 'Fields::' prefix for the same reason. title is added back as a mandatory plain string.
 */
type Sample = Omit<FormField, 'id' | 'title'> & { title: string }

/**
 * Needs the xmlns, because an SVG loaded as an image on its own isn't drawn without it.
 */
const SQUARE =
  '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" fill="#bbb"/></svg>'
/**
 * The encoding matters for the '#' in the colour: left as it is, it would end the data and start a
 * URL fragment. Being inline, the picture needs no network request.
 */
const EXAMPLE = `data:image/svg+xml,${encodeURIComponent(SQUARE)}`

/**
 * The value is the name in lower case with accents and spaces kept, so 'Trifásica' gives
 * 'trifásica' and 'La Colina' gives 'la colina'. A default_value has to be written that way to
 * match. Ids count up from firstId, and conditions name those ids, not the values.
 */
const choices = (firstId: number, ...names: string[]): FieldOption[] =>
  names.map((name, index) => ({ id: firstId + index, name, value: name.toLowerCase(), order: index + 1 }))

/**
 * An option that is a point on a map. The value is the name unchanged, unlike in choices(), and
 * the latitude comes before the longitude.
 */
const site = (id: number, name: string, latitude: number, longitude: number): FieldOption => ({
  id,
  name,
  value: name,
  configuration: { coordinates: { latitude, longitude } },
})

/**
 * First step, ids 2021 to 2031. potencia is ninth, and the 9 in its '$potencia_9' matches that
 * order; a field added above would make it tenth while the condition's text stayed the same. The
 * phones show three setups: a minimum length, a split over the child keys area and numero, and
 * '+54' with the area code switched off. Each date pairs its mask with what is picked: a full day
 * for inicio, a month and year for fin.
 */
const ABOUT: Sample[] = [
  {
    key: 'aviso',
    type: 'Label',
    title: 'Lo que ya sabemos de tu obra **no se puede cambiar**.',
    labelProps: { colorTheme: 'gray', ignorePadding: true },
  },
  {
    key: 'requisitos',
    type: 'Url',
    title: 'Ver [requisitos] (PDF)',
    description: 'https://example.com/mis requisitos.pdf',
  },
  {
    key: 'titular',
    type: 'Text',
    title: 'Nombre del titular',
    placeholder: 'Como figura en el documento',
    tooltip: 'La factura sale a este nombre',
    required: true,
    required_message: 'Escribí el nombre del titular',
    configuration: {
      autoCapitalize: 'words',
      helpText: 'Sin abreviaturas',
      maxLength: 40,
      tooltipProps: { labelProps: { variant: 'small' } },
    },
    // The second one can't be read, and is left out.
    field_normalizers: [
      { name: 'onlyLettersAndSpaces' },
      { name: 'normalizeByRegex', params: { regex: '(' } },
    ],
  },
  {
    key: 'cuit',
    type: 'IdCode',
    title: 'CUIT del titular',
    required: true,
    default_value: '27-28456123-1',
    configuration: { disable_document: true },
    field_validations: [{ name: 'cuitFormat', params: { errorMessage: 'El CUIT no existe' } }],
  },
  { key: 'email', type: 'Email', title: 'Email', required: true },
  {
    key: 'telefono',
    type: 'Phone',
    title: 'Teléfono',
    required: true,
    configuration: { minLength: 10, helpText: 'Te avisamos el día antes' },
  },
  { key: 'obrador', type: 'Phone', title: 'Teléfono del obrador', child_keys: ['area', 'numero'] },
  {
    key: 'guardia',
    type: 'Phone',
    title: 'Teléfono de guardia',
    configuration: { areaCode: false, countryCode: '+54' },
  },
  {
    key: 'potencia',
    type: 'Number',
    title: 'Potencia en kW',
    required: true,
    logic_evaluation: '$potencia_9 <= 50',
    logic_evaluation_error_message: 'Desde 50 kW pedila en una oficina',
  },
  {
    key: 'inicio',
    type: 'Date',
    title: 'Inicio de la obra',
    required: true,
    configuration: {
      date_mask: 'YYYY-MM-DD',
      customDateValidations: {
        avoidSameOrBeforeDates: { active: true, errorMessage: 'Elegí un día que todavía no pasó' },
      },
    },
  },
  {
    key: 'fin',
    type: 'Date',
    title: 'Mes en que termina',
    configuration: { monthYearFormat: true, date_mask: 'YYYY-MM' },
  },
]

/**
 * Second step, ids 2041 to 2052. Its conditions rest on these numbers: 2041 is destino, whose
 * options are 1 to 3, so 'Local' (2) brings up rubro and 'Reforma' (3) the link to another form.
 * 2050 is urgente, and switching it on brings up motivo. The barrio options name 10, the id of
 * 'Quilmes' in localidad, as their parent. A field or option inserted above any of these means
 * renumbering the conditions.
 */
const CHOICES: Sample[] = [
  {
    key: 'destino',
    type: 'Radio',
    title: '¿Qué se construye?',
    required: true,
    field_options: choices(1, 'Vivienda', 'Local', 'Reforma'),
  },
  {
    key: 'tension',
    type: 'Radio',
    title: 'Tensión',
    configuration: { ignoreTitle: true },
    field_options: choices(5, 'Baja tensión', 'Media tensión'),
  },
  {
    key: 'otro_tramite',
    type: 'FormLink',
    title: 'Para una reforma alcanza con el cambio de potencia.',
    description: 'baja_servicio',
    configuration: { form_name: 'Baja del servicio' },
    visibility_parent_field_key_id: 2041,
    visibility_parent_field_option_values: [3],
  },
  {
    key: 'localidad',
    type: 'Select',
    title: 'Localidad',
    required: true,
    field_options: choices(10, 'Quilmes', 'Bernal'),
  },
  {
    key: 'barrio',
    type: 'AutoComplete',
    title: 'Barrio',
    required: true,
    // Only one of the towns has any.
    field_options: choices(20, 'La Colina', 'Iriarte').map((option) => ({
      ...option,
      parent_field_option_ids: [10],
    })),
  },
  {
    key: 'usos',
    type: 'Select',
    title: '¿Qué vas a conectar?',
    placeholder: 'Elegí todo lo que haga falta',
    configuration: { multiple: true },
    field_options: choices(30, 'Hormigonera', 'Montacargas', 'Iluminación'),
  },
  {
    key: 'incluye',
    type: 'Checklist',
    title: 'Incluye',
    read_only: true,
    default_value: ['medidor', 'caja'],
    field_options: choices(40, 'Medidor', 'Caja', 'Poste'),
  },
  {
    key: 'fases',
    type: 'ImageRadio',
    title: 'Conexión',
    disabled: true,
    default_value: 'trifásica',
    field_options: choices(50, 'Monofásica', 'Trifásica'),
  },
  {
    key: 'rubro',
    type: 'Text',
    title: 'Rubro del local',
    required: true,
    visibility_parent_field_key_id: 2041,
    visibility_parent_field_option_values: [2],
  },
  { key: 'urgente', type: 'Switch', title: 'Es urgente' },
  {
    key: 'motivo',
    type: 'TextArea',
    title: '¿Por qué?',
    configuration: { maxLength: 200 },
    visibility_toggleable_field_id: 2050,
    visibility_toggleable_field_value: true,
  },
  {
    key: 'claridad',
    type: 'Rating',
    title: '¿Se entiende este formulario?',
    configuration: { variant: 'faces', helpTextStart: 'Poco', helpTextEnd: 'Mucho' },
    field_options: choices(60, '1', '2', '3', '4', '5'),
  },
]

/**
 * Third step, ids 2061 to 2066. The two maps differ: lugar names the keys for latitude, longitude
 * and address, while oficina offers two given points to choose from. In cuenta, the expression
 * '^011' fits numbers that start with 011 and goes with one bank's name. Both card fields repeat
 * the same bin and message, so change them together. tarjeta spells its setting childKeys where
 * obrador has child_keys; these are property names, so don't even them out.
 */
const PLACE_AND_PAYMENT: Sample[] = [
  {
    key: 'lugar',
    type: 'Map',
    title: '¿Dónde está la obra?',
    required: true,
    description: 'lugar_texto',
    configuration: {
      address_components: { latitude: 'latitud', longitude: 'longitud', formatted_address: 'direccion' },
    },
  },
  {
    key: 'oficina',
    type: 'Map',
    title: '¿Dónde retirás la llave?',
    field_options: [site(70, 'Centro', -34.7203, -58.2546), site(71, 'Oeste', -34.7591, -58.2789)],
  },
  {
    key: 'cuenta',
    type: 'CBU',
    title: 'CBU para la devolución del depósito',
    required: true,
    configuration: {
      cbu_entity_key: 'banco',
      cbu_number_key: 'cbu',
      entities: [{ expression: '^011', entity_name: 'Banco de la Nación Argentina' }],
    },
  },
  {
    key: 'tarjeta',
    type: 'AnimatedCreditCard',
    title: 'Tarjeta para el depósito',
    required: true,
    childKeys: ['pan', 'titular', 'codigo', 'mes', 'anio', 'vencimiento'],
    configuration: { invalid_bins: ['377798'], error_message: 'Con esta tarjeta no se puede' },
  },
  {
    key: 'beneficios',
    type: 'CreditCard',
    title: 'Tarjeta de beneficios',
    required: true,
    configuration: { invalid_bins: ['377798'], error_message: 'Con esta tarjeta no se puede' },
  },
  {
    key: 'clave',
    type: 'Password',
    title: 'Clave para el obrador',
    required: true,
    field_validations: [
      {
        name: 'passwordValidations',
        params: { passMinLength: 6, passMaxLength: 12, requireNumberLetter: true },
      },
    ],
  },
]

/**
 * Last step, ids 2081 to 2090. In costos, the rows of data use the keys given in columns, so a
 * column key that is renamed has to be renamed in the rows too. permiso keeps its child_keys
 * inside configuration, unlike obrador in the first step, and maps url, type and thumbnail_url to
 * names of its own. canal is hidden, so its value comes from the default 'app' and not from
 * typing.
 */
const PAPERS: Sample[] = [
  {
    key: 'plano',
    type: 'Pdf',
    title: 'Plano',
    required: true,
    feedback_message: 'Con la firma del profesional',
  },
  { key: 'frente', type: 'Image', title: 'Foto del frente' },
  {
    key: 'permiso',
    type: 'Attachment',
    title: 'Permiso municipal',
    configuration: { child_keys: { url: 'archivo', type: 'formato', thumbnail_url: 'miniatura' } },
  },
  {
    key: 'fotos',
    type: 'AttachmentList',
    title: 'Fotos del lugar',
    required: true,
    configuration: {
      accepted_file_types: ['.jpg', '.jpeg', '.png'],
      enable_camera: true,
      enable_files: true,
      enable_gallery: true,
      help_text: 'Que se vea el pilar',
      max_file_size: 5_000_000,
      max_files: 3,
    },
  },
  {
    key: 'ejemplo',
    type: 'ImageLabel',
    title: 'Así tiene que verse',
    image_url: EXAMPLE,
    configuration: { resize_mode: 'center', ignore_title: false },
  },
  {
    key: 'costos',
    type: 'ViewTable',
    title: 'Costos',
    default_value: {
      columns: [
        { key: 'concepto', name: 'Concepto' },
        { key: 'importe', name: 'Importe' },
      ],
      data: [{ concepto: 'Depósito', importe: '$45.000,00' }],
    },
  },
  {
    key: 'plazo',
    type: 'StatusLabel',
    title: 'Demora unos diez días',
    default_value: 'Vas a ver el avance en tus trámites.',
    configuration: { type: 'info' },
    properties: {
      secondary_destination: 'offices',
      secondary_destination_props: { secondaryActionText: 'Ver oficinas' },
    },
  },
  {
    key: 'acepta',
    type: 'Checkbox',
    title: 'Acepto las condiciones',
    required: true,
    configuration: {
      label: 'Leí y acepto las condiciones',
      action: { label: 'Ver condiciones', route: 'offices' },
    },
  },
  { key: 'borrador', type: 'Text', title: 'Notas para vos (no se envían)', auxiliary: true },
  { key: 'canal', type: 'Text', title: 'Canal', hidden: true, default_value: 'app' },
]

/** The first one of each step has the number that conditions name: 2021, 2041, 2061 and 2081. */
const numbered = (section: number, firstId: number, fields: Sample[]) =>
  fields.map((field, index) => ({
    ...field,
    id: firstId + index,
    type: `Fields::${field.type}`,
    order: index + 1,
    suborder: 1,
    section,
  }))

/**
 * The lists become sections 1 to 4, each starting 20 ids after the one before. ABOUT uses 11 of
 * its 20 and CHOICES 12; a twenty-first field would take the first id of the next step. numbered()
 * sets id, type, order and section after the spread, so a field can't choose its own, whereas
 * fields() in the other forms lets it. The array is built once, when the module loads, and form
 * 203 hands out that same array on every call, so a change made to it would show up in later
 * calls.
 */
export const WORKS_FIELDS = [
  ...numbered(1, 2021, ABOUT),
  ...numbered(2, 2041, CHOICES),
  ...numbered(3, 2061, PLACE_AND_PAYMENT),
  ...numbered(4, 2081, PAPERS),
]
