/** What is loaded of bills. Whoever shows one tells a failure in its place, but for the explained bill's screens. */
import { getMockedData, SmartCustomer } from '@app/demo'
import { billsService } from '@app/services/billService'
import { Polling } from '@app/services/polling'

import { load } from '../requests'
import { markdownFormat } from './markdown'
import {
  actions,
  type Bill,
  type BillDetailsRecord,
  type BillQuestion,
  type Glossary,
  type RateStage,
  type SmartBill,
} from './types'

/**
 * Callers can change only how a load reports and what follows it; the action, the target and the
 * request stay fixed here. Being picked from the parameters of `load<Data>`, the callbacks follow
 * the type of each load.
 */
type Options<Data> = Pick<Parameters<typeof load<Data>>[0], 'isQuiet' | 'onDone' | 'onFailure'>

type Bills = { bills?: Bill[] } | undefined

/**
 * The options are spread last, so a caller's `isQuiet: false` wins over the default.
 */
const getBills = (accountId: number, options?: Options<Bills>) =>
  load<Bills>({
    type: actions.GET_BILLS,
    target: 'bills',
    payload: { accountId },
    job: () => billsService.getBills(accountId),
    // An answer without `bills` becomes an empty list, so readers of the payload can iterate
    // without a check.
    toPayload: (answer) => answer?.bills ?? [],
    isQuiet: true,
    ...options,
  })

const getLastBill = (clientNumber: string, options?: Options<Bill>) =>
  load<Bill>({
    type: actions.GET_LAST_BILL,
    target: 'lastBill',
    // Demo data comes first: the backend is polled only when `getMockedData` gives null or
    // undefined.
    ask: async ({ account: { accounts, currentAccount } }) => {
      // The demo data is looked up by account id, but the caller knows only the client number. The
      // current account may be missing, hence `one?.`; without a match the id passed on is
      // undefined.
      const account = [currentAccount, ...accounts].find((one) => one?.client_number === clientNumber)
      return (
        getMockedData(account?.id, true, SmartCustomer.LAST_BILL) ??
        Polling.handle<Bill>(billsService.getLastBill(clientNumber))
      )
    },
    fallback: 'AccountOptions:billError',
    isQuiet: true,
    ...options,
  })

const getBillDetails = (externalId: string) =>
  load<BillDetailsRecord>({
    type: actions.GET_BILL_DETAIL,
    target: 'billDetails',
    // The client number is read from the state when the job runs, so the bill has to belong to the
    // account that is current then.
    job: ({ account }) => billsService.getBillDetails(externalId, account.currentAccount?.client_number),
    fallback: 'BillDetails:getBillDetailsFailure',
    isQuiet: true,
  })

/**
 * Unlike its neighbours it sets no `isQuiet`, which leaves that choice to the caller.
 */
const getSmartBill = (externalId: string | undefined, options?: Options<SmartBill>) =>
  load<SmartBill>({
    type: actions.GET_SMART_BILL,
    target: 'smartBill',
    job: () => billsService.getSmartBill(externalId),
    fallback: 'SmartBillNewExperience:getSmartBillFailure',
    ...options,
  })

const getBillRateStages = (externalId: string, options?: Options<RateStage[]>) =>
  load<RateStage[]>({
    type: actions.GET_BILL_RATE_STAGES,
    target: 'billRateStages',
    job: () => billsService.getBillRateStages(externalId),
    ...options,
  })

/** The questions about bills that the assistant suggests. */
const getSmartBillAIQuestions = () =>
  load<BillQuestion[]>({
    type: actions.GET_SMART_BILL_AI_QUESTIONS,
    target: 'smartBillAIQuestions',
    ask: () => billsService.getSmartBillAIQuestions(),
    fallback: 'SmartBillNewExperience:getSmartBillAIQuestionsFailure',
  })

/** What the words on a bill mean, for the account's rate. */
const getGlossaryData = (delinquency: boolean, normalizedRate?: string) =>
  load<Glossary | undefined>({
    type: actions.GET_GLOSSARY_DATA,
    target: 'glossaryData',
    ask: () => billsService.getGlossaryData(delinquency, normalizedRate),
    // Without a glossary the payload is `{ sections: [] }`. Empty entries are dropped before
    // `map`, which would throw on reading their `description`. A description "a\nb" comes out with
    // a zero-width space behind its line feed, so the renderer keeps the break.
    toPayload: (glossary) => ({
      ...glossary,
      sections: (glossary?.sections ?? [])
        .filter(Boolean)
        .map((section) => ({ ...section, description: markdownFormat(section.description) })),
    }),
    fallback: 'App:glossaryDataFailure',
  })

export const loadActions = {
  getBills,
  getLastBill,
  getBillDetails,
  getSmartBill,
  getBillRateStages,
  getSmartBillAIQuestions,
  getGlossaryData,
}
