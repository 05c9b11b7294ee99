/*
 * Decides whether a press on a download button downloads at once or opens the offer first, and
 * supplies the handlers for the dialog. The decision is worked out on each render from the
 * settings, the current account and the user's address in the store. Submitting goes through the
 * ebill store, whose loading flag comes back to the dialog, and the callbacks handed to that
 * action close it.
 */
import { useMemo, useState } from 'react'

import { useConditions } from '@app/components/hooks/useConditions'
import type { DigitalBillAdherenceDialog } from '@app/config/types'
import { actionCreators as ebillActions, canJoinDigitalBill } from '@app/store/ebill/actions'
import { ADHERENCE } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { trackDownloadCancelled, trackDownloadFinished, trackDownloadStarted } from './trackers'
import { useTrackedSession } from '@app/components/hooks/useTrackedSession'

type Settings = { digitalBillAdherenceDialog?: Partial<DigitalBillAdherenceDialog> | null } | null

/**
 * What a button that downloads bills binds to. Where the tenant wants it, customers who get their bills on paper
 * are first offered the digital bill.
 */
export function useDigitalBillAdherence(
  clientNumber: string | undefined,
  download: () => void,
  settings?: Settings,
) {
  const dispatch = useAppDispatch()
  const session = useTrackedSession()
  const [isOpen, setIsOpen] = useState(false)
  const email = useAppSelector((state) => state.auth.currentUser?.email)
  // Comes from the store and not from local state, so it follows the ebill request that
  // `handleSubmit` dispatches.
  const ebillLoading = useAppSelector((state) => state.ebill.ebillingPreferencesLoading)
  const termsUrl = useAppSelector(
    (state) => state.utility.configuration.digital_bill_terms_and_conditions_url,
  )
  const canJoin = useAppSelector((state) => canJoinDigitalBill(state.account.currentAccount))

  const offer = settings?.digitalBillAdherenceDialog
  // `useConditions` works on a list, so the single offer is wrapped in one. The memo keeps the
  // same array for as long as the offer object is the same; a bare literal would be new on each
  // render.
  const offers = useMemo(() => (offer ? [offer] : []), [offer])
  // The offer applies if it is still in the list that comes back. With no offer the list is empty
  // and this is false.
  const isApplicable = useConditions(offers).length > 0
  // The address becomes the account's whole list of contacts, so without one there is nothing to offer.
  const isOffered = Boolean(offer?.enabled && isApplicable && canJoin && clientNumber && email)

  const handleCloseModal = () => {
    trackDownloadCancelled(session)
    setIsOpen(false)
  }

  // Exactly one of two things happens: `download` runs now, or the dialog opens and the download
  // waits for `handleDownload`.
  const handleClickDownload = () => {
    if (!isOffered) {
      download()
      return
    }
    trackDownloadStarted(session)
    setIsOpen(true)
  }

  const handleDownload = () => {
    // Closes first, so the dialog is already on its way out when the caller's download starts.
    handleCloseModal()
    download()
  }

  const handleSubmit = () => {
    // Repeats part of `isOffered` because both values may be undefined by type, and the action
    // below needs real strings in its lists.
    if (!clientNumber || !email) return
    trackDownloadFinished(session)
    // The dialog stays open after this line. `handleCloseModal` goes in twice, as two separate
    // callbacks of the action, and closes it when either is called.
    void dispatch(
      ebillActions.updateMultipleEmails(
        [clientNumber],
        [email],
        ADHERENCE,
        handleCloseModal,
        null,
        null,
        null,
        handleCloseModal,
      ),
    )
  }

  return {
    handleClickDownload,
    /** What the offer's dialog binds to. */
    dialog: {
      handleDownload,
      handleSubmit,
      isOpen,
      isRestricted: offer?.isRestricted,
      loading: ebillLoading,
      termsUrl,
      onRequestClose: handleCloseModal,
    },
  }
}
