/*
 * Shows QVWorkflowContainer in a gallery: first a sample payment that can be walked through in
 * either version, then fixed examples with long, missing or extreme values. SampleTask holds the
 * state of the payment and derives one properties object from it on each render, so the container
 * is told from outside which step it shows. Presses come back through goOn and goBack, while a
 * timer alone leads from the second step to the third. The error belongs to the amount field, and
 * the result becomes the message of the last step.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import {
  QVBanner,
  QVButton,
  QVLabel,
  QVLoading,
  QVTextInput,
  QVWorkflowContainer,
  type QVWorkflowContainerProps,
} from '@kit'

import { useBackPress } from '@kit/QVTopbar/useBackPress'

import { Sample } from '../Sample'

/**
 * Steps count from 1, so the title of step 2 is STEPS[1]. The length also gives the number of
 * stages, while the tagline and the conditions in goOn and goBack name their steps by number and
 * have to follow a change here.
 */
const STEPS = ['Elegí el monto', 'Estamos preparando tu pago', 'Confirmá el pago']
const HEIGHT = 720

type Version = 'V0' | 'V1'
/**
 * On the last step the result goes from none to failed to paid, one press at a time.
 */
type Result = 'none' | 'failed' | 'paid'

/**
 * The keys are the results other than none, so RESULTS can be indexed once none is ruled out. The
 * first version also uses the variant as the colour theme of its banner.
 */
const RESULTS = {
  failed: { title: 'No pudimos cobrar. Probá otra vez.', variant: 'error', Icon: 'IconAlertTriangle' },
  paid: { title: 'Listo, recibimos tu pago', variant: 'success', Icon: 'IconCheck' },
}

/** A payment in three steps: a field that must be filled, a wait, and a last step that fails at first. */
function SampleTask({ version }: { version: Version }) {
  const [step, setStep] = useState(1)
  const [amount, setAmount] = useState('')
  const [error, setError] = useState('')
  const [result, setResult] = useState<Result>('none')
  const [stackedBottomActions, setStacked] = useState(false)

  // Entering step 2 starts a wait of 1.5 seconds. The cleanup stops the timer when the sample is
  // unmounted, which also happens when the page switches versions during the wait.
  useEffect(() => {
    if (step !== 2) return undefined
    const timer = setTimeout(() => setStep(3), 1500)
    return () => clearTimeout(timer)
  }, [step])

  // The wait can't be interrupted, and there is nothing to return to in it.
  const goBack = () => {
    // Without this, the message of a failed or finished payment would still show on step 1.
    setResult('none')
    // From step 3 this returns to 1 and skips the wait; steps 1 and 2 stay as they are. The amount
    // is kept, so it can be corrected.
    setStep((current) => (current === 2 ? 2 : 1))
  }
  // Handles the next button for all steps. On step 3 the first press fails, the second one pays
  // and the third starts a new payment.
  const goOn = () => {
    // An empty field counts as 0 and a text such as 'abc' as NaN. Neither is greater than 0, and
    // the negated comparison catches both, where a test for <= 0 would let NaN pass.
    if (step === 1 && !(Number(amount) > 0)) setError('Ingresá un monto mayor que 0')
    else if (step === 1) setStep(2)
    else if (result === 'paid') {
      // A new payment starts with an empty field, and goBack does the rest: it clears the result
      // and returns to step 1.
      setAmount('')
      goBack()
    } else setResult(result === 'none' ? 'failed' : 'paid')
  }
  // Stays undefined until the first try. The value goes to the container in both versions, and the
  // first version also draws it as a banner among the children.
  const message = result === 'none' ? undefined : RESULTS[result]

  // The second version's top bar takes the hardware back button by itself.
  useBackPress(version === 'V0' ? goBack : undefined)

  // Spreading false adds nothing, so the button gets its own label and name on step 3 alone. On
  // step 1 returnButton is false, and on step 2 both buttons are disabled, which leaves the timer
  // to go on. An empty amount reads '$ 0' in the summary.
  const properties: QVWorkflowContainerProps = {
    version,
    currentStep: step,
    stepsCount: STEPS.length,
    title: STEPS[step - 1],
    subtitle: 'Cuenta **00123456** de Av. Rivadavia 4502, Ciudad Autónoma de Buenos Aires',
    useMarkdown: true,
    tagline: `Paso ${step} de 3`,
    topbar: { title: 'Pagar mi factura', goBack },
    stages: STEPS.map((_, index) => ({ id: index + 1 })),
    currentStage: step,
    stackedBottomActions,
    nextButton: {
      disabled: step === 2,
      onPress: goOn,
      ...(step === 3 && { label: result === 'paid' ? 'Pagar otra' : 'Pagar', name: 'check' }),
    },
    returnButton: step > 1 && { onPress: goBack, disabled: step === 2 },
    summary: { title: 'Total a pagar', mainInfo: `$ ${amount || '0'}` },
    message,
    styles: { subtitle: { marginTop: 8, textAlign: 'center' } },
  }

  // The negative margins widen the frame by 16 at both sides, beyond the padding box its parent
  // would give it.
  return (
    <View style={{ height: HEIGHT, marginHorizontal: -16 }}>
      <QVWorkflowContainer {...properties}>
        <View style={{ width: '100%', gap: 16, marginTop: version === 'V0' ? 16 : 0 }}>
          {step === 1 ? (
            <QVTextInput
              version="V1"
              title="Monto"
              prefix="$"
              dataTestId={`amount${version}`}
              error={error}
              value={amount}
              onChange={(text: string) => {
                // The error lasts until the text changes; the new amount isn't tested before the
                // next press.
                setAmount(text)
                setError('')
              }}
            />
          ) : null}
          {step === 2 ? <QVLoading loading message="Un momento…" /> : null}
          {message && version === 'V0' ? (
            <QVBanner
              colorTheme={message.variant}
              icon={{ name: message.Icon, colorTheme: message.variant }}
              text={message.title}
            />
          ) : null}
          {step === 3 ? (
            <>
              <QVLabel>{`Vas a pagar $ ${amount} con la tarjeta terminada en 4242.`}</QVLabel>
              {version === 'V1' ? (
                <QVButton variant="text" onPress={() => setStacked(!stackedBottomActions)}>
                  Botones uno sobre otro
                </QVButton>
              ) : null}
              {Array.from({ length: version === 'V1' ? 12 : 4 }, (_, index) => (
                <QVLabel key={index} colorTheme="gray" variant="small">
                  {`${index + 1}. Los pagos con tarjeta se acreditan en el día y el comprobante llega por correo.`}
                </QVLabel>
              ))}
            </>
          ) : null}
        </View>
      </QVWorkflowContainer>
    </View>
  )
}

const { Wizard } = AssetRegistry
/**
 * For the fixed examples, whose buttons need a handler but have nothing to do.
 */
const noop = () => {}

/**
 * Shared by two examples. The one for the second version spreads it and adds its own version,
 * variant and colour theme. The keys of images are step indexes that start at 0.
 */
const wizardConfig = {
  enabled: true,
  steps: [
    { title: '¿Qué es la **proyección**?', description: 'Lo que vas a gastar si seguís consumiendo igual.' },
    { title: 'Tu categoría', description: 'Cambia según lo que consumís en el mes.' },
    { title: 'Consejos', description: 'Te ayudamos a *gastar menos*.' },
  ],
  // The second page has none.
  images: { 0: Wizard.consumptionProjectionFirstStep, 2: Wizard.consumptionProjectionFourthStep },
}

/**
 * The version is also the key of SampleTask, so a switch mounts a new one and its payment starts
 * again at step 1 with no amount. The examples below it keep no state here; they include step 5 of
 * 4, an endless count of steps and a container with nothing but a button.
 */
export function QVWorkflowContainerPage() {
  const [version, setVersion] = useState<Version>('V1')
  return (
    <>
      <Sample title={version === 'V1' ? 'Second version: the sample task' : 'First version: the same task'}>
        <QVButton
          colorTheme="primary"
          variant="outlined"
          onPress={() => setVersion(version === 'V1' ? 'V0' : 'V1')}
        >
          {version === 'V1' ? 'Show the first version' : 'Show the second version'}
        </QVButton>
        <SampleTask key={version} version={version} />
      </Sample>
      <Sample title="First version, buttons below, own counter, help card">
        <View style={{ height: 520 }}>
          <QVWorkflowContainer
            bottomHandler
            currentStep={5}
            stepsCount={4}
            stepCounter="Más pasos que la cuenta"
            nextButton={{ onPress: noop }}
            returnButton={{ onPress: noop }}
            wizardConfig={wizardConfig}
          />
        </View>
      </Sample>
      <Sample title="Second version: nothing but a button, all texts, long ones">
        <View style={{ height: 160 }}>
          <QVWorkflowContainer version="V1" nextButton={{ onPress: noop }} />
        </View>
        <View style={{ height: 860 }}>
          <QVWorkflowContainer
            version="V1"
            currentStep={1}
            stepsCount={Infinity}
            topbar={{ title: 'Gestión de la adhesión a la factura digital de todas mis cuentas' }}
            stages={[{ id: 1 }, { id: 2 }, { id: 3 }, { id: 4 }]}
            currentStage={3}
            tagline="nueva solicitud"
            title="Un título que cuenta con bastante detalle lo que hay que hacer en este paso"
            subtitle="Y un subtítulo que lo explica otra vez, por si quedaba alguna duda."
            requiredFieldInfo="Los campos con * son obligatorios"
            helpText="Si necesitás ayuda, escribinos."
            banner={{ text: 'El trámite tarda 48 horas', icon: { name: 'IconClock', colorTheme: 'accent' } }}
            summary={{
              title: 'Productos elegidos',
              mainInfo: '$ 1.234.567.890,12',
              actions: [
                { Icon: 'IconShoppingCart', title: 'Ver', badge: 3, onPress: noop },
                { Icon: 'IconTrash', onPress: noop, disabled: true, badge: 0 },
              ],
            }}
            message={{ title: 'Un aviso sin variante', Icon: 'IconInfoCircle' }}
            nextButton={{ label: 'Continuar con la solicitud', onPress: noop }}
            returnButton={{ label: 'Volver al principio', onPress: noop }}
            wizardConfig={{ ...wizardConfig, workflowVersion: 'V1', variant: 'light', colorTheme: 'accent' }}
          />
        </View>
        <View style={{ height: 260 }}>
          <QVWorkflowContainer
            version="V1"
            nextButton={{ onPress: noop, disabled: true }}
            summary={{ checkbox: { label: 'Acepto los términos y condiciones', onPress: noop } }}
          />
        </View>
      </Sample>
    </>
  )
}
