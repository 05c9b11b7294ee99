/*
 * Draws one scrolling form that asks for a person's details and, when it is given accounts, for
 * which of them to delegate. The fields write to a single redux-form, and the button doesn't read
 * them: it dispatches a submit by the form's name. redux-form then validates and, if nothing
 * fails, calls the `onSubmit` that whoever mounts this component passes in.
 */
import { Keyboard, ScrollView, StyleSheet } from 'react-native'
import { reduxForm, submit } from 'redux-form'

import { FormField } from '@app/components/forms/FormField'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton, QVCheckList, QVLabel, Surface } from '@kit'
import { KeyboardAvoider } from '@platform/keyboard'

import { PersonFields } from './PersonFields'
import type { PersonValues } from './request'

/**
 * The form is registered and submitted under this one name; if the two differed, the button would
 * submit nothing.
 */
const USER_DELEGATION = 'delegation'

/**
 * `accounts` holds the ids of the ticked accounts and stays unset when no list is offered.
 */
export type DelegationValues = PersonValues & { accounts?: number[] }

type Props = {
  /** Lets the customer tick which accounts to delegate. */
  accounts?: readonly Account[]
}

/** Everything about a delegation on one screen. */
export const DelegationForm = reduxForm<DelegationValues, Props>({ form: USER_DELEGATION })(
  function DelegationForm({ accounts }: Props) {
    const dispatch = useAppDispatch()
    // The button stands outside redux-form's own submit handling, hence the action. The keyboard
    // is closed first so that it doesn't cover what follows.
    const send = () => {
      Keyboard.dismiss()
      dispatch(submit(USER_DELEGATION))
    }
    // "handled" lets a tap on the button count while the keyboard is open; by default the first
    // tap would only close it. An account reads as "10-1 - Av. Mitre 1", but its id is what gets
    // stored.
    return (
      <KeyboardAvoider style={styles.screen}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
          style={{ backgroundColor: AppColors.background.formsBackground }}
        >
          <Surface elevation={2} style={styles.card}>
            <PersonFields />
          </Surface>
          {accounts ? (
            <Surface elevation={2} style={styles.card}>
              <QVLabel variant="subtitle1" weight="semibold">
                {t('UserDelegation:accountsTitle')}
              </QVLabel>
              <FormField<number[]>
                name="accounts"
                draw={({ onChange, value }) => (
                  <QVCheckList
                    onChange={onChange}
                    options={accounts.map(({ id, client_number: number, address }) => ({
                      value: id,
                      label: `${number} - ${address}`,
                    }))}
                    selectAllLabel={t('App:selectAll')}
                    value={value}
                  />
                )}
              />
            </Surface>
          ) : null}
          <QVButton colorTheme="primary" onPress={send} size="large">
            {t('UserDelegation:delegate')}
          </QVButton>
        </ScrollView>
      </KeyboardAvoider>
    )
  },
)

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, padding: 16, paddingBottom: 32 },
  card: { gap: 16, padding: 16, borderRadius: 12 },
})
