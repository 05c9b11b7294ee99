/*
 * Lets the customer pick a number of installments from a list in a modal, opened by a card that
 * shows the current choice. The pick is held here while the modal is open and goes out through
 * onChoose only when it is accepted. The choice itself lives outside and comes back as chosen,
 * which sets the card's text and colour.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { LabelledSeparator } from '@app/components/LabelledSeparator'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import type { CustomInstallment } from '@app/store/paymentPlan/types'
import { QVIcon, QVLabel, QVModal, QVSelect } from '@kit'

import type { CustomOption } from './offers'

type Props = {
  chosen?: CustomInstallment | null
  options: readonly CustomOption[]
  onChoose: (installments: number) => void
  /** There are cards above to choose from. */
  isAlternative: boolean
}

/**
 * Only an explicit false reads as without interest. Options counted up to a maximum leave the
 * interest undefined, so a choice among them gets the other text.
 */
const nameOf = ({ installments: count, interest }: CustomInstallment) =>
  t(
    interest === false
      ? 'PaymentPlan:selectedInstallmentWithoutInterest'
      : 'PaymentPlan:selectedInstallmentWithInterest',
    { count },
  )

/** A number of installments of the customer's own, from a list. */
export function CustomInstallments({ chosen, isAlternative, onChoose, options }: Props) {
  const [isOpen, setOpen] = useState(false)
  // Starts from the choice present at mounting and then goes its own way. Cancelling or choosing a
  // card above doesn't reset it, so the modal opens again with the last pick.
  const [picked, setPicked] = useState(chosen?.installments)
  const close = () => setOpen(false)
  // The one place where the pick leaves this component. With nothing picked the modal just closes
  // and the choice outside stays as it was.
  const accept = () => {
    if (picked !== undefined) onChoose(picked)
    close()
  }

  return (
    <>
      {isAlternative ? (
        <LabelledSeparator>{t('PaymentPlan:chooseInstallmentsAmount')}</LabelledSeparator>
      ) : null}
      <ChoiceCard
        opensChoice
        selected={Boolean(chosen)}
        testID="paymentPlan.customInstallments"
        onPress={() => setOpen(true)}
      >
        <QVLabel
          colorTheme={chosen ? 'accent' : 'dark'}
          variant="subtitle1"
          weight="semibold"
          style={styles.text}
        >
          {chosen ? nameOf(chosen) : t('PaymentPlan:chooseInstallments')}
        </QVLabel>
        <QVIcon name="IconChevronDown" colorTheme={chosen ? 'accent' : 'neutral'} />
      </ChoiceCard>
      <QVModal
        disableTouchable
        visible={isOpen}
        title={t('PaymentPlan:selectInstallments')}
        onRequestClose={close}
        cancelButton={{ text: t('PaymentPlan:cancel'), onPress: close }}
        acceptButton={{ text: t('PaymentPlan:select'), onPress: accept }}
      >
        <QVSelect
          {...QVSELECT_DEFAULT_PROPS}
          clearable={false}
          dataTestId="paymentPlan.customInstallments.select"
          helpText={t('PaymentPlan:customInstallmentWarning')}
          options={[...options]}
          title={t('PaymentPlan:installments')}
          value={picked}
          onChange={(value) => setPicked(Number(value))}
        />
      </QVModal>
    </>
  )
}

const styles = StyleSheet.create({
  text: { flex: 1 },
})
