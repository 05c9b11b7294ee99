import { useEffect, useEffectEvent, useRef, useState } from 'react'

import { trackOpenAIQuestion } from '@app/components/smartBill/trackers'
import type { Account } from '@app/services/accountTypes'
import type { Bill, BillQuestionBody } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { trackAIFloatingButtonClick } from '@app/store/bill/smartBill'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'

type Documents = Pick<BillQuestionBody, 'last_bill_base64' | 'previous_bill_base64'>

/** The account's two latest bills, as far as there are any, without a word to the customer. */
const fetchDocuments =
  (account: Account): AppThunk<Promise<Documents>> =>
  async (dispatch) => {
    let bills: Bill[] = []
    const successCallback = (held: Bill[]) => {
      bills = held
    }
    await dispatch(billActions.getBills(account.id, { hideAlertHandler: true, successCallback }))

    const print = async (bill: Bill | undefined) => {
      let content: string | undefined
      if (!bill) return content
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
    const [last_bill_base64, previous_bill_base64] = await Promise.all([print(bills[0]), print(bills[1])])
    return { last_bill_base64, previous_bill_base64 }
  }

/** The questions about the bill, and what each of them needs for its answer. */
export function useQuestions(isOffered: boolean, isReady: boolean) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { smartBill, ...state } = useAppSelector(({ bill }) => bill)
  const list = state.smartBillAIQuestions
  const documents = useRef<Promise<Documents>>(Promise.resolve({}))
  /** Asked, and waiting for the bills. */
  const [waiting, setWaiting] = useState<Record<string, boolean>>({})

  const load = useEffectEvent(() => {
    if (account) documents.current = dispatch(fetchDocuments(account))
    void dispatch(billActions.getSmartBillAIQuestions())
  })
  useEffect(() => {
    if (isOffered && isReady) load()
  }, [isOffered, isReady])

  const ask = async (id: number | string) => {
    const required = list.find((question) => question.id === id)?.faq_required_params ?? []
    setWaiting((held) => ({ ...held, [id]: true }))
    const offered: BillQuestionBody = { smart_bill: smartBill, ...(await documents.current) }
    setWaiting((held) => ({ ...held, [id]: false }))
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
    forgetAnswers: () => void dispatch(billActions.resetSmartBillAIAnswers()),
    trackOpening: () => void dispatch(trackAIFloatingButtonClick()),
    trackQuestion: trackOpenAIQuestion,
  }
}
