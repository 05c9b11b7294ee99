/*
 * Draws the inputs for a relationship and an alias, each only where the tenant's settings ask for
 * it. It holds no state: what is shown comes from `values`, and a change hands the caller a full
 * copy with one entry replaced. The caller has to pass that copy back for the change to appear.
 */
import { StyleSheet, View } from 'react-native'

import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVSelect, QVTextInput } from '@kit'

import { asksAlias, asksRelationship, relationshipOptions } from '../association/details'
import type { AccountDetailsValues } from './selection'

const { editAccount } = TEST_IDS.AccountAssociationWorkflow.accountSelection
const labelLook = { colorTheme: 'gray', weight: 'semibold' } as const

type Props = {
  values: AccountDetailsValues
  /** Called only for what the customer changes. */
  onChange: (values: AccountDetailsValues) => void
  /**
   * Shown at the select as given; nothing is checked in this component.
   */
  relationshipError?: string
  /**
   * Works together with `asksAlias`: the alias appears only when both are true.
   */
  withAlias: boolean
}

/** The customer's relationship with a supply, and their own name for it. */
export function AccountFields({ values, onChange, relationshipError, withAlias }: Props) {
  // The select uses null for no choice while the values use undefined, so each direction converts.
  // A missing alias is shown as an empty text, which keeps the input controlled. Spreading
  // `values` first preserves the other entry: typing 'Casa' leaves a chosen relationship in place.
  return (
    <View style={styles.fields}>
      {asksRelationship ? (
        <QVSelect
          {...QVSELECT_DEFAULT_PROPS}
          clearable={false}
          dataTestId={editAccount.relationship.selector}
          error={relationshipError}
          fieldLabelProps={labelLook}
          onChange={(relationship) => onChange({ ...values, relationship: relationship ?? undefined })}
          options={relationshipOptions}
          required
          title={t('AccountAssociation:relationshipPlaceholder')}
          value={values.relationship ?? null}
          // An account may have a relationship that the tenant no longer offers.
          withAutoReset={false}
        />
      ) : null}
      {asksAlias && withAlias ? (
        <QVTextInput
          dataTestId={editAccount.alias.input}
          fieldLabelProps={labelLook}
          onChange={(alias: string) => onChange({ ...values, alias })}
          title={t('AccountAssociation:aliasPlaceholder')}
          value={values.alias ?? ''}
          version="V1"
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ fields: { gap: 12 } })
