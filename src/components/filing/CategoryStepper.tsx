import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { QVStepFeedback } from '@kit/QVStepFeedback'

type Props = {
  /** The names of both steps. */
  steps: readonly [category: string, form: string]
  hasCategory: boolean
  children: ReactNode
  /** Back to the categories. */
  onRestart: () => void
}

/** A category, and then what can be filed of it. */
export const CategoryStepper = ({ steps, hasCategory, children, onRestart }: Props) => (
  <View style={styles.list}>
    <QVStepFeedback
      hideStepNumber
      labelsCentered
      currentStep={hasCategory ? 1 : 0}
      disableTriangle={UtilityConfiguration.QVStepFeedback.disableTriangle}
      steps={steps.map((stepDescription) => ({ step: stepDescription, stepDescription }))}
      onStepPress={onRestart}
    />
    {children}
  </View>
)

const styles = StyleSheet.create({ list: { gap: 16 } })
