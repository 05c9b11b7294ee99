/*
 * Paints a horizontal two-colour gradient as an SVG that fills its parent.
 */
import { useId } from 'react'

import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

type Props = { startColor: string; endColor: string }

function BackgroundGradient({ startColor, endColor }: Props) {
  // The id ties the rectangle to its gradient and must differ between instances. `useId` is a
  // hook, which is why a component stands behind the plain function below: that one may be called
  // under a condition.
  const gradient = `gradient${useId()}`
  return (
    <Svg height="100%" width="100%">
      <Defs>
        <LinearGradient id={gradient} x1="0%" y1="0%" x2="100%" y2="0%">
          <Stop offset="0%" stopColor={startColor} stopOpacity="1" />
          <Stop offset="100%" stopColor={endColor} stopOpacity="1" />
        </LinearGradient>
      </Defs>
      <Rect x="0" y="0" width="100%" height="100%" fill={`url(#${gradient})`} />
    </Svg>
  )
}

/** A gradient from left to right over the whole box. */
export const generateBackgroundGradient = (startColor: string, endColor: string) => (
  <BackgroundGradient startColor={startColor} endColor={endColor} />
)
