/*
 * Loads the executive of the current account when the screen opens and shows a name and the ways
 * to get in touch. The request goes through the store, and its result, error and loading flag come
 * back from the account slice. An error gives a message with a retry, a finished load without a
 * name gives an empty view, and anything else draws the cards inside a loading wrapper. Contact
 * rows without a value are filtered out before drawing.
 */
import { useCallback, useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { AccountExecutive as Executive } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel, QVLoading, SeparatorBar, Surface } from '@kit'
import { copyText } from '@platform/clipboard'

type ContactRow = { label: string; value?: string | null; showCopyIcon: boolean }

/** How to reach the executive; what the backend says there is none of is left out. */
const orderExecutiveData = ({
  email,
  contact_center_phone: phone,
  working_schedule: schedule,
}: Executive): ContactRow[] =>
  [
    { label: t('AccountExecutive:email'), value: email, showCopyIcon: true },
    { label: t('AccountExecutive:contactCenter'), value: phone, showCopyIcon: true },
    { label: t('AccountExecutive:workingSchedule'), value: schedule, showCopyIcon: false },
  ].filter(({ value }) => value)

/** Who attends the current account at the distributor. */
export function AccountExecutive() {
  const {
    accountExecutive: executive,
    accountExecutiveError: error,
    accountExecutiveLoading: isLoading,
  } = useAppSelector((state) => state.account)
  const dispatch = useAppDispatch()
  // `void` makes the callback return undefined. That matters because it is passed straight to
  // `useEffect`, which would take a returned value for a cleanup function. As it depends on
  // `dispatch` alone, the effect does not start a new request on every render.
  const load = useCallback(() => void dispatch(accountActions.getAccountExecutive()), [dispatch])
  useEffect(load, [load])

  // Comes before the loading checks, so for as long as the store holds an error the message stays,
  // even while a retry is running.
  if (error) return <NoResults message={error} style={styles.loading} onRefresh={load} />
  // Compared with false on purpose: a flag not yet set before the first request means still
  // waiting, and must not show the empty view for a moment.
  if (isLoading === false && !executive.name) return <NoResults style={styles.loading} />
  // The children are evaluated while loading too, so the store has to hold an object for the
  // executive from the start; reading `name` from undefined would throw.
  return (
    <QVLoading loading={isLoading !== false} style={styles.loading}>
      <ScrollView contentContainerStyle={styles.content}>
        <Surface elevation={2} style={[styles.card, styles.person]}>
          <View style={[styles.portrait, { backgroundColor: AppColors.actionAccent01 }]}>
            <QVIcon colorTheme="accent" name="IconUser" size={32} />
          </View>
          <QVLabel style={styles.name} variant="subtitle1" weight="semibold">
            {executive.name}
          </QVLabel>
        </Surface>
        <Surface elevation={2} style={styles.card}>
          {orderExecutiveData(executive).map(({ label, value, showCopyIcon }, index) => (
            <View key={label}>
              {index > 0 ? <SeparatorBar /> : null}
              <View style={styles.row}>
                <View style={styles.texts}>
                  <QVLabel weight="semibold">{label}</QVLabel>
                  <QVLabel colorTheme="gray">{value}</QVLabel>
                </View>
                {showCopyIcon ? (
                  <QVButton
                    accessibilityLabel={`Copiar: ${label}`}
                    Icon="IconCopy"
                    onPress={() => copyText(value)}
                    size="small"
                    variant="text"
                  />
                ) : null}
              </View>
            </View>
          ))}
        </Surface>
      </ScrollView>
    </QVLoading>
  )
}

/**
 * `person` follows `card` in the style list, so its vertical padding of 16 replaces the 4. The
 * portrait's radius of 28 is half its side of 56, which makes it a circle.
 */
const styles = StyleSheet.create({
  loading: { flex: 1 },
  content: { gap: 16, padding: 16 },
  card: { borderRadius: 12, paddingHorizontal: 16, paddingVertical: 4 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16 },
  portrait: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
})
