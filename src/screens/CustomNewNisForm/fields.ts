/*
 * Defines the three required questions put before a new supply form, as FormField objects built in
 * code.
 */
import { IS_PROD } from '@app/config/environment'
import { t } from '@app/i18n'
import type { FormField } from '@app/services/formTypes'

export const NEW_NIS_FORM = 'NEW_NIS_FORM'

/**
 * Turns compact tuples into select options. The order comes from the position, starting at 1: for
 * activityType, 'Hogares' gets 1 and 'Comercios e industrias' gets 3, so moving a tuple reorders
 * the list.
 */
const question = (id: string, title: string, options: [id: number, name: string, value: string][]) => ({
  id,
  key: id,
  title,
  type: 'Fields::Select',
  required: true,
  required_message: t('Forms:requiredField'),
  field_options: options.map(([optionId, name, value], index) => ({
    id: optionId,
    name,
    order: index + 1,
    value,
  })),
})

/**
 * The ids and values are what the answers are read by later. In production requestedPower offers
 * two options; elsewhere a third is spread in.
 */
export const NEW_SUPPLY_FIELDS: readonly FormField[] = [
  question('activityType', 'Tipo de actividad', [
    [2261, 'Hogares', 'home'],
    [2262, 'Provisorio de obra', 'construction'],
    [2263, 'Comercios e industrias', 'other'],
  ]),
  question('clientType', 'Tipo de cliente', [
    [2264, 'Persona', 'physical'],
    [2265, 'Empresa', 'legal'],
  ]),
  question('requestedPower', 'Potencia solicitada', [
    [2266, 'Menor a 10 kW - Tarifa 1', 'below_10_kw'],
    [2267, 'Entre 10 y 49 kW - Grandes Clientes - Tarifa 2', 'below_315_kw'],
    ...(IS_PROD
      ? []
      : [[2268, 'Mayor a 49 kW - Grandes Clientes - Tarifa 3', 'above_315_kw'] as [number, string, string]]),
  ]),
]
