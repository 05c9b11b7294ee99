export type Properties = Record<string, unknown>

/** The client of the product-analytics service. Nobody waits for what it sends. */
export type ProductAnalytics = {
  /** Starts the client; tracking is on, and every event carries the given properties. */
  start: (superProperties: Properties) => Promise<void>
  identify: (identity: string) => void
  setPeople: (properties: Properties) => void
  setGroupProfile: (key: string, id: string, properties: Properties) => void
  registerSuperProperties: (properties: Properties) => void
  track: (name: string, properties: Properties) => void
  reset: () => void
  flush: () => void
}
