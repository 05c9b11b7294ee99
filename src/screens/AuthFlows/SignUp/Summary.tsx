/*
 * Lists the steps ahead, each with an icon, a title and a subtitle, above one start button. No
 * form is involved, so the frame gets a handler instead of a form name. The icon is the step's own
 * or, in the number format, made of its position: index 0 gives IconNumber1.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'

import { AuthLayout } from '../AuthLayout'
import type { Description } from './steps'

/**
 * The descriptions are shown in the order given, which also decides their numbers.
 */
type Props = { descriptions: Description[]; onStart: () => void }

/** Steps by number, or each with a picture of its own. */
const iconOf = ({ icon }: Description, index: number) =>
  UtilityConfiguration.auth.signUp.summaryIconFormat === 'number' ? `IconNumber${index + 1}` : icon

/** What a new customer will be asked, before the first question. */
export function Summary({ descriptions, onStart }: Props) {
  // Titles serve as keys, so two steps must not share one.
  return (
    <AuthLayout
      button={t('SignUpSummary:start')}
      location={ROUTES.AuthSignUp}
      onPress={onStart}
      texts={{ view: 'SignUp', step: ROUTES.SignUpSummary }}
    >
      <View style={styles.list}>
        {descriptions.map((description, index) => (
          <View key={description.title} style={styles.row}>
            <View style={styles.icon}>
              <QVIcon colorTheme="accent" name={iconOf(description, index)} size={24} />
            </View>
            <View style={styles.texts}>
              <QVLabel weight="medium">{description.title}</QVLabel>
              <QVLabel colorTheme="gray" variant="small">
                {description.subtitle}
              </QVLabel>
            </View>
          </View>
        ))}
      </View>
    </AuthLayout>
  )
}

/**
 * A radius of 22 on a side of 44 makes the icon's background a circle. The texts take the
 * remaining width, so long ones wrap beside it.
 */
const styles = StyleSheet.create({
  list: { gap: 24 },
  row: { flexDirection: 'row', gap: 16 },
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.actionAccent01,
  },
  texts: { flex: 1, gap: 2 },
})
