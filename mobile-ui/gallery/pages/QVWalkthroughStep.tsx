/*
 * Runs a three-step walkthrough from one index held by the page, and shows two edge cases beside
 * it. A local helper builds each QVWalkthroughStep with the same texts, colours and callbacks, so
 * the samples differ in identifier and step list.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { QVWalkthroughStep } from '@kit'

import { Sample } from '../Sample'

/**
 * Identifiers are strings that link the step prop to its entry here. The double asterisks mark a
 * part of the title and are passed on as they are.
 */
const STEPS = [
  { identifier: '1', title: 'Tus **cuentas**', description: 'Cambiá de cuenta desde acá.' },
  {
    identifier: '2',
    title: 'Un título bastante más largo que el ancho de la caja',
    description:
      'Y una descripción que sigue y sigue, porque explica para qué sirve cada una de las acciones rápidas.',
  },
  { identifier: '3', title: 'Listo', description: 'Ya conocés la app.' },
]

const TEXTS = { previous: 'Atrás', next: 'Siguiente', finish: 'Finalizar', start: 'Comenzar' }

export function QVWalkthroughStepPage() {
  // Must stay between 0 and 2, since STEPS[index].identifier is read on each render and would
  // throw outside the list. Finishing sets it back to 0.
  const [index, setIndex] = useState(0)
  const step = (identifier: string, steps = STEPS) => (
    <View style={{ height: 230 }}>
      <QVWalkthroughStep
        buttonTexts={TEXTS}
        colors={{ dark04: '#313130' }}
        handleFinishWalkthrough={() => setIndex(0)}
        next={() => setIndex(index + 1)}
        previous={() => setIndex(index - 1)}
        step={{ identifier }}
        stepsConfig={steps}
      />
    </View>
  )
  // STEPS.slice(2) leaves just step '3', making it first and last at once, while '9' has no entry
  // in the list.
  return (
    <>
      <Sample title="A tour of three steps">{step(STEPS[index].identifier)}</Sample>
      <Sample title="One step; unknown step">
        {step('3', STEPS.slice(2))}
        {step('9')}
      </Sample>
    </>
  )
}
