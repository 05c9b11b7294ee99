/** A browser keeps its cookies and cache by its own rules. */
export const clearTraces = async (): Promise<void> => undefined
