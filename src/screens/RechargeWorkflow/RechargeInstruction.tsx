/*
 * Shows the codes that the customer must type on the meter after paying. They are read from the
 * payment state of the store, so they have to be there before this step is drawn. The form holds
 * no field and exists only so that the workflow's next button can submit it and move on.
 */
import { StyleSheet, View } from 'react-native'

import { StepForm } from '@app/components/forms/StepForm'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel } from '@kit'

import { RECHARGE_FORM } from './form'
import { getConfigurationTokens, getRechargeCode } from '@app/components/recharges/codes'

/**
 * Values are selectable so that they can be copied.
 */
const Code = ({ label, value }: { label?: string; value: string }) => (
  <View style={styles.code}>
    <QVLabel colorTheme="gray">{label}</QVLabel>
    <QVLabel variant="title3" weight="bold" selectable>
      {value}
    </QVLabel>
  </View>
)

/** Which codes to type on the meter, in which order. */
export function RechargeInstruction({ onSubmit }: { onSubmit: (values: object) => void }) {
  const token = useAppSelector((state) => state.payment.token)
  const tokens = useAppSelector((state) => state.payment.tokens)
  // May be empty: the code and the sentence that introduces it are then left out.
  const code = getRechargeCode(token, tokens)
  // Only with two or more tokens are there codes to type before the recharge's own. With none or
  // one this is undefined, and the single first description is shown instead.
  const updates = (tokens?.length ?? 0) > 1 ? getConfigurationTokens(tokens) : undefined
  // Trimmed because blank space around a translation would show in centred text.
  const text = (content: string) => (
    <QVLabel colorTheme="gray" weight="semibold" style={styles.text}>
      {content.trim()}
    </QVLabel>
  )

  return (
    <StepForm form={RECHARGE_FORM} onSubmit={onSubmit}>
      <View style={styles.step}>
        <QVIcon
          name="IconInfoSquare"
          colorTheme="information"
          size={32}
          area
          style={{ alignSelf: 'center' }}
        />
        {updates ? (
          <>
            {text(t('RechargeWorkflow:secondDescription'))}
            {updates.map(({ key, label, value }) => (
              <Code key={key} label={label} value={value} />
            ))}
            {code && text(t('RechargeWorkflow:thirdDescription'))}
          </>
        ) : (
          text(t('RechargeWorkflow:firstDescription'))
        )}
        {code && <Code {...code} />}
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { alignItems: 'center', gap: 16, paddingVertical: 16 },
  text: { textAlign: 'center' },
  code: { alignItems: 'center', gap: 4 },
})
