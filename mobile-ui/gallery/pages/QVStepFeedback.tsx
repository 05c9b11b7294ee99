/*
 * Shows QVStepFeedback at fixed positions and in an interactive form. currentStep is given either
 * as an index or as the step's name. Pressing a step and closing both write to one state value,
 * which a second bar under a modified theme also reads, so the two move together.
 */
import { useState } from 'react'

import { QVStepFeedback, ThemeProvider, useTheme } from '@kit'

import { Sample } from '../Sample'

const STEPS = [
  { step: 'data', stepDescription: 'Tus datos' },
  { step: 'identity', stepDescription: 'Validación de identidad' },
  { step: 'email', stepDescription: 'Validación de correo' },
]

export function QVStepFeedbackPage() {
  // Begins at the last step so that the two before it count as finished and can be pressed.
  // Closing returns here, which makes them available again after going back to 'data'.
  const [current, setCurrent] = useState('email')
  const theme = useTheme()
  // Copies the theme and its StepFeedback section, so other settings survive. The triangle object
  // is replaced whole, not merged.
  const pointed = {
    ...theme,
    StepFeedback: { ...theme.StepFeedback, triangleSize: 8, triangle: { borderBottomColor: '#1B444F' } },
  }
  // Indexes start at 0 while titles add one, so index 0 is 'Step 1'. Short labels are the first
  // letter of the step name: 'd', 'i' and 'e'. The final bar pairs an empty list with a name that
  // matches nothing.
  return (
    <>
      {[0, 1, 2].map((index) => (
        <Sample key={index} title={`Step ${index + 1}`}>
          <QVStepFeedback currentStep={index} steps={STEPS} />
        </Sample>
      ))}
      <Sample title="Press a finished step; close button">
        <QVStepFeedback
          currentStep={current}
          steps={STEPS}
          onClose={() => setCurrent('email')}
          onStepPress={setCurrent}
        />
      </Sample>
      <Sample title="With the pointer, that follows the step above">
        <ThemeProvider theme={pointed}>
          <QVStepFeedback currentStep={current} steps={STEPS} />
        </ThemeProvider>
      </Sample>
      <Sample title="Badge, titles below, without numbers, short labels">
        <QVStepFeedback
          currentStep={1}
          disableTriangle
          steps={STEPS.map((step) => ({ ...step, stepShortLabel: step.step[0] }))}
          titleBottom
          variant="badge"
        />
        <QVStepFeedback
          currentStep="forms"
          hideStepNumber
          labelsCentered
          steps={[{ step: 'categories' }, { step: 'forms' }]}
        />
        <QVStepFeedback currentStep="none" steps={[]} />
      </Sample>
    </>
  )
}
