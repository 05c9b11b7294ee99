export type Entity = { expression: string; entity_name: string }

const matches = (expression: string, text: string) => {
  try {
    return new RegExp(expression).test(text)
  } catch {
    // An expression that can't be read names no bank.
    return false
  }
}

/** The bank of a CBU, by the first of the configured expressions that fits. */
export const findEntity = (cbu: string, entities: readonly Entity[] = []) =>
  entities.find(({ expression }) => matches(expression, cbu))?.entity_name
