/*
 * Loads the current account's meter, shows its last reading and asks for a new one, which goes as
 * a route parameter to the result screen. That screen replaces this one, so going back from it
 * doesn't return to the form. The loader stays up until the meter request for this very account
 * has been answered; an account without permission, or a failed request, leads back to the
 * previous screen. Around the form stand an optional introduction, the reading instructions and a
 * walkthrough that ends by pointing at the header's help.
 */
import { StackActions } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { AccountHeader, LastReading, ReadingForm } from '@app/components/meterReading'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { Introduction } from '@app/components/walkthrough'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking, GOOGLE_ANALYTICS } from '@app/services/analytics'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as smartConsumptionActions } from '@app/store/smartConsumption/actions'
import { actionCreators as wizardActions } from '@app/store/wizard/actions'
import { handleLabel } from '@common/collections'
import { QVButton, QVLabel, QVLoading, useTogglableState } from '@kit'
import { Collapsible } from '@kit/Collapsible'
import { QVWizard } from '@kit/QVWizard'

import { pages } from './onboarding'

/**
 * Read once when the module loads, so these switches stay the same between renders.
 */
const { onboarding, withReadMeterCollapsibleButton } = UtilityConfiguration.consumptionProjection
const { consumptionProjectionWalkthrough: help } = UtilityConfiguration.wizards
/**
 * In milliseconds, so the tooltip stays for three seconds.
 */
const HELP_DURATION = 3000

/** How this meter is read, in the distributor's words. */
function Instructions({ text }: { text?: string }) {
  // Called before the early return below, because hooks have to run in the same order in each
  // render, whether or not there is a text.
  const [collapsed, toggle] = useTogglableState(withReadMeterCollapsibleButton)
  if (!text) return null
  const card = (
    <View style={[styles.instructions, { backgroundColor: AppColors.light02 }]}>
      <QVLabel withMarkdown markdownStyles={{ image: styles.image }}>
        {text}
      </QVLabel>
    </View>
  )
  // Without the button nothing could open the card again, so it is shown bare and the collapsed
  // state goes unused.
  if (!withReadMeterCollapsibleButton) return card
  return (
    <View>
      <QVButton
        Icon={collapsed ? 'IconChevronDown' : 'IconChevronUp'}
        iconPlacement="right"
        variant={collapsed ? 'semitransparent' : undefined}
        onPress={toggle}
      >
        {t('ConsumptionProjection:howToReadMeter')}
      </QVButton>
      <Collapsible collapsed={collapsed}>{card}</Collapsible>
    </View>
  )
}

/** Points out the help in the header for a moment. */
function Help() {
  const dispatch = useAppDispatch()
  // Runs when the walkthrough closes. Both steps go through the store, since the tooltip itself is
  // not drawn by this component.
  const showHelp = () => {
    dispatch(wizardActions.openHelpTooltip())
    setTimeout(() => dispatch(wizardActions.closeHelpTooltip()), HELP_DURATION)
  }
  const { Wizard } = AssetRegistry
  // The images and the configured steps are separate lists, so a change in the number of steps has
  // to be made in both.
  return help.enabled ? (
    <QVWizard
      images={[
        Wizard.consumptionProjectionFirstStep,
        Wizard.consumptionProjectionSecondStep,
        Wizard.consumptionProjectionThirdStep,
        Wizard.consumptionProjectionFourthStep,
      ]}
      steps={help.steps}
      variant="dark"
      onCloseCallback={showHelp}
    />
  ) : null
}

/** Takes the reading from which the rest of the period is reckoned. */
export function ConsumptionProjection({ navigation }: ScreenProps<'ConsumptionProjection'>) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { meterInfo, meterInfoError } = useAppSelector((state) => state.consumption)
  // Only an explicit false bars the way. While the account or its flag is undefined this is true,
  // and the effects below do their own check for the account.
  const mayProject = account?.can_view_consumption_projection !== false
  // Keeps the id of the answered account rather than a plain flag, so that an answer for one
  // account isn't taken for another's. After a switch from account 7 to 8 this still holds 7, and
  // the loader is back until 8 has been answered.
  const [answeredFor, setAnsweredFor] = useState<number>()
  const hasAnswer = answeredFor === account?.id

  // The empty dependency list sends the event once per mount, not on each render.
  useEffect(() => {
    eventMultitracking(analyticsEvents.CONSUMPTION_PROJECTION_EVENT, {
      [GOOGLE_ANALYTICS]: { label: handleLabel('Última lectura', true) },
    })
  }, [])
  // Runs again whenever the account object in the store changes, not just its id.
  useEffect(() => {
    if (!account || !mayProject) return
    // Runs once the promise resolves. Whether the request failed is then read from the error in
    // the store, not from the promise.
    void dispatch(consumptionActions.getMeterInfo(account)).then(() => setAnsweredFor(account.id))
  }, [account, dispatch, mayProject])
  // The result places the projected consumption among the rates.
  useEffect(() => {
    if (mayProject) void dispatch(smartConsumptionActions.getConsumptionLevels())
  }, [dispatch, mayProject])

  // Without the last reading there is nothing to do here. An error of an earlier visit doesn't count.
  const isUseless = !mayProject || (hasAnswer && Boolean(meterInfoError))
  // Navigating is a side effect and can't be done while rendering. Until it has happened, the same
  // condition keeps the loader up, so the form isn't shown in between.
  useEffect(() => {
    if (isUseless) navigation.goBack()
  }, [isUseless, navigation])

  // Only the first record is used. With no meter, or an empty list, it is undefined: the wrapper
  // below is then given an error and no form is created.
  const { description, records_to_read: [record] = [] } = meterInfo.meter ?? {}
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      <AccountHeader />
      {onboarding.enabled && mayProject ? (
        <Introduction
          checkBoxLabel={t('ConsumptionSimulator:neverShowAgain')}
          continueLabel={t('ConsumptionSimulator:understood')}
          id="OBConsumptionProjection"
          pages={pages}
        />
      ) : null}
      <QVLoading loading={!hasAnswer || isUseless} style={styles.loading}>
        <NoResultsWrapper error={!record}>
          <ScrollView
            bounces={false}
            contentContainerStyle={styles.content}
            keyboardShouldPersistTaps="handled"
          >
            <View style={styles.titles}>
              <QVLabel accessibilityRole="header" variant="title3" weight="semibold">
                {t('ConsumptionProjection:stepOneTitle')}
              </QVLabel>
              <QVLabel colorTheme="gray">{t('ConsumptionProjection:stepOneSubtitle')}</QVLabel>
            </View>
            <LastReading record={record} />
            {record ? (
              <ReadingForm
                record={record}
                onSubmit={({ meterReading = '' }) =>
                  navigation.dispatch(
                    StackActions.replace(ROUTES.ConsumptionProjectionResult, { meterReading }),
                  )
                }
              />
            ) : null}
            <Instructions text={description} />
          </ScrollView>
        </NoResultsWrapper>
      </QVLoading>
      <Help />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { flex: 1 },
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  titles: { alignItems: 'center', gap: 4 },
  instructions: { padding: 16, borderRadius: 8 },
  image: { width: '100%', height: 500 },
})
