/**
 * Documents of bills on the device. A document that was written is a success, whatever follows: that no app can
 * open it, or that a callback fails, is no reason to tell the customer that the download went wrong.
 */
import { FAILED_DOWNLOAD_BILL, SUCCESSFULL_DOWNLOAD_BILL } from '@app/config/constants'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import {
  type BillFileType,
  billsFileTypesConfig,
  ConvertError,
  download,
  downloadBase64,
  DownloadError,
  FileNotFound,
  handleDownloadArrayBuffer,
  openDocument,
  openSavedDocument,
} from '@app/services/billDocuments'
import { billsService, type CouponBody, type CouponVersion } from '@app/services/billService'
import { logException } from '@app/services/logger'
import type { ApiResponse } from '@app/services/api'
import { type AsyncJobTicket, Polling } from '@app/services/polling'
import { sendErrorReport } from '@app/services/utilityService'
import { delay } from '@common/collections'

import { getErrorMessage } from '../messages'
import { type Answer, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators as surveyActions } from '../survey/actions'
import type { AppThunk } from '../types'
import {
  generateBillName,
  generateBillPaymentVoucherName,
  generateCouponName,
  generateSmartBillName,
} from './names'
import { actions, type BillOwner, type BillReference, type PrintedDocument } from './types'

/** The message of success is on the screen before another app covers it. */
const TIME_TO_OPEN = 150

/** A document that can't be converted, saved or opened is a fault of ours or of the device, never the customer's. */
function report(error: unknown): void {
  if (!(error instanceof ConvertError)) return
  logException(error)
  void sendErrorReport(error.message)
}

const run = async (callback: () => unknown): Promise<void> => {
  try {
    await callback()
  } catch (error) {
    logException(error)
  }
}

/** Opens what was written. */
const show =
  (opening: Promise<void>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await opening
    } catch (error) {
      report(error)
      dispatch(snackbar.displayError(getErrorMessage(error)))
    }
  }

/** Opens a copy that was saved earlier; false when there is none. */
const showSaved =
  (fileName: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const opening = openSavedDocument(fileName)
    try {
      await opening
    } catch (error) {
      if (error instanceof FileNotFound) return false
      await dispatch(show(opening))
    }
    return true
  }

export type DownloadBillOptions = {
  /** No messages of success, nor of a failed fetch. */
  hideAlertHandler?: boolean
  hideSurvey?: boolean
  /** Only fetches the content, for `successCallback`. Nobody waits for a download, so none is told of. */
  preventDownload?: boolean
  preventOpenDocument?: boolean
  /** One of the bill's formats. */
  fileType?: string
  /** Gets the content in base64, or the bill's address where the tenant fetches bills by address. */
  successCallback?: (source?: string) => unknown
  failureCallback?: () => unknown
}

type Source = { source: string; type: Partial<BillFileType> }

async function printBill(account: BillOwner, bill: BillReference, format?: string): Promise<Source> {
  if (!UtilityConfiguration.ebill.useBase64Download) {
    return { source: billsService.getDownloadURL(account.client_number, bill.external_id), type: {} }
  }
  const { data, error } = await Polling.handle<PrintedDocument | null>(
    billsService.getDownloadBill(account.client_number, bill.external_id, format),
  )
  if (error || !data?.base64) throw new DownloadError(getErrorMessage(error))
  return { source: data.base64, type: billsFileTypesConfig(data.type) }
}

const downloadBill =
  (
    account: BillOwner,
    bill: BillReference,
    {
      hideAlertHandler,
      hideSurvey,
      preventDownload,
      preventOpenDocument,
      fileType,
      successCallback,
      failureCallback,
    }: DownloadBillOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'downloadBill'
    const offerSurvey = (name: string) => {
      if (hideSurvey) return
      const surveyData = { name }
      void dispatch(
        surveyActions.showSurvey({ accountId: account.id, surveyData, useDefaultRedirect: false }),
      )
    }

    const tell = (outcome: { type: string; payload?: unknown }) => {
      if (!preventDownload) dispatch({ target, ...outcome })
    }

    tell({ type: actions.DOWNLOAD_BILL, payload: { account, bill } })
    const name = generateBillName(account, bill)
    if (!preventOpenDocument && (await dispatch(showSaved(name)))) {
      tell({ type: actions.DOWNLOAD_BILL_SUCCESS })
      if (successCallback) await run(successCallback)
      return
    }

    let printed: Source
    let path: string | undefined
    try {
      printed = await printBill(account, bill, fileType)
      const write = UtilityConfiguration.ebill.useBase64Download ? downloadBase64 : handleDownloadArrayBuffer
      if (!preventDownload) path = await download(printed.source, name, write, printed.type.extension)
    } catch (error) {
      report(error)
      const message = getErrorMessage(error)
      if (!hideAlertHandler) dispatch(snackbar.displayError(message))
      tell({ type: actions.DOWNLOAD_BILL_FAILURE, payload: message })
      offerSurvey(FAILED_DOWNLOAD_BILL)
      if (failureCallback) await run(failureCallback)
      return
    }

    const { source, type } = printed
    tell({ type: actions.DOWNLOAD_BILL_SUCCESS })
    if (!hideAlertHandler) {
      dispatch(
        snackbar.display(
          t(type.validToOpenDocument ? 'FallbackBill:downloadBill' : 'FallbackBill:downloadBillWithoutOpen'),
        ),
      )
    }
    await delay(TIME_TO_OPEN)
    offerSurvey(SUCCESSFULL_DOWNLOAD_BILL)
    if (path && !preventOpenDocument && type.validToOpenDocument) await dispatch(show(openDocument(path)))
    if (successCallback) await run(() => successCallback(source))
  }

type PrintedRequest = Pick<
  Parameters<typeof submit<string>>[0],
  'done' | 'fallback' | 'onAnswer' | 'onDone'
> & {
  type: string
  target: string
  part?: string
  /** Gives the path of the document. */
  write: () => Promise<Answer<string>>
}

/** Gets a document that can be had any number of times, and opens it for who still waits for it. */
const getDocument = ({ onDone, write, ...request }: PrintedRequest) =>
  submit<string>({
    ...request,
    findDone: 'repeatable',
    send: async () => {
      try {
        return await write()
      } catch (error) {
        report(error)
        const message = getErrorMessage(error, '')
        return { error: { errors: message ? [{ message }] : [] } }
      }
    },
    toPayload: () => null,
    onDone: (path, context) => {
      onDone?.(path, context)
      void delay(TIME_TO_OPEN).then(() => context.dispatch(show(openDocument(path))))
    },
  })

async function writePrinted(
  job: Promise<ApiResponse<AsyncJobTicket>>,
  name: string,
): Promise<Answer<string>> {
  const { data, error } = await Polling.handle<PrintedDocument | null>(job)
  if (error || !data?.base64) return { error: error ?? { errors: [] } }
  // Some answers are whole data addresses.
  const content = data.base64.slice(data.base64.indexOf(',') + 1)
  return { data: await download(content, name, downloadBase64) }
}

/** The smart bill as a printed summary. */
const downloadSmartBill = (externalId: string, { callback }: { callback?: () => unknown } = {}) =>
  getDocument({
    type: actions.GET_PRINTED_SMART_BILL_FROM_URL,
    target: 'printedSmartBillFromUrl',
    part: externalId,
    write: () => writePrinted(billsService.getPrintedSmartBill(externalId), generateSmartBillName()),
    done: 'FallbackBill:downloadSmartBill',
    fallback: 'DefaultMessages:getPrintedBillFromUrlFailure',
    onAnswer: () => callback?.(),
  })

/** A coupon with which an amount is paid in cash. A payment goes on once it is saved. */
const getPaymentCoupon = (
  body: CouponBody,
  { successCallback, version = 'V1' }: { successCallback?: () => unknown; version?: CouponVersion } = {},
) =>
  getDocument({
    type: actions.GET_PAYMENT_COUPON,
    target: 'paymentCoupon',
    write: () => writePrinted(billsService.getPaymentCoupon[version](body), generateCouponName()),
    done: 'AdvanceDeposit:downloadCoupon',
    onDone: () => successCallback?.(),
  })

/** The voucher with which a debt is paid in cash. */
const downloadBillPaymentVoucher =
  (clientNumber: string, externalId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const name = generateBillPaymentVoucherName(externalId)
    if (await dispatch(showSaved(name))) return
    const address = billsService.getPaymentVoucher(clientNumber, externalId)
    await dispatch(
      getDocument({
        type: actions.DOWNLOAD_BILL_PAYMENT_VOUCHER,
        target: 'billPaymentVoucher',
        part: externalId,
        write: async () => ({ data: await download(address, name, handleDownloadArrayBuffer) }),
        done: 'debtSelection:billPaymentVoucherDownloaded',
        fallback: 'debtSelection:billPaymentVoucherDownloadFailed',
      }),
    )
  }

export const downloadActions = {
  downloadBill,
  downloadSmartBill,
  cleanDownloadSmartBill: () => ({ type: actions.CLEAN_DOWNLOAD_SMARTBILL }),
  getPaymentCoupon,
  downloadBillPaymentVoucher,
}
