/*
 * Displays QVOnBoarding in three setups, followed by QVRoundView with different backgrounds. PAGES
 * supplies the slides, and Inside is the content handed over for the card in the first setup. The
 * second setup counts its last-page presses in state and writes the total into the sample title.
 * The third has neither pages nor inner content and starts with its card open.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVButton, QVLabel, QVOnBoarding, QVRoundView } from '@kit'

import { Sample } from '../Sample'

const { Onboarding } = AssetRegistry

/**
 * Order in the array is the order of the slides, which differs from the numbering of the images:
 * 02, 03, then 01. The first entry is also used alone in the one-page sample, so moving entries
 * changes both.
 */
const PAGES = [
  {
    title: 'Pagá tu factura',
    description: 'Con tarjeta o transferencia.',
    image: { source: Onboarding.image02 },
  },
  { title: 'Seguí tu consumo', description: 'Día por día.', image: { source: Onboarding.image03 } },
  {
    title: 'Todo desde tu casa',
    description: 'Sin filas ni llamados.',
    image: { source: Onboarding.image01 },
  },
]

/**
 * Gets its closing callback from QVOnBoarding, so the open state of the card stays with that
 * component and not with the page.
 */
const Inside = ({ handleCloseCard }: { handleCloseCard: () => void }) => (
  <View style={{ gap: 16 }}>
    <QVLabel variant="title3">La tarjeta abierta</QVLabel>
    <QVButton onPress={handleCloseCard}>Cerrar</QVButton>
  </View>
)

export function QVOnBoardingPage() {
  const [ended, setEnded] = useState(0)
  // The negative horizontal margin of 16 lets the first sample reach past the padding of its
  // container on both sides. Fixed heights give the views a bounded space, since the page content
  // around them sets none. PAGES.slice(0, 1) yields a list with just the first slide, which is
  // therefore also the last, so onLastPagePress can be tried without paging.
  return (
    <>
      <Sample title="Pages, then the card opens">
        <View style={{ height: 520, marginHorizontal: -16 }}>
          <QVOnBoarding InnerComponent={Inside} pages={PAGES} />
        </View>
      </Sample>
      <Sample title={`One page, ended ${ended} times; none`}>
        <View style={{ height: 300 }}>
          <QVOnBoarding pages={PAGES.slice(0, 1)} onLastPagePress={() => setEnded(ended + 1)} />
        </View>
        <View style={{ height: 200 }}>
          <QVOnBoarding initialCardIsOpen />
        </View>
      </Sample>
      <Sample title="Round view: colour, gradient, shadow">
        <View style={{ height: 120 }}>
          <QVRoundView styles={{ outerContainer: { backgroundColor: '#1B444F', paddingTop: 24 } }}>
            <QVLabel style={{ textAlign: 'center' }}>Sobre un color</QVLabel>
          </QVRoundView>
        </View>
        <View style={{ height: 120 }}>
          <QVRoundView
            endColor="#0D6759"
            startColor="#1B444F"
            styles={{ outerContainer: { paddingTop: 24 } }}
          >
            <QVLabel style={{ textAlign: 'center' }}>Sobre un degradé</QVLabel>
          </QVRoundView>
        </View>
        <View style={{ height: 120 }}>
          <QVRoundView withShadow styles={{ outerContainer: { paddingTop: 24 } }} />
        </View>
      </Sample>
    </>
  )
}
