import { numberFormatter } from '@app/i18n/numbers'

const WH_IN_KWH = 1000

/** Digits with one decimal mark: keyboards offer the comma, the point, or both. */
const TYPED = /^\d*[.,]?\d*$/

/**
 * The watt-hours that a text in kWh stands for; nothing for what isn't a number or is more than the socket gives
 * in one charge. An unfinished number ("7,") counts as far as it goes.
 */
export function normalizeEnergy(text: string, maxEnergy: number): number | undefined {
  if (!TYPED.test(text)) return undefined
  const kwh = Number(text.replace(',', '.')) || 0
  const energy = Math.round(kwh * WH_IN_KWH)
  return energy <= maxEnergy ? energy : undefined
}

export const formatEnergy = (energyWh: number) => numberFormatter(energyWh / WH_IN_KWH).format('0,0.[000]')
