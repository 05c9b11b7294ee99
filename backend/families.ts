import { accountGroups } from './accountGroups'
import { accounts } from './accounts'
import { addresses } from './addresses'
import { bills } from './bills'
import { cards } from './cards'
import { charging } from './charging'
import { cases } from './cases'
import { chatbot } from './chatbot'
import { commercialClaims } from './commercialClaims'
import { consumption } from './consumption'
import type { Routes } from './core'
import { delegations } from './delegations'
import { digitalVouchers } from './digitalVouchers'
import { energy } from './energy'
import { firstData } from './firstData'
import { forms } from './forms'
import { notifications } from './notifications'
import { orderPayments } from './orderPayments'
import { orders } from './orders'
import { outages } from './outages'
import { paymentPlans } from './paymentPlans'
import { payments } from './payments'
import { places } from './places'
import { projections } from './projections'
import { shortcuts } from './shortcuts'
import { smartMeters } from './smartMeters'
import { system } from './system'
import { turns } from './turns'
import { users } from './users'
import { vouchers } from './vouchers'
import { workflows } from './workflows'

/** One file per family of endpoints. */
export const families: ((routes: Routes) => void)[] = [
  system,
  users,
  accounts,
  accountGroups,
  delegations,
  outages,
  bills,
  payments,
  paymentPlans,
  cards,
  firstData,
  vouchers,
  shortcuts,
  notifications,
  consumption,
  smartMeters,
  projections,
  energy,
  forms,
  cases,
  turns,
  addresses,
  orders,
  digitalVouchers,
  orderPayments,
  charging,
  chatbot,
  commercialClaims,
  places,
  workflows,
]
