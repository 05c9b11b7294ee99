/*
 * Draws a card for one file with its name, its size if known, and a delete button if the caller
 * allows deleting.
 */
import { StyleSheet, View } from 'react-native'

import { QVButton } from '@kit/QVButton'
import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { Surface } from '@kit/Surface'

import { bytesFormater } from './bytesFormater'

/**
 * Only an undefined size is left out: 0 is shown as "0 Byte", and 2048 as "2 KB". Leaving out
 * `onDelete` makes the card read-only.
 */
type Props = { name?: string; onDelete?: () => void; size?: number }

/** A file that has been picked. */
export function PickedFile({ name, onDelete, size }: Props) {
  return (
    <Surface style={styles.card}>
      <QVIcon colorTheme="accent" name="IconCheck" shade="04" size={32} />
      <View style={styles.texts}>
        <QVLabel numberOfLines={1} weight="medium">
          {name}
        </QVLabel>
        {size === undefined ? null : (
          <QVLabel colorTheme="gray" weight="medium">
            {bytesFormater(size)}
          </QVLabel>
        )}
      </View>
      {onDelete ? (
        <QVButton
          accessibilityLabel={`Eliminar ${name ?? 'archivo'}`}
          colorTheme="primary"
          Icon="IconTrash"
          onPress={onDelete}
          variant="text"
        />
      ) : null}
    </Surface>
  )
}

/**
 * The texts take the width left between icon and button, so a long name is cut to its one line
 * instead of pushing the button out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    flexShrink: 1,
    gap: 16,
    padding: 16,
    borderRadius: 4,
  },
  texts: { flex: 1 },
})
