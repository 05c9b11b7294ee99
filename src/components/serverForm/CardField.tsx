import { StyleSheet, View } from 'react-native'

import { iconCardMapper } from '@app/components/payments/cardLabels'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { getIssuer } from '@common/cards'
import { formatCreditCardNumber, formatExpirationDate, onlyNumbers } from '@common/normalizers'
import { CARD_KEYS } from '@forms/values'
import { QVIcon, QVLabel, QVPasswordField, QVTextInput } from '@kit'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

export type CardValue = Readonly<Record<string, string | undefined>>

/** The checks report what fails in each part as one text; the first one speaks. */
export function getFirstError(error?: string): string | undefined {
  if (!error) return undefined
  try {
    const [first]: unknown[] = Object.values(JSON.parse(error) as object)
    return typeof first === 'string' ? first : error
  } catch {
    return error
  }
}

/** The expiry in the parts that payments want, beside what was typed. */
export function withExpiry(value: CardValue, [, , , month, year, typed]: readonly string[]): CardValue {
  const { [month]: _month, [year]: _year, ...rest } = value
  const [typedMonth, typedYear] = value[typed]?.split('/') ?? []
  return typedMonth ? { ...rest, [month]: typedMonth, [year]: `20${typedYear ?? ''}` } : rest
}

const NUMBER_LENGTH = 23
const EXPIRY_LENGTH = 5
const CODE_LENGTH = 4

type Props = {
  /** Under which names the value keeps number, holder, code, month, year and the expiry as typed. */
  childKeys?: readonly string[]
  dataTestId?: string
  disabled?: boolean
  error?: string
  value: CardValue | ''
  onBlur: () => void
  onChange: (value: CardValue) => void
}

/** A payment card, with its picture that follows what is typed. */
export function CardField({
  childKeys = CARD_KEYS,
  dataTestId,
  disabled,
  error,
  onBlur,
  onChange,
  value,
}: Props) {
  const card = value || {}
  const [number, holder, code, , , expiry] = childKeys
  const problem = getFirstError(error)
  const input = (key: string, clean: (text: string) => string = (text) => text) => ({
    dataTestId: dataTestId && `${dataTestId}.${key}`,
    disabled,
    value: card[key] ?? '',
    onBlur,
    onChange: (text: string) => onChange(withExpiry({ ...card, [key]: clean(text) }, childKeys)),
  })
  const picture = { colorTheme: 'light', shade: '01' } as const

  return (
    <View style={styles.field}>
      <View
        accessibilityElementsHidden
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[styles.card, { backgroundColor: AppColors.actionNeutral05 }]}
      >
        <QVIcon name={iconCardMapper(getIssuer(card[number])) ?? 'IconCreditCard'} size={32} {...picture} />
        <QVLabel variant="title3" {...picture}>
          {card[number] || t('CreditCardInput:cardNumberPlaceholder')}
        </QVLabel>
        <View style={styles.row}>
          <QVLabel numberOfLines={1} style={styles.wide} variant="small" {...picture}>
            {card[holder]?.toUpperCase() || t('CreditCardInput:cardNamePlaceholder')}
          </QVLabel>
          <QVLabel variant="small" {...picture}>
            {card[expiry] || t('CreditCardInput:cardExpiryPlaceholder')}
          </QVLabel>
        </View>
      </View>
      <QVTextInput
        {...input(number, formatCreditCardNumber)}
        maxLength={NUMBER_LENGTH}
        placeholder={t('CreditCardInput:numberPlaceholder')}
        title={t('CreditCardInput:numberLabel')}
        type="numeric"
        version="V1"
      />
      <View style={styles.row}>
        <View style={styles.wide}>
          <QVTextInput
            {...input(expiry, formatExpirationDate)}
            maxLength={EXPIRY_LENGTH}
            placeholder={t('CreditCardInput:expiryPlaceholder')}
            title={t('CreditCardInput:expiryLabel')}
            type="numeric"
            version="V1"
          />
        </View>
        <View style={styles.wide}>
          <QVPasswordField
            {...input(code, onlyNumbers)}
            maxLength={CODE_LENGTH}
            title={t('CreditCardInput:cvcLabel')}
            type="numeric"
            version="V1"
          />
        </View>
      </View>
      <QVTextInput
        {...input(holder)}
        placeholder={t('CreditCardInput:namePlaceholder')}
        title={t('CreditCardInput:nameLabel')}
        version="V1"
      />
      <QVValidation validationData={problem ? formatErrorToValidation(problem) : null} />
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: 16 },
  card: { gap: 16, padding: 20, borderRadius: 12 },
  row: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
})
