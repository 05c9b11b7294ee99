/*
 * Draws one notification as a card with its date, time, title, shortened body and buttons. It
 * keeps no state: the status sets the look, the form type decides whether a second button appears,
 * and presses are handed to the callbacks of the list that draws it.
 */
import { StyleSheet, View } from 'react-native'

import { readDate } from '@app/components/calendarDates'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { NOT_SEEN, READ, type UserNotification } from '@app/services/notificationService'
import { QVButton, QVLabel, verticalScale } from '@kit'

/**
 * Compared exactly with the notification's form type, so it has to match the text the service
 * sends.
 */
export const PROCEDURES = 'procedures'

const DAY = 'D MMM YYYY'
/**
 * The brackets keep "hs" as plain text; without them its letters would be read as hour and second
 * tokens. Half past two in the afternoon gives "14:30 hs".
 */
const HOUR = 'HH:mm [hs]'
const LINES = 3

type Props = Pick<UserNotification, 'body' | 'status' | 'title'> & {
  date: string
  formType?: string
  onPress: () => void
  goToProcedures: () => void
}

/** The beginning of one notification. */
export function NotificationCard({ body, date, formType, goToProcedures, onPress, status, title }: Props) {
  // May be absent when the date can't be read; the two labels are then empty and the rest of the
  // card is still drawn.
  const moment = readDate(date)
  // There are three looks, not two. Not seen has the dot and a medium title, read has the other
  // background and a regular title, and any status between them has the medium title without the
  // dot.
  const isRead = status === READ

  return (
    <View style={[styles.card, { backgroundColor: isRead ? AppColors.light03 : AppColors.light01 }]}>
      <View style={styles.content}>
        <View style={styles.header}>
          <View style={styles.day}>
            {status === NOT_SEEN ? (
              <View style={[styles.dot, { backgroundColor: AppColors.actionAccent04 }]} />
            ) : null}
            <QVLabel colorTheme="gray" variant="xsmall">
              {moment?.format(DAY)}
            </QVLabel>
          </View>
          <QVLabel colorTheme="gray" variant="xsmall">
            {moment?.format(HOUR)}
          </QVLabel>
        </View>
        <QVLabel variant="small" weight={isRead ? 'regular' : 'medium'}>
          {title}
        </QVLabel>
        <View style={styles.body}>
          <QVLabel withMarkdown colorTheme="gray" numberOfLines={LINES} variant="small">
            {body}
          </QVLabel>
        </View>
      </View>
      <View style={styles.footer}>
        <QVButton
          colorTheme="neutral"
          size="large"
          style={{ root: styles.button }}
          variant="text"
          onPress={onPress}
        >
          {t('Notifications:seeMore')}
        </QVButton>
        {formType === PROCEDURES ? (
          <QVButton
            colorTheme="accent"
            size="large"
            style={{ root: styles.button }}
            variant="text"
            onPress={goToProcedures}
          >
            {t('Notifications:goToProcedures')}
          </QVButton>
        ) : null}
      </View>
    </View>
  )
}

/**
 * The body's height limit clips whatever goes past it, besides the limit on lines. Each button has
 * flex 1, so a lone one fills the footer and two share it equally.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8, boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.08)' },
  content: { gap: 6, padding: 16, paddingBottom: 4 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  body: { maxHeight: verticalScale(64), overflow: 'hidden' },
  footer: { flexDirection: 'row' },
  button: { flex: 1 },
})
