/**
 * Supplies Spanish messages that tell the user how an action went, grouped by area: accounts,
 * sign-in, bills, delegation, downloads, digital bills and payments, plus general error and
 * success texts. The groups are spread into the shared texts table, where a group of the same name
 * from a module spread later would replace the whole group here instead of merging key by key, so
 * group names must stay unique across those modules. No string has a placeholder, so callers have
 * no values to pass. The const assertion keeps the exact keys and strings in the type.
 */
export const fallbacks = {
  FallbackAccount: {
    accountAdded: 'Se asoció tu cuenta correctamente',
    accountsAdded: 'Se asociaron tus cuentas correctamente',
    aliasUpdated: 'Se actualizó el alias de cuenta correctamente',
  },
  FallbackAuth: {
    emailFailure: 'Hubo un error al internar enviar el email',
    forgotPassword: 'En instantes recibiras un email para cambiar tu contraseña',
    passwordUpdated: 'La contraseña se actualizó exitosamente',
    resendCode: 'Se reenvío un código de validación a tu casilla de correo',
  },
  FallbackBill: {
    downloadBill: 'La factura se descargó correctamente',
    downloadBillWithoutOpen:
      'La factura se descargó correctamente. Puedes encontrarla en la carpeta de Descargas de tu dispositivo. Asegúrate de tener una app adecuada para abrir el archivo.',
    downloadDescription: 'Descarga de factura',
    downloadSmartBill: 'El detalle de factura se descargó correctamente',
  },
  FallbackCommonError: {
    default: 'Ocurrió un error, intente nuevamente más tarde',
    networkError: 'Hubo un error de red. Por favor verificá tu conexión a Internet.',
  },
  FallbackCommonSuccess: {
    default: 'Su transacción fue procesada exitosamente',
  },
  FallbackDelegation: {
    delegation:
      'Sus cuentas están siendo delegadas, recibirás una notificación cuando el proceso haya terminado.',
  },
  FallbackDownload: {
    alreadyExistsMessage:
      'No se descargó la factura ya que existe un archivo con el mismo nombre en el dispositivo.',
    convertError: 'Error en descarga de factura digital',
    downloadError: 'Se produjo un error durante la descarga',
    networkRequestFailed: 'Hubo un error en la conexión al servidor, intente más tarde.',
    noPdfReaderAppFound: 'Ocurrió un error, no se pudo abrir el archivo.',
    permissionsDenied:
      'No contamos con permisos para descargar tu factura. Por favor, revisá tu configuración.',
    permissionsDescription:
      'Para que puedas visualizar tu factura, necesitamos tu permiso para poder guardarla en tu dispositivo.',
    permissionsTitle: 'Permisos para guardar archivos en tu dispositivo',
    savingFileToPhoneFailed: 'Se produjo un error al intentar guardar el documento en tu dispositivo.',
  },
  FallbackEbillError: {
    emptyAccounts: 'No tenés cuentas que puedan ser adheridas a factura digital',
  },
  FallbackEbillSuccess: {
    add: 'El email se agregó correctamente',
    delete: 'El email se eliminó correctamente',
    downloadLoading: 'Descargando factura...',
    update: 'El cambio se realizó correctamente',
  },
  FallbackPayment: {
    payment: 'El pago se procesó correctamente',
  },
} as const
