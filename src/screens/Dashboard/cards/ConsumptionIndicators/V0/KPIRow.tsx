/*
 * Lays out the configured key figures in a row: energy, carbon footprint and consumption target.
 * The configuration gives the order, and a table keyed by id gives the drawing of each card.
 * Energy and carbon both start from the same current consumption and open the history with their
 * own metric. The target card changes its form depending on whether a target exists, and leads to
 * the target screen or deletes the target through the store.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { openHistory } from '@app/components/charts/openHistory'
import { useConditions } from '@app/components/hooks/useConditions'
import { UtilityConfiguration } from '@app/config'
import type { KPIConfig } from '@app/config/types'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { METRICS } from '@app/services/consumptionTypes'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { ActionCard, TouchableCard } from './KPICard'
import { KPI, writeFigure } from './kpis'
import type { Figures } from './useFigures'

type Props = Pick<Figures, 'current' | 'target'> & { KPIs: readonly KPIConfig[] }

/** The account's key figures side by side, each with its way on. */
export function KPIRow({ KPIs, current, target }: Props) {
  const navigation: AnyNavigation = useNavigation()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const coefficient = useAppSelector(
    (state) => state.utility.configuration.carbon_footprint?.carbon_dioxide_per_kilowatt_hour,
  )
  // Only the first result of useConditions counts. It disables the cards that are pressed as a
  // whole; the menu of an existing target stays usable.
  const [disabling] = useConditions(UtilityConfiguration.temporalyDisabled)
  const disabled = Boolean(disabling?.enabled)

  // The flag tells the target screen whether a target is being changed (true, from the menu) or
  // set for the first time (false).
  const openTarget = (edition: boolean) => navigation.navigate(ROUTES.ConsumptionTarget, { edition })
  // An id of 0 would still pass, as only undefined stops the deletion.
  const deleteTarget = () => {
    if (accountId !== undefined) void dispatch(consumptionActions.deleteConsumptionTarget(accountId))
  }

  // The entries are functions, so a card is built only if its id is configured. The type is
  // partial because a configured id need not have an entry here.
  const cards: Partial<Record<string, () => ReactElement>> = {
    [KPI.ENERGY]: () => (
      <TouchableCard
        disabled={disabled}
        icon="IconBolt"
        subtitle={t('ConsumptionIndicators:energyConsumptionKPISubtitle')}
        title={writeFigure(current, t('ConsumptionIndicators:energyConsumptionUnit'))}
        onPress={() => openHistory(navigation, METRICS.ENERGY)}
      />
    ),
    // The footprint is consumption times coefficient: 200 at 0.5 gives 100. If the consumption is
    // undefined, or the coefficient is missing or 0, undefined goes to writeFigure in place of a
    // product; a consumption of 0 is still multiplied.
    [KPI.CARBON_FOOTPRINT]: () => (
      <TouchableCard
        disabled={disabled}
        icon="IconLeaf"
        subtitle={t('ConsumptionIndicators:carbonFootprintKPISubtitle')}
        title={writeFigure(
          current === undefined || !coefficient ? undefined : current * coefficient,
          t('ConsumptionIndicators:carbonFootprintUnit'),
        )}
        onPress={() => openHistory(navigation, METRICS.CARBON_FOOTPRINT)}
      />
    ),
    // A target without a value, or with the value 0, counts as not set, so the card invites the
    // customer to set one.
    [KPI.CONSUMPTION_TARGET]: () =>
      target?.value ? (
        <ActionCard
          dialogSubtitle={t('ConsumptionIndicators:deleteConsumptionTargetSubtitle')}
          dialogTitle={t('ConsumptionIndicators:deleteConsumptionTargetTitle')}
          handleDelete={deleteTarget}
          handleEdit={() => openTarget(true)}
          icon="IconTarget"
          subtitle={t('ConsumptionIndicators:consumptionTargetKPISubtitle')}
          title={`${target.value} ${target.unit ?? ''}`}
        />
      ) : (
        <TouchableCard
          disabled={disabled}
          icon="IconTarget"
          title={t('ConsumptionIndicators:setConsumptionTargetTitle')}
          onPress={() => openTarget(false)}
        />
      ),
  }

  return (
    <View style={styles.row}>
      {KPIs.map(({ id }) => {
        // An id without an entry is left out together with its cell, so it leaves no gap and the
        // others share the width.
        const draw = cards[id]
        return draw ? (
          <View key={id} style={styles.cell}>
            {draw()}
          </View>
        ) : null
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  cell: { flex: 1 },
})
