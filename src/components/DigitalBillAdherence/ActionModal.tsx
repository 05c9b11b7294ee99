/*
 * Draws the offer as a modal with two ways on: accepting submits the adherence, and the second
 * button either downloads the bill or, when restricted, goes back. It keeps no state of its own;
 * visibility, loading and the handlers come in as props that match the `dialog` object of
 * `useDigitalBillAdherence`. The terms link appears when there is an address for it.
 */
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVLabel, QVModal } from '@kit'

import { trackDownloadTermsPressed } from './trackers'
import { useTrackedSession } from '@app/components/hooks/useTrackedSession'

type Props = {
  isOpen: boolean
  loading?: boolean
  termsUrl?: string
  /** Without the digital bill there is no download. */
  isRestricted?: boolean
  /**
   * Not reachable when `isRestricted` is set, since the second button then calls `onRequestClose`.
   */
  handleDownload: () => void
  handleSubmit: () => void
  onRequestClose: () => void
}

/** Offers the digital bill to a customer who is about to download a bill. */
export function ActionModal({
  isOpen,
  loading = false,
  termsUrl,
  isRestricted = false,
  handleDownload,
  handleSubmit,
  onRequestClose,
}: Props) {
  const session = useTrackedSession()

  // While `loading`, the second button is disabled and `onRequestClose` is withheld, so neither
  // can close the dialog under a running request.
  return (
    <QVModal
      disableTouchable
      acceptButton={{ text: t('BillDetails:adherenceButton'), loading, onPress: handleSubmit }}
      cancelButton={{
        text: t(isRestricted ? 'Base:back' : 'Base:download'),
        disabled: loading,
        onPress: isRestricted ? onRequestClose : handleDownload,
      }}
      dataTestId={TEST_IDS.billDetails.actionModal}
      modalStyles={{ innerContainer: { borderRadius: 4 } }}
      title={t('BillDetails:adherenceTitle')}
      visible={isOpen}
      onRequestClose={loading ? undefined : onRequestClose}
    >
      <QVLabel withMarkdown>{t('BillDetails:adherenceContent')}</QVLabel>
      {termsUrl ? (
        <QVLabel
          withMarkdown
          onLinkPress={() => {
            // The press is recorded here and nothing else; the address itself sits in the
            // translated markdown through `termsUrl`.
            trackDownloadTermsPressed(session)
            return true
          }}
        >
          {t('BillDetails:adherenceDialogTerms', { termsUrl })}
        </QVLabel>
      ) : null}
    </QVModal>
  )
}
