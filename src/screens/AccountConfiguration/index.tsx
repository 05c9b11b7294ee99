/*
 * Draws the current account from the store as a card and turns what the customer taps into
 * navigation or account actions. The card gets its row actions in one `actions` object and asks
 * for deletion through a separate callback, which opens a confirmation first. The alias dialog
 * opens and closes by a store flag, while the deletion prompt lives in local state. The store's
 * loading and deleting flags choose between loader, empty view, skeleton and card.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { NoAccounts } from '@app/components/accounts/NoAccounts'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { CardSkeleton } from '@app/components/SkeletonLoaderWrapper'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { ACCOUNT_ID, analyticsEvents, eventMultitracking, MIXPANEL, URL } from '@app/services/analytics'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel, QVModal, verticalScale } from '@kit'

import { AccountDataCard } from './AccountDataCard'
import { type AliasValues, UpdateAliasModal } from './UpdateAliasModal'

const { manageEBilling } = UtilityConfiguration
const CARD_HEIGHT = verticalScale(450)

/** The settings of the current account: its alias, its digital bill, its delegations, and the way to give it up. */
export function AccountConfiguration({ navigation, route }: ScreenProps<'AccountConfiguration'>) {
  const account = useAppSelector((state) => state.account.currentAccount)
  const isLoading = useAppSelector((state) => state.account.loadingGetAccount)
  const isDeleting = useAppSelector((state) => state.account.deletingAccount)
  const isSavingAlias = useAppSelector((state) => state.account.updateAliasLoading)
  const aliasError = useAppSelector((state) => state.account.updateAliasError)
  const editsAlias = useAppSelector((state) => state.account.updateAliasModalVisible)
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const [asksDeletion, setAsksDeletion] = useState(false)

  const closeAlias = () => dispatch(accountActions.toggleUpdateAliasModal(false))
  const saveAlias = ({ alias = '' }: AliasValues) => {
    // A missing alias becomes an empty string, so clearing the field is saved too, and ' Casa ' is
    // sent as 'Casa'. The dialog is not closed here: it stays for as long as the store's flag
    // keeps it visible.
    if (account) void dispatch(accountActions.updateAccountAlias(account.id, alias.trim()))
  }

  const deleteAccount = () => {
    // Closed before the request because this state outlives the loader shown meanwhile. Left at
    // true, the prompt would be back once the deletion ended with an account still there to draw.
    setAsksDeletion(false)
    if (account) void dispatch(accountActions.deleteAccount(account.id))
  }

  const manageBill = () => {
    // The workflow needs an account, the tenant's switch and a state that is exactly UNSUBSCRIBED.
    // An account with no state at all therefore goes to the plain billing screen, in step with the
    // row, which shows it as adhered.
    if (!account || !manageEBilling.enableWorkFlow || account.adherence_to_digital_bill !== UNSUBSCRIBED) {
      const hideCollapsibleHeader = !manageEBilling.collapsibleHeader
      navigation.navigate(ROUTES.ManageEBilling, { hideCollapsibleHeader })
      return
    }
    void eventMultitracking(analyticsEvents.INTENCION_DE_ADHERIR_FACTURA_DIGITAL, {
      [MIXPANEL]: { [ACCOUNT_ID]: account.id, [URL]: route.name },
    })
    navigation.navigate(ROUTES.ManageEbillingWorkflow, { account })
  }

  const actions = {
    editAlias: () => dispatch(accountActions.toggleUpdateAliasModal(true)),
    manageBill,
    manageDelegations: () => navigation.navigate(ROUTES.ManageDelegations),
  }

  // Stands before the check for a missing account, so an account that vanishes during its deletion
  // shows the loader and not the empty view. Once a load begins, the skeleton below takes over
  // from the loader.
  if (isDeleting && !isLoading) return <LoadingRender />
  if (!account && !isLoading) {
    return <NoAccounts style={{ flex: 1 }} />
  }

  return (
    <QVErrorBoundary>
      <ScrollView
        contentContainerStyle={{ padding: 16, paddingBottom: 16 + bottom }}
        style={{ backgroundColor: AppColors.background.appBackgroundColor }}
      >
        {isLoading ? (
          <CardSkeleton withChildren withChildrenHeight={CARD_HEIGHT} withTitle />
        ) : (
          <AccountDataCard
            account={account}
            actions={actions}
            onDeleteAccount={() => setAsksDeletion(true)}
          />
        )}
      </ScrollView>
      <UpdateAliasModal
        alias={account?.alias}
        error={aliasError}
        isSaving={isSavingAlias}
        onCloseModal={closeAlias}
        onSubmit={saveAlias}
        visible={editsAlias}
      />
      <QVModal
        acceptButton={{
          colorTheme: 'error',
          onPress: deleteAccount,
          text: t('AccountConfiguration:detach'),
        }}
        cancelButton={{ onPress: () => setAsksDeletion(false), text: t('AccountConfiguration:cancel') }}
        onRequestClose={() => setAsksDeletion(false)}
        title={t('AccountConfiguration:deleteAccountTitle')}
        visible={asksDeletion}
      >
        <QVLabel colorTheme="gray" style={{ paddingBottom: 16 }}>
          {t('AccountConfiguration:deleteAccountDescription')}
        </QVLabel>
      </QVModal>
    </QVErrorBoundary>
  )
}
