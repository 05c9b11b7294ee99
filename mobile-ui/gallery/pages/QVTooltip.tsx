/*
 * Places tooltips across the width of the screen to show how they open near the edges, then a dark
 * one and one without an arrow. The same help icon is the trigger in most samples, and the text is
 * shared, so the differences come from position and styles.
 */
import { View } from 'react-native'

import { QVIcon, QVLabel, QVTooltip } from '@kit'

import { Sample } from '../Sample'

const TEXT = 'Es lo que consumiste desde la última lectura de tu medidor.'

export function QVTooltipPage() {
  // One element can be used in several places because React elements are plain descriptions; each
  // place gets its own instance.
  const help = <QVIcon colorTheme="accent" name="IconHelp" size={24} />
  // The box and the arrow are coloured separately, so both need the same value or the arrow stands
  // out. The arrow takes its colour from its bottom border.
  const dark = {
    tooltip: { backgroundColor: '#0F0F0F', padding: 12 },
    arrow: { borderBottomColor: '#0F0F0F' },
  }
  // Spreading the row apart puts 'bottom' at the left edge and 'top' at the right. The position is
  // also the key and part of the test id, giving 'tooltip-bottom' and so on.
  return (
    <>
      <Sample title="At the edges, each opening where there is room">
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          {['bottom', 'right', 'left', 'top'].map((position) => (
            <QVTooltip
              key={position}
              content={<QVLabel variant="small">{TEXT}</QVLabel>}
              dataTestId={`tooltip-${position}`}
              position={position}
            >
              {help}
            </QVTooltip>
          ))}
        </View>
      </Sample>
      <Sample row title="Dark, and without an arrow">
        <QVTooltip
          content={
            <QVLabel colorTheme="light" variant="small">
              {TEXT}
            </QVLabel>
          }
          styles={dark}
        >
          {help}
        </QVTooltip>
        <QVTooltip content={<QVLabel variant="small">{TEXT}</QVLabel>} hideArrow>
          <QVLabel colorTheme="accent">¿Qué es?</QVLabel>
        </QVTooltip>
      </Sample>
    </>
  )
}
