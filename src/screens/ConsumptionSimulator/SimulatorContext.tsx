/** The state of one simulation. It lasts as long as the simulator is open. */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

import { getAmountByRate, type RateStages, useRateStages } from '@app/components/billEstimate'
import { UtilityConfiguration } from '@app/config'
import type { ConsumptionCategory, SelectedAppliance } from '@app/services/smartConsumptionService'
import { useAppSelector } from '@app/store/hooks'

import type { ReferencePeriod } from './referencePeriod'
import { type Loads, sumUsage, withLoads } from './simulation'

type SimulatorContextValue = {
  /** What the simulation is compared with. */
  selectedPeriod?: ReferencePeriod
  /**
   * Replaces the reference only; the loads stay, and the totals are reckoned anew from both.
   */
  setSelectedPeriod: (period: ReferencePeriod) => void
  /** Counted from 0. */
  currentStep: number
  setCurrentStep: (step: number) => void
  /** With the appliances that were loaded into them. */
  categories: ConsumptionCategory[]
  selectedCategory?: ConsumptionCategory
  /**
   * Remembers the name alone, and `selectedCategory` is then looked up by it.
   */
  selectCategory: (category: ConsumptionCategory) => void
  /** The load that is being edited. */
  selectedAppliance?: SelectedAppliance
  setSelectedAppliance: (load?: SelectedAppliance) => void
  /**
   * `change` gets the loads held under that category name, or an empty list if there are none yet,
   * and returns the list that replaces them.
   */
  changeLoads: (category: string, change: (held: SelectedAppliance[]) => SelectedAppliance[]) => void
  selectedAppliancesCount: number
  /** kWh a month: the reference with what the appliances add and take away. */
  totalUsage: number
  /** What that would cost; absent where it can't be estimated. */
  totalAmount?: number
  rates: RateStages
}

/**
 * Null stands for a missing provider, which lets `useSimulatorContext` tell that case apart.
 */
const SimulatorContext = createContext<SimulatorContextValue | null>(null)

const { estimatedBillingCost } = UtilityConfiguration.consumptionSimulator
/**
 * One shared array, so that the memo below isn't recomputed at each render while the store has no
 * categories.
 */
const NO_CATEGORIES: ConsumptionCategory[] = []

export function SimulatorProvider({ children }: { children: ReactNode }) {
  const [selectedPeriod, setSelectedPeriod] = useState<ReferencePeriod>()
  const [currentStep, setCurrentStep] = useState(0)
  const [loads, setLoads] = useState<Loads>({})
  // A name rather than the category itself: the categories are rebuilt whenever loads change, and
  // a stored one would go on showing the old loads.
  const [categoryName, setCategoryName] = useState<string>()
  const [selectedAppliance, setSelectedAppliance] = useState<SelectedAppliance>()

  const catalogue = useAppSelector((state) => state.smartConsumption.categories) ?? NO_CATEGORIES
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const rates = useRateStages()

  // Everything that can be derived is derived here and not stored, so it can't disagree with the
  // loads. With a reference of 300 kWh and loads of 30 and -10, `totalUsage` is 320.
  const value = useMemo((): SimulatorContextValue => {
    const categories = withLoads(catalogue, loads)
    // Counts loads, not units: one load of two fans counts once.
    const selectedAppliancesCount = categories.flatMap(({ selections }) => selections ?? []).length
    // Without a period the reference is 0, so loads that take away can bring the total below zero.
    const totalUsage = (selectedPeriod?.consumption ?? 0) + sumUsage(categories)
    // Without appliances, the month costs what was billed.
    const totalAmount = selectedAppliancesCount
      ? getAmountByRate({ ...rates, currentAccount, currentConsumption: totalUsage })
      : selectedPeriod?.amount

    return {
      selectedPeriod,
      setSelectedPeriod,
      currentStep,
      setCurrentStep,
      categories,
      selectedCategory: categories.find(({ name }) => name === categoryName),
      selectCategory: ({ name }) => setCategoryName(name),
      selectedAppliance,
      setSelectedAppliance,
      // The updater form hands `change` the latest loads, so two changes in a row build on each
      // other instead of the second one undoing the first.
      changeLoads: (name, change) => setLoads((held) => ({ ...held, [name]: change(held[name] ?? []) })),
      selectedAppliancesCount,
      totalUsage,
      totalAmount: estimatedBillingCost.enabled ? totalAmount : undefined,
      rates,
    }
  }, [catalogue, categoryName, currentAccount, currentStep, loads, rates, selectedAppliance, selectedPeriod])

  return <SimulatorContext.Provider value={value}>{children}</SimulatorContext.Provider>
}

export function useSimulatorContext(): SimulatorContextValue {
  const simulator = useContext(SimulatorContext)
  if (!simulator) throw new Error('The simulator is not open')
  return simulator
}
