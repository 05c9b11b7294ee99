/*
 * Lists the addresses held in the ebill store as cards and lets the customer add, change or delete
 * them through one shared dialog. Each change writes a whole new list to the store at once, so the
 * form of the workflow holds no addresses and the parent checks the store when the step is
 * submitted.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { addressTitle, removeAddress, replaceAddress } from '@app/components/ebilling/addresses'
import { EmailModal } from '@app/components/ebilling/EmailModal'
import { InfoCardEditable } from '@app/components/ebilling/InfoCardEditable'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, verticalScale } from '@kit'

const testIds = TEST_IDS.ManageEbillingWorkflow.emailSelection

/** What the dialog is open for: an address to change, or a new one. */
type Editing = { address?: string }

/** To which addresses the digital bill goes. */
export function EmailSelection() {
  const emails = useAppSelector((state) => state.ebill.email)
  const dispatch = useAppDispatch()
  // Undefined keeps the dialog closed, {} opens it for a new address, and { address } opens it for
  // a change. The empty object matters: visible tests the object, the title tests the address in
  // it.
  const [editing, setEditing] = useState<Editing>()

  const { maxEmails } = UtilityConfiguration.manageEBilling
  // A lone address gets no delete action, so deleting can't be used to go from one address to
  // none; it can only be edited.
  const single = emails.length === 1
  const save = (addresses: string[]) => dispatch(ebillActions.setEBillEmailWorkflow(addresses))
  const close = () => setEditing(undefined)

  const submit = (address: string) => {
    const old = editing?.address
    // Where one address is the limit, the new one takes the place of the whole list, whether the
    // dialog was opened to add or to change.
    if (maxEmails <= 1) save([address])
    else save(old === undefined ? [...emails, address] : replaceAddress(emails, old, address))
    close()
  }

  return (
    <View style={styles.area}>
      {emails.map((address, index) => (
        <InfoCardEditable
          // The same address may stand there twice.
          key={index}
          dataTestId={single ? testIds.card : `${testIds.card}.${index}`}
          onDelete={single ? undefined : () => save(removeAddress(emails, address))}
          onEdit={() => setEditing({ address })}
          subtitle={address}
          title={single ? t('ManageEbilling:email') : addressTitle(index)}
        />
      ))}
      {emails.length < maxEmails ? (
        <View style={styles.add}>
          <QVButton
            colorTheme="primary"
            dataTestId={testIds.addEmail}
            Icon="IconCirclePlus"
            onPress={() => setEditing({})}
            variant="text"
          >
            {t(emails.length > 0 ? 'ManageEbilling:addNewEmail' : 'ManageEbilling:addEmail')}
          </QVButton>
        </View>
      ) : null}
      <EmailModal
        dataTestId={testIds.editEmail}
        initialEmail={editing?.address}
        onClose={close}
        onSubmit={({ email }) => submit(email)}
        title={t(editing?.address === undefined ? 'ManageEbilling:addEmail' : 'ManageEbilling:updateEmail')}
        visible={editing !== undefined}
      />
    </View>
  )
}

/**
 * The area's gap of 16 already lies above the button, so it is taken off the margin: 16 +
 * (verticalScale(15) - 16 + 8) leaves verticalScale(15) + 8 in total.
 */
const styles = StyleSheet.create({
  area: { width: '100%', gap: 16, paddingTop: 32, paddingBottom: 8 },
  add: { alignItems: 'center', marginTop: verticalScale(15) - 16 + 8 },
})
