/**
 * The tenant configuration: which features are on, in which generation and with which parameters.
 * Three layers make it, a later one winning: the platform's defaults, this distributor's values, and what this
 * release offers. Pictures stand in it by the name of a kit icon or a registered picture.
 *
 * The app patches this record in place when the user's type changes, and modules hold parts of it: never copy
 * or replace it.
 */
import { defaults } from './defaults'
import { distributor } from './distributor'
import { mergeLayers } from './merge'
import { overrides } from './overrides'

const { Dashboard, ...values } = distributor

export const UtilityConfiguration = { ...mergeLayers(defaults, values, overrides), Dashboard }

export type Configuration = typeof UtilityConfiguration
