/*
 * Draws progress bars for a list of fixed shares and two styled bars that move together when a
 * button is pressed. Shares are fractions, so 0.5 stands for half and values above 1 show the
 * overrun.
 */
import { useState } from 'react'

import { QVButton, QVProgressBar } from '@kit'

import { Sample } from '../Sample'

/**
 * Covers the missing value, both ends, overruns and a negative. String(share) is the React key,
 * which also works for undefined, so entries must stay distinct.
 */
const VALUES = [undefined, 0, 0.05, 0.5, 1, 1.25, 2, 12.34, -1]

export function QVProgressBarPage() {
  // Presses take it from 0.2 through about 0.6 and 1 to 1.4, which exceeds 1.2, so the next press
  // returns to 0.2.
  const [value, setValue] = useState(0.2)
  return (
    <>
      <Sample title="Values">
        {VALUES.map((share) => (
          <QVProgressBar key={String(share)} showPercentage value={share} />
        ))}
      </Sample>
      <Sample title="Round, own colours, moving">
        <QVProgressBar
          value={value}
          styles={{
            borderStyle: QVProgressBar.BorderStyles.ROUND,
            barContainer: { height: 20 },
            progressBar: { backgroundColor: '#3F8411' },
            overheadBar: { fill: '#D40A28', stroke: '#FFFFFF' },
          }}
        />
        <QVProgressBar value={value} styles={{ borderStyle: QVProgressBar.BorderStyles.SLOPE }} />
        <QVButton onPress={() => setValue(value > 1.2 ? 0.2 : value + 0.4)}>Más</QVButton>
      </Sample>
    </>
  )
}
