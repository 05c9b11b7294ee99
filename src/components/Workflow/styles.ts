import { StyleSheet } from 'react-native'
import { verticalScale } from '@kit'

import { UtilityConfiguration } from '@app/config'
import { AppColors } from '@app/components/theme/colors'
import { BASE_FONT_SIZE, BOLD_FONT_FAMILY } from '@app/components/theme/fonts'

export const createButtonStyles = () => {
  const square = { width: verticalScale(40), height: verticalScale(40) }
  return StyleSheet.create({
    area: { flex: 1, backgroundColor: AppColors.workflow.backgroundWorkflow },
    areaContent: { flexGrow: 1 },
    next: { ...square, borderWidth: 0, backgroundColor: AppColors.workflow.nextButtonbackgroundColor },
    nextDisabled: { backgroundColor: AppColors.workflow.disableButtonBackground },
    final: { borderWidth: 0 },
    previous: {
      ...square,
      borderWidth: UtilityConfiguration.workflow.borderWidthPrevButton,
      backgroundColor: AppColors.workflow.prevButton,
    },
    previousDisabled: { borderWidth: 0 },
  })
}

const sharedStyles = () => ({
  content: { flexGrow: 1 },
  progressBar: { backgroundColor: AppColors.workflow.progressBarColor },
  stepCounter: {
    color: AppColors.workflow.stepCounter,
    fontSize: BASE_FONT_SIZE,
    fontFamily: BOLD_FONT_FAMILY,
  },
  stepsHandler: { paddingHorizontal: 16 },
  // Square ends: here the bar runs from edge to edge of the screen.
  borderStyle: () => ({}),
})

/** The first version stands in a bordered card of its own; here it fills the screen. */
export const workflowStyles = () => ({
  ...sharedStyles(),
  container: {
    flex: 1,
    borderRadius: 0,
    borderWidth: 0,
    paddingLeft: 0,
    paddingRight: 0,
    paddingHorizontal: 0,
    backgroundColor: AppColors.workflow.backgroundWorkflow,
  },
})

export const workflowV1Styles = () => ({
  ...sharedStyles(),
  container: { flex: 1, backgroundColor: AppColors.workflow.backgroundWorkflow },
  // What it does is named, often with an amount.
  nextActionButton: { flexGrow: 2 },
})
