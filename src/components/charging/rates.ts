/** What a charge costs and how long it takes. */
import { t, translate } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { ChargerSocket, SocketRate } from '@app/services/locationsService'

const money = (amount: number) => numberFormatter(amount).format('$0,0.00[00]')

function writeRate({ price: amount, type }: SocketRate): string {
  const price = money(amount)
  return translate(`ChargingLocations:Charger:${type}Rate`, { price, defaultValue: price })
}

/** The price of a socket: every rate that a charge is reckoned by. */
export const getRate = (rates?: readonly SocketRate[] | null, plus = ' + '): string =>
  rates?.length ? rates.map(writeRate).join(plus) : t('ChargingLocations:Charger:freeRate')

/** The minutes that a charge takes; unknown where the socket doesn't tell its power. */
const getMinutes = (power: number, energyWh: number): number | undefined =>
  power > 0 ? (60 * energyWh) / (1000 * power) : undefined

export function formatMinutes(minutes: number): string {
  const hours = Math.floor(minutes / 60)
  return `${hours ? `${hours}h ` : ''}${Math.floor(minutes % 60)}m`
}

export function getTime(power: number, energyWh: number): string | undefined {
  const minutes = getMinutes(power, energyWh)
  return minutes === undefined ? undefined : formatMinutes(minutes)
}

/** What the energy will cost by all of the socket's rates; its price where that can't be reckoned. */
export function getTotal({ power, rates }: ChargerSocket, energyWh: number): string {
  if (!rates?.length) return getRate(rates)
  if (energyWh === 0) return money(0)
  const units: Record<string, number | undefined> = {
    energy: energyWh / 1000,
    time: getMinutes(power, energyWh),
    flat: 1,
  }
  const total = rates.reduce((sum, { price, type }) => sum + price * (units[type] ?? NaN), 0)
  return Number.isNaN(total) ? getRate(rates) : numberFormatter(total).format('$0,0.00')
}
