/*
 * Runs one attempt to place the order through usePlacedOrder and draws the stage it has reached.
 * While the stage is 'working' there is only a loader; after that, getTexts gives the picture and
 * words for the stage, and the stage decides what the two buttons do. The attempt itself is kept
 * by the parent and changed through onAttempt.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { navigationRef } from '@app/navigation/navigationRef'
import { QVButton, QVLabel } from '@kit'

import { type Attempt, type Stage, usePlacedOrder } from './usePlacedOrder'

/**
 * 'unknown' has no picture and borrows the button labels of 'succeeded', because both stages offer
 * the same two actions.
 */
const getTexts = (stage: Exclude<Stage, 'working'>) =>
  ({
    succeeded: {
      image: AssetRegistry.Orders.orderSuccess,
      title: t('OrderWorkflow:orderOutcomeTitleSuccess'),
      description: t('OrderWorkflow:orderOutcomeDescriptionSuccess'),
      primary: t('OrderWorkflow:orderOutcomePrimaryButtonSuccess'),
      secondary: t('OrderWorkflow:orderOutcomeSecondaryButtonSuccess'),
    },
    failed: {
      image: AssetRegistry.Orders.orderError,
      title: t('OrderWorkflow:orderOutcomeTitleError'),
      description: t('OrderWorkflow:orderOutcomeDescriptionError'),
      primary: t('OrderWorkflow:orderOutcomePrimaryButtonError'),
      secondary: t('OrderWorkflow:orderOutcomeSecondaryButtonError'),
    },
    unknown: {
      image: undefined,
      title: t('PaymentWorkflow:paymentPending'),
      description: t('Payment:infoRedirection'),
      primary: t('OrderWorkflow:orderOutcomePrimaryButtonSuccess'),
      secondary: t('OrderWorkflow:orderOutcomeSecondaryButtonSuccess'),
    },
  })[stage]

/**
 * The workflow holds the attempt because its back button needs the stage too: it stays shut during
 * 'working'.
 */
type Props = { attempt: Attempt; onAttempt: (attempt: Attempt) => void; onReturn: () => void }

/** Places the order as it opens, and tells how that went. */
export function Outcome({ attempt, onAttempt, onReturn }: Props) {
  const { stage } = attempt
  // The hook has to stand before the early return, as React needs the same hooks in each render.
  const { retry, track } = usePlacedOrder(attempt, onAttempt)
  if (stage === 'working') return <LoadingRender style={styles.loading} />

  const { description, image, primary, secondary, title } = getTexts(stage)
  // Retrying or returning to the confirmation is offered only after 'failed'. In the other two
  // stages the order may already stand, so the buttons track it or leave.
  const hasFailed = stage === 'failed'
  // Goes to the dashboard with a clean stack, unlike the back button of the workflow, which
  // returns to where the user came from or calls customBackNavigation.
  const leave = () => goToDashboardWithCleanStack(navigationRef)
  return (
    <View style={styles.content}>
      {image ? <Image resizeMode="contain" source={image} style={styles.picture} /> : null}
      <QVLabel style={styles.text} variant="subtitle1" weight="medium">
        {title}
      </QVLabel>
      <QVLabel colorTheme="gray" style={styles.text}>
        {description}
      </QVLabel>
      <View style={styles.buttons}>
        <QVButton colorTheme="primary" size="large" onPress={hasFailed ? retry : track}>
          {primary}
        </QVButton>
        <QVButton size="large" variant="text" onPress={hasFailed ? onReturn : leave}>
          {secondary}
        </QVButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  loading: { backgroundColor: 'transparent' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: 8, marginTop: 16 },
})
