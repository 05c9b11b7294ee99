/** The system's encrypted store, in memory: what unit tests get in its place. */
const values = new Map<string, string>()

export const getItemAsync = async (key: string): Promise<string | null> => values.get(key) ?? null
export const setItemAsync = async (key: string, value: string): Promise<void> => void values.set(key, value)
export const deleteItemAsync = async (key: string): Promise<void> => void values.delete(key)
