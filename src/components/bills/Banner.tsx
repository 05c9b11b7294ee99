/*
 * Shows a notice that can be closed and whose link opens a form for the current account. Whether
 * it appears is settled at mount, from the first configured banner and the conditions that match;
 * afterwards only the close button changes it. The form's code and type come from that same banner
 * entry.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useConditions } from '@app/components/hooks/useConditions'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel } from '@kit'

/**
 * Leads to a form for what the history doesn't show. The conditions name the accounts that need no such help:
 * the banner is for all others.
 */
export function Banner() {
  const navigation: AnyNavigation = useNavigation()
  const formAccountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { banner } = UtilityConfiguration.billsAndPayments.parameters
  const isExcepted = useConditions(banner).length > 0
  // `useState` takes this value on the first render only, so later changes of the conditions have
  // no effect while the banner stays mounted. An empty list counts as not enabled.
  const [isVisible, setIsVisible] = useState(!isExcepted && banner[0]?.enabled === true)
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!isVisible) return null

  const openForm = () => {
    // `banner[0]` needs no check here, since the link is drawn only if that entry was enabled at
    // mount.
    const { code: formId, type: formType } = banner[0].form
    const title = t('PaymentsHistory:bannerButtonRoute')
    navigation.navigate(ROUTES.UserForm, { formId, formAccountId, formType, title })
  }

  return (
    <View style={[styles.block, { backgroundColor: AppColors.semanticInformation01 }]}>
      <QVIcon colorTheme="information" name="IconInfoCircle" />
      <View style={styles.texts}>
        <QVLabel variant="subtitle3" weight="medium">
          {t('PaymentsHistory:bannerTitle')}
        </QVLabel>
        <QVLabel variant="subtitle2">{t('PaymentsHistory:bannerDescription')}</QVLabel>
        <View style={styles.line}>
          <QVButton size="small" style={{ root: styles.link }} variant="text" onPress={openForm}>
            {t('PaymentsHistory:bannerButton')}
          </QVButton>
          <QVLabel variant="subtitle2">{` ${t('PaymentsHistory:bannerDescription2')}`}</QVLabel>
        </View>
      </View>
      <QVButton
        accessibilityLabel={t('SmartBill:close')}
        colorTheme="neutral"
        Icon="IconX"
        variant="text"
        onPress={() => setIsVisible(false)}
      />
    </View>
  )
}

/**
 * Without border and padding, `link` sits in the line like text, and `line` wraps when the
 * translations are too long for one row.
 */
const styles = StyleSheet.create({
  block: { flexDirection: 'row', gap: 8, padding: 16 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  link: { borderWidth: 0, paddingHorizontal: 0, paddingVertical: 0 },
})
