/*
 * Draws a file as a card with a check mark, its name cut to one line, its formatted size and a
 * delete button. It keeps no state and removes nothing by itself: a press calls `onDelete`, and
 * the owner has to take the file off its list.
 */
import { StyleSheet, View } from 'react-native'

import { QVButton } from '@kit/QVButton'
import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { Surface } from '@kit/Surface'

import { bytesFormater } from './bytesFormater'

/**
 * `disabled` leaves the delete button out instead of greying it. Without a `name`, that button is
 * labelled "Eliminar archivo".
 */
type Props = { disabled: boolean; name?: string; onDelete: () => void; size?: number }

/** One listed file. */
export function UploadedFiles({ disabled, name, onDelete, size }: Props) {
  return (
    <Surface style={styles.card}>
      <QVIcon colorTheme="accent" name="IconCheck" shade="04" size={32} />
      <View style={styles.texts}>
        <QVLabel numberOfLines={1} weight="medium">
          {name}
        </QVLabel>
        <QVLabel colorTheme="gray" weight="medium">
          {bytesFormater(size)}
        </QVLabel>
      </View>
      {disabled ? null : (
        <QVButton
          accessibilityLabel={`Eliminar ${name ?? 'archivo'}`}
          colorTheme="primary"
          Icon="IconTrash"
          onPress={onDelete}
          variant="text"
        />
      )}
    </Surface>
  )
}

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
