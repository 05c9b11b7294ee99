import { t } from '@app/i18n'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

/** For an explanation that was opened without naming a bill, before the dashboard had the last one. */
export const askForLastBill = (clientNumber: string) =>
  billActions.getLastBill(clientNumber, {
    isQuiet: false,
    onDone: (bill, { dispatch, navigation }) => {
      if (bill?.external_id) return
      dispatch(snackbar.displayError(t('AccountOptions:billError')))
      navigation.goBack()
    },
    onFailure: ({ navigation }) => navigation.goBack(),
  })
