/** What a month's consumption would cost, by the rates that hold for an account. */
import { DISTRICTS } from '@app/config/constants'
import type { Account } from '@app/services/accountTypes'
import type { ConsumptionLevel, ConsumptionRate, SubsidyRates } from '@app/services/smartConsumptionService'
import type { RateStagesTypes } from '@kit/RateChart'

/** The level set of each subsidy level that an account can have. */
export const SUBSIDY_LEVELS: Record<string, string> = {
  nivel_1: 'high_subsidies',
  nivel_2: 'low_subsidies',
  nivel_3: 'medium_subsidies',
}

/** Consumption beyond the limit is billed without a subsidy, by these, whatever the account's own rate is. */
const UNSUBSIDISED = { rate: 'T1R', level: SUBSIDY_LEVELS.nivel_1 }

/** VAT and the contributions to province and municipality. */
const TAXES = { CABA: 1.27421, GBA: 1.31421 }

/** The credit is whole for the first block of kWh and half for the second. */
const CREDIT_BLOCK = 150

export type RateStages = {
  /** Absent when there are no rates for the account. */
  consumptionLevels?: ConsumptionRate[]
  consumptionLimit?: SubsidyRates['consumptionLimit']
  excessConsumptionRates: ConsumptionRate[]
  stages?: RateStagesTypes
  /** Of the subsidy, by kWh. */
  standardizedVariableCharge?: number
  subsidyLevel?: string
}

type RatedAccount = Pick<Account, 'normalized_rate' | 'subsidy_level' | 'is_social_rate' | 'district'>

const endOf = ({ range }: ConsumptionRate) => (range[1] === 'Infinity' ? null : range[1])

const toStages = (rates: ConsumptionRate[]): RateStagesTypes =>
  rates.map((rate, index) => {
    const range = [rate.range[0], endOf(rate)] as const
    const { color, name } = rate
    return {
      group: index + 1,
      range,
      unit: 'kWh',
      sub_rate_stages: [{ category: index + 1, color, name, range }],
    }
  })

const findLevel = (entry: ConsumptionLevel | undefined, name?: string) =>
  entry?.levels.find((level) => name && level.name === name)

/** The rates to compare a consumption with: the account's own, else the first ones there are. */
export function getComparableRates(
  table: readonly ConsumptionLevel[],
  account: Pick<Account, 'normalized_rate' | 'subsidy_level'> | null | undefined,
): ConsumptionRate[] {
  const entry = table.find(({ rate }) => rate === account?.normalized_rate) ?? table[0]
  const level = findLevel(entry, SUBSIDY_LEVELS[account?.subsidy_level ?? '']) ?? entry?.levels[0]
  return level?.rates ?? []
}

type Options = { withEstimate: boolean; withSocialRate: boolean }

export function getRateStages(
  table: readonly ConsumptionLevel[],
  account: RatedAccount | null | undefined,
  { withEstimate, withSocialRate }: Options,
): RateStages {
  const { normalized_rate, subsidy_level } = account ?? {}
  const byRate = (wanted?: string) => table.find(({ rate }) => rate === wanted)
  const levelName = subsidy_level ? SUBSIDY_LEVELS[subsidy_level] : undefined
  const entry = byRate(normalized_rate)
  const level = subsidy_level ? findLevel(entry, levelName) : entry?.levels[0]

  return {
    consumptionLevels: level?.rates,
    consumptionLimit: level?.consumptionLimit,
    excessConsumptionRates:
      (withEstimate && findLevel(byRate(UNSUBSIDISED.rate), UNSUBSIDISED.level)?.rates) || [],
    stages: level && toStages(level.rates),
    standardizedVariableCharge: withSocialRate
      ? findLevel(entry ?? table[0], levelName)?.standardizedVariableCharge
      : 0,
    subsidyLevel: subsidy_level,
  }
}

type Range = readonly [number, number | null]

const holds = ([from, to]: Range, value: number) => from <= value && (to === null || value <= to)

/** The name of the stage that a consumption falls into. */
export function getCategory(stages: RateStagesTypes | undefined, consumption: number): string | undefined {
  if (!stages?.length) return undefined
  const lowest = stages.reduce((low, stage) => (stage.range[0] < low.range[0] ? stage : low))
  if (consumption < lowest.range[0]) return lowest.sub_rate_stages[0]?.name

  const stage =
    stages.find(({ range }) => range[1] !== null && holds(range, consumption)) ?? stages[stages.length - 1]
  return stage.sub_rate_stages.find(({ range }) => holds(range, consumption))?.name
}

/** Ranges may leave out the numbers between one's end and the next one's start; those belong to the lower one. */
const findRate = (rates: readonly ConsumptionRate[] = [], consumption: number) =>
  rates.find((rate) => rate.range[0] <= consumption && consumption < (endOf(rate) ?? Infinity)) ??
  rates.findLast(({ range }) => range[0] <= consumption)

const lastValue = (charges: { value?: number }[] = []) => charges[charges.length - 1]?.value ?? 0

/** Nothing beyond the second block. */
const getCredit = (charge: number, consumption: number) =>
  charge * Math.min(consumption, CREDIT_BLOCK) +
  0.5 * charge * Math.min(Math.max(consumption - CREDIT_BLOCK, 0), CREDIT_BLOCK)

type Estimate = Omit<RateStages, 'stages' | 'subsidyLevel'> & {
  currentAccount?: RatedAccount | null
  currentConsumption?: number
}

/** The bill of a month, taxes included; nothing when there is no rate to tell it by. */
export function getAmountByRate({
  consumptionLevels,
  consumptionLimit,
  excessConsumptionRates,
  standardizedVariableCharge: credit,
  currentAccount,
  currentConsumption: consumption = 0,
}: Estimate): number | undefined {
  const rate = findRate(consumptionLevels, consumption)
  if (!rate) return undefined

  const price = lastValue(rate.variableCharge)
  const limit = typeof consumptionLimit === 'number' ? consumptionLimit : Infinity
  const excess = Math.max(consumption - limit, 0)
  const excessRate = findRate(excessConsumptionRates, consumption)
  if (excess && !excessRate) return undefined

  const city = currentAccount?.district === DISTRICTS.CABA ? 'CABA' : 'GBA'
  const energy = (consumption - excess) * price + (excess && excess * lastValue(excessRate?.variableCharge))
  const bonus = rate.bonification?.find(
    (entry) => entry.city === city && entry.is_social_rate === currentAccount?.is_social_rate,
  )
  const subtotal = energy + lastValue(rate.charge) - (bonus?.value ?? 0)
  const subsidised = credit
    ? Math.min(subtotal * (rate.maximum_cap ?? 1), subtotal - getCredit(credit, consumption))
    : subtotal
  return Math.round(subsidised * TAXES[city])
}
