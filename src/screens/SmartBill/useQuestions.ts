import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'

import { trackOpenAIQuestion } from '@app/components/smartBill/trackers'
import type { Account } from '@app/services/accountTypes'
import type { Bill, BillQuestionBody } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { trackAIFloatingButtonClick } from '@app/store/bill/smartBill'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'

type Documents = {
  contents: Pick<BillQuestionBody, 'last_bill_base64' | 'previous_bill_base64'>
  /** All that the account has are there. */
  isComplete: boolean
}

/** The account's two latest bills, as far as there are any, without a word to the customer. */
const fetchDocuments =
  (account: Account): AppThunk<Promise<Documents>> =>
  async (dispatch) => {
    let bills: Bill[] | undefined
    // Who has left the explanation meanwhile needs none.
    const onDone = (answer?: { bills?: Bill[] }) => {
      bills = answer?.bills ?? []
    }
    await dispatch(billActions.getBills(account.id, { onDone }))

    const print = async (bill: Bill) => {
      let content: string | undefined
      await dispatch(
        billActions.downloadBill(account, bill, {
          hideAlertHandler: true,
          hideSurvey: true,
          preventDownload: true,
          preventOpenDocument: true,
          successCallback: (source) => {
            content = source
          },
        }),
      )
      return content
    }
    const latest = bills?.slice(0, 2) ?? []
    const [last_bill_base64, previous_bill_base64] = await Promise.all(latest.map(print))
    return {
      contents: { last_bill_base64, previous_bill_base64 },
      isComplete: Boolean(bills && (last_bill_base64 || !latest[0]) && (previous_bill_base64 || !latest[1])),
    }
  }

/** The questions about the bill, and what each of them needs for its answer. */
export function useQuestions(isOffered: boolean, isReady: boolean) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { smartBill, ...state } = useAppSelector(({ bill }) => bill)
  const list = state.smartBillAIQuestions
  const documents = useRef<Promise<Documents>>(undefined)
  /** Asked, and waiting for the bills. */
  const [waiting, setWaiting] = useState<Record<string, boolean>>({})
  /** Counts how often the answers were forgotten: what was asked before that nobody wants to know any more. */
  const round = useRef(0)

  const forgetAnswers = useCallback(() => {
    round.current += 1
    setWaiting({})
    dispatch(billActions.resetSmartBillAIAnswers())
  }, [dispatch])

  const fetch = () => {
    documents.current = account ? dispatch(fetchDocuments(account)) : undefined
    return documents.current
  }
  const load = useEffectEvent(() => {
    void fetch()
    void dispatch(billActions.getSmartBillAIQuestions())
  })
  useEffect(() => {
    if (!isOffered || !isReady) return undefined
    load()
    // The next bill has answers of its own.
    return forgetAnswers
  }, [forgetAnswers, isOffered, isReady])

  const ask = async (id: number | string) => {
    const required = list.find((question) => question.id === id)?.faq_required_params ?? []
    const asked = round.current
    setWaiting((held) => ({ ...held, [id]: true }))
    let held = await documents.current
    // They may have failed, or been given up while another screen was in front.
    if (!held?.isComplete && asked === round.current) held = await fetch()
    if (asked !== round.current) return
    setWaiting((others) => ({ ...others, [id]: false }))
    const offered: BillQuestionBody = { smart_bill: smartBill, ...held?.contents }
    const body = Object.fromEntries(required.map((name) => [name, offered[name]]))
    void dispatch(billActions.getSmartBillAIAnswer(id, body, required))
  }

  if (!isOffered) return undefined
  return {
    list,
    listLoading: state.smartBillAIQuestionsLoading,
    listError: state.smartBillAIQuestionsError,
    answers: state.smartBillAIAnswer,
    errors: state.smartBillAIAnswerError,
    loading: {
      ...state.smartBillAIAnswerLoading,
      ...Object.fromEntries(Object.entries(waiting).filter(([, is]) => is)),
    },
    loadList: () => void dispatch(billActions.getSmartBillAIQuestions()),
    ask: (id: number | string) => void ask(id),
    forgetAnswers,
    trackOpening: () => void dispatch(trackAIFloatingButtonClick()),
    trackQuestion: trackOpenAIQuestion,
  }
}
