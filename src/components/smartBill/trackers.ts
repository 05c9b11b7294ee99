/** What the analytics learn of the tabbed explanation. */
import { analyticsEvents, eventMultitracking, MIXPANEL, mixpanelDynamicData } from '@app/services/analytics'

/**
 * The dynamic data is gathered anew for each event and spread last, so it wins over a property of
 * the same name. Events without properties still send it.
 */
const track = (event: (typeof analyticsEvents)[keyof typeof analyticsEvents], properties: object = {}) =>
  eventMultitracking(event, { [MIXPANEL]: { ...properties, ...mixpanelDynamicData() } })

/**
 * The shorthand makes the parameter's name the name of the property sent, so renaming `tab` would
 * change the analytics data. The same holds for `link`, `question` and `section` below.
 */
export const trackTabChange = (tab: string) =>
  track(analyticsEvents.CAMBIO_DE_TAB_FACTURA_INTELIGENTE, { tab })
export const trackAccessToDigitalBill = () => track(analyticsEvents.ACCESO_A_FACTURA_DIGITAL)
export const trackDownloadBill = () => track(analyticsEvents.DESCARGA_FACTURA)
export const trackAccessToAutomaticDebit = () => track(analyticsEvents.ACCESO_A_DEBITO_AUTOMATICO)
export const trackRedirectionToExternalLink = (link: string) =>
  track(analyticsEvents.REDIRECCION_A_LINK_EXTERNO, { link })
export const trackOpenAIQuestion = (question: string) =>
  track(analyticsEvents.CLICK_EN_PREGUNTA_FACTURA_INTELIGENTE, { question })
export const trackClickGlossarySection = (section: string) =>
  track(analyticsEvents.CLICK_EN_SECCION_DE_GLOSARIO_FACTURA_INTELIGENTE, { section })
