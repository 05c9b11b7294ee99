/** Where electric vehicles can be charged, and the start of a charge. */
import { api } from './api'

/** A socket with any other word is neither: it is never offered. */
export const SOCKET_STATUS = { AVAILABLE: 'available', UNAVAILABLE: 'unavailable' } as const

/** `type` says what the price is for: "energy" (a kWh), "time" (a minute) or "flat" (the whole charge). */
export type SocketRate = { type: string; price: number }

/** `code` is the connector's standard, `type` its name for people. */
export type SocketConnector = { code: string; type: string }

export type ChargerSocket = {
  id: number | string
  status: string
  /** kW */
  power: number
  /** The most that one charge may ask for, in Wh. */
  max_energy: number
  /** Minutes. */
  max_time: number
  /** None: charging is free. */
  rates?: SocketRate[] | null
  /** The first one names the socket. */
  connectors?: SocketConnector[] | null
}

export type LocationCharger = { id: string; name: string; sockets: ChargerSocket[] }

export type GeoPosition = { latitude: number; longitude: number }

export type ChargingLocation = GeoPosition & {
  address: string
  opening_hours?: string | null
  chargers?: LocationCharger[] | null
}

export type ChargeLimits = {
  socketId: ChargerSocket['id']
  /** Wh */
  energyLimit?: number
  moneyLimit?: number
  timeLimit?: number
}

export const locationsService = {
  getLocations: () => api.get<{ locations?: ChargingLocation[] }>('api/v1/ev/locations'),
  startCharge: ({ energyLimit, moneyLimit, socketId, timeLimit }: ChargeLimits) =>
    api.post<{ message?: string; alert?: string }>('api/v1/ev/charge_session', {
      energy_limit: energyLimit,
      money_limit: moneyLimit,
      socket_id: socketId,
      time_limit: timeLimit,
    }),
}
