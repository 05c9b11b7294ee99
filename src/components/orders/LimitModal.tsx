/*
 * Tells the customer which limit of units was reached, with the configured number in the text. The
 * dialog is visible while limitReached has a value, and both its button and a close request call
 * onClose, so the parent has to clear the limit there.
 */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVModal } from '@kit'

import { LIMITS } from './steps'
import { WARNING_HEADING } from './WarningPicture'

export type Limit = keyof typeof LIMITS

const { maxPerOrder, maxPerProduct } = UtilityConfiguration.orders.parameters.products

/**
 * Whatever isn't the order's limit gets the product's texts, so a third limit would need a case
 * here.
 */
const getLimitTexts = (limit: Limit) =>
  limit === LIMITS.ORDER
    ? {
        title: t('ProductDetail:orderLimitTitle', { limit: maxPerOrder }),
        subtitle: t('ProductDetail:orderLimitSubtitle', { limit: maxPerOrder }),
      }
    : {
        title: t('ProductDetail:productLimitTitle', { limit: maxPerProduct }),
        subtitle: t('ProductDetail:productLimitSubtitle', { limit: maxPerProduct }),
      }

type Props = { limitReached?: Limit; onClose: () => void }

/** Says why no more units are added. */
export const LimitModal = ({ limitReached, onClose }: Props) => (
  <QVModal
    hideCloseButton
    acceptButton={{ text: t('App:ok'), onPress: onClose }}
    {...WARNING_HEADING}
    visible={limitReached !== undefined}
    onRequestClose={onClose}
    {...(limitReached && getLimitTexts(limitReached))}
  />
)
