/*
 * Draws a supply as a card with its number, its read-only rows and, except for e-bill items, the
 * fields to fill in. Presses and typed values take separate ways out: `onPress` for choosing the
 * card, `onSubmit` for the details. The item keeps neither, so the selection and the edited
 * account both come back through props.
 */
import { StyleSheet, View } from 'react-native'

import { CardItem } from '@app/components/CardItem'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVLabel } from '@kit'

import { accountRows, type ListedAccount } from '../association/details'
import { AccountFields } from './AccountFields'
import type { AccountDetailsValues } from './selection'

type Props = {
  account: ListedAccount
  /**
   * Passed on to the card as it is; typing in the fields does not change it here.
   */
  selected: boolean
  /** Without a checkbox the account is chosen by what is typed for it. */
  withCheckBox: boolean
  onPress: () => void
  /**
   * Called at each change in the fields, not at a final confirmation. It carries both values and
   * the client number, so one handler can serve many items.
   */
  onSubmit: (values: AccountDetailsValues, clientNumber: string) => void
  /**
   * Makes the whole card pressable and removes the input fields, which would otherwise compete for
   * the same presses.
   */
  isEBillItem?: boolean
  withAlias: boolean
}

export function AccountItem({
  account,
  selected,
  withCheckBox,
  onPress,
  onSubmit,
  isEBillItem = false,
  withAlias,
}: Props) {
  const { alias, client_number: clientNumber, relationship } = account
  // One element with two uses: it is the card's header and, when there is no checkbox, also the
  // first line of the content.
  const number = (
    <View style={styles.number}>
      <QVLabel colorTheme="gray" weight="semibold">
        {t('Groups:accountNumber')}
      </QVLabel>
      <QVLabel weight="semibold">{clientNumber}</QVLabel>
    </View>
  )
  // Rows marked `canEdit` are left out of the text rows, since `AccountFields` draws inputs below
  // them on items that are not e-bill. A row becomes a badge only when it has both a colour theme
  // and a background; with just one of them it stays a plain text, darker if it was edited.
  return (
    <CardItem
      header={number}
      // Fields to fill in take presses of their own.
      isWhollyPressable={isEBillItem}
      label={`${t('Groups:accountNumber')} ${clientNumber}`}
      onPress={onPress}
      selected={selected}
      showCheckBox={withCheckBox}
      testID={`${TEST_IDS.AccountAssociationWorkflow.accountSelection.accountItem}${clientNumber}`}
    >
      <View style={styles.content}>
        {withCheckBox ? null : number}
        {accountRows(account, isEBillItem, isEBillItem)
          .filter(({ canEdit }) => !canEdit)
          .map(({ id, title, description, edited, colorTheme, backgroundColor }) => (
            <View key={id} style={styles.row}>
              <QVLabel colorTheme="gray" weight="semibold">
                {title}
              </QVLabel>
              {colorTheme && backgroundColor ? (
                <StatusBadgeItem
                  backgroundColor={backgroundColor}
                  colorTheme={colorTheme}
                  value={description}
                />
              ) : (
                <QVLabel colorTheme={edited ? 'dark' : 'light'} shade="05">
                  {description}
                </QVLabel>
              )}
            </View>
          ))}
        {isEBillItem ? null : (
          <AccountFields
            onChange={(values) => onSubmit(values, clientNumber)}
            values={{ relationship, alias }}
            withAlias={withAlias}
          />
        )}
      </View>
    </CardItem>
  )
}

/**
 * The number's label and value are pushed to opposite ends of the line, while each row stacks its
 * title over its description.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  number: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  row: { gap: 2 },
})
