import type { FunctionComponent } from 'react'

import { UtilityConfiguration } from '@app/config'

import { AccountStatus as FirstGeneration } from './V0'
import { AccountStatus as SecondGeneration } from './V1'

const generations: Record<string, FunctionComponent | undefined> = {
  V0: FirstGeneration,
  V1: SecondGeneration,
}

/** None for a version that nobody knows: the dashboard then leaves the card out. */
export const AccountStatus = generations[UtilityConfiguration.accountStatus.version || 'V0']
