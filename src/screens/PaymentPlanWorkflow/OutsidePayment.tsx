/*
 * Tells the customer how to pay the down payment outside the app. The amount from the step's props
 * goes through money into a translated text, whose carriage returns asParagraphs turns into blank
 * lines before the label reads it as Markdown. The step submits nothing: its one button hands
 * navigationRef to goToDashboardWithCleanStack and so ends the flow.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { navigationRef } from '@app/navigation/navigationRef'
import { QVButton, QVIcon, QVLabel } from '@kit'

import { money } from './PlanDetail/rows'
import type { PlanStepProps } from './types'

/** Markdown knows neither the old line end nor a bullet without its mark. */
const asParagraphs = (text: string) => text.replaceAll('\r', '\n\n')

/** Where the down payment can be paid in cash. */
export const OutsidePayment = ({ amount }: PlanStepProps) => (
  <View style={styles.step}>
    <QVIcon name="IconBuildingStore" size={72} colorTheme="accent" area style={{ alignSelf: 'center' }} />
    <QVLabel variant="subtitle1" withMarkdown>
      {t('PaymentPlanWorkflow:nextSteps')}
    </QVLabel>
    <QVLabel colorTheme="gray" withMarkdown>
      {asParagraphs(t('PaymentPlanWorkflow:externalPayment', { amount: money(amount) }))}
    </QVLabel>
    <QVButton size="large" variant="text" onPress={() => goToDashboardWithCleanStack(navigationRef)}>
      {t('Auth:backToStart')}
    </QVButton>
  </View>
)

const styles = StyleSheet.create({ step: { gap: 24, paddingVertical: 24 } })
