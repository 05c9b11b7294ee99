/*
 * Shows a modal that takes a voucher code, sends it to the store and turns the answer into one of
 * three outcomes. The outcome selects the modal's texts, buttons and header, and the form is
 * mounted only for the default one. After a success the customer can enter another code, after an
 * error send the same one again. Closing tells the parent whether its list may have changed since
 * the modal was opened.
 */
import { useState } from 'react'
import { submit } from 'redux-form'

import { isRequired } from '@app/components/auth/rules'
import { TextField } from '@app/components/forms/fields'
import { StepForm } from '@app/components/forms/StepForm'
import { type BannerStatus, statusHeader } from '@app/components/StatusBanner'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { analyticsEvents, mixpanelDynamicData } from '@app/services/analytics'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { isUnconfirmed } from '@app/store/messages'
import { voucherActions } from '@app/store/order/vouchers'
import { trackUserEvent } from '@app/store/userEvents'
import { maxLength, normalizeAll, onlyLettersAndNumbers } from '@common/normalizers'
import { lengthEquals } from '@common/validators'
import { QVModal } from '@kit'
import type { ModalButton } from '@kit/QVModal'

const VOUCHER_FORM = 'VOUCHER_FORM'
/**
 * Governs the validation and the cut made while typing. With a length of 8, AB-12-CD-34 becomes
 * AB12CD34; cut before the separators were removed, it would keep only AB12CD.
 */
const { length } = UtilityConfiguration.digitalVouchers.parameters.addVoucher

const rules = [...isRequired, lengthEquals(length, t('Forms:minCharacters', { minLength: length }))]
// Separators that come with a pasted code must not cost it its last characters.
const normalizeCode = normalizeAll([onlyLettersAndNumbers, maxLength(length)])

/**
 * Only builds the action, so whoever opens the form has to dispatch it. Here it is dispatched when
 * another voucher is begun.
 */
export const trackNewVoucher = () =>
  trackUserEvent(analyticsEvents.INICIO_FLUJO_ALTA_VALE_DIGITAL, {
    data: {},
    properties: mixpanelDynamicData(),
  })

type Outcome = 'default' | 'success' | 'error' | 'unknown'
type Face = { title: string; subtitle: string; acceptButton: ModalButton; cancelButton?: ModalButton }

const banners: Record<Outcome, BannerStatus | undefined> = {
  default: undefined,
  success: 'success',
  error: 'error',
  unknown: 'warning',
}

type Props = {
  /** Tells whether there are new vouchers to list. */
  onClose: (hasAdded: boolean) => void
}

/** Takes vouchers by their code, one after the other. Mount it to open it. */
export function AddVoucher({ onClose }: Props) {
  const dispatch = useAppDispatch()
  const loading = useAppSelector((state) => state.order.addVoucherLoading)
  const [outcome, setOutcome] = useState<Outcome>('default')
  const [failedCode, setFailedCode] = useState('')
  // Covers the whole time the modal is open, not just the last code.
  const [hasAdded, setHasAdded] = useState(false)

  const add = (code: string) =>
    void dispatch(
      voucherActions.addVoucher(
        { gateway: DIGITAL_VOUCHER_CODE, code },
        {
          onAnswer: ({ error }) => {
            // An unconfirmed error leaves open whether the code was accepted, so it is kept apart
            // from a plain refusal.
            const next = error ? (isUnconfirmed(error) ? 'unknown' : 'error') : 'success'
            // Once true it stays true: a success followed by a refused code still reports new
            // vouchers. An unknown outcome counts too, because the voucher may have been added.
            setHasAdded((before) => before || next !== 'error')
            // Kept here because the form, destroyed on unmount, is gone once the outcome is no
            // longer default. It is stored on success as well, but only the error face reads it.
            setFailedCode(code)
            setOutcome(next)
          },
        },
      ),
    )
  // Retrying calls add directly and skips this, so the completed code is tracked once per
  // submission of the form.
  const submitCode = ({ code }: Record<string, unknown>) => {
    dispatch(
      trackUserEvent(analyticsEvents.FLUJO_ALTA_VALE_DIGITAL_CODIGO_COMPLETADO, {
        data: {},
        properties: mixpanelDynamicData(),
      }),
    )
    add(String(code))
  }
  const close = () => onClose(hasAdded)

  // The accept button stands outside the form and therefore submits it by name through the store;
  // redux-form then runs the validation before submitCode is called.
  const faces: Record<Outcome, Face> = {
    default: {
      title: t('DigitalVouchers:addVoucherTitle'),
      subtitle: t('DigitalVouchers:addVoucherSubtitle'),
      acceptButton: { text: t('App:add'), onPress: () => dispatch(submit(VOUCHER_FORM)) },
      cancelButton: { onPress: close },
    },
    success: {
      title: t('DigitalVouchers:addVoucherSuccessTitle'),
      subtitle: t('DigitalVouchers:addVoucherSuccessSubtitle'),
      acceptButton: {
        text: t('DigitalVouchers:addAnotherVoucher'),
        // Going back to default mounts the form again, empty, while hasAdded keeps what was
        // achieved before.
        onPress: () => {
          dispatch(trackNewVoucher())
          setOutcome('default')
        },
      },
      cancelButton: { text: t('App:close'), onPress: close },
    },
    error: {
      title: t('DigitalVouchers:addVoucherErrorTitle'),
      subtitle: t('DigitalVouchers:addVoucherErrorSubtitle'),
      acceptButton: { text: t('Base:retry'), onPress: () => add(failedCode) },
      cancelButton: { onPress: close },
    },
    // A code works once: trying again would only be refused. The list knows.
    unknown: {
      title: t('CustomerSupport:unconfirmedTitle'),
      subtitle: t('CustomerSupport:unconfirmed'),
      acceptButton: { text: t('App:done'), onPress: close },
    },
  }
  // Undefined for the default outcome, in which case no header is spread into the modal.
  const banner = banners[outcome]
  return (
    <QVModal
      {...faces[outcome]}
      {...(banner && statusHeader(banner))}
      hideCloseButton
      loading={loading}
      visible
      onRequestClose={close}
    >
      {outcome === 'default' ? (
        <StepForm destroyOnUnmount form={VOUCHER_FORM} onSubmit={submitCode}>
          <TextField
            autoCapitalize="characters"
            name="code"
            normalize={normalizeCode}
            required
            title={t('DigitalVouchers:code')}
            validate={rules}
          />
        </StepForm>
      ) : null}
    </QVModal>
  )
}
