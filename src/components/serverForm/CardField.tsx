/*
 * Edits a payment card as one value, through four inputs below a picture that mirrors them. Each
 * input cleans its text and hands it to write, which merges it into the newest card, derives month
 * and year from the typed expiry and reports the whole card upwards. The parent owns the value;
 * the refs only bridge the time between renders and remember which parts were left. Errors arrive
 * as one text and are split by part before drawing.
 */
import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { iconCardMapper } from '@app/components/payments/cardLabels'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { getIssuer } from '@common/cards'
import { formatCreditCardNumber, formatExpirationDate, onlyNumbers } from '@common/normalizers'
import { CARD_KEYS } from '@forms/values'
import { QVIcon, QVLabel, QVPasswordField, QVTextInput } from '@kit'

export type CardValue = Readonly<Record<string, string | undefined>>

/**
 * The names under which errors are reported. They stay the same when childKeys renames the keys of
 * the value.
 */
const PARTS = ['cardNumber', 'expires', 'securityCode', 'holderName'] as const
type Part = (typeof PARTS)[number]
type Messages = Partial<Record<Part, string>>

/** The checks report what fails in each part as one text; a check of the whole card speaks for every part. */
export function getMessages(error?: string): Messages {
  if (!error) return {}
  try {
    // A text that holds JSON maps parts to messages; a plain sentence fails to parse and ends up
    // in the catch.
    return JSON.parse(error) as Messages
  } catch {
    return Object.fromEntries(PARTS.map((part) => [part, error]))
  }
}

/** The expiry in the parts that payments want, beside what was typed. */
export function withExpiry(value: CardValue, [, , , month, year, typed]: readonly string[]): CardValue {
  // The old month and year go first, so that clearing the expiry can't leave a stale date behind.
  const { [month]: _month, [year]: _year, ...rest } = value
  const [typedMonth, typedYear] = value[typed]?.split('/') ?? []
  // "08/27" gives month "08" and year "2027"; "08" alone gives year "20", an unfinished year while
  // typing goes on. An empty expiry splits into one empty text and adds neither key.
  return typedMonth ? { ...rest, [month]: typedMonth, [year]: `20${typedYear ?? ''}` } : rest
}

const NUMBER_LENGTH = 23
/**
 * Room for month, slash and two-digit year, as in "08/27".
 */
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
  // An empty text stands for a card not yet begun.
  const card = value || {}
  // The order of childKeys is the contract here and in withExpiry: month and year are skipped
  // because no input edits them directly.
  const [number, holder, code, , , expiry] = childKeys
  const messages = getMessages(error)
  // Parts left at least once; a ref, since changing it needs no redraw.
  const left = useRef(new Set<Part>())
  // Autofill writes all parts before the card is drawn again.
  const newest = useRef(card)
  // Without a dependency list this runs after every render, so the ref falls back to what the
  // parent really holds, even if it altered or refused a change.
  useLayoutEffect(() => {
    newest.current = card
  })

  const write = (key: string, text: string) => {
    // Building on the ref rather than on the drawn card keeps several writes in a row: with number
    // and holder filled at once, the second would otherwise drop the first.
    newest.current = withExpiry({ ...newest.current, [key]: text }, childKeys)
    onChange(newest.current)
  }
  const input = (part: Part, key: string, clean: (text: string) => string = (text) => text) => ({
    dataTestId: dataTestId && `${dataTestId}.${key}`,
    disabled,
    error: messages[part],
    value: card[key] ?? '',
    // Whoever goes from one part to the next is not done with the card yet.
    onBlur: () => {
      // The set counts each part once, so coming back to the number twice still counts as one.
      // Once all four have been left, every further blur is reported too.
      if (left.current.add(part).size === PARTS.length) onBlur()
    },
    onChange: (text: string) => write(key, clean(text)),
  })
  // Shared by the icon and the labels of the picture, which screen readers skip because the inputs
  // hold the same data.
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
        {...input('cardNumber', number, formatCreditCardNumber)}
        autoComplete="cc-number"
        filter={formatCreditCardNumber}
        maxLength={NUMBER_LENGTH}
        placeholder={t('CreditCardInput:numberPlaceholder')}
        title={t('CreditCardInput:numberLabel')}
        type="numeric"
        version="V1"
      />
      <View style={styles.row}>
        <View style={styles.wide}>
          <QVTextInput
            {...input('expires', expiry, formatExpirationDate)}
            autoComplete="cc-exp"
            filter={formatExpirationDate}
            maxLength={EXPIRY_LENGTH}
            placeholder={t('CreditCardInput:expiryPlaceholder')}
            title={t('CreditCardInput:expiryLabel')}
            type="numeric"
            version="V1"
          />
        </View>
        <View style={styles.wide}>
          <QVPasswordField
            {...input('securityCode', code, onlyNumbers)}
            autoComplete="cc-csc"
            maxLength={CODE_LENGTH}
            title={t('CreditCardInput:cvcLabel')}
            type="numeric"
            version="V1"
          />
        </View>
      </View>
      <QVTextInput
        {...input('holderName', holder)}
        autoComplete="cc-name"
        placeholder={t('CreditCardInput:namePlaceholder')}
        title={t('CreditCardInput:nameLabel')}
        version="V1"
      />
    </View>
  )
}

/**
 * With wide, expiry and security code split their row evenly, while in the picture the holder's
 * name takes whatever room the expiry leaves.
 */
const styles = StyleSheet.create({
  field: { gap: 16 },
  card: { gap: 16, padding: 20, borderRadius: 12 },
  row: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
})
