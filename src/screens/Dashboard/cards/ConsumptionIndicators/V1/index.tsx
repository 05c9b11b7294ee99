/*
 * Shows the newest billed period's value with an icon, and, as configured, a reference beside it
 * and its evolution. A layout effect asks for the periods of the shown account, and the component
 * reads them back through useBilledPeriods. The configured graph decides which values are taken
 * from them, and the account's permissions decide whether they are loaded and shown at all. A
 * press leads to the consumption section or to the history; an account barred from the section
 * gets a modal instead. A failed load replaces the whole card by one that can retry.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { loadPeriods, refreshConsumption, useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { useConditions } from '@app/components/hooks/useConditions'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { IndicatorGraph } from '@app/config/types'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { selectShownAccount } from '@app/store/account/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { capitalize } from '@common/text'
import { QVActionCard, type QVActionCardProps, QVIcon, QVLabel } from '@kit'

import {
  type ConsumptionComparison,
  getConsumptionComparison,
  getPeriodToCompare,
} from '../../ConsumptionEvolution/comparison'
import { ErrorCard } from '../../ErrorCard'
import { findGraphOption, formatValueToShow, getFigures, getWordedPeriod } from './figures'

const { graphs, hasEvolution, hasMedia, periodsAmount, redirectToConsumption } =
  UtilityConfiguration.consumptionIndicators.parameters
/**
 * A disabled redirection becomes an empty list, so that no condition can apply and the card leads
 * to the history. Built once here, the list keeps the same reference on each render.
 */
const redirections = redirectToConsumption.enabled ? [redirectToConsumption.conditions] : []

const DEFAULT_ICON_SIZE = 32

const headerActions: QVActionCardProps['headerActions'] = [
  { id: 'open', colorTheme: 'neutral', Icon: 'IconChevronRight', isPrimary: true },
]

/**
 * Copies the outline of the loaded card: a title row with a square at its right, then an icon and
 * two columns of two lines each.
 */
const SKELETON_PROPS: QVActionCardProps['loadingProps'] = {
  alignment: 'center',
  dataTestId: TEST_IDS.Dashboard.consumptionIndicators.skeletonLoader.container,
  styles: { skeletonContainer: { padding: 16, paddingBottom: 8 } },
  items: [
    [[{ height: 14 }, { height: 8 }], [{ height: 32, width: 32, marginLeft: 16 }]],
    [
      [{ height: 32, width: 32, marginRight: 24 }],
      [{ height: 8 }, { height: 14 }],
      [
        { height: 8, marginLeft: 12 },
        { height: 14, marginLeft: 12 },
      ],
    ],
  ],
}

/**
 * Undefined for a missing variant, since 0 has no entry, and for a number outside 1 to 4; MainIcon
 * then sets no colour of its own and leaves the accent theme.
 */
const getIconColor = (variant?: number): string | undefined =>
  ({
    1: AppColors.gradientColor02,
    2: AppColors.gradientColor01,
    3: AppColors.gradientColor02,
    4: AppColors.actionNeutral03,
  })[variant ?? 0]

/**
 * Above the reference the icon turns gray and the configured variant's colour is not applied.
 */
function MainIcon({ icon, isHigh }: { icon?: IndicatorGraph['mainIcon']; isHigh: boolean }) {
  const color = getIconColor(icon?.variant)
  return isHigh ? (
    <QVIcon colorTheme="gray" name={icon?.name} shade="01" size={DEFAULT_ICON_SIZE} />
  ) : (
    <QVIcon
      colorTheme="accent"
      iconStyles={color ? { color } : undefined}
      name={icon?.name}
      size={DEFAULT_ICON_SIZE}
    />
  )
}

/**
 * The flag must come from the same hiredVariant that getFigures reads, or the caption would name
 * an average where the number is a limit, or the reverse.
 */
function Reference({ isHired, text }: { isHired: boolean; text: string }) {
  const color = isHired ? AppColors['chart-line-color-limit'] : AppColors['chart-line-color-default']
  return (
    <View style={styles.column}>
      <View style={styles.legend}>
        <QVLabel colorTheme="gray" variant="small">
          {t(isHired ? 'ConsumptionIndicators:maxAllowed' : 'ConsumptionIndicators:yearlyAverage')}
        </QVLabel>
        <View style={[styles.line, { backgroundColor: color }]} />
      </View>
      <QVLabel colorTheme="gray" variant="title3" weight="medium">
        {text}
      </QVLabel>
    </View>
  )
}

function Evolution({ colorTheme, icon, percentage }: ConsumptionComparison) {
  // A comparison without a percentage has no change to tell, so neither the sentence nor the chip
  // is drawn.
  if (!percentage) return <QVLabel colorTheme="gray">{t('Base:noData')}</QVLabel>
  // The direction is taken from the colour theme of the comparison, where 'success' stands for a
  // lower consumption.
  const hasFallen = colorTheme === 'success'
  return (
    <View style={styles.evolution}>
      <QVLabel colorTheme={colorTheme} variant="small">
        {`${t('Consumption:consumption')} ${t('Consumption:comparisonNew', { data: hasFallen ? 'disminuyó' : 'aumentó' })}`}
      </QVLabel>
      <View style={[styles.chip, { backgroundColor: AppColors.light02 }]}>
        <QVIcon area colorTheme={colorTheme} name={icon} shade="04" size={16} />
        <QVLabel variant="subtitle2" weight="medium">
          {percentage}
        </QVLabel>
      </View>
    </View>
  )
}

/**
 * Tells two empty cases apart: the user may look but there are no periods, or the account doesn't
 * allow looking.
 */
function NoInformation({ mayView }: { mayView: boolean }) {
  return (
    <View style={styles.empty}>
      <QVIcon
        area
        colorTheme="gray"
        name={mayView ? 'IconSearchOff' : 'IconUserX'}
        shade="01"
        size={32}
        style={styles.icon}
      />
      <QVLabel colorTheme="gray" style={styles.message}>
        {t(mayView ? 'ConsumptionIndicators:noResults' : 'ConsumptionIndicators:noPermission')}
      </QVLabel>
    </View>
  )
}

/** What the newest billed period consumed beside a usual one; leads to the history. */
export function ConsumptionIndicatorsV1() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  // Selected as a plain id, so that the effect below runs again when the account changes and not
  // when its object is merely replaced.
  const accountId = useAppSelector((state) => selectShownAccount(state)?.id)
  // Only an explicit false forbids it; an account that isn't there yet or lacks the field counts
  // as allowed.
  const mayView = account?.can_view_consumptions !== false
  const { periods, error, loading } = useBilledPeriods()
  const [isRestricted, setIsRestricted] = useState(false)

  const applying = useConditions(graphs)
  // Looks for the first configured graph among those that apply to the account. If its label is
  // not among them the result is the empty graph, not the next one in the list.
  const graph = findGraphOption(graphs[0]?.label, applying)
  const redirects = useConditions(redirections).length > 0

  // Waits for an account id and asks for nothing when the consumptions may not be viewed. The
  // effect runs before the paint, and again when the account or the permission changes.
  useLayoutEffect(() => {
    if (accountId !== undefined && mayView) dispatch(loadPeriods(periodsAmount, periodsAmount))
  }, [accountId, dispatch, mayView])

  const goToConsumptionHistory = () => {
    eventMultitracking(analyticsEvents.VER_HISTORIAL_DE_CONSUMOS)
    navigation.navigate(ROUTES.ConsumptionHistory, { screen: 'Historic' })
  }
  // As with viewing, only an explicit false bars the way; the modal then opens and no navigation
  // takes place.
  const goToConsumptionView = () =>
    account?.can_access_consumptions_section === false
      ? setIsRestricted(true)
      : navigation.navigate(ROUTES.Consumption)

  // Governs the description, the header arrow, the main action and the content together, so that a
  // card without figures has nothing to open.
  const hasInformation = mayView && periods.length > 0
  const period = getWordedPeriod(periods[0]?.period)
  const { value, reference } = getFigures(periods, graph)
  // The trim removes the space left behind when the graph has no unit: '120 ' becomes '120'.
  const write = (figure?: number) => `${formatValueToShow(figure)} ${graph.unit_of_measure ?? ''}`.trim()
  // The graph's label, if there is one, is added after a dash; without it the translation gets an
  // empty text rather than undefined.
  const description =
    hasInformation && period
      ? t('ConsumptionIndicators:period', {
          periodNumber: period.number,
          periodMonth: period.month,
          chartTitle: graph.label ? `- ${graph.label}` : '',
        })
      : undefined

  // This return has to stay below the hooks, which React needs in the same order on each render.
  // Without permission an error is passed over, and the card says that viewing isn't allowed.
  if (mayView && error)
    return (
      <ErrorCard
        error={error}
        Icon="IconCloudOff"
        loading={loading}
        onRetry={() => void dispatch(refreshConsumption())}
      />
    )
  return (
    <>
      <QVActionCard
        description={description}
        headerActions={hasInformation ? headerActions : undefined}
        loading={loading && mayView}
        loadingProps={SKELETON_PROPS}
        mainAction={hasInformation && (redirects ? goToConsumptionView : goToConsumptionHistory)}
        title={t('ConsumptionIndicators:title')}
        titleProps={{ variant: 'subtitle1', weight: 'medium' }}
      >
        {hasInformation ? (
          <View style={styles.row}>
            <MainIcon
              icon={graph.mainIcon}
              isHigh={value !== undefined && reference !== undefined && value > reference}
            />
            <View style={styles.column}>
              <QVLabel variant="small" weight="medium">
                {period && `${capitalize(period.month)} ${period.year}`}
              </QVLabel>
              <QVLabel variant="title2" weight="medium">
                {write(value)}
              </QVLabel>
            </View>
            {hasMedia ? <Reference isHired={Boolean(graph.hiredVariant)} text={write(reference)} /> : null}
            {hasEvolution ? (
              <Evolution {...getConsumptionComparison(getPeriodToCompare(periods, applying[0]), false)} />
            ) : null}
          </View>
        ) : (
          <NoInformation mayView={mayView} />
        )}
      </QVActionCard>
      <RestrictionModal
        Icon="IconExclamationCircle"
        visible={isRestricted}
        onRequestClose={() => setIsRestricted(false)}
      />
    </>
  )
}

/**
 * The row wraps, so that the reference and the evolution move to a new line on a narrow screen
 * instead of being squeezed. The chip's radius is far more than half its height, which rounds its
 * ends fully.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 24, rowGap: 12 },
  column: { gap: 4 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { width: 14, height: 2 },
  evolution: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 100,
    paddingRight: 8,
  },
  empty: { alignItems: 'center', gap: 12 },
  icon: { alignSelf: 'center' },
  message: { textAlign: 'center' },
})
