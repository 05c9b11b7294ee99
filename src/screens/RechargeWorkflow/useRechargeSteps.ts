import { useState } from 'react'

import { useIsOpen } from '@app/components/payments/steps/guards'

/** Walks the steps of a recharge, which are counted from 0; the way back knows only those that were shown. */
export function useRechargeSteps() {
  const [current, setCurrent] = useState(0)
  const [history, setHistory] = useState<number[]>([])
  const isOpen = useIsOpen()

  const goToNextStep = ({ saveStepInHistory = true } = {}) => {
    if (!isOpen.current) return
    if (saveStepInHistory) setHistory([...history.filter((step) => step !== current), current])
    setCurrent(current + 1)
  }
  const goToPrevStep = () => {
    setCurrent(history.at(-1) ?? current)
    setHistory(history.slice(0, -1))
  }

  return { current, goToNextStep, goToPrevStep, isOpen }
}
