import { createPictogram } from '../QVIcon/drawings/createDrawing'
import type { Drawing } from '../QVIcon/drawings/types'

const Mark = createPictogram({
  lines: ['M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0z'],
  solids: ['M7 12a5 5 0 1 0 10 0a5 5 0 1 0-10 0z'],
})

/** The outline set's dot is too small to tell a chosen option at a glance. */
export const RadioMark: Drawing = ({ color, ...props }) => (
  <Mark {...props} color={color} stroke={color} strokeWidth={2} />
)
