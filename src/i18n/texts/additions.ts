/** Texts of later features, laid over the table; the table itself stays as it is counted. */
export const additions = {
  App: {
    previousPage: 'Página anterior',
    nextPage: 'Página siguiente',
    progress: 'Avance',
    pageSize: 'Cuántos por página',
    HelpSection: 'Sección ayuda',
    ProceduresFilter: 'Filtros',
    OrdersHistory: 'Historial de pedidos',
    CustomerSupportAgentChat: 'Chat con agente',
    ProductDetail: 'Detalle de producto',
    BillViewer: 'Factura',
    CommercialClaim: 'Reclamo comercial',
    SubconceptsPaymentWorkflow: 'Opciones de pago',
    ChargingLocationDetail: 'Punto de carga',
    ChargingLocationsMap: 'Cargadores',
    ChargeWorkflow: 'Carga de vehículo',
    SendDigitalInvoice: 'Envío de factura digital',
    EbillDigitalSendDetail: 'Detalle de factura',
    TensionLevels: 'Niveles de tensión',
    Interbanking: 'Interbanking',
    InterbankingLoading: 'Interbanking',
  },
  // Said to the customer as everywhere else in the app: the table has some of an order's pages speak otherwise.
  AddressWorkflow: {
    adjustPinText: 'Desplazá el pin en el mapa',
    mapConfirmationTitle: 'Confirmá tu dirección',
    mapLocationTitle: 'Confirmá tu ubicación',
    minimapBanner: 'Ajustá el pin de entrega en el siguiente paso',
    newAddressFormTitle: 'Ingresá los datos de tu dirección',
  },
  BenefitsWorkflow: {
    bannerDescription: 'Recordá que tus convenios y descuentos pueden variar según tu pedido y dirección',
    benefitSelectorTitle: 'Seleccioná tus descuentos',
    benefitSelectorSubtitle: 'Solo podés aplicar un tipo de convenio o descuento por pedido',
    entitlementsPlaceholderText: 'Validá tu cuenta para conocer el convenio',
    entitlementsValidationSubtitle:
      'Ingresá tu RUT, número de documento y respondé algunas preguntas de validación para utilizar tus beneficios.',
    entitlementsValidationTitle: 'Validá tu identidad para usar tus convenios',
    entitlementsWarningSubtitle:
      'Este mes ya utilizaste tus 3 convenios disponibles.\n\nSi tenés un código de descuento adicional, aún podés ingresarlo y utilizarlo.',
  },
  DigitalVouchers: {
    addVoucherErrorSubtitle: 'No se pudo completar la operación, por favor intentá nuevamente',
    addVoucherSubtitle: 'Ingresá el código de vales que querés agregar',
    availableVoucherDetailError:
      'Este formato no está disponible para la dirección seleccionada. Intentá con un nuevo pedido desde la pantalla principal.',
    availableVoucherDetailSubtitle:
      'Mostrá este código al distribuidor al momento de la entrega de tu cilindro',
    availableVoucherDetailWarning:
      'Tu vale vence el día de hoy, recordá usarlo o transferirlo antes de perder este beneficio.',
    digitalVouchersSubtitle: 'Agregá tus vales y utilizalos para tu próximo pedido',
    modifyVoucherEmailSubtitle: 'Modificá el correo al que fue enviado este vale',
    quickOrderBanner: 'Recordá mostrar el código QR para pagar al chofer al recibir el pedido.',
    transferVoucherConfirmSubtitle:
      'Al continuar no podrás revertir esta acción y perderás acceso a este vale',
    transferVoucherConfirmTitle: '¿Seguro que querés transferir este vale?',
    transferVoucherErrorSubtitle: 'Por favor, volvé a intentarlo',
    transferVoucherSubtitle: 'Ingresá los datos del destinatario que recibirá el vale.',
    voucherDetailSubtitle: 'Revisá el detalle del vale seleccionado',
    vouchersEmptyDescription: 'Ingresá un código de vale para agregar vales a tu perfil',
    vouchersEmptyTitle: 'Aún no tenés vales agregados',
    vouchersErrorDescription: 'Intentá nuevamente más tarde',
    vouchersFilteredDescription: 'Intentá con otro filtro',
  },
  SecondaryDocumentValidationWorkflow: {
    formTitle: 'Ingresá tu Rut y Número de documento',
  },
  OrderWorkflow: {
    nonEditableSummaryTitle: 'Revisá y confirmá tu pedido',
    paymentMethodModalTitle: '¿Querés modificar el método de pago?',
    selectAddress: 'Seleccioná una dirección',
  },
  Orders: {
    digitalVouchers: 'Pagá con tus vales digitales',
    finishedHelp: '¿Necesitás ayuda?',
    finishedHelpSubtitle: 'Chateá con un agente',
    gatewayPaymentMethodTitle: 'Seleccioná una tarjeta',
    messageNoOrdersSubtitle: 'No tenés ningún pedido en curso',
    paymentMethodMissing: 'Elegila para seguir',
    selectReasonToCancelOrder: 'Seleccioná por qué cancelás el pedido',
  },
  AccountAssociation: {
    selectAll: 'Seleccionar todas',
    district: 'Partido',
    districtText: 'Partido: {{accountDistrict}}',
    billNumber: 'N° de boleta',
    patenteNumber: 'Patente',
    permisoDeObraNumber: 'Permiso de obra',
    dominioNumber: 'Dominio',
  },
  AccountDetails: {
    upToDate: 'Estás al día',
  },
  AccountExecutive: {
    Email: 'Email',
  },
  Actions: {
    sentDigitalInvoice: 'Envío de factura digital',
    socialRate: 'Tarifa social',
  },
  AdvanceDeposit: {
    FintocPaymentAdvice: '',
    sencillito: 'Sencillito',
  },
  Auth: {
    newExpModalTitle: '¡Renovamos la aplicación!',
    newExpModalText: 'Ahora tus gestiones son más simples. Ingresá con tu usuario de siempre.',
  },
  Base: {
    successDownload: 'El archivo se descargó correctamente',
    errorDownload: 'No se pudo descargar el archivo. Intentá nuevamente más tarde.',
    yes: 'Sí',
    no: 'No',
  },
  Groups: { create: 'Crear agrupación', saveChanges: 'Guardar cambios' },
  BillDetails: {
    downloadBill: 'Descargar factura',
  },
  BillsHistory: {
    importSecondExpirationDate: 'Importe 2do. vencimiento',
    xlsDownload: '',
  },
  CommercialClaim: {
    meterReading: 'Lectura actual del medidor, en kWh',
    createClaimFailure: 'No se pudo generar el reclamo. Intentá nuevamente más tarde.',
    noClaimablePeriods: 'No tenés períodos disponibles para reclamar.',
    validateClaimFailure:
      'No es posible reclamar esta factura. Seleccioná otro período o intentá nuevamente más tarde.',
  },
  ConsumptionSimulator: {
    seeResult: 'Ver resultado',
    amountHelp: 'Cómo se calcula el importe',
    appliancesCount: '{{count}} electrodoméstico',
    appliancesCount_plural: '{{count}} electrodomésticos',
    delete: 'Eliminar',
    loadHelp: 'Qué es sumar o restar',
    resultsAmountTooltip:
      'Es una estimación con las tarifas vigentes, impuestos incluidos. El importe de tu factura puede ser distinto.',
  },
  ConsumptionHistory: {
    yearFailure: 'Se produjo un error.',
    totalConsumption: 'Consumo total',
  },
  CreditCardInput: {
    scannerUnavailable:
      'No es posible escanear la tarjeta en este dispositivo. Ingresá los datos manualmente.',
  },
  CustomerSupport: {
    unconfirmed:
      'No pudimos confirmar el envío. Verificá tu conexión y, antes de volver a enviar tu solicitud, fijate si ya figura en la lista.',
    unconfirmedTitle: 'No sabemos si llegó',
    retrySafely:
      'No nos llegó la respuesta. Enviá tu solicitud otra vez: si ya la habíamos recibido, no se repite.',
  },
  CustomerSupportCases: {
    procedureNoCategoriesError: 'Hubo un error al recuperar los trámites. Intentá nuevamente más tarde.',
    claimNoCategoriesError: 'Hubo un error al recuperar los reclamos. Intentá nuevamente más tarde.',
  },
  EInvoiceAdherence: {
    termsFailure: 'No pudimos obtener los términos y condiciones.',
  },
  FilePicker: {
    remove: 'Eliminar {{file}}',
  },
  Forms: {
    mandatory: 'Campo obligatorio',
    required: 'Este campo es requerido',
  },
  Graphics: {
    title: 'Consumo por período',
  },
  QvMapView: {
    myLocation: 'Usar mi ubicación',
  },
  Maintenance: {
    unreachable: 'No pudimos conectarnos',
  },
  Interbanking: {
    create: 'Generar',
  },
  Payment: {
    acceptPromotion:
      'Acepto los [términos y condiciones](https://www.kalvexdigital.example/promociones/tarjeta-de-debito) de la promoción.',
  },
  PaymentPlan: {
    couponPaymentMethodSecondLine: 'de pago',
    createPaymentPlanTitle: '¿Necesitás otro plan de pagos?',
    installmentNumber: 'N° de cuota',
    downPaymentNotDue: 'El anticipo de este plan ya fue pagado o se está procesando.',
    unreachable: 'No pudimos consultar tus planes de pago. Revisá tu conexión e intentá nuevamente.',
    createPaymentPlanFailure: 'No se pudo crear el plan de pagos. Intentá nuevamente más tarde.',
    updatePaymentPlanFailure: 'No se pudo actualizar el plan de pagos. Intentá nuevamente más tarde.',
    getInstallmentsByDebtFailure: 'No se pudieron calcular las cuotas. Intentá nuevamente más tarde.',
    errorMessage:
      'Esta cuenta no cumple con los requisitos para realizar un plan de pagos. Podés [generar un trámite](/tramites) para pedir la habilitación.',
    request: 'Solicitar habilitación',
    fintocPaymentMethod: 'Fintoc',
    sencillito: 'Sencillito',
  },
  PaymentPlanWorkflow: {
    downPaymentDue:
      'Tenés que pagar el anticipo para que el plan comience.\n\nPara más información, ingresá a la sección "Planes de pago".',
    withoutDownPayment: 'Para más información, ingresá a la sección "Planes de pago".',
  },
  PaymentWorkflow: {
    withoutDebts: 'No tenés facturas pendientes de pago.',
    paidButNotReported:
      'Ya recibimos tu pago, pero falta registrarlo en el trámite. No hace falta que vuelvas a pagar.',
    sencillito: 'Sencillito',
    summary: 'Resumen',
    unconfirmedPayment:
      'No pudimos confirmar el pago. Si fue realizado, vas a recibir la confirmación en tu correo electrónico: revisalo antes de volver a pagar.',
    webpay: 'Webpay',
  },
  PaymentsHistory: {
    bannerTitle: '¿Necesitás ayuda?',
    bannerDescription: 'Si no encontrás una factura o un pago, podés',
    bannerButton: 'enviar una consulta',
    bannerDescription2: 'para que lo revisemos.',
    bannerButtonRoute: 'Consulta sobre facturas y pagos',
    xlsDownload: 'Descargar en formato Excel',
  },
  RechargeWorkflow: {
    unconfirmedRecharge:
      'No pudimos confirmar la recarga. Si fue realizada, vas a recibir la confirmación en tu correo electrónico: revisalo antes de volver a recargar.',
  },
  SmartBill: {
    close: 'Cerrar',
    showAsChart: 'Ver como gráfico',
    showAsList: 'Ver como lista',
  },
  SmartBillNewExperience: {
    glossaryPosition: '{{position}} de {{count}}',
    rateCardYourMonthlyConsumption: 'Tu consumo por mes',
    reiterationFormTitle: 'Solicitud de cambio de tarifa',
  },
  Turns: {
    attentionType: 'Tipo de atención',
    date: 'Fecha',
    headquarter: 'Sede',
    modifyTurn: 'Modificar turno',
    monthWithoutTurns: 'No quedan turnos en este mes',
    movedTurn: 'Elegí un nuevo horario para tu turno "{{procedure}}" del {{time}}',
    nextMonth: 'Ver el mes siguiente',
    time: 'Horario',
  },
  UserDataForm: {
    certOfDocumentInProccess: 'Certificado de documento en trámite',
    civicNotebook: 'Libreta cívica',
    enlistmentBook: 'Libreta de enrolamiento',
    identityCardExtended: 'Cédula',
    other: 'Otros',
    passport: 'Pasaporte',
    provincialCi: 'CI Provincial',
    ruc: 'RUC',
    rut: 'RUT',
    invalidCuil: 'El CUIL ingresado no es válido',
  },
  UserProfile: {
    ordersHistory: 'Historial de pedidos',
  },
  Zones: {
    cannotOpenLinkError: 'No se pudo abrir el enlace. Intentá nuevamente más tarde.',
  },
  debtSelection: {
    informativeMessage: 'Estas son las deudas pendientes de tu cuenta.',
    service: 'Servicio',
  },
  Accounts: {
    allAccounts: 'Todas las cuentas',
  },
  SummarySignUp: {
    personalInformation: 'Ingreso de datos',
    personalInformationDescription: 'Tales como tu nombre, documento y teléfono para poder identificarte.',
  },
  DefaultMessages: {
    createUserFailure: 'No se pudo crear tu usuario. Intentá nuevamente más tarde.',
    getAccountConsumptionProjection:
      'Hubo un error al recuperar la proyección de consumo. Intentá nuevamente más tarde.',
    getClaimablePeriodsFailure:
      'No se pudieron recuperar los períodos a reclamar. Intentá nuevamente más tarde.',
    getPrintedBillFromUrlFailure: 'No se pudo descargar el detalle de factura. Intentá nuevamente más tarde.',
    initNewClaimFlowFailure: 'No se pudo iniciar el reclamo. Seleccioná nuevamente el período de la factura.',
  },
  DebtSubconcepts: {
    step1Title: 'Seleccioná qué querés pagar',
    step1Subtitle: 'Podés pagar toda la deuda o elegir algunos conceptos.',
    totalDebtOptionTitle: 'Pagar el total',
    totalDebtOptionSubtitle: 'Incluye todos los conceptos de la deuda.',
    subconceptsDebtOptionTitle: 'Elegir conceptos',
    subconceptsDebtOptionSubitle: 'Incluye solo los conceptos que selecciones.',
    step2Title: 'Seleccioná los conceptos',
    step2Subtitle: 'Los conceptos obligatorios ya están seleccionados.',
    totalToPay: 'Total a pagar',
  },
  ChargingLocations: {
    'ChargeWorkflow.socketStepTitle': 'Seleccioná un conector',
    'ChargeWorkflow.socketStepSubtitle': 'Conectores disponibles en {{name}}',
    'ChargeWorkflow.connectionStepTitle': 'Conectá el cargador a tu vehículo',
    'ChargeWorkflow.chargeInputStepTitle': '¿Cuánta energía querés cargar?',
    'ChargeWorkflow.chargeInputStepSubtitle':
      'Podés cargar hasta {{energyKwh}} kWh, en un máximo de {{time}}.',
    'ChargeWorkflow.chargeInputStepEstimation': 'Tiempo estimado: **{{time}}**',
    'ChargeWorkflow.chargeInputStepTotal': 'Total estimado',
    'ChargeWorkflow.chargeInputStepNext': 'Iniciar carga',
    'ChargeWorkflow.loadingStepTitle': 'Iniciando la carga',
    'ChargeWorkflow.loadingStepDescription': 'Puede demorar unos segundos. No desconectes el vehículo.',
    'ChargeWorkflow.chargeErrorStepTitle': 'No se pudo iniciar la carga',
    'ChargeWorkflow.chargeErrorStepDescription': 'Revisá la conexión con tu vehículo e intentá nuevamente.',
    'ChargeWorkflow.chargeUnknownStepTitle': 'No sabemos si la carga empezó',
    'ChargeWorkflow.chargeUnknownStepDescription':
      'No nos llegó la respuesta. Mirá el cargador: si tu vehículo ya está cargando, no hace falta que hagas nada más.',
    'ChargeWorkflow.checkingStepTitle': 'Revisando el conector',
    'ChargeWorkflow.socketTakenStepTitle': 'El conector ya está en uso',
    'ChargeWorkflow.socketTakenStepDescription':
      'Si tu vehículo está conectado ahí, es tu carga. Si no, elegí otro conector.',
    'ChargeWorkflow.chargeStatusStepTitle': 'La carga empezó',
    'ChargeWorkflow.chargeStatusStepDescription':
      'Pediste {{energyKwh}} kWh. Podés ver cómo avanza en el cargador.',
    'ChargeWorkflow.chargeReceivedStepTitle': 'Recibimos tu pedido',
    'Charger.id': 'ID',
    'Charger.power': '{{value}} kW',
    'Charger.freeRate': 'Gratis',
    'Charger.energyRate': '{{price}} por kWh',
    'Charger.timeRate': '{{price}} por minuto',
    'Charger.flatRate': '{{price}} por carga',
    'LocationDetail.availableChargers': '{{count}} disponible',
    'LocationDetail.availableChargers_plural': '{{count}} disponibles',
    'LocationDetail.unavailableChargers': '{{count}} no disponible',
    'LocationDetail.unavailableChargers_plural': '{{count}} no disponibles',
    'LocationDetail.noAvailableChargers': 'No hay cargadores para mostrar',
    'LocationDetail.charge': 'Cargar',
    'LocationDetail.openMap': 'Cómo llegar',
    'LocationDetail.openMapDistanceLong': 'Cómo llegar ({{distance}})',
    'LocationDetail.openMapError': 'No se pudo abrir el mapa',
    'LocationsMap.myPosition': 'Mi ubicación',
    'LocationsMap.noLocations': 'Todavía no hay puntos de carga',
  },
  auth: {
    tokenError: 'El enlace para cambiar tu contraseña venció o ya fue usado. Solicitá uno nuevo.',
  },
  AccountsListField: {
    chosen: '{{count}} seleccionada',
    chosen_plural: '{{count}} seleccionadas',
  },
  paymentPlan: {
    downloadError: 'No se pudo realizar la descarga. Intentá nuevamente más tarde.',
  },
  x: {
    errorMessage: 'Ocurrió un error, intente nuevamente más tarde',
  },
} as const
