/*
 * Fills the place of a list that has no rows. A failed request gets an error text for the type and
 * a way to retry; otherwise the text depends on type and status, and there is no retry.
 */
import { StyleSheet, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { t, translate } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { ListedType } from '@app/store/forms/types'
import { capitalize } from '@common/text'

const FAILURES = {
  claim: 'CustomerSupport:messageClaimsError',
  procedure: 'CustomerSupport:messageProceduresError',
} as const

/**
 * Type and status form the translation key: 'claim' with a status 'closed' gives
 * 'CustomerSupport:withoutClaimsClosed'. A new status therefore needs a text for each type.
 */
type Props = { hasFailed: boolean; icon?: string; status: string; type: ListedType; onRetry: () => void }

/** There is nothing to list, or nobody knows. */
export const NothingListed = ({ hasFailed, icon, status, type, onRetry }: Props) =>
  hasFailed ? (
    <NoResults message={t(FAILURES[type])} style={styles.empty} onRefresh={onRetry} />
  ) : (
    <View style={styles.screen} testID={TEST_IDS.CustomerSupport.formResponseList.withoutData}>
      <NoResults
        CustomIcon={icon}
        message={translate(`CustomerSupport:without${capitalize(type)}s${capitalize(status)}`)}
        style={styles.empty}
      />
    </View>
  )

const styles = StyleSheet.create({
  screen: { flex: 1 },
  empty: { flex: 1, backgroundColor: 'transparent' },
})
