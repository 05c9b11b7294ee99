/*
 * Shows a person's name and email as fixed rows and lets the customer choose their profile and
 * their relationship to the account. The choices live in local state until the save button turns
 * them, together with the rest of the delegation, into one update request. The button stays
 * disabled until something was chosen, unless a stored value isn't among the options on offer.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { relationshipOptions } from '@app/components/accounts/association/details'
import { getProfileCode, profileOptions } from '@app/components/accounts/profiles'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import type { AccountDelegation } from '@app/services/delegationService'
import { actionCreators as delegationActions } from '@app/store/delegation/actions'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton, QVLabel, QVSelect, SeparatorBar, Surface } from '@kit'

type Option = { value: string }
/**
 * Compares strictly with string values, so a numeric code must be turned into a string before it
 * is looked up.
 */
const isOffered = (options: readonly Option[], wanted: string) =>
  options.some(({ value }) => value === wanted)

type Props = { accountId: number; delegation: AccountDelegation }

/** What a person is to the account, and what they may do with it. */
export function ModifyDelegation({ accountId, delegation }: Props) {
  const dispatch = useAppDispatch()
  // The delegation only gives the starting values. A different one passed later to the same
  // mounted component wouldn't change the selects.
  const [relationship, setRelationship] = useState(delegation.relationship)
  // The select works with string values, so a stored code of 2 is held as '2' and goes through
  // getProfileCode again on saving.
  const [profile, setProfile] = useState(String(delegation.profile))
  // Worked out once, on the first render. If the stored profile or relationship isn't offered,
  // saving is possible at once; if both are, a select has to be used first.
  const [isChanged, setIsChanged] = useState(
    () => !isOffered(profileOptions, profile) || !isOffered(relationshipOptions, relationship),
  )

  // Takes a setter and returns the handler for its select. A value that isn't a string leaves the
  // choice as it was, yet still enables saving; so does choosing the same value again, because
  // nothing is compared with the original.
  const choose = (set: (value: string) => void) => (value: unknown) => {
    if (typeof value === 'string') set(value)
    setIsChanged(true)
  }

  const save = () => {
    // Takes client_number out of what is sent, and picks out the two fields that are rewritten
    // below. The remaining fields of the delegation travel unchanged.
    const { client_number: _, document_number, first_name, ...person } = delegation
    // The spread has to come first: person still holds the old relationship and profile, which
    // would otherwise overwrite the new choices. The name is sent in capitals, 'Ana' as 'ANA',
    // though the row above the selects shows it as stored.
    const user = {
      ...person,
      first_name: first_name.toUpperCase(),
      relationship,
      profile: getProfileCode(profile),
      document_type: 'dni',
      document_number: String(document_number),
    }
    // The request takes a list of users, here with this one person. The account's id comes from
    // the parent, not from the delegation.
    void dispatch(delegationActions.updateDelegation({ account_id: accountId, users: [user] }))
  }

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Surface elevation={2} style={styles.card}>
        <Row title={t('ModifyDelegation:name')} value={delegation.first_name} />
        <SeparatorBar />
        <Row title={t('ModifyDelegation:email')} value={delegation.email} />
      </Surface>
      <QVSelect
        {...QVSELECT_DEFAULT_PROPS}
        clearable={false}
        onChange={choose(setProfile)}
        options={profileOptions}
        title={t('ModifyDelegation:profileSelectorTitle')}
        value={profile}
        withAutoReset={false}
      />
      <QVSelect
        {...QVSELECT_DEFAULT_PROPS}
        clearable={false}
        onChange={choose(setRelationship)}
        options={relationshipOptions}
        title={t('ModifyDelegation:relationshipSelectorTitle')}
        value={relationship}
        withAutoReset={false}
      />
      <QVButton colorTheme="primary" disabled={!isChanged} onPress={save} variant="text">
        {t('ModifyDelegation:saveChanges')}
      </QVButton>
    </ScrollView>
  )
}

/**
 * Used above its definition, which works because the component is only rendered after the module
 * has been evaluated.
 */
const Row = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.row}>
    <QVLabel weight="semibold">{title}</QVLabel>
    <QVLabel colorTheme="gray">{value}</QVLabel>
  </View>
)

const styles = StyleSheet.create({
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  card: { borderRadius: 12, paddingHorizontal: 16 },
  row: { gap: 4, paddingVertical: 12 },
})
