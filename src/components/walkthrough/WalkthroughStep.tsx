/*
 * Draws the card of a tour whose steps come from the configuration, by handing the kit's step
 * component the texts, colours, test ids and steps. The callbacks for moving between steps pass
 * straight through, but stop is held back: it goes to handleFinish, which calls it before storing
 * that the tour was seen.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import type { WalkthroughConfig } from '@app/config/types'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVWalkthroughStep, type QVWalkthroughStepProps } from '@kit'

import { handleFinish } from './finish'
import type { StepProps } from './WalkthroughPlace'

export const BUTTON_TEXTS = {
  previous: t('App:back'),
  next: t('App:next'),
  finish: t('App:finish'),
  start: t('App:start'),
}

type Entry = WalkthroughConfig['walkthroughs'][number]
type Props = StepProps & { stepsConfig: Entry; containerStyle?: StyleProp<ViewStyle> }

// Nothing can find a step that has no identifier.
const hasIdentifier = (
  step: Entry['steps'][number],
): step is NonNullable<QVWalkthroughStepProps['stepsConfig']>[number] => step.identifier !== undefined

/** The card of a configured tour. */
export function WalkthroughStep({ stepsConfig, stop, ...props }: Props) {
  const dispatch = useAppDispatch()
  const currentUser = useAppSelector((state) => state.auth.currentUser)

  // The finish handler is looked up by the entry's name, so a tour under a new name needs its own
  // handler there for stop to be called.
  return (
    <QVWalkthroughStep
      {...props}
      buttonTexts={BUTTON_TEXTS}
      colors={AppColors}
      stepsConfig={stepsConfig.steps.filter(hasIdentifier)}
      walkthroughStepTestIds={TEST_IDS.walkthroughStep}
      handleFinishWalkthrough={() => void handleFinish(currentUser, dispatch, stop)[stepsConfig.name]?.()}
    />
  )
}
