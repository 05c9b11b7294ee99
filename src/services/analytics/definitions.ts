/** Which vendors get which event, and under which name and category. */
import { nameEventsMapper, analyticsEvents, type AnalyticsEventKey } from './events'
import { GOOGLE_ANALYTICS, MIXPANEL, orvelStaticData, ORVEL } from './vendors'

/** One event's part for each vendor; what a call gives is laid over it. */
export type AnalyticsEventDefinition = {
  /**
   * Provider is set only by the sign-up definition, and event_category is left out for groups that
   * name no Mixpanel category.
   */
  [MIXPANEL]?: { name: string; event_category?: string; Provider?: string }
  /**
   * Unlike Mixpanel's part, this one requires a category and a data object, which starts from the
   * static data shared by all events.
   */
  [ORVEL]?: { event_type: string; event_category: string; data: Record<string, unknown> }
  [GOOGLE_ANALYTICS]?: { action: string }
}

/** An event goes out under its event-type code or under its own name. */
type NamedBy = 'code' | 'event'

/**
 * One row of the table below: events that share the same vendors, naming and categories. A vendor
 * missing from the row gets none of the row's events.
 */
type Group = {
  /**
   * Without a category, the Mixpanel part consists of the name alone.
   */
  mixpanel?: { name: NamedBy; category?: string }
  orvel?: { type: NamedBy; category: string }
  /**
   * These are keys, not display names, so a misspelled entry fails to compile.
   */
  events: readonly AnalyticsEventKey[]
}

/**
 * Each event should stand in one group only, since a later group replaces the whole definition
 * that an earlier one made and does not merge with it. To send an event to one more vendor, move
 * its key to a group that has both parts. As an example, CLICK_EN_ATAJO gives Mixpanel the name
 * 'button.shortcut.pressed' with the category 'shortcuts', and gives the events service the same
 * two values as event type and category. The category texts go out as written, so changing one
 * changes what the vendor receives.
 */
const groups: readonly Group[] = [
  {
    mixpanel: { name: 'code', category: 'auth' },
    events: ['CLICK_EN_RECUPERAR_USUARIO', 'CLICK_EN_RECUPERAR_CONTRASEÑA', 'CLICK_EN_FEDERADO'],
  },
  {
    mixpanel: { name: 'code', category: 'cross' },
    events: ['SECCION_MANTENIMIENTO'],
  },
  {
    mixpanel: { name: 'code', category: 'nps' },
    events: ['NPS_FLUJO_CANCELADO'],
  },
  {
    mixpanel: { name: 'code', category: 'smartbill' },
    events: [
      'CLICK_EN_SECCION_DE_GLOSARIO_FACTURA_INTELIGENTE',
      'CLICK_EN_PREGUNTA_FACTURA_INTELIGENTE',
      'REDIRECCION_A_LINK_EXTERNO',
      'CAMBIO_DE_TAB_FACTURA_INTELIGENTE',
    ],
  },
  {
    mixpanel: { name: 'code', category: 'procedures' },
    events: ['ACCESO_A_DEBITO_AUTOMATICO'],
  },
  {
    mixpanel: { name: 'code', category: 'digitalbill' },
    events: ['ACCESO_A_FACTURA_DIGITAL'],
  },
  {
    mixpanel: { name: 'code', category: 'signup' },
    orvel: { type: 'code', category: 'signup' },
    events: ['FLUJO_REGISTRACION_FINALIZADO'],
  },
  {
    mixpanel: { name: 'code', category: 'shortcuts' },
    orvel: { type: 'code', category: 'shortcuts' },
    events: ['CLICK_EN_ATAJO'],
  },
  {
    mixpanel: { name: 'code', category: 'voucher' },
    orvel: { type: 'code', category: 'voucher' },
    events: [
      'TRANSFERENCIA_VALE_DIGITAL_COMPLETADA',
      'TRANSFERENCIA_VALE_DIGITAL_ACTUALIZADA',
      'FLUJO_TRANSFERENCIA_VALE_DIGITAL_CONFIRMACION_COMPLETADA',
      'CANCELAR_TRANSFERENCIA_VALE_DIGITAL_COMPLETADA',
      'INICIO_FLUJO_ALTA_VALE_DIGITAL',
      'FLUJO_ALTA_VALE_DIGITAL_CODIGO_COMPLETADO',
      'ALTA_VALE_DIGITAL_COMPLETADA',
      'INICIO_FLUJO_PEDIDO_VALE_DIGITAL',
    ],
  },
  {
    mixpanel: { name: 'code', category: 'payment' },
    orvel: { type: 'code', category: 'payment' },
    events: [
      'FLUJO_DE_PAGO_COMPLETADO',
      'FLUJO_DE_PAGO_PASO_DE_SELECCION_DE_METODO_DE_PAGO_COMPLETADO',
      'PASO_DE_SELECCION_DE_DEUDA_FINALIZADO',
      'INTENCION_DE_GENERAR_PAGO',
    ],
  },
  {
    mixpanel: { name: 'code', category: 'nps' },
    orvel: { type: 'code', category: 'nps' },
    events: ['NPS_FLUJO_INICIADO', 'NPS_FLUJO_RANKING_FINALIZADO', 'NPS_FLUJO_COMENTARIOS_EXTRA_FINALIZADO'],
  },
  {
    mixpanel: { name: 'code', category: 'smartbill' },
    orvel: { type: 'code', category: 'smartbill' },
    events: ['CLICK_EN_BOTON_FLOTANTE_FACTURA_INTELIGENTE', 'SECCION_FACTURA_INTELIGENTE'],
  },
  {
    mixpanel: { name: 'code', category: 'digitalbill' },
    orvel: { type: 'code', category: 'digitalbill' },
    events: [
      'DESCARGA_FACTURA',
      'MODAL_DESCARGA_FACTURA_INICIADO',
      'MODAL_DESCARGA_FACTURA_CANCELADO',
      'MODAL_DESCARGA_FACTURA_COMPLETADO',
      'MODAL_CLICK_DESCARGA_FACTURA_TERMINOS',
    ],
  },
  {
    mixpanel: { name: 'code', category: 'billing' },
    orvel: { type: 'code', category: 'billing' },
    events: ['VER_FACTURA_ACTUAL'],
  },
  {
    mixpanel: { name: 'code', category: 'user' },
    orvel: { type: 'code', category: 'user' },
    events: ['LOGIN', 'CLICK_EN_BOTON_PEMO'],
  },
  {
    mixpanel: { name: 'code', category: 'digitalbill' },
    orvel: { type: 'code', category: 'digitalbill' },
    events: [
      'MODAL_ADHERIR_FACTURA_DIGITAL_INICIADO',
      'MODAL_ADHERIR_FACTURA_DIGITAL_CANCELADO',
      'MODAL_ADHERIR_FACTURA_DIGITAL_COMPLETADO',
      'MODAL_CLICK_TERMINOS_Y_CONDICIONES',
    ],
  },
  {
    mixpanel: { name: 'code' },
    orvel: { type: 'code', category: 'premise' },
    events: [
      'ALTA_DIRECCION',
      'INTENCION_DE_ALTA_DIRECCION',
      'AJUSTAR_PIN_FLUJO_ALTA_DIRECCION',
      'CANCELAR_FLUJO_ALTA_DIRECCION',
      'INICIO_FLUJO_ALTA_DIRECCION',
    ],
  },
  {
    mixpanel: { name: 'code' },
    orvel: { type: 'code', category: 'order' },
    events: [
      'INICIO_FLUJO_PEDIDO',
      'CONFIRMAR_PRODUCTOS',
      'CONFIRMAR_SALIR_PEDIDO',
      'GENERAR_PEDIDO',
      'FLUJO_PEDIDO_SELECCION_PRODUCTOS_COMPLETADA',
      'FLUJO_PEDIDO_RESUMEN_VISTO',
      'INTENCION_DE_GENERAR_PEDIDO',
    ],
  },
  {
    mixpanel: { name: 'code' },
    orvel: { type: 'code', category: 'signup' },
    events: [
      'REGISTRACION_EMAIL_COMPLETADO',
      'FLUJO_REGISTRACION_INICIADO',
      'FLUJO_REGISTRACION_CANCELADO',
      'FLUJO_REGISTRACION_INICIO_CONFIRMADO',
      'FLUJO_REGISTRACION_CREACION_USUARIO_SOLICITADA',
      'FLUJO_REGISTRACION_INFORMACION_SOLICITADA',
      'FLUJO_REGISTRACION_INFORMACION_COMPLETADA',
      'FLUJO_REGISTRACION_VALIDACION_EMAIL_SOLICITADA',
      'FLUJO_REGISTRACION_VALIDACION_EMAIL_COMPLETADA',
      'FLUJO_REGISTRACION_VALIDACION_TELEFONO_SOLICITADA',
      'FLUJO_REGISTRACION_VALIDACION_TELEFONO_COMPLETADA',
      'FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_SOLICITADO',
      'FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_COMPLETADO',
      'FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_SOLICITADO',
      'FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_COMPLETADO',
    ],
  },
  {
    orvel: { type: 'code', category: 'user' },
    events: ['SESION_COMENZADA', 'LOGIN_COMPLETADO'],
  },
  {
    orvel: { type: 'code', category: 'order' },
    events: ['INTENCION_DE_CHATEAR_CON_UN_AGENTE', 'INTENCION_DE_CANCELAR_PEDIDO'],
  },
  {
    mixpanel: { name: 'event' },
    events: [
      'AGREGAR_TARJETA_NUEVA',
      'BAJA_DE_USUARIO',
      'BAJA_DIRECCION',
      'CONFIRMACION_ADHESION_FACTURA_DIGITAL',
      'CONFIRMACION_DESADHESION_FACTURA_DIGITAL',
      'CONFIRMAR_CAMBIO_DIRECCION',
      'CONFIRMAR_NUEVO_TRAMITE',
      'CONFIRMAR_RESUMEN',
      'DESENROLAMIENTO',
      'ENROLAMIENTO',
      'INACTIVIDAD_DE_USUARIO',
      'INGRESO_SERVICIO_TECNICO',
      'INTENCION_DE_ADHERIR_FACTURA_DIGITAL',
      'INTENCION_DE_AGREGAR_CUPON',
      'INTENCION_DE_AGREGAR_METODO_DE_PAGO',
      'INTENCION_DE_DESADHESION_FACTURA_DIGITAL',
      'INTENCION_DE_EDITAR_CUPON',
      'INTENCION_DE_EDITAR_METODO_DE_PAGO',
      'INTENCION_DE_RECARGAR',
      'INTENCION_DE_VALORACION_ERRONEA',
      'INTENCION_DE_VALORACION_SATISFACTORIA',
      'INTENCION_GENERAR_PLAN_DE_PAGO',
      'INTERBANKING_CUIL_COMPLETADO',
      'MODIFICACION_DIRECCION',
      'PAGAR_PEDIDO',
      'PLAN_DE_PAGO_GENERADO',
      'PRIMER_PRODUCTO_CARRITO',
      'RECARGA_COMPLETADA',
      'SELECCION_LISTADO_DE_TARJETAS',
      'SIMULACION_PEDIDO',
      'VER_HISTORIAL_DE_CONSUMOS',
    ],
  },
  {
    mixpanel: { name: 'event' },
    orvel: { type: 'event', category: 'signup' },
    events: ['ASOCIACION_DE_CUENTA', 'INTENCION_DE_ASOCIAR_CUENTA'],
  },
  {
    mixpanel: { name: 'event' },
    orvel: { type: 'event', category: 'Facturacion' },
    events: ['VER_HISTORIAL_DE_FACTURAS'],
  },
  {
    mixpanel: { name: 'event' },
    orvel: { type: 'code', category: 'order' },
    events: ['CANCELAR_PEDIDO'],
  },
]

/** No sender takes these parts; they mark the events that the customer's steps raise but that no report uses. */
const GOOGLE_ANALYTICS_EVENTS: readonly AnalyticsEventKey[] = [
  'CANTIDAD_MODIFICACION_ATAJOS',
  'CONSUMPTION_PROJECTION_EVENT',
  'CONSUMPTION_SIMULATOR',
  'DELETE_CARD',
  'ENCUESTA_DESESTIMADA',
  'ERROR_PAGAR',
  'GENERACION_PAGO',
  'INICIO_FLUJO_PEDIDO',
  'PAYMENT_WITH_REMEMBERED_CARD',
  'PRIMER_PRODUCTO_CARRITO',
  'REMEMBER_CARD',
]

/**
 * Turns a key into the text a vendor sees. For CANCELAR_PEDIDO, 'event' gives 'Cantidad de
 * anulaciones de pedidos' and 'code' gives 'order_cancelation_completed', which is how one event
 * can go out under two names.
 */
const nameOf = (key: AnalyticsEventKey, by: NamedBy): string => {
  const event = analyticsEvents[key]
  // An event with no code falls back to its display name without any error. An event added to a
  // group named by code therefore needs an entry in the code table as well, or the vendor gets the
  // Spanish text.
  return (by === 'code' && nameEventsMapper[event]) || event
}

/**
 * Builds the events service's part on top of the static data. The data objects are merged one
 * level down, because a plain data field would replace the static one and lose its entries. Type
 * and category come last, so they win over static fields of the same name. Each call makes a new
 * outer object and a new data object, so adding an entry to one event's data does not change
 * another's.
 */
const orvelPart = (type: string, category: string, data: Record<string, unknown> = {}) => ({
  ...orvelStaticData,
  data: { ...orvelStaticData.data, ...data },
  event_type: type,
  event_category: category,
})

/**
 * Works in three passes whose order matters: the hand-written definitions, then the groups, which
 * assign whole definitions, and last the Google Analytics marks, which are added to what is
 * already there.
 */
function buildDefinitions(): Record<string, AnalyticsEventDefinition> {
  // These two don't fit a group row. The sign-up goes to Mixpanel under the name of another event,
  // SIGNUP_INICIADO, and carries a default provider; the begun sign-in borrows the code of LOGIN,
  // 'user_login_requested'. Neither key may be put in a group, because the loop below would
  // overwrite its entry here.
  const definitions: Record<string, AnalyticsEventDefinition> = {
    [analyticsEvents.REGISTRACION]: {
      [MIXPANEL]: { name: analyticsEvents.SIGNUP_INICIADO, Provider: 'email' },
      [ORVEL]: orvelPart(analyticsEvents.REGISTRACION, 'signup', { Provider: 'email' }),
    },
    // A sign-in that was only begun reaches the events service as a sign-in.
    [analyticsEvents.INTENCION_DE_AUTH]: { [ORVEL]: orvelPart(nameOf('LOGIN', 'code'), 'user') },
  }
  for (const { mixpanel, orvel, events } of groups) {
    for (const key of events) {
      // The entry is stored under the event's name, so keys with the same name share it. Spreading
      // an absent vendor part adds nothing, so the definition has no field for that vendor, and
      // the catalog test counts vendors by that.
      definitions[analyticsEvents[key]] = {
        ...(mixpanel && {
          [MIXPANEL]: {
            name: nameOf(key, mixpanel.name),
            ...(mixpanel.category && { event_category: mixpanel.category }),
          },
        }),
        ...(orvel && { [ORVEL]: orvelPart(nameOf(key, orvel.type), orvel.category) }),
      }
    }
  }
  // This pass has to follow the groups. INICIO_FLUJO_PEDIDO and PRIMER_PRODUCTO_CARRITO appear in
  // both tables, and a group assigned later would wipe out their mark.
  for (const key of GOOGLE_ANALYTICS_EVENTS) {
    const event = analyticsEvents[key]
    // Copies the definition made so far and adds the mark. For an event that is in no group, such
    // as DELETE_CARD, there is nothing to copy: spreading undefined is allowed and leaves a
    // definition with this part alone.
    definitions[event] = { ...definitions[event], [GOOGLE_ANALYTICS]: { action: event } }
  }
  return definitions
}

/**
 * Built once, when the module is first loaded, and shared by all that import it, so a caller
 * should copy a definition before changing it. It is indexed by event name, not by key, and its
 * type accepts any text: a wrong name compiles and finds nothing. Some real events, such as PAGAR
 * and REITERAR_CLAIM, have no entry either, so a lookup has to allow for undefined.
 */
export const singleEventDefinitions = buildDefinitions()
