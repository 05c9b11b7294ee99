/*
 * Draws a text button from an action of unknown shape and, when pressed, runs the destination
 * named in its route with the current account. Anything that isn't a plain record with a text
 * label draws nothing.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'

import { getDestinationAction } from '@app/components/quickActions'
import type { AppNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { isPlainRecord } from '@common/merge'
import { QVButton } from '@kit'

/** Leads from a box's text to what it speaks of, by the name of a shortcut. */
export function BoxLink({ action }: { action: unknown }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  // Stands after the hooks because React needs the same hooks to run on every render, whatever the
  // action holds.
  if (!isPlainRecord(action) || typeof action.label !== 'string') return null
  const destination = String(action.route)
  return (
    <QVButton
      colorTheme="accent"
      style={{ root: styles.link }}
      variant="text"
      onPress={() => getDestinationAction({ currentAccount, destination, dispatch, navigation })}
    >
      {action.label}
    </QVButton>
  )
}

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginLeft: 32 } })
