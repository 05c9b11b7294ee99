/**
 * The few texts of the app's table that this folder shows. It stands below the table in the import order,
 * so the table's module hands its lookup in while it loads.
 */
let lookup: (key: string) => string = (key) => key

export const provideTexts = (given: (key: string) => string): void => {
  lookup = given
}

export const commonText = (key: string): string => lookup(key)
