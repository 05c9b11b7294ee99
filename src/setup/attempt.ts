import { logException } from '@app/services/logger'

const TIME_LIMIT = 5000

/**
 * One step of the start. A device facility that fails, or that never answers, leaves out what it is for; the
 * start goes on without it.
 */
export async function attempt<Result>(
  step: () => Result | Promise<Result>,
  timeLimit = TIME_LIMIT,
): Promise<Result | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), timeLimit)
  })
  try {
    return await Promise.race([step(), late])
  } catch (failure) {
    logException(failure)
    return undefined
  } finally {
    clearTimeout(timer)
  }
}
