/*
 * Looks up a connector's drawing by its exact code, case included; a missing, empty or unlisted
 * code gives undefined.
 */
import { AssetRegistry } from '@app/components/AssetRegistry'
import type { Drawing } from '@app/components/AssetRegistry'

const { Chargers } = AssetRegistry.ChargingLocations

/**
 * Codes are checked as own keys, so an inherited name such as `toString` finds no drawing.
 */
const DRAWINGS: Record<string, Drawing> = {
  ACGB: Chargers.ACGBIcon,
  CCS: Chargers.CCS1Icon,
  CCS2: Chargers.CCS2Icon,
  CHADEMO: Chargers.ChademoIcon,
  DCGB: Chargers.DCGBIcon,
  TESLA: Chargers.TeslaIcon,
  'TYPE-1-F': Chargers.Type1Icon,
  'TYPE-2-F': Chargers.Type2Icon,
}

/** The drawing of a connector's standard, where there is one. */
export const getIcon = (code?: string): Drawing | undefined =>
  code && Object.hasOwn(DRAWINGS, code) ? DRAWINGS[code] : undefined
