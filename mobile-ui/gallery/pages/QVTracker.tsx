/*
 * Shows QVTracker as a card whose step can be advanced, as a flat error state, and with little or
 * no data. The button and the first tracker read the same state, so the number in the button is
 * the step being drawn; the other samples stay fixed.
 */
import { useState } from 'react'

import { QVButton, QVTracker } from '@kit'

import { Sample } from '../Sample'

/**
 * Ids run from 0 in array order, which lines them up with the numbers used for currentStep.
 * Sub-step ids are numbered apart, within their parent. The mix of sub-steps, banner and long
 * title covers the different row shapes.
 */
const STEPS = [
  {
    id: 0,
    title: 'Recibimos tu reclamo',
    subSteps: [
      { id: 1, title: 'Reclamo ingresado', subtitle: '12/03 10:15' },
      { id: 2, title: 'Reclamo asignado a una cuadrilla de la zona', subtitle: '12/03 10:40' },
    ],
  },
  { id: 1, title: 'La cuadrilla está en camino', banner: { text: 'Demorado por la tormenta' } },
  { id: 2, title: 'Estamos trabajando en la reparación de un cable subterráneo de media tensión' },
  { id: 3, title: 'Servicio restablecido' },
]

export function QVTrackerPage() {
  // Presses go 1, 2, 3, 4, -1, 0 and round again. The ids end at 3, so 4 lies past the last step
  // and -1 before the first, which brings both outer cases into the cycle.
  const [currentStep, setCurrentStep] = useState(1)
  const tab = { enabled: true, title: 'Ver detalle' }
  return (
    <>
      <Sample title="Card with details">
        <QVButton onPress={() => setCurrentStep(currentStep === 4 ? -1 : currentStep + 1)}>
          {`Avanzar (paso ${currentStep})`}
        </QVButton>
        <QVTracker
          currentStep={currentStep}
          description="Llega entre las 14 y las 18"
          detailsTab={tab}
          steps={STEPS}
          title="Pedido 4521"
        />
      </Sample>
      <Sample title="Flat, error">
        <QVTracker
          currentStep={2}
          description="No pudimos terminar el trabajo"
          detailsTab={tab}
          mode="flat"
          steps={STEPS}
          subtitle="Hubo un problema"
          title="Estado del corte"
          variant="error"
        />
      </Sample>
      <Sample title="Only steps; nothing">
        <QVTracker steps={STEPS.slice(0, 2)} />
        <QVTracker title="Sin pasos" />
      </Sample>
    </>
  )
}
