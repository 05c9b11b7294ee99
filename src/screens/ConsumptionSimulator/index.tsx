/** Simulates what a month would cost with other appliances, or with the same ones used otherwise. */
import { createStackNavigator } from '@react-navigation/stack'

import { withinBoundary } from '@app/components/QVErrorBoundary'
import { resolveRouteOptions, screensNavOptions, toStackOptions } from '@app/navigation/routeOptions'

import { ApplianceLoad } from './ApplianceLoad'
import { CategoryEdition } from './CategoryEdition'
import { SimulationResult } from './SimulationResult'
import { SimulatorProvider } from './SimulatorContext'
import { SimulatorWorkflow } from './SimulatorWorkflow'

/**
 * No screen takes parameters: what they share goes through the simulator context.
 */
type Screens = {
  ConsumptionSimulatorWorkflow: undefined
  ApplianceLoad: undefined
  CategoryEdition: undefined
  /**
   * `SimulatorWorkflow` replaces itself with this screen after its last step, so the two aren't on
   * the stack together.
   */
  SimulationResult: undefined
}

const Stack = createStackNavigator<Screens>()

/**
 * The provider has to enclose the navigator and not a single screen. The result takes the place of
 * the workflow, which unmounts it, and still needs the period and the loads that were chosen
 * there.
 */
export function ConsumptionSimulator() {
  const table = screensNavOptions()
  return (
    <SimulatorProvider>
      <Stack.Navigator
        screenLayout={withinBoundary}
        screenOptions={(place) => toStackOptions(resolveRouteOptions(table, place))}
      >
        <Stack.Screen component={SimulatorWorkflow} name="ConsumptionSimulatorWorkflow" />
        <Stack.Screen component={ApplianceLoad} name="ApplianceLoad" />
        <Stack.Screen component={CategoryEdition} name="CategoryEdition" />
        <Stack.Screen component={SimulationResult} name="SimulationResult" />
      </Stack.Navigator>
    </SimulatorProvider>
  )
}
