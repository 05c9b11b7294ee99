import { useEffect, useState } from 'react'

/** Calls the given function once, when the component leaves the screen; later ones don't replace it. */
export function useExit(onExit?: () => void): void {
  const [exit] = useState(() => onExit)
  useEffect(() => exit, [exit])
}
