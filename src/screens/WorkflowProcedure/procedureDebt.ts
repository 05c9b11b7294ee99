/** What a procedure costs before it can go on: of the supply, of the customer, or of both. */
import type { SupplyDebt } from '@app/services/customProceduresService'
import type { SupplyReceipt, WorkflowContext } from '@app/services/workflowsService'

const TICKET = 'Recibo'
const TERMINATE_SUPPLY = 'wf_BajaDeServicio'
const CHANGE_HOLDER = 'wf_CambioTitularidad'
const RECONNECTION = 'wf_Reconexion'

type SupplyData = {
  DeudaConsolidadaSuministro?: number
  DeudaCliente?: number
  RecibosSuministro?: SupplyReceipt[]
  RecibosCliente?: SupplyReceipt[]
}

export type Bill = { external_id: string; client_number: string; amount: number }

/** Absent while nobody has said what is owed. */
export type ProcedureDebt = { totalAmount?: number; bills: Bill[] }

/** What the billing system knew when the procedure began; it may not have known anything. */
export function readSupplyData({ request_data_response: answer }: WorkflowContext): SupplyData | null {
  try {
    return JSON.parse(answer?.body?.response_body?.CONTENIDO ?? 'null') as SupplyData | null
  } catch {
    return null
  }
}

/** Client numbers are listed without the zeros that fill them up. */
export const toClientNumber = (nis: string | number | undefined): string =>
  String(nis ?? '').replace(/^0+(?=\d)/, '')

const inCents = (amounts: readonly (number | undefined)[]) =>
  amounts.reduce<number>((sum, amount) => sum + Math.round(Number(amount ?? 0) * 100), 0) / 100

function getTotalAmount(
  context: WorkflowContext,
  supply: SupplyData | null,
  debt: SupplyDebt | null,
  code: string,
): number | undefined {
  if (supply) {
    const paysCustomer = code === CHANGE_HOLDER || code === RECONNECTION
    return inCents([supply.DeudaConsolidadaSuministro, paysCustomer ? supply.DeudaCliente : 0])
  }
  if (!debt) return undefined
  // A reconnection asks for neither guarantees nor remainders.
  const receipts = (debt.Recibos ?? []).filter(
    ({ Categoria }) => code !== RECONNECTION || Categoria === TICKET,
  )
  return inCents([...receipts.map(({ SALDO }) => SALDO), context.claimable_debt_response?.debt?.Deuda])
}

function getReceipts(
  context: WorkflowContext,
  supply: SupplyData | null,
  debt: SupplyDebt | null,
  code: string,
): SupplyReceipt[] {
  const ofAccount = debt?.Recibos ?? []
  const ofSupply = supply?.RecibosSuministro ?? []
  if (code === TERMINATE_SUPPLY) return ofAccount.length > 0 ? ofAccount : ofSupply
  if (code !== CHANGE_HOLDER && code !== RECONNECTION) return []
  const claimable = context.claimable_debt_response?.body?.receipts ?? []
  const owed = debt?.Recibos ? [...ofAccount, ...claimable] : []
  return owed.length > 0 ? owed : [...ofSupply, ...(supply?.RecibosCliente ?? [])]
}

export function getPaymentDataByProcedure(
  context: WorkflowContext,
  debt: SupplyDebt | null,
  code: string,
): ProcedureDebt {
  const supply = readSupplyData(context)
  return {
    totalAmount: getTotalAmount(context, supply, debt, code),
    bills: getReceipts(context, supply, debt, code).map(({ ID_RECIBO, NIS, SALDO }) => ({
      external_id: ID_RECIBO,
      client_number: String(NIS),
      amount: SALDO,
    })),
  }
}
