/** Every analytics event: the key by which the app's code names it, and the name that the people who read the reports know. */
export const analyticsEvents = {
  // Sign-in, sign-up and session
  LOGIN: 'Login',
  LOGIN_COMPLETADO: 'Login Completado',
  INTENCION_DE_AUTH: 'INTENCION_DE_AUTH',
  REGISTRACION: 'Registración',
  SIGNUP_INICIADO: 'Sign Up iniciado',
  REGISTRACION_EMAIL_COMPLETADO: 'Registración email completado',
  FLUJO_REGISTRACION_INICIADO: 'Flujo de registración iniciado',
  FLUJO_REGISTRACION_INICIO_CONFIRMADO: 'Flujo de registración inicio confirmado',
  FLUJO_REGISTRACION_INFORMACION_SOLICITADA: 'Flujo de registración información solicitada',
  FLUJO_REGISTRACION_INFORMACION_COMPLETADA: 'Flujo de registración información completada',
  FLUJO_REGISTRACION_VALIDACION_EMAIL_SOLICITADA: 'Flujo de registración validación email solicitada',
  FLUJO_REGISTRACION_VALIDACION_EMAIL_COMPLETADA: 'Flujo de registración validación email completada',
  FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_SOLICITADO:
    'Flujo de registración reenvío código validación email solicitado',
  FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_COMPLETADO:
    'Flujo de registración reenvío código validación email completado',
  FLUJO_REGISTRACION_VALIDACION_TELEFONO_SOLICITADA: 'Flujo de registración validación teléfono solicitada',
  FLUJO_REGISTRACION_VALIDACION_TELEFONO_COMPLETADA: 'Flujo de registración validación teléfono completada',
  FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_SOLICITADO:
    'Flujo de registración reenvío código validación teléfono solicitado',
  FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_COMPLETADO:
    'Flujo de registración reenvío código validación teléfono completado',
  FLUJO_REGISTRACION_CREACION_USUARIO_SOLICITADA: 'Flujo de registración creación de usuario solicitada',
  FLUJO_REGISTRACION_FINALIZADO: 'Flujo de registración finalizado',
  FLUJO_REGISTRACION_CANCELADO: 'Flujo de registración cancelado',
  CLICK_EN_FEDERADO: 'Click en federado',
  CLICK_EN_RECUPERAR_CONTRASEÑA: 'Click en olvidé contraseña',
  CLICK_EN_RECUPERAR_USUARIO: 'Click en recuperar usuario',
  SESION_COMENZADA: 'Sesión comenzada',
  INACTIVIDAD_DE_USUARIO: 'Inactividad de usuario',
  BAJA_DE_USUARIO: 'Baja de usuario',

  // Accounts
  INTENCION_DE_ASOCIAR_CUENTA: 'Intención de asociar cuenta',
  ASOCIACION_DE_CUENTA: 'Asociación de cuenta',

  // Bills, consumption history, digital bill and automatic debit
  VER_FACTURA_ACTUAL: 'Ver factura actual',
  VER_HISTORIAL_DE_FACTURAS: 'Ver historial de facturas',
  VER_HISTORIAL_DE_CONSUMOS: 'Ver historial de consumos',
  DESCARGA_FACTURA: 'Descarga de factura',
  INTENCION_DE_ADHERIR_FACTURA_DIGITAL: 'Intención de adherir a factura digital',
  CONFIRMACION_ADHESION_FACTURA_DIGITAL: 'Confirmar adhesión a factura digital',
  INTENCION_DE_DESADHESION_FACTURA_DIGITAL: 'Intención de desadhesión a factura digital',
  CONFIRMACION_DESADHESION_FACTURA_DIGITAL: 'Confirmar desadhesión a factura digital',
  ACCESO_A_FACTURA_DIGITAL: 'Acceso a factura digital',
  ACCESO_A_DEBITO_AUTOMATICO: 'Acceso a adhesión a débito automático',
  MODAL_ADHERIR_FACTURA_DIGITAL_INICIADO: 'Modal de adherir a factura digital en dashboard iniciado',
  MODAL_ADHERIR_FACTURA_DIGITAL_CANCELADO: 'Modal de adherir a factura digital en dashboard cancelado',
  MODAL_ADHERIR_FACTURA_DIGITAL_COMPLETADO: 'Modal de adherir a factura digital en dashboard completado',
  MODAL_CLICK_TERMINOS_Y_CONDICIONES:
    'Click en terminos y condiciones en modal de adherir a factura digital dashboard',
  MODAL_DESCARGA_FACTURA_INICIADO: 'Modal de adherirse a factura digital desde detalle de factura iniciado',
  MODAL_DESCARGA_FACTURA_CANCELADO: 'Modal de adherirse a factura digital desde detalle de factura cancelado',
  MODAL_DESCARGA_FACTURA_COMPLETADO:
    'Modal de adherirse a factura digital desde detalle de factura completado',
  MODAL_CLICK_DESCARGA_FACTURA_TERMINOS:
    'Click en terminos y condiciones en el modal desde detalle de factura',

  // Smart bill
  SECCION_FACTURA_INTELIGENTE: 'Sección de factura inteligente',
  CAMBIO_DE_TAB_FACTURA_INTELIGENTE: 'Cambio de tab de factura inteligente',
  CLICK_EN_BOTON_FLOTANTE_FACTURA_INTELIGENTE: 'Click en botón flotante de factura inteligente',
  CLICK_EN_PREGUNTA_FACTURA_INTELIGENTE: 'Click en pregunta de factura inteligente',
  CLICK_EN_SECCION_DE_GLOSARIO_FACTURA_INTELIGENTE: 'Click en sección de glosario de factura inteligente',
  REDIRECCION_A_LINK_EXTERNO: 'Redirección a link externo',

  // Payments, cards, recharges and payment plans
  INTENCION_DE_GENERAR_PAGO: 'Intención de generar pago',
  PASO_DE_SELECCION_DE_DEUDA_FINALIZADO: 'Paso de selección de deuda completado',
  FLUJO_DE_PAGO_PASO_DE_SELECCION_DE_METODO_DE_PAGO_COMPLETADO:
    'Paso de selección de método de pago completado',
  FLUJO_DE_PAGO_COMPLETADO: 'Flujo de pago completado',
  SELECCION_LISTADO_DE_TARJETAS: 'Selección listado de tarjetas',
  AGREGAR_TARJETA_NUEVA: 'Agregar tarjeta nueva',
  CONFIRMAR_RESUMEN: 'Confirmar resumen',
  INTERBANKING_CUIL_COMPLETADO: 'Interbanking - cuil completado',
  ENROLAMIENTO: 'Confirmar Enrolamiento de tarjeta',
  DESENROLAMIENTO: 'Desenrolamiento de tarjeta',
  INTENCION_DE_RECARGAR: 'Intención de "recargar"',
  RECARGA_COMPLETADA: 'Recarga completada',
  INTENCION_GENERAR_PLAN_DE_PAGO: 'Intención de generar plan de pago',
  PLAN_DE_PAGO_GENERADO: 'Plan de pago generado',

  // Orders, coupons and stored payment methods
  INICIO_FLUJO_PEDIDO: 'Intención de iniciar el flujo de pedido',
  PRIMER_PRODUCTO_CARRITO: 'Agrega producto por primera vez',
  CONFIRMAR_PRODUCTOS: 'Confirmar productos',
  FLUJO_PEDIDO_SELECCION_PRODUCTOS_COMPLETADA: 'Flujo de pedido selección de productos completada',
  FLUJO_PEDIDO_RESUMEN_VISTO: 'Flujo de pedido resumen visto',
  SIMULACION_PEDIDO: 'Cantidad de simulaciones',
  INTENCION_DE_GENERAR_PEDIDO: 'Intención de confirmar pedido',
  GENERAR_PEDIDO: 'Cantidad de pedidos',
  PAGAR_PEDIDO: 'Cantidad de pago',
  CONFIRMAR_SALIR_PEDIDO: 'Confirmar salir del flujo de pedido',
  INTENCION_DE_CANCELAR_PEDIDO: 'Intención de cancelar pedido',
  CANCELAR_PEDIDO: 'Cantidad de anulaciones de pedidos',
  INTENCION_DE_CHATEAR_CON_UN_AGENTE: 'Intención de chatear con un agente',
  INTENCION_DE_AGREGAR_CUPON: 'Intención de agregar cupón',
  INTENCION_DE_EDITAR_CUPON: 'Intención de editar cupón',
  INTENCION_DE_AGREGAR_METODO_DE_PAGO: 'Intención de agregar metodo de pago',
  INTENCION_DE_EDITAR_METODO_DE_PAGO: 'Intención de editar metodo de pago',

  // Digital vouchers
  INICIO_FLUJO_ALTA_VALE_DIGITAL: 'Inicio de flujo de alta de vale digital',
  FLUJO_ALTA_VALE_DIGITAL_CODIGO_COMPLETADO: 'Flujo de alta de vale digital código completado',
  ALTA_VALE_DIGITAL_COMPLETADA: 'Alta de vale digital completada',
  INICIO_FLUJO_PEDIDO_VALE_DIGITAL: 'Inicio flujo pedido vale digital',
  FLUJO_TRANSFERENCIA_VALE_DIGITAL_CONFIRMACION_COMPLETADA:
    'Flujo de transferencia de vale digital confirmación completada',
  TRANSFERENCIA_VALE_DIGITAL_COMPLETADA: 'Transferencia de vale digital completada',
  TRANSFERENCIA_VALE_DIGITAL_ACTUALIZADA: 'Transferencia de vale digital actualizada',
  CANCELAR_TRANSFERENCIA_VALE_DIGITAL_COMPLETADA: 'Cancelar transferencia de vale digital completada',

  // Addresses
  INICIO_FLUJO_ALTA_DIRECCION: 'Inicio de flujo de alta de direccion',
  INTENCION_DE_ALTA_DIRECCION: 'Intención de alta de dirección',
  AJUSTAR_PIN_FLUJO_ALTA_DIRECCION: 'Ajuste del pin en flujo de alta de nueva direccion',
  ALTA_DIRECCION: 'Cantidad de alta de dirección',
  CANCELAR_FLUJO_ALTA_DIRECCION: 'Cancelar el flujo de alta de direccion',
  CONFIRMAR_CAMBIO_DIRECCION: 'Confirmar cambio de dirección',
  MODIFICACION_DIRECCION: 'Cantidad de modificación de dirección',
  BAJA_DIRECCION: 'Cantidad de baja de dirección',

  // Procedures, claims and technical service
  INTENCION_GENERAR_NUEVO_CLAIM: 'Intención de generar nuevo reclamo',
  INTENCION_GENERAR_NUEVO_COMPLAINT: 'Intención de generar nueva denuncia',
  INTENCION_GENERAR_NUEVO_INQUIRY: 'Intención de generar nueva consulta',
  INTENCION_GENERAR_NUEVO_PROCEDURE: 'Intención de generar nuevo trámite',
  CONFIRMAR_NUEVO_CLAIM: 'Confirmar nuevo reclamo',
  CONFIRMAR_NUEVO_COMPLAINT: 'Confirmar denuncia',
  CONFIRMAR_NUEVO_INQUIRY: 'Confirmar consulta',
  CONFIRMAR_NUEVO_PROCEDURE: 'Confirmar nuevo trámite',
  CONFIRMAR_NUEVO_TRAMITE: 'Confirmar nuevo trámite',
  REITERAR_CLAIM: 'Reiterar reclamo',
  INGRESO_SERVICIO_TECNICO: 'Ingreso a servicio técnico',

  // Surveys and ratings
  NPS_FLUJO_INICIADO: 'NPS flujo iniciado',
  NPS_FLUJO_RANKING_FINALIZADO: 'NPS flujo ranking finalizado',
  NPS_FLUJO_COMENTARIOS_EXTRA_FINALIZADO: 'NPS flujo comentarios extra finalizado',
  NPS_FLUJO_CANCELADO: 'NPS flujo cancelado',
  INTENCION_DE_VALORACION_SATISFACTORIA: 'Intención de valoración satisfactoria',
  INTENCION_DE_VALORACION_ERRONEA: 'Intención de valoración con error',

  // App shell
  SECCION_MANTENIMIENTO: 'Sección de mantenimiento',
  CLICK_EN_ATAJO: 'Click en atajo',
  CLICK_EN_BOTON_PEMO: 'Click en botón Pemo',

  // Events that no vendor gets
  CANTIDAD_MODIFICACION_ATAJOS: 'Cantidad de usuarios que personalizan sus atajos en el dashboard',
  CONSUMPTION_PROJECTION_EVENT: 'Proyección de consumo',
  CONSUMPTION_SIMULATOR: 'Simulador de consumo',
  DELETE_CARD: 'Eliminar Tarjeta',
  ENCUESTA_DESESTIMADA: 'Desestimación de encuesta',
  ERROR_PAGAR: 'Error al pagar',
  GENERACION_PAGO: 'Generación de pago',
  PAYMENT_WITH_REMEMBERED_CARD: 'Pagar con tarjeta guardada',
  REMEMBER_CARD: 'Recordar Tarjeta',
  INICIO_SESION: 'Inicio de sesión',
  INTENCION_DE_PAGO: 'Intento de pago',
  PAGAR: 'Pago completado',
} as const

/**
 * The keys are what the definition tables list, so adding an event above makes its key usable
 * there, and renaming one makes the compiler point to the entries that still use the old key.
 * Adding a key sends nothing by itself: the event also needs a definition, and a code if its group
 * names events by code. PAGAR, for one, is a valid key with no definition.
 */
export type AnalyticsEventKey = keyof typeof analyticsEvents
/**
 * The union of the exact display texts, which exists because the table is declared as const;
 * without that it would widen to plain string, and the code table could no longer reject unknown
 * names. Names are what tracking calls pass and what codes and definitions are stored under, so
 * changing a text changes the lookup value too, and also what is sent for events that go out under
 * their own name. Names need not be unique: CONFIRMAR_NUEVO_PROCEDURE and CONFIRMAR_NUEVO_TRAMITE
 * both read 'Confirmar nuevo trámite', so they share one definition and can't be told apart by
 * name.
 */
export type AnalyticsEventName = (typeof analyticsEvents)[AnalyticsEventKey]

/** The event types that the vendors receive, by event name. The two modals that adhere to the digital bill end with the same one. */
export const nameEventsMapper: Readonly<Partial<Record<AnalyticsEventName, string>>> = {
  [analyticsEvents.LOGIN]: 'user_login_requested',
  [analyticsEvents.LOGIN_COMPLETADO]: 'session.logged_in',
  [analyticsEvents.REGISTRACION_EMAIL_COMPLETADO]: 'signup_flow_user_creation_completed',
  [analyticsEvents.FLUJO_REGISTRACION_INICIADO]: 'signup_flow_started',
  [analyticsEvents.FLUJO_REGISTRACION_INICIO_CONFIRMADO]: 'signup_flow_confirmed_start',
  [analyticsEvents.FLUJO_REGISTRACION_INFORMACION_SOLICITADA]: 'signup_flow_user_data_requested',
  [analyticsEvents.FLUJO_REGISTRACION_INFORMACION_COMPLETADA]: 'signup_flow_user_data_completed',
  [analyticsEvents.FLUJO_REGISTRACION_VALIDACION_EMAIL_SOLICITADA]: 'signup_flow_email_validation_requested',
  [analyticsEvents.FLUJO_REGISTRACION_VALIDACION_EMAIL_COMPLETADA]: 'signup_flow_email_validation_completed',
  [analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_SOLICITADO]:
    'signup_flow_email_validation_code_resend_requested',
  [analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_EMAIL_COMPLETADO]:
    'signup_flow_email_validation_code_resend_completed',
  [analyticsEvents.FLUJO_REGISTRACION_VALIDACION_TELEFONO_SOLICITADA]:
    'signup_flow_telephone_validation_requested',
  [analyticsEvents.FLUJO_REGISTRACION_VALIDACION_TELEFONO_COMPLETADA]:
    'signup_flow_telephone_validation_completed',
  [analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_SOLICITADO]:
    'signup_flow_telephone_validation_code_resend_requested',
  [analyticsEvents.FLUJO_REGISTRACION_REENVIO_CODIGO_VALIDACION_TELEFONO_COMPLETADO]:
    'signup_flow_telephone_validation_code_resend_completed',
  [analyticsEvents.FLUJO_REGISTRACION_CREACION_USUARIO_SOLICITADA]: 'signup_flow_user_creation_requested',
  [analyticsEvents.FLUJO_REGISTRACION_FINALIZADO]: 'signup_flow.finished',
  [analyticsEvents.FLUJO_REGISTRACION_CANCELADO]: 'signup_flow_canceled',
  [analyticsEvents.CLICK_EN_FEDERADO]: 'button.federated_auth.pressed',
  [analyticsEvents.CLICK_EN_RECUPERAR_CONTRASEÑA]: 'button.recovery_password.pressed',
  [analyticsEvents.CLICK_EN_RECUPERAR_USUARIO]: 'button.recover_user.pressed',
  [analyticsEvents.SESION_COMENZADA]: 'session.started',
  [analyticsEvents.VER_FACTURA_ACTUAL]: 'button.view_bill_details.pressed',
  [analyticsEvents.DESCARGA_FACTURA]: 'button.download_bill.pressed',
  [analyticsEvents.ACCESO_A_FACTURA_DIGITAL]: 'digitalbill.adherence_flow.started',
  [analyticsEvents.ACCESO_A_DEBITO_AUTOMATICO]: 'automatic_debit_adherence_flow.started',
  [analyticsEvents.MODAL_ADHERIR_FACTURA_DIGITAL_INICIADO]:
    'digital_bill_subscription_onboarding_modal_flow.started',
  [analyticsEvents.MODAL_ADHERIR_FACTURA_DIGITAL_CANCELADO]:
    'digital_bill_subscription_onboarding_modal_flow.cancelled',
  [analyticsEvents.MODAL_ADHERIR_FACTURA_DIGITAL_COMPLETADO]: 'digital_bill_subscription_modal_flow.finished',
  [analyticsEvents.MODAL_CLICK_TERMINOS_Y_CONDICIONES]:
    'link.terms_and_conditions_digital_bill_subscription_onboarding_modal.pressed',
  [analyticsEvents.MODAL_DESCARGA_FACTURA_INICIADO]: 'digital_bill_subscription_modal_flow.started',
  [analyticsEvents.MODAL_DESCARGA_FACTURA_CANCELADO]: 'digital_bill_subscription_modal_flow.cancelled',
  [analyticsEvents.MODAL_DESCARGA_FACTURA_COMPLETADO]: 'digital_bill_subscription_modal_flow.finished',
  [analyticsEvents.MODAL_CLICK_DESCARGA_FACTURA_TERMINOS]:
    'link.terms_and_conditions_digital_bill_subscription_modal.pressed',
  [analyticsEvents.SECCION_FACTURA_INTELIGENTE]: 'smartbill.section',
  [analyticsEvents.CAMBIO_DE_TAB_FACTURA_INTELIGENTE]: 'tab.smartbill.pressed',
  [analyticsEvents.CLICK_EN_BOTON_FLOTANTE_FACTURA_INTELIGENTE]: 'button.smartbill_fab.pressed',
  [analyticsEvents.CLICK_EN_PREGUNTA_FACTURA_INTELIGENTE]: 'button.smartbill_question.pressed',
  [analyticsEvents.CLICK_EN_SECCION_DE_GLOSARIO_FACTURA_INTELIGENTE]:
    'button.smartbill_bill_section_descripcion.pressed',
  [analyticsEvents.REDIRECCION_A_LINK_EXTERNO]: 'button.smartbill_external_link_redirection.pressed',
  [analyticsEvents.INTENCION_DE_GENERAR_PAGO]: 'payment_flow_started',
  [analyticsEvents.PASO_DE_SELECCION_DE_DEUDA_FINALIZADO]: 'payment_flow.amount_selection_step.finished',
  [analyticsEvents.FLUJO_DE_PAGO_PASO_DE_SELECCION_DE_METODO_DE_PAGO_COMPLETADO]:
    'payment_flow.method_selection_step.finished',
  [analyticsEvents.FLUJO_DE_PAGO_COMPLETADO]: 'payment_flow.finished',
  [analyticsEvents.INICIO_FLUJO_PEDIDO]: 'order_flow_started',
  [analyticsEvents.CONFIRMAR_PRODUCTOS]: 'order_flow_products_selection_requested',
  [analyticsEvents.FLUJO_PEDIDO_SELECCION_PRODUCTOS_COMPLETADA]: 'order_flow_products_selection_completed',
  [analyticsEvents.FLUJO_PEDIDO_RESUMEN_VISTO]: 'order_flow_summary_viewed',
  [analyticsEvents.INTENCION_DE_GENERAR_PEDIDO]: 'order_creation_requested',
  [analyticsEvents.GENERAR_PEDIDO]: 'order_creation_completed',
  [analyticsEvents.CONFIRMAR_SALIR_PEDIDO]: 'order_flow_canceled',
  [analyticsEvents.INTENCION_DE_CANCELAR_PEDIDO]: 'order_cancelation_requested',
  [analyticsEvents.CANCELAR_PEDIDO]: 'order_cancelation_completed',
  [analyticsEvents.INTENCION_DE_CHATEAR_CON_UN_AGENTE]: 'order_agent_call',
  [analyticsEvents.INICIO_FLUJO_ALTA_VALE_DIGITAL]: 'voucher_addition_flow.started',
  [analyticsEvents.FLUJO_ALTA_VALE_DIGITAL_CODIGO_COMPLETADO]:
    'button.voucher_addition_flow.code_validation_step.finished',
  [analyticsEvents.ALTA_VALE_DIGITAL_COMPLETADA]: 'voucher.addition.completed',
  [analyticsEvents.INICIO_FLUJO_PEDIDO_VALE_DIGITAL]: 'voucher_order_flow.started',
  [analyticsEvents.FLUJO_TRANSFERENCIA_VALE_DIGITAL_CONFIRMACION_COMPLETADA]:
    'voucher_transfer_flow.confirmation_step_finished',
  [analyticsEvents.TRANSFERENCIA_VALE_DIGITAL_COMPLETADA]: 'voucher.transfer_application.completed',
  [analyticsEvents.TRANSFERENCIA_VALE_DIGITAL_ACTUALIZADA]: 'voucher.transfer_application_update.completed',
  [analyticsEvents.CANCELAR_TRANSFERENCIA_VALE_DIGITAL_COMPLETADA]:
    'voucher.transfer_application_cancelation.completed',
  [analyticsEvents.INICIO_FLUJO_ALTA_DIRECCION]: 'premise_flow_started',
  [analyticsEvents.INTENCION_DE_ALTA_DIRECCION]: 'premise_creation_requested',
  [analyticsEvents.AJUSTAR_PIN_FLUJO_ALTA_DIRECCION]: 'premise_flow_location_changed',
  [analyticsEvents.ALTA_DIRECCION]: 'premise_creation_completed',
  [analyticsEvents.CANCELAR_FLUJO_ALTA_DIRECCION]: 'premise_flow_canceled',
  [analyticsEvents.NPS_FLUJO_INICIADO]: 'survey.nps_flow.started',
  [analyticsEvents.NPS_FLUJO_RANKING_FINALIZADO]: 'survey.nps_flow_ranking.step_finished',
  [analyticsEvents.NPS_FLUJO_COMENTARIOS_EXTRA_FINALIZADO]: 'survey.nps_flow_comment.step_finished',
  [analyticsEvents.NPS_FLUJO_CANCELADO]: 'survey.nps_flow.cancelled',
  [analyticsEvents.SECCION_MANTENIMIENTO]: 'maintenance.section',
  [analyticsEvents.CLICK_EN_ATAJO]: 'button.shortcut.pressed',
  [analyticsEvents.CLICK_EN_BOTON_PEMO]: 'button.pemo_fab.pressed',
}
