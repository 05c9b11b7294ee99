/*
 * Checks the arithmetic of a simulation, from a single load up to the comparison with the
 * reference. The functions under test are pure apart from the random part of a load's id, so they
 * are called directly, without a screen or a store. The expected numbers are whole because both
 * the usage and the percentage are rounded.
 */
import type { Appliance, ConsumptionCategory } from '@app/services/smartConsumptionService'

import { addLoad, chooseAppliance, deleteLoad, editLoad, getUsage, toLoad, withLoads } from './simulation'
import { getConsumptions, getConsumptionStats } from './SimulationResult/result'

const fan: Appliance = { id: 1, name: 'Ventilador', kWh: 0.1 }
/**
 * Its consumption is taken from `applianceEfficiency` in the load; `getUsage` doesn't look at
 * `classes`.
 */
const airConditioner: Appliance = {
  id: 2,
  name: 'Aire acondicionado',
  useTemperatureField: true,
  classes: [{ name: 'A', kWh: 1 }],
}
const fridge: Appliance = { id: 3, name: 'Heladera', kWh: 0.05, predefinedValue: true }

/**
 * Two units at five hours a day, unless `more` says otherwise.
 */
const used = (appliance: Appliance, isAddition = true, more = {}) => ({
  appliance,
  applianceAmount: 2,
  applianceUsage: 5,
  isAddition,
  ...more,
})

// A month has 365 / 12 days, about 30.42. The fans come to 0.1 × 2 × 5 × 30.42 = 30.4, so 30, and
// the last case to 304.17 × 1.438 = 437.4, so 437.
it.each([
  { load: used(fan), usage: 30 },
  { load: used(fan, false), usage: -30 },
  { load: used(airConditioner, true, { applianceEfficiency: 1, usage_temp: 1 }), usage: 304 },
  { load: used(airConditioner, true, { applianceEfficiency: 1, usage_temp: 1.438 }), usage: 437 },
])('reckons $usage kWh a month', ({ load, usage }) => expect(getUsage(load)).toBe(usage))

it('asks for what the appliance needs, and forgets what belonged to another one', () => {
  const answers = { applianceAmount: 1, applianceUsage: 3, applianceEfficiency: 1, usage_temp: 1.438 }
  // The efficiency is dropped with the change of appliance but the temperature stays, so a new
  // efficiency is all that is missing for a load.
  const cool = chooseAppliance(answers, airConditioner)
  expect(toLoad(cool, true)).toBeUndefined()
  expect(toLoad({ ...cool, applianceEfficiency: 1 }, true)).toMatchObject({ usage_temp: 1.438 })

  // A fan has no temperature that could multiply its consumption.
  expect(toLoad(chooseAppliance(cool, fan), true)).not.toHaveProperty('usage_temp')
  expect(toLoad(chooseAppliance(answers, fridge), true)).toMatchObject({ applianceUsage: 24 })
})

it('keeps two loads of the same appliance apart', () => {
  const [first, second] = addLoad(addLoad([], used(fan)), used(fan, false))
  const edited = editLoad([first, second], first.id, used(fan, true, { applianceAmount: 4 }))
  // Four fans use 60.8 kWh, rounded to 61; the load with the other id keeps its -30.
  expect(edited.map(({ usage }) => usage)).toEqual([61, -30])
  expect(deleteLoad(edited, first.id)).toEqual([second])
})

it('tells what adds and what takes away by category', () => {
  const category = (name: string): ConsumptionCategory => ({ id: name, name, title: name })
  const mixed = addLoad(addLoad([], used(fan, true, { applianceAmount: 4 })), used(fan, false))
  const catalogue = [category('mixed'), category('less'), category('none')]
  const categories = withLoads(catalogue, { mixed, less: addLoad([], used(fan, false)) })
  // The mixed category counts once, as 61 - 30 = 31 added, and the one without loads is 0 and
  // falls on neither side.
  expect(getConsumptions(342, categories).map(({ value }) => value)).toEqual([31, -30, 342])
})

// 450 against 400 gives -12.5, which rounds up to -12, whereas 350 gives 12.5 and so 13. Without a
// reference each kWh counts as 100 percent.
it.each([
  { reference: 500, simulated: 440, says: ['disminuiría', 12] },
  { reference: 400, simulated: 450, says: ['aumentaría', 12] },
  { reference: 400, simulated: 350, says: ['disminuiría', 13] },
  { reference: 1000, simulated: 1004, says: ['aumentaría', 0] },
  { reference: 0, simulated: 3, says: ['aumentaría', 300] },
])('compares $simulated kWh with $reference', ({ reference, simulated, says }) => {
  const { consumption, type } = getConsumptionStats(reference, simulated)
  expect([type, consumption]).toEqual(says)
})
