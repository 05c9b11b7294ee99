/** The system's encrypted store, in memory: what unit tests get in its place. */
const values = new Map<string, string>()

/** The real one refuses other keys too. */
const checked = (key: string): string => {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`)
  return key
}

export const getItemAsync = async (key: string): Promise<string | null> => values.get(checked(key)) ?? null
export const setItemAsync = async (key: string, value: string): Promise<void> =>
  void values.set(checked(key), value)
export const deleteItemAsync = async (key: string): Promise<void> => void values.delete(checked(key))
