/*
 * Builds the texts and the accept button of each dialog in the draft summary, while the action
 * behind each button is passed in by the caller.
 */
import { t } from '@app/i18n'

/**
 * These ids are also the keys of the object below, so the summary can look up a dialog by its id.
 * A new id needs a handler as well as an entry there.
 */
export type DialogId = 'benefit' | 'paymentMethod' | 'address'

type Handlers = Record<DialogId, () => void>

export const getDialogProps = (handlers: Handlers) => ({
  benefit: {
    title: t('OrderWorkflow:benefitModalTitle'),
    subtitle: t('OrderWorkflow:benefitModalSubtitle'),
    acceptButton: { text: t('OrderWorkflow:benefitModalAction'), onPress: handlers.benefit },
  },
  paymentMethod: {
    title: t('OrderWorkflow:paymentMethodModalTitle'),
    subtitle: t('OrderWorkflow:paymentMethodModalSubtitle'),
    acceptButton: { text: t('OrderWorkflow:paymentMethodModalAction'), onPress: handlers.paymentMethod },
  },
  address: {
    title: t('OrderWorkflow:modifyAddressModalTitle'),
    subtitle: t('OrderWorkflow:modifyAddressModalSubtitle'),
    acceptButton: { text: t('OrderWorkflow:modifyAddressModalAction'), onPress: handlers.address },
  },
})
