/*
 * Lists the delegations of the current account and lets the customer add, change or delete them.
 * The list, its error and the loading flags come from the delegation store; the effect requests
 * them whenever the account's id changes. Adding and changing are left to the Delegation screen,
 * which gets a delegation only for a change. Deleting happens here in two steps: the card's button
 * remembers the delegation, which opens the dialog, and the dialog's confirmation sends the
 * request.
 */
import { useEffect, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { isFixed } from '@app/components/accounts/delegation/holder'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { CardSkeleton, DEFAULT_LOADERS } from '@app/components/SkeletonLoaderWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { AccountDelegation } from '@app/services/delegationService'
import { actionCreators as delegationActions } from '@app/store/delegation/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVModal, Surface } from '@kit'

/**
 * FlatList wants text keys, hence the conversion. The document number must tell the people in one
 * list apart.
 */
const keyOf = ({ document_number: number }: AccountDelegation) => String(number)

/** The people who can act on the current account. */
export function ManageDelegations({ navigation }: ScreenProps<'ManageDelegations'>) {
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  // The customer's own relationship to the account. It helps to decide which cards are fixed and
  // goes along with a deletion, and is not to be confused with the relationship inside each
  // delegation.
  const relationship = useAppSelector((state) => state.account.currentAccount?.relationship)
  const documentNumber = useAppSelector((state) => state.auth.currentUser?.document_number)
  const { delegateLoading, delegations, delegationsError, delegationsLoading } = useAppSelector(
    (state) => state.delegation,
  )
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  // The delegation waiting for confirmation. It is also what opens the dialog: undefined means
  // closed, so there is no second flag to keep in step.
  const [removed, setRemoved] = useState<AccountDelegation>()

  // Repeats the effect's request on demand, for the refresh offered after an error. Until an
  // account is known, nothing is requested.
  const load = () => {
    if (accountId !== undefined) void dispatch(delegationActions.getDelegations(accountId))
  }
  useEffect(() => {
    if (accountId !== undefined) void dispatch(delegationActions.getDelegations(accountId))
  }, [accountId, dispatch])

  const add = () => navigation.navigate(ROUTES.Delegation, { title: t('ManageDelegations:createDelegation') })
  const change = (delegation: AccountDelegation) =>
    navigation.navigate(ROUTES.Delegation, { delegation, title: t('ManageDelegations:modifyDelegation') })

  const close = () => setRemoved(undefined)
  // Closing first is harmless to the rest: the setter affects the next render, while removed still
  // holds this render's delegation. The dialog is therefore gone before the request is sent,
  // whatever its result.
  const remove = () => {
    close()
    if (!removed || accountId === undefined) return
    const { document_number, document_type, profile } = removed
    // The request takes a list of users, here with a single entry. That entry carries the
    // delegation's own relationship, while the one beside account_id is the customer's.
    const users = [{ document_number, document_type, relationship: removed.relationship, profile }]
    void dispatch(delegationActions.deleteDelegation({ account_id: accountId, relationship, users }))
  }

  // The order of these returns matters: a running change to a delegation hides everything, then
  // loading shows skeletons, and only then is an error considered.
  if (delegateLoading) return <LoadingRender />
  if (delegationsLoading) {
    return (
      <View accessibilityState={{ busy: true }} style={styles.list}>
        {Array.from({ length: DEFAULT_LOADERS }, (_, index) => (
          <CardSkeleton key={index} withRightContent withSubtitle withTitle />
        ))}
      </View>
    )
  }
  // An error takes the whole screen only when there is no list to show. If a list is still in the
  // store, it stays visible; an empty one counts as a list and leads to the message for no
  // delegations.
  if (delegationsError && !delegations) {
    return <NoResults message={delegationsError} onRefresh={load} style={styles.screen} />
  }

  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <FlatList
        contentContainerStyle={styles.list}
        data={delegations}
        keyExtractor={keyOf}
        ListEmptyComponent={
          <NoResults message={t('ManageDelegations:messageNoDelegations')} style={styles.empty} />
        }
        renderItem={({ item }) => (
          <DelegationCard
            delegation={item}
            isFixed={isFixed(item, { documentNumber, relationship })}
            onChange={() => change(item)}
            onRemove={() => setRemoved(item)}
          />
        )}
      />
      <QVButton
        accessibilityLabel={t('ManageDelegations:createDelegation')}
        colorTheme="primary"
        Icon="IconPlus"
        onPress={add}
        size="large"
        style={{ root: [styles.add, { bottom: 24 + bottom }] }}
      />
      <QVModal
        acceptButton={{ colorTheme: 'error', onPress: remove, text: t('Base:delete') }}
        cancelButton={{ onPress: close }}
        onRequestClose={close}
        title={t('ManageDelegations:deleteDelegationTitle')}
        visible={removed !== undefined}
      >
        <QVLabel colorTheme="gray" style={styles.question}>
          {t('ManageDelegations:deleteDelegation')}
        </QVLabel>
      </QVModal>
    </View>
  )
}

type CardProps = {
  delegation: AccountDelegation
  /**
   * Hides both buttons, so a fixed delegation can be neither changed nor deleted from its card.
   */
  isFixed: boolean
  onChange: () => void
  onRemove: () => void
}

/**
 * The prop is renamed because the imported function isFixed has the same name and would be
 * shadowed here.
 */
function DelegationCard({ delegation, isFixed: stays, onChange, onRemove }: CardProps) {
  const { email, first_name: firstName, last_name: lastName, profile, relationship } = delegation
  // Trimming drops the space left by an empty part: "Ana" with an empty last name gives "Ana". The
  // name is also read out with each button's label, which tells the buttons of different cards
  // apart.
  const name = `${firstName} ${lastName}`.trim()
  return (
    <Surface elevation={2} style={styles.card}>
      <View style={styles.texts}>
        <QVLabel variant="subtitle2" weight="semibold">
          {name}
        </QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {`${relationship} - ${t('ManageDelegations:profile', { profile })}`}
        </QVLabel>
        <QVLabel colorTheme="gray">{email}</QVLabel>
      </View>
      {stays ? null : (
        <>
          <QVButton
            accessibilityLabel={`${t('ManageDelegations:deleteDelegationTitle')}: ${name}`}
            colorTheme="error"
            Icon="EnergyIconDelete"
            onPress={onRemove}
            size="small"
            variant="text"
          />
          <QVButton
            accessibilityLabel={`${t('ManageDelegations:modifyDelegation')}: ${name}`}
            Icon="EnergyIconEdit"
            onPress={onChange}
            size="small"
            variant="text"
          />
        </>
      )}
    </Surface>
  )
}

/**
 * The button is 56 high and stands 24 from the bottom, so it reaches up to 80; the list's padding
 * of 104 leaves another 24 above it where there is no bottom inset. A radius of 28, half its size,
 * makes it round.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The last card can be scrolled out from under the button.
  list: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: 104 },
  empty: { backgroundColor: 'transparent' },
  card: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderRadius: 12 },
  texts: { flex: 1, gap: 4 },
  add: { position: 'absolute', right: 24, width: 56, height: 56, borderRadius: 28 },
  question: { paddingBottom: 16 },
})
