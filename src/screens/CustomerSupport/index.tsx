/*
 * Builds the support screens for claims, procedures, inquiries and complaints on one shared Frame,
 * which handles account loading and the lack of accounts. Claims and procedures show their lists
 * and a button for a new one; inquiries and complaints show a text and a single button. The
 * buttons go through useNewForm, which either navigates or makes the RestrictionModal visible. For
 * claims and procedures a configuration value read at load time decides whether the categories
 * offered for the account are fetched as well.
 */
import { type ReactNode, useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { useTopbarColorsForGradient } from '@app/components/hooks'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t, translate } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { AccountSelector } from '@app/navigation/TopBar/AccountSelector'
import { actionCreators as formActions } from '@app/store/forms/actions'
import type { ListedType } from '@app/store/forms/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { capitalize } from '@common/text'
import { QVButton, QVLabel, QVLoading, QVRoundView } from '@kit'

import { ListButtons, type ListSettings } from './ListButtons'
import { NoAccounts } from './NoAccounts'
import { useNewForm } from './useNewForm'

/**
 * allowWithoutAccounts lets the children show for a user who has no accounts; withAccount puts the
 * account selector on top when there is one to select.
 */
type FrameProps = { allowWithoutAccounts: boolean; withAccount: boolean; children: ReactNode }

/** The account on top, and below it what can be done for it. */
function Frame({ allowWithoutAccounts, withAccount, children }: FrameProps) {
  // The three flags cover different loads, of one account, of the list, and of a change of
  // account; the children stay behind the loader while one of them is on.
  const { accounts, changeAccountAndViewLoading, loadingGetAccount, loadingGetAccounts } = useAppSelector(
    (state) => state.account,
  )
  const loading = loadingGetAccount || Boolean(loadingGetAccounts) || Boolean(changeAccountAndViewLoading)
  // The gradient is passed on only when no account selector is wanted; with one, the start and end
  // colours stay undefined and just the solid colour is used.
  const { endColor, solidColor, startColor } = useTopbarColorsForGradient()

  // Waits for loading to end, since an empty list may simply not have arrived yet. Dropping that
  // check would flash the no accounts screen at users who do have some.
  if (!loading && !allowWithoutAccounts && accounts.length === 0) return <NoAccounts />
  return (
    <QVErrorBoundary>
      {withAccount && accounts.length > 0 ? (
        <View style={[styles.account, { backgroundColor: AppColors.actionNeutral05 }]}>
          <AccountSelector />
        </View>
      ) : null}
      <QVRoundView
        endColor={withAccount ? undefined : endColor}
        startColor={withAccount ? undefined : startColor}
        styles={{ outerContainer: { backgroundColor: solidColor } }}
      >
        <QVLoading loading={loading} style={styles.fill}>
          {children}
        </QVLoading>
      </QVRoundView>
    </QVErrorBoundary>
  )
}

/**
 * Shared by both generations, though WhereOffered reads formType alone and works out the settings
 * and label colour itself.
 */
type Props = {
  formType: ListedType
  withAccount?: boolean
  settings?: ListSettings & { allowWithoutAccounts: boolean }
  /** Of the way to file another one, beside the dark ones of the lists. */
  newLabelColor?: string
}

/** Claims or procedures: the lists of what was filed, and the way to file another. */
export function CustomerSupport({
  formType,
  withAccount = false,
  settings = UtilityConfiguration.customerSupport[formType],
  newLabelColor = AppColors.dark05,
}: Props) {
  // Holds the refusal state too, so the button and the RestrictionModal below must use the same
  // result; a second call of the hook would have a state of its own.
  const newForm = useNewForm(formType)
  // The keys are plural, so 'claim' reads TEST_IDS.CustomerSupport.claims. The new button adds
  // 'new' to this id.
  const testId = TEST_IDS.CustomerSupport[`${formType}s`]

  return (
    <Frame allowWithoutAccounts={settings.allowWithoutAccounts} withAccount={withAccount}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <ListButtons dataTestId={testId} settings={settings} type={formType} />
        <ActionButton
          dataTestId={`${testId}new`}
          elevation={1}
          label={translate(`CustomerSupport:new${capitalize(formType)}`)}
          LeftIcon="IconPlus"
          leftIconSize={24}
          style={{ label: { color: newLabelColor }, mainContainer: styles.rounded }}
          onPress={newForm.open}
        />
      </ScrollView>
      <RestrictionModal {...newForm.restriction} />
    </Frame>
  )
}

/** The second generation: what can be filed for the account decides, not whether there is one. */
function WhereOffered({ formType }: Props) {
  const dispatch = useAppDispatch()
  // Undefined while there is no current account; the categories are then still asked for, by type.
  const accountId = useAppSelector(({ account }) => account.currentAccount?.id)
  // The store has one place for categories, whichever type was asked for last, and categoriesType
  // tells whose they are.
  const { categories, categoriesError, categoriesLoading, categoriesType } = useAppSelector(
    ({ forms }) => forms,
  )
  // Asks again when the account or the type changes, because the offer depends on both.
  useEffect(() => {
    void dispatch(formActions.getCategories({ accountId, type: formType }))
  }, [accountId, dispatch, formType])

  // A failed load says nothing about what is offered.
  const isKnown = !categoriesLoading && !categoriesError && categoriesType === formType
  // The message needs a finished, successful load of this very type that came back empty. Coming
  // from claims to procedures, categoriesType is still 'claim' at first, so an empty list left by
  // claims does not show the message.
  return (
    <NoResultsWrapper
      error={isKnown && categories.length === 0}
      message={t('CustomerSupport:messageNoProcedure')}
    >
      <QVLoading loading={categoriesLoading} style={styles.fill}>
        <CustomerSupport
          formType={formType}
          newLabelColor={AppColors.actionAccent05}
          settings={{ ...UtilityConfiguration.customerSupport[formType], allowWithoutAccounts: true }}
        />
      </QVLoading>
    </NoResultsWrapper>
  )
}

/** One setting for claims too. */
const Entry = UtilityConfiguration.customerSupport.procedure.version === 'V0' ? CustomerSupport : WhereOffered

/**
 * Limited to the two types without lists, which is why no ListSettings are taken here.
 */
type OneWayProps = { formType: 'inquiry' | 'complaint'; withoutAccountSelector?: boolean }

/** Inquiries and complaints, which have no list: they are answered at once, or elsewhere. */
export function OneWayCustomerSupport({ formType, withoutAccountSelector = false }: OneWayProps) {
  // The false turns off the tracking event that useNewForm otherwise sends on opening.
  const newForm = useNewForm(formType, false)
  // Frame gets this from the configuration of the type itself, so inquiries and complaints can
  // differ in whether they need an account.
  const { allowWithoutAccounts } = UtilityConfiguration.customerSupport[formType]
  const testId = TEST_IDS.CustomerSupport.oneWayCustomerSupport

  return (
    <Frame allowWithoutAccounts={allowWithoutAccounts} withAccount={!withoutAccountSelector}>
      <View style={styles.oneWay}>
        <View style={styles.texts}>
          <QVLabel dataTestId={`${testId}title`} style={styles.centered} variant="title3" weight="medium">
            {translate(`CustomerSupport:${formType}Title`)}
          </QVLabel>
          <QVLabel colorTheme="gray" dataTestId={`${testId}description`} style={styles.centered}>
            {translate(`CustomerSupport:${formType}Description`)}
          </QVLabel>
        </View>
        <QVButton
          colorTheme="primary"
          dataTestId={`${testId}${formType}.new`}
          Icon="IconChevronRight"
          iconPlacement="right"
          size="large"
          onPress={newForm.open}
        >
          {translate(`CustomerSupport:new${capitalize(formType)}`)}
        </QVButton>
      </View>
      <RestrictionModal {...newForm.restriction} />
    </Frame>
  )
}

/**
 * These wrappers fix the type, so navigation can use them as screens without parameters. This one
 * and the two for claims go through Entry and follow the configured generation.
 */
export const ProceduresTab = () => <Entry withAccount formType="procedure" />
export const TechnicalService = () => <Entry withAccount formType="claim" />
export const TechnicalServiceTab = () => <Entry formType="claim" />
/**
 * Inquiries and complaints skip Entry, so the procedure setting has no effect on them. Both leave
 * withoutAccountSelector false and so ask for the account selector.
 */
export const Inquiries = () => <OneWayCustomerSupport formType="inquiry" />
export const Complaints = () => <OneWayCustomerSupport formType="complaint" />

/**
 * fill lets the loaders take the free height; in oneWay, space-between keeps the texts at the top
 * and the button at the bottom.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  account: { paddingHorizontal: 16, paddingBottom: 12 },
  content: { gap: 16, padding: 16, paddingBottom: 32 },
  rounded: { borderRadius: 12 },
  oneWay: { flex: 1, justifyContent: 'space-between', gap: 24, padding: 16, paddingBottom: 24 },
  texts: { gap: 8 },
  centered: { textAlign: 'center' },
})
