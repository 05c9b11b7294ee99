/** What the account owes, for tenants that decide themselves which debts are paid. */
import { StyleSheet, View } from 'react-native'

import { CardItem } from '@app/components/CardItem'
import { calculateSelectedBalance, getInitialDebts } from '@app/components/debts/selection'
import { StepForm } from '@app/components/forms/StepForm'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Debt } from '@app/services/accountTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { Note } from './DebtsSelection'
import { DebtRows } from '@app/components/debts/DebtRows'
import { NoDebts } from '@app/components/debts/NoDebts'
import { getDebtRows } from '@app/components/debts/rows'
import { useDebts } from './DebtsSelection/useDebts'
import { DEBTS, PAYMENT_FLOW_FORM, selectFormValue } from './form'
import type { StepProps } from './types'

/**
 * Read once at load; the parameters below decide which parts of the screen appear.
 */
const { debtSelection, onlyInformative } = UtilityConfiguration.paymentWorkflow.parameters

/**
 * Nothing here lets the customer tick a debt. The selection that useDebts puts into the form on
 * loading is what gets submitted with the step, and the cards merely show the debts.
 */
export function OnlyInformativeDebts({ navigateBack, navigation, onSubmit, paymentFlowData }: StepProps) {
  // Unlike in the selectable list, a single debt gets no special treatment: getInitialDebts
  // decides for one as for many, from the debts already held and the selectedOnInit setting.
  const { debts, loading } = useDebts(navigation, (loaded) =>
    getInitialDebts(loaded, paymentFlowData.debts, debtSelection.selectedOnInit.enabled),
  )
  // The total follows this selection and not the whole list, so it can be lower than the sum of
  // the cards below it.
  const selection = useAppSelector((state) => selectFormValue(state, DEBTS) as Debt[] | undefined)
  const { informativeMessage, totalToPay } = onlyInformative.parameters

  // Loading is checked first, since the list may be empty or belong to another account until the
  // new one has come.
  if (loading) return <QVLoading loading style={styles.loading} />
  if (debts.length === 0) return <NoDebts onLeave={navigateBack} />
  // The row with the key externalId is left out of each card, though the id still serves as its
  // key and test id.
  return (
    <StepForm form={PAYMENT_FLOW_FORM} onSubmit={onSubmit}>
      <View style={styles.step}>
        {informativeMessage.enabled && <Note>{t('debtSelection:informativeMessage')}</Note>}
        {totalToPay.enabled && <TotalToPay total={calculateSelectedBalance(selection)} />}
        {debts.map((debt) => (
          <CardItem
            key={debt.external_id}
            elevation={1}
            withoutBorderColor
            testID={`informativeDebts.${debt.external_id}`}
          >
            <DebtRows rows={getDebtRows(debt).filter(({ key }) => key !== 'externalId')} />
          </CardItem>
        ))}
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  step: { gap: 16, paddingBottom: 24 },
  loading: { flex: 1, minHeight: 240, justifyContent: 'center' },
})
