/*
 * Fills the dashboard of a user without accounts with a picture, two texts and the ways to get an
 * account. The main button tracks the intention and opens the association workflow; a second one,
 * for a new supply, appears if the configuration allows it. The configuration also chooses between
 * two forms of the picture, and the theme can adjust the surrounding view.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  ORVEL,
} from '@app/services/analytics'
import { FORM_CODES } from '@app/store/shortcuts/destinations'
import { mergeMultipleStyles, QVButton, QVLabel, QVRoundView, useTheme, verticalScale } from '@kit'

/**
 * Size of the drawing inside the circle; the circle's own measures derive from it, so a change
 * here scales both.
 */
const BACKGROUND_IMAGE_SIZE = verticalScale(60)
const IMAGE_SIZE = verticalScale(146)

function Picture() {
  // Held under a capitalised name because JSX takes a lowercase tag for a built-in element.
  const Drawing = AssetRegistry.Dashboard.default['no-accounts']
  // Without a background the drawing stands alone, larger and with its own top margin, and keeps
  // its own colours. With one it is smaller, gets a neutral colour and sits in the circle.
  if (!UtilityConfiguration.dashboard.parameters.noAccountsLayout.imageHasBackground) {
    return <Drawing height={IMAGE_SIZE} style={styles.picture} width={IMAGE_SIZE} />
  }
  return (
    <View style={[styles.circle, { backgroundColor: AppColors.actionNeutral01 }]}>
      <Drawing
        color={AppColors.actionNeutral05}
        height={BACKGROUND_IMAGE_SIZE}
        width={BACKGROUND_IMAGE_SIZE}
      />
    </View>
  )
}

/** What a user sees who has no account yet: the way to the first one. */
export function NoAccountsLayout() {
  const navigation: AnyNavigation = useNavigation()
  const { flowId, flowUserId, userId } = useTrackedSession()
  const theme = useTheme()
  // Governs only the second button; adding an existing account is offered in any case.
  const { allowNewSupply } = UtilityConfiguration.dashboard.parameters.noAccountsLayout

  // The event goes out before the navigation, with the ids of the tracked session, so it records
  // the intention even if the workflow is never finished.
  const addAccount = () => {
    eventMultitracking(analyticsEvents.INTENCION_DE_ASOCIAR_CUENTA, {
      [ORVEL]: generateDataForOrvelEvent(flowId, userId, flowUserId),
    })
    navigation.navigate(ROUTES.AccountAssociationWorkflow)
  }

  // The gray background is this screen's own style, merged with what the theme defines for the
  // layout.
  return (
    <QVRoundView
      styles={mergeMultipleStyles(
        { outerContainer: { backgroundColor: AppColors.solidGray } },
        theme.noAccountsLayout,
      )}
    >
      <View style={styles.column}>
        <Picture />
        <View style={styles.texts}>
          <QVLabel
            dataTestId={TEST_IDS.Dashboard.messageNoAccounts}
            style={styles.text}
            variant="subtitle1"
            weight="bold"
          >
            {t('AccountsList:messageNoAccounts')}
          </QVLabel>
          <QVLabel withMarkdown colorTheme="gray" style={styles.text} variant="subtitle2">
            {t('AccountsList:beginAssociateAccounts')}
          </QVLabel>
        </View>
        <View style={styles.buttons}>
          <QVButton
            colorTheme="primary"
            dataTestId={TEST_IDS.Dashboard.addAccount}
            size="large"
            onPress={addAccount}
          >
            {t('Drawer:addAccount')}
          </QVButton>
          {allowNewSupply ? (
            <QVButton
              size="large"
              variant="semitransparent"
              onPress={() => navigation.navigate(ROUTES.NewSupplyForm, { formCode: FORM_CODES.newSupply })}
            >
              {t('Drawer:newSupply')}
            </QVButton>
          ) : null}
        </View>
      </View>
    </QVRoundView>
  )
}

/**
 * The circle is twice the drawing's size with a radius of half its side: a drawing of 60 gives a
 * side of 120 and a radius of 60, which makes it round. The buttons stretch because the column
 * would otherwise centre them at their own width.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 24, paddingTop: 24 },
  picture: { marginTop: verticalScale(80) },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BACKGROUND_IMAGE_SIZE * 2,
    height: BACKGROUND_IMAGE_SIZE * 2,
    borderRadius: BACKGROUND_IMAGE_SIZE,
  },
  texts: { alignItems: 'center', gap: 8 },
  text: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: 12 },
})
