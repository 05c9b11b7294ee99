/*
 * Builds the options for the service points of an account, the value to start from, and the select
 * that shows them. The sum of all points is an option like the others, with a reserved value that
 * callers have to tell from a real id.
 */
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import type { Account } from '@app/store/account/types'
import { QVSelect } from '@kit'

/** All the points of the account together. */
export const ACCUMULATED_VALUE = 'acumulated'

type Points = Pick<Account, 'service_points_external_ids'> | null

/**
 * The sum comes first when it is offered: two ids then give three options. Missing ids count as
 * none.
 */
export const getServicePointsOptions = (ids: readonly string[] = [], withAccumulated: boolean) => [
  ...(withAccumulated
    ? [{ id: 0, label: t('ConsumptionHistory:accumulated'), value: ACCUMULATED_VALUE }]
    : []),
  ...ids.map((id) => ({ id: `servicePoint-${id}`, label: String(id), value: String(id) })),
]

/**
 * Undefined when the sum is not offered and the account has no points.
 */
export const getInitialServicePoint = (account: Points, withAccumulated: boolean): string | undefined =>
  withAccumulated ? ACCUMULATED_VALUE : account?.service_points_external_ids?.[0]

type Props = {
  account: Points
  servicePointSelected?: string
  withAccumulatedOption?: boolean
  onChangeCallback: (value: string) => void
}

/** Chooses between the points of a collective account. */
export function ServicePointSelector({
  account,
  servicePointSelected = ACCUMULATED_VALUE,
  withAccumulatedOption = true,
  onChangeCallback,
}: Props) {
  return (
    <QVSelect
      {...QVSELECT_DEFAULT_PROPS}
      clearable={false}
      options={getServicePointsOptions(account?.service_points_external_ids, withAccumulatedOption)}
      value={servicePointSelected}
      onChange={(value) => {
        // Neither an empty value nor the one already selected reaches the caller.
        if (value && value !== servicePointSelected) onChangeCallback(value)
      }}
    />
  )
}
