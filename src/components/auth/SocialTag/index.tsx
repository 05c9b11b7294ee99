/*
 * Draws a found account as a grey card: the provider's logo on the left, the e-mail and the way of
 * signing in on the right.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { RecoveredUser } from '@app/services/authTypes'

import { ProviderLogo } from '../ProviderLogo'
import { findProvider } from '../providers'

/** The account that was found: its e-mail, and how the customer signed in with it. */
export function SocialTag({ tagdata: { email, provider: code } }: { tagdata: RecoveredUser }) {
  // Always gives a provider: an empty or unknown code falls back to e-mail, with its icon and
  // label.
  const provider = findProvider(code)
  return (
    <View style={styles.tag}>
      <ProviderLogo provider={provider} size={35} />
      <View style={styles.texts}>
        <QVLabel numberOfLines={1} weight="bold">
          {email}
        </QVLabel>
        <QVLabel colorTheme="gray" shade="04" variant="small">
          {`${t('EmailValidation:enteredWith')} ${provider.label}`}
        </QVLabel>
      </View>
    </View>
  )
}

/**
 * `flex: 1` gives the texts the width left beside the logo, so a long e-mail is cut to one line.
 */
const styles = StyleSheet.create({
  tag: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: AppColors.light02,
  },
  texts: { flex: 1, gap: 2 },
})
