/*
 * Draws a white card with a title over a value, and beside them a pencil and a bin button, each
 * there only when its handler is given. The card keeps no state of its own: a press goes straight
 * to the caller, who has to know which value the card stands for.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVButton, QVLabel, Surface } from '@kit'

type Props = {
  title: string
  /**
   * Also ends the spoken labels of both buttons, so that a screen reader can tell the buttons of
   * several cards apart.
   */
  subtitle: string
  /** Without it the card offers no change. */
  onEdit?: () => void
  onDelete?: () => void
  /**
   * Comes last in the style list, so it wins over the card's own layout and its white background.
   */
  style?: StyleProp<ViewStyle>
  /**
   * The root of the test ids: the texts and buttons append their own endings to it, so cards on
   * one screen need different roots.
   */
  dataTestId: string
}

/** A value that the customer can change or take away. */
export function InfoCardEditable({ title, subtitle, onEdit, onDelete, style, dataTestId }: Props) {
  return (
    <Surface
      elevation={1}
      style={[styles.card, { backgroundColor: AppColors.white }, style]}
      testID={dataTestId}
    >
      <View style={styles.texts}>
        <QVLabel dataTestId={`${dataTestId}.label`} numberOfLines={1} variant="subtitle2" weight="bold">
          {title}
        </QVLabel>
        <QVLabel colorTheme="gray" dataTestId={`${dataTestId}.value`} numberOfLines={1} variant="subtitle2">
          {subtitle}
        </QVLabel>
      </View>
      {onEdit ? (
        <QVButton
          accessibilityLabel={`${t('ManageEbilling:updateEmail')}: ${subtitle}`}
          dataTestId={`${dataTestId}.edit`}
          Icon="IconPencil"
          onPress={onEdit}
          size="small"
          variant="text"
        />
      ) : null}
      {onDelete ? (
        <QVButton
          accessibilityLabel={`${t('ManageEbilling:confirmDelete')}: ${subtitle}`}
          colorTheme="error"
          dataTestId={`${dataTestId}.delete`}
          Icon="IconTrash"
          onPress={onDelete}
          size="small"
          variant="text"
        />
      ) : null}
    </Surface>
  )
}

/**
 * The texts take all the width that is left, which keeps the buttons at the edge however short the
 * value is.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: 8, padding: 16 },
  texts: { flex: 1, gap: 4 },
})
