/*
 * Holds the rules of the workflow that need no component: which parts an address must have to be
 * deliverable, and which texts go with a step. The screen applies the first to the result of a
 * lookup and spreads the second into its container.
 */
import { t } from '@app/i18n'
import { hasRequiredKeys } from '@common/collections'
import type { AddressDraft } from '@app/services/addressService'

import { type Step, STEPS } from './types'

/** Without these nothing can be delivered to a place. */
const REQUIRED_ADDRESS_KEYS = [
  'address',
  'complete_address.street',
  'complete_address.street_number',
  'complete_address.coordinates.latitude',
  'complete_address.coordinates.longitude',
  'complete_address.country',
  'complete_address.administrative_area_level_1',
  'complete_address.administrative_area_level_2',
]

/**
 * The dotted keys are paths into the nested address, so a place found without, say, a street
 * number is refused.
 */
export const isDeliverable = (address: AddressDraft) => hasRequiredKeys(address, REQUIRED_ADDRESS_KEYS)

type Texts = { title?: string; subtitle?: string; requiredFieldInfo?: string; nextLabel?: string }

export function getTexts(
  step: Step,
  { adjustMarker, isEdit }: { adjustMarker: boolean; isEdit: boolean },
): Texts {
  // There is no default case, so under strict null checks a step added without its texts fails to
  // compile.
  switch (step) {
    case STEPS.ADDRESS_FORM:
      return {
        title: t(isEdit ? 'AddressWorkflow:editAddressFormTitle' : 'AddressWorkflow:newAddressFormTitle'),
        subtitle: isEdit ? t('AddressWorkflow:editAddressFormSubtitle') : undefined,
        requiredFieldInfo: t('AddressWorkflow:addressFormRequiredFields'),
        nextLabel: t(adjustMarker ? 'Base:next' : 'AddressWorkflow:addressFormNextLabel'),
      }
    case STEPS.MAP_LOCATION:
      return {
        title: t('AddressWorkflow:mapLocationTitle'),
        nextLabel: t('AddressWorkflow:mapLocationNextLabel'),
      }
    case STEPS.MAP_CONFIRMATION:
      return {
        title: t('AddressWorkflow:mapConfirmationTitle'),
        nextLabel: t('AddressWorkflow:mapConfirmationNextLabel'),
      }
    case STEPS.OUTCOME:
      // With no `nextLabel`, the screen draws no next button on the outcome.
      return {}
  }
}
