/** Energy for who has run out of credit, to be paid later. */
import { useLayoutEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { CustomModalAlternative } from '@app/components/CustomModalAlternative'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as alertActions } from '@app/store/alert/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { beginRequest } from '@app/store/newest'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { AppThunk } from '@app/store/types'

import { SOSRechargeLayout } from './SOSRechargeLayout'
import { selectOutcome } from './outcome'

/**
 * Shared by the dialog and the alert, so the same outcome has the same title whether the customer
 * stayed or left.
 */
const titleOf = (failed: boolean) =>
  t(failed ? 'PrepaidPaymentSos:rechargeError' : 'PrepaidPaymentSos:rechargeOk')

/** False when the backend couldn't tell whether the account may recharge. */
const loadInfo = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // The answer is read from the store, not from the promise, so the wait has to end before the
  // state is looked at.
  await dispatch(paymentActions.getSOSRechargeInfo())
  return getState().payment.SOSRechargeInfoError === null
}

/** Shows the code to who has left meanwhile: there is no other place that tells it. */
const tellOutcome = (): AppThunk => (dispatch, getState) => {
  // Read at the moment of dispatch, not at the last render: if the current account has changed by
  // then, there is no outcome for it and nothing is shown.
  const outcome = selectOutcome(getState())
  if (!outcome) return
  const { failed, message } = outcome
  // Title and message are already taken out of the state here, so the cleaning that follows can't
  // empty the alert.
  dispatch(alertActions.show({ title: titleOf(failed), message, statusType: failed ? 'error' : 'success' }))
  dispatch(paymentActions.cleanSOSRecharge())
}

export function SOSRecharge({ navigation }: ScreenProps<'SOSRecharge'>) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const info = useAppSelector((state) => state.payment.SOSRechargeInfo)
  const isBusy = useAppSelector(({ payment }) => payment.SOSRechargeInfoLoading || payment.SOSRechargeLoading)
  const outcome = useAppSelector(selectOutcome)
  // The account whose information has arrived. With 7 loaded and a switch to 9, 7 !== 9 keeps the
  // layout loading until the answer for 9 is in, so the figures of 7 aren't offered as those of 9.
  const [loadedId, setLoadedId] = useState<number>()
  // A ref, as recharge asks it after its wait and no render depends on it.
  const isNewest = useRef<() => boolean>(undefined)
  const isOpen = useIsOpen()

  // Records the accountId of the render that called it, which is why the effect must run again for
  // a new account. A failed load leaves the screen, as there is nothing to recharge by.
  const load = () =>
    void dispatch(loadInfo()).then((isKnown) => {
      // After the screen has closed, a late answer must neither set state nor navigate the
      // customer away from where they are now.
      if (!isOpen.current) return
      if (isKnown) setLoadedId(accountId)
      else goToDashboardWithCleanStack(navigation)
    })
  useLayoutEffect(() => {
    isNewest.current = beginRequest('payment/SOSRechargeScreen')
    load()
    // oxlint-disable-next-line react/exhaustive-deps
  }, [accountId])

  const recharge = async () => {
    // While the screen is open, the dialog shows the outcome through the selector. The alert is
    // only for a closed screen whose request mark is still the newest, so the outcome isn't told
    // twice.
    await dispatch(paymentActions.SOSRecharge())
    if (!isOpen.current && isNewest.current?.()) dispatch(tellOutcome())
  }

  // A failure keeps the customer here with fresh information; a success ends the visit. Both clean
  // the outcome, since the dialog stays visible as long as there is one.
  const close = () => {
    if (outcome?.failed) {
      dispatch(paymentActions.cleanSOSRecharge())
      // The answer may have got lost on its way: what can be asked for now is known by the backend alone.
      load()
      return
    }
    goToDashboardWithCleanStack(navigation)
    dispatch(paymentActions.cleanSOSRecharge())
  }

  // Also false without an outcome; the dialog then has the image and title of a success but stays
  // hidden.
  const failed = outcome?.failed === true
  const { rechargeError, rechargeOk } = AssetRegistry.Accounts.SOSRecharge
  return (
    <ScrollView contentContainerStyle={styles.screen}>
      <SOSRechargeLayout
        SOSRechargeInfo={info}
        loading={isBusy || loadedId !== accountId}
        onRecharge={() => void recharge()}
      />
      <CustomModalAlternative
        visible={outcome !== undefined}
        image={failed ? rechargeError : rechargeOk}
        title={titleOf(failed)}
        description={outcome?.message}
        acceptButton={{ text: t('PrepaidPaymentSos:accept'), onPress: close }}
        onRequestClose={close}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ screen: { flexGrow: 1 } })
