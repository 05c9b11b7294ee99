import { randomUUID } from '@platform/crypto'

/** The id under which the analytics events of one visit belong together. */
export const generateFlowId = (): string => randomUUID()
