/*
 * Asks for the security code of a stored card, whose payment method decides how many digits are
 * expected. That one length feeds the validator, the normalizer and the field's own limit, so the
 * three can't disagree. The code is kept in the form under SECURITY_CODE_FIELD, where getCardToPay
 * picks it up together with the stored card.
 */
import { useMemo } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { PasswordField } from '@app/components/forms/fields'
import { StepForm } from '@app/components/forms/StepForm'
import { t } from '@app/i18n'
import type { StoredCard } from '@app/services/payments/types'
import { normalizeAll, numberMaxLength, onlyNumbers } from '@common/normalizers'
import { lengthEquals, required } from '@common/validators'
import { QVIcon, QVLabel } from '@kit'

import { describeLastDigits, getSecurityCodeLength, iconCardMapper, labelCardMapper } from '../cardLabels'
import { AmountToPay } from './AmountToPay'
import { SECURITY_CODE_FIELD } from './form'

/**
 * Metro resolves images while bundling, so the path has to be a literal and can't be put together
 * at run time.
 */
const cardBack = require('@app/assets/PaymentWorkflow/card-back.png')

type Props = { amount?: number; card: StoredCard; form: string; onSubmit: (values: object) => void }

/** The code printed on the stored card; it is asked for at every payment and kept nowhere. */
export function SecurityCode({ amount, card, form, onSubmit }: Props) {
  const length = getSecurityCodeLength(card.payment_method)
  // The array stays the same between renders until the length changes, so the field isn't handed
  // new rules at each keystroke.
  const validate = useMemo(
    () => [required(t('Forms:requiredField')), lengthEquals(length, t('Forms:wrongField'))],
    [length],
  )
  // Digits are picked out ahead of the length limit, so that in this order a separator takes no
  // place: "1-2" counts as two digits, not three.
  const normalize = useMemo(() => normalizeAll([onlyNumbers, numberMaxLength(length)]), [length])

  return (
    <StepForm form={form} onSubmit={onSubmit}>
      <View style={styles.step}>
        <AmountToPay amount={amount} />
        <View style={styles.card}>
          <QVIcon name={iconCardMapper(card.payment_method) ?? 'IconCreditCard'} size={32} />
          <QVLabel>
            {[labelCardMapper(card.payment_method), describeLastDigits(card)?.toLowerCase()]
              .filter(Boolean)
              .join(' ')}
          </QVLabel>
        </View>
        <PasswordField
          name={SECURITY_CODE_FIELD}
          title="Código de seguridad"
          type="numeric"
          maxLength={length}
          normalize={normalize}
          validate={validate}
        />
        <Image source={cardBack} resizeMode="contain" style={styles.picture} accessibilityElementsHidden />
      </View>
    </StepForm>
  )
}

/**
 * The picture has a fixed height and the full width; with resizeMode contain it is scaled to fit
 * inside them without being cropped.
 */
const styles = StyleSheet.create({
  step: { gap: 24 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: '100%', height: 180 },
})
