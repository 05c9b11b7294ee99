export const defaultStepCounter = (stepsCount?: number, currentStep?: number): string =>
  `Paso ${currentStep} de ${stepsCount}`

/** Above 1 when the current step lies beyond the last one; an unknown number of steps is no progress. */
export const getProgressValue = (currentStep = 0, stepsCount = 0): number =>
  stepsCount ? currentStep / stepsCount : 0
