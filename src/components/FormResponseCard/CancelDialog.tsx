/*
 * Confirmation dialog whose texts are looked up by keys built from the type: 'claim' gives
 * CustomerSupport:cancelClaim as title and CustomerSupport:claimCancellationMessage as message. It
 * keeps no state, so the caller has to hide it after either answer.
 */
import { t, translate } from '@app/i18n'
import type { ListedType } from '@app/store/forms/types'
import { capitalize } from '@common/text'
import { QVLabel, QVModal } from '@kit'

type Props = { type: ListedType; visible: boolean; onAccept: () => void; onClose: () => void }

/** Asks before something that was filed is taken back for good. */
export const CancelDialog = ({ type, visible, onAccept, onClose }: Props) => (
  <QVModal
    acceptButton={{ text: t('App:accept'), onPress: onAccept }}
    cancelButton={{ text: t('App:cancel'), onPress: onClose }}
    title={translate(`CustomerSupport:cancel${capitalize(type)}`)}
    visible={visible}
    onRequestClose={onClose}
  >
    <QVLabel>{translate(`CustomerSupport:${type}CancellationMessage`)}</QVLabel>
  </QVModal>
)
