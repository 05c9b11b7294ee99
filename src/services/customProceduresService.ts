import { api } from './api'
import type { AsyncJobTicket } from './polling'

/** Every receipt that a supply still owes. The field names are those of the billing system behind the backend. */
export type SupplyDebt = {
  Recibos?: {
    ID_RECIBO: string
    /** The client number. */
    NIS: string | number
    SALDO: number
    Categoria: 'Recibo' | 'Garantia' | 'Remanente'
  }[]
}

export const customProceduresService = {
  getTotalDebts: (clientNumber: string | number, gateway: string) =>
    api.get<AsyncJobTicket>('/api/v1/procedures/complete_debt', { client_number: clientNumber, gateway }),
}
