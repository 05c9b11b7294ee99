/*
 * Shows on a dashboard card whether consumption rose or fell, and leads to the consumption screen.
 * An effect asks for the newest period whenever the shown account changes; useBilledPeriods
 * delivers the result, and the functions in comparison turn it into texts, colours and an icon.
 * With redirectionCard configured, the card is a plain link: loading, failure and figures are all
 * left out. A press either navigates or, for an account without access, opens the restriction
 * dialog.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import {
  loadNewestPeriod,
  refreshConsumption,
  useBilledPeriods,
} from '@app/components/charts/useBilledPeriods'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { selectShownAccount } from '@app/store/account/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVActionCard, type QVActionCardProps, QVButton, QVIcon, QVLabel } from '@kit'

import {
  type ConsumptionComparison,
  getConsumptionComparison,
  getPeriodToCompare,
  LoadingImage,
} from './comparison'

const { redirectionCard } = UtilityConfiguration.consumptionEvolution.parameters
/**
 * When the consumption screen is switched off, the card gets neither arrow nor press handler and
 * just informs.
 */
const { enabled: leadsToConsumption, parameters } = UtilityConfiguration.consumption

const headerActions: QVActionCardProps['headerActions'] = [
  { id: 'open', colorTheme: 'neutral', Icon: 'IconChevronRight', isPrimary: true },
]

const SKELETON_PROPS: QVActionCardProps['loadingProps'] = {
  strategy: 'internal',
  alignment: 'center',
  dataTestId: TEST_IDS.Dashboard.consumptionEvolution.skeletonLoader.container,
  styles: { skeletonContainer: { padding: 16 } },
  items: [[[{ height: 14 }, { height: 8 }], [{ height: 32, width: 32 }]], [[{ height: 24 }]]],
}

/**
 * Takes the whole comparison by spreading. Without data there is no percentage, and the pill
 * shrinks to its icon, with "no data" written beside it.
 */
function Change({ colorTheme, icon, percentage, period }: ConsumptionComparison) {
  return (
    <View style={styles.row}>
      <View style={[styles.pill, { backgroundColor: AppColors.light02 }]}>
        <QVIcon area colorTheme={colorTheme} name={icon} shade="04" size={24} />
        {percentage ? (
          <QVLabel variant="title2" weight="medium">
            {percentage}
          </QVLabel>
        ) : null}
      </View>
      <QVLabel colorTheme={colorTheme}>{period}</QVLabel>
    </View>
  )
}

/** Whether the account consumes more than before, or than the customer wanted. */
export function ConsumptionEvolution() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => selectShownAccount(state)?.id)
  // Only an explicit false bars the way; before an account is there, or when the field is missing,
  // the customer may enter.
  const mayEnter = useAppSelector(
    (state) => state.account.currentAccount?.can_access_consumptions_section !== false,
  )
  const { periods, error, loading } = useBilledPeriods()
  const [isRestricted, setIsRestricted] = useState(false)

  // Skipped until an account id is known, and run again when the id changes, so that the periods
  // follow the account shown.
  useLayoutEffect(() => {
    if (accountId !== undefined) dispatch(loadNewestPeriod())
  }, [accountId, dispatch])

  // An error counts as no data even if periods from an earlier load are still present, so no old
  // comparison is drawn next to a failure.
  const hasNoData = periods.length === 0 || Boolean(error)
  const period = getPeriodToCompare(periods, parameters.graph.concept)
  const comparison = getConsumptionComparison(period, hasNoData, redirectionCard)
  // The skeleton would hide the link while data loads that a redirection does not show.
  const isLoading = loading && !redirectionCard
  // A failure puts the error text in place of the description and a retry button in place of the
  // figures. On a redirection card it stays silent, since the link works without the data.
  const hasFailed = Boolean(error) && !redirectionCard
  // The restriction is checked on the press and not by disabling the card, so the customer gets an
  // explanation.
  const open = () => (mayEnter ? navigation.navigate(ROUTES.Consumption) : setIsRestricted(true))

  return (
    <>
      <QVActionCard
        BackgroundImage={isLoading ? LoadingImage : comparison.Image}
        description={(hasFailed && error) || comparison.description}
        headerActions={leadsToConsumption ? headerActions : undefined}
        loading={isLoading}
        loadingProps={SKELETON_PROPS}
        mainAction={leadsToConsumption ? open : undefined}
        title={t('Consumption:consumptionEvolution')}
        titleProps={{ variant: 'subtitle1', weight: 'medium' }}
      >
        {hasFailed ? (
          <QVButton variant="text" onPress={() => void dispatch(refreshConsumption())}>
            {t('BillsDetails:retry')}
          </QVButton>
        ) : null}
        {redirectionCard || hasFailed ? null : <Change {...comparison} />}
      </QVActionCard>
      <RestrictionModal
        Icon="IconInfoCircle"
        visible={isRestricted}
        onRequestClose={() => setIsRestricted(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 100,
    paddingVertical: 4,
    paddingLeft: 4,
    paddingRight: 12,
  },
})
