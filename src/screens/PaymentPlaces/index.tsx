import { useLayoutEffect } from 'react'

import { ZoneList } from '@app/components/zones/ZoneList'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { PAYMENT } from '@app/services/officesService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as officesActions } from '@app/store/offices/actions'

const { search } = UtilityConfiguration.paymentPlaces.parameters

/** Where bills can be paid in person. */
export function PaymentPlaces() {
  const dispatch = useAppDispatch()
  const { paymentPlaces, paymentPlacesLoading } = useAppSelector((state) => state.offices)
  // Before the first drawing, which would tell that there are none.
  useLayoutEffect(() => {
    void dispatch(officesActions.getZones(PAYMENT))
  }, [dispatch])

  return (
    <ZoneList
      loading={paymentPlacesLoading}
      noDataMessage={t('PaymentPlaces:notFound')}
      withSearch={search}
      zones={paymentPlaces}
    />
  )
}
