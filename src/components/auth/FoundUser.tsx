/*
 * Shows the result of looking up an account: a success picture, two texts, the account's tag and,
 * if its way of signing in isn't open here, a warning. canSignInHere decides on the warning and is
 * exported for use elsewhere.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit'

import { QVAsset } from '@app/components/QVAsset'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { RecoveredUser } from '@app/services/authTypes'

import { findProvider, isKnownProvider } from './providers'
import { SocialTag } from './SocialTag'

/** Whether the way in which a found customer signs in is open on this device. */
export const canSignInHere = ({ provider: code }: RecoveredUser): boolean =>
  !code || (isKnownProvider(code) && findProvider(code).isSupported())

/** The end of "am I registered?": with which e-mail, and how. */
export function FoundUser({ found }: { found: RecoveredUser }) {
  const ids = TEST_IDS.AuthConfirmation.validatedEmail
  // No provider code means e-mail, so no warning. Twitter is known but never supported, so it gets
  // one; so does an unknown code, although SocialTag draws it as e-mail.
  return (
    <View style={styles.content}>
      <QVAsset height={160} name="asset-Auth-RecoveryConfirmation-validationSuccess" width={220} />
      <QVLabel accessibilityRole="header" dataTestId={ids.title} variant="title2" weight="bold">
        {t('ValidatedEmail:title')}
      </QVLabel>
      <QVLabel colorTheme="gray" dataTestId={ids.subtitle}>
        {t('ValidatedEmail:subtitle')}
      </QVLabel>
      <SocialTag tagdata={found} />
      {canSignInHere(found) ? null : (
        <QVLabel colorTheme="gray" style={styles.warning} variant="small" weight="bold">
          {t('ValidatedEmail:unsupportedWarning')}
        </QVLabel>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  warning: { textAlign: 'center' },
})
