import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'
import type { CaseType } from '@app/services/casesService'

import { ByAccount } from './ByAccount'
import { ByCategory } from './ByCategory'

const TYPES: Readonly<Record<'NewClaim' | 'NewProcedure', CaseType>> = {
  NewClaim: 'claim',
  NewProcedure: 'procedure',
}

/** The way to a new claim or procedure, where each is a case. */
export function NewCase({ route }: ScreenProps<'NewClaim' | 'NewProcedure'>) {
  const type = TYPES[route.name]
  const { version } = UtilityConfiguration.cases.parameters[type].newForm
  return version === 'V2' ? <ByAccount type={type} /> : <ByCategory type={type} />
}
