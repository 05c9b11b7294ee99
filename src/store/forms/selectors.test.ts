/*
 * Checks which claim is picked as the ongoing one about the supply.
 */
import type { FormResponse, FormResponseStatus } from '@app/services/formTypes'

import { findOngoingTechnicalClaim } from './selectors'

const claim = (id: number, hour: number, status: FormResponseStatus, isTechnical = true): FormResponse => ({
  id,
  form_id: 1,
  form_name: 'Estoy sin luz',
  form_type: 'claim',
  form_technical: isTechnical,
  status,
  status_label: '',
  cancellable: true,
  reiterable: true,
  created_at: `2026-03-05T${hour}:00:00-03:00`,
})

it('follows the newest open claim about the supply', () => {
  const claims = [
    claim(1, 10, 'pending'),
    claim(2, 11, 'observed'),
    claim(3, 11, 'pending'),
    claim(4, 12, 'completed'),
    claim(5, 13, 'pending', false),
  ]
  // Claim 4 is closed and claim 5 not technical. Claims 2 and 3 are equally new, and on a tie the
  // earlier in the list stays.
  expect(findOngoingTechnicalClaim(claims)?.id).toBe(2)
  // Only claims 4 and 5 are left here.
  expect(findOngoingTechnicalClaim(claims.slice(3))).toBeUndefined()
})
