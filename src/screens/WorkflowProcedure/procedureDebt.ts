/** What a procedure costs before it can go on: of the supply, of the customer, or of both. */
import type { SupplyDebt } from '@app/services/customProceduresService'
import { addUp } from '@app/services/payments/payload'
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
function readSupplyData({ request_data_response: answer }: WorkflowContext): SupplyData | null {
  try {
    return JSON.parse(answer?.body?.response_body?.CONTENIDO ?? 'null') as SupplyData | null
  } catch {
    return null
  }
}

/** Client numbers are listed without the zeros that fill them up. */
export const toClientNumber = (nis: string | number | undefined): string =>
  String(nis ?? '').replace(/^0+(?=\d)/, '')

type Known = { context: WorkflowContext; supply: SupplyData | null; debt: SupplyDebt | null; code: string }

/** A reconnection asks for neither guarantees nor remainders. */
const getAccountReceipts = ({ code, debt }: Known): SupplyReceipt[] =>
  (debt?.Recibos ?? []).filter(({ Categoria }) => code !== RECONNECTION || Categoria === TICKET)

function getTotalAmount(known: Known): number | undefined {
  const { code, context, debt, supply } = known
  if (supply) {
    const paysCustomer = code === CHANGE_HOLDER || code === RECONNECTION
    return addUp([supply.DeudaConsolidadaSuministro, paysCustomer ? supply.DeudaCliente : 0])
  }
  if (!debt) return undefined
  const owed = getAccountReceipts(known).map(({ SALDO }) => SALDO)
  return addUp([...owed, context.claimable_debt_response?.debt?.Deuda])
}

/** Without supply data these are the very receipts that the amount is the sum of: nothing else may count as paid. */
function getReceipts(known: Known): SupplyReceipt[] {
  const { code, context, debt, supply } = known
  const isTermination = code === TERMINATE_SUPPLY
  if (!isTermination && code !== CHANGE_HOLDER && code !== RECONNECTION) return []
  const claimable = context.claimable_debt_response?.body?.receipts ?? []
  if (!supply) return debt ? [...getAccountReceipts(known), ...claimable] : []

  const owed = debt?.Recibos ? [...debt.Recibos, ...(isTermination ? [] : claimable)] : []
  const { RecibosCliente: ofCustomer = [], RecibosSuministro: ofSupply = [] } = supply
  return owed.length > 0 ? owed : [...ofSupply, ...(isTermination ? [] : ofCustomer)]
}

export function getPaymentDataByProcedure(
  context: WorkflowContext,
  debt: SupplyDebt | null,
  code: string,
): ProcedureDebt {
  const known = { code, context, debt, supply: readSupplyData(context) }
  return {
    totalAmount: getTotalAmount(known),
    bills: getReceipts(known).map(({ ID_RECIBO, NIS, SALDO }) => ({
      external_id: ID_RECIBO,
      client_number: String(NIS),
      amount: SALDO,
    })),
  }
}
