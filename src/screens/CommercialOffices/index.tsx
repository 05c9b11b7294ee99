import { useLayoutEffect } from 'react'

import { ZoneList } from '@app/components/zones/ZoneList'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { COMMERCIAL } from '@app/services/officesService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as officesActions } from '@app/store/offices/actions'

const { search } = UtilityConfiguration.commercialOffices.parameters

/** The distributor's offices, with their hours and the way there. */
export function CommercialOffices() {
  const dispatch = useAppDispatch()
  const { commercialOffices, commercialOfficesLoading } = useAppSelector((state) => state.offices)
  // Before the first drawing, which would tell that there are none.
  useLayoutEffect(() => {
    void dispatch(officesActions.getZones(COMMERCIAL))
  }, [dispatch])

  return (
    <ZoneList
      loading={commercialOfficesLoading}
      noDataMessage={t('CommercialOffices:notFound')}
      withSearch={search}
      zones={commercialOffices}
    />
  )
}
