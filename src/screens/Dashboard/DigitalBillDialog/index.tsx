/*
 * Decides when the current account may be offered the digital bill, opens a modal for it and sends
 * the acceptance to the store. The offer needs an account that can join, a matching condition, an
 * email and no news showing or loading; once all hold while the screen has focus, the focus effect
 * reports the start and raises the local visible state. From there the customer either closes the
 * modal or accepts, which dispatches the update of the preferences. While that update runs, a full
 * cover with a spinner takes the modal's place.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useConditions } from '@app/components/hooks/useConditions'
import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { actionCreators as ebillActions, canJoinDigitalBill } from '@app/store/ebill/actions'
import { ADHERENCE } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVLoading, QVModal } from '@kit'

import {
  trackDigitalBillOnboardingCancelled,
  trackDigitalBillOnboardingFinished,
  trackDigitalBillOnboardingStarted,
  trackDigitalBillOnboardingTermsPressed,
} from './trackers'

const RADIUS = 4
/**
 * Built once outside the component, so useConditions receives the same array on every render.
 */
const OFFERS = [UtilityConfiguration.digitalBillDialog]

/** Offers the digital bill to who still gets the current account's bills on paper, each time they come home. */
export function DigitalBillDialog() {
  const dispatch = useAppDispatch()
  const session = useTrackedSession()
  const [visible, setVisible] = useState(false)
  const account = useAppSelector((state) => state.account.currentAccount)
  const email = useAppSelector((state) => state.auth.currentUser?.email)
  const isUpdating = useAppSelector((state) => state.ebill.ebillingPreferencesLoading)
  const termsUrl = useAppSelector(
    (state) => state.utility.configuration.digital_bill_terms_and_conditions_url,
  )
  const isApplicable = useConditions(OFFERS).length > 0
  // Two dialogs at once would lie on top of each other, and this one would count as seen.
  const areNewsAhead = useAppSelector(({ news }) => news.newsVisible || news.newsToShowLoading)
  // The address becomes the account's whole list of contacts, so without one there is nothing to offer.
  const isOffered = canJoinDigitalBill(account) && isApplicable && Boolean(email) && !areNewsAhead

  // The ids of the session may change while the dashboard stands; that is no reason to open the dialog again.
  const latestSession = useRef(session)
  // Has no dependency list on purpose: it runs after every render, and being declared before the
  // focus effect it refreshes the ref first, so the started event goes out with the ids of the
  // latest render.
  useEffect(() => {
    latestSession.current = session
  })
  useFocusEffect(
    useCallback(() => {
      // The effect runs on each focus and also when isOffered changes while focused, so news that
      // ends with the screen in view opens the dialog then. Returning here does not hide a dialog
      // that is already open; only close sets visible back to false.
      if (!isOffered) return
      trackDigitalBillOnboardingStarted(latestSession.current)
      setVisible(true)
    }, [isOffered]),
  )

  const close = () => {
    trackDigitalBillOnboardingCancelled(session)
    setVisible(false)
  }

  const adhere = () => {
    // Account and email can change between the opening and the press, and the check also narrows
    // both types for the one-element lists below.
    if (!account || !email) return
    // Sent before the dispatch, so it counts the acceptance and not the outcome of the update.
    trackDigitalBillOnboardingFinished(session)
    void dispatch(
      ebillActions.updateMultipleEmails(
        [account.client_number],
        [email],
        ADHERENCE,
        close,
        null,
        null,
        null,
        close,
      ),
    )
  }

  // Has to stay below all the hooks, since returning above one would change how many run per
  // render. The visible state belongs to this component, so it outlasts the time the modal is
  // unmounted here.
  if (isUpdating) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.cover, { backgroundColor: AppColors.light01 }]}>
        <QVLoading loading />
      </View>
    )
  }

  return (
    <QVModal
      disableTouchable
      hideCloseButton
      acceptButton={{ text: t('DigitalBillDialog:adhere'), onPress: adhere }}
      imageComponent={
        <>
          <Image
            resizeMode="cover"
            source={require('@app/assets/DigitalBillDialog/dialog001.png')}
            style={styles.picture}
          />
          <View style={styles.close}>
            <QVButton colorTheme="secondary" Icon="IconX" variant="text" onPress={close} />
          </View>
        </>
      }
      imageStyles={styles.head}
      modalStyles={{ innerContainer: { borderRadius: RADIUS } }}
      style={{ imageContainer: styles.pictureFrame }}
      visible={visible}
      onRequestClose={close}
    >
      <QVLabel>{t('DigitalBillDialog:adherenceDialogSubtitle')}</QVLabel>
      {termsUrl ? (
        <QVLabel
          withMarkdown
          weight="semibold"
          onLinkPress={() => {
            trackDigitalBillOnboardingTermsPressed(session)
            return true
          }}
        >
          {t('DigitalBillDialog:adherenceDialogTerms', { termsUrl })}
        </QVLabel>
      ) : null}
    </QVModal>
  )
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center' },
  head: { padding: 0, paddingBottom: 0 },
  pictureFrame: { height: 131, marginBottom: 0 },
  picture: { width: '100%', height: 131, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  close: { position: 'absolute', top: 4, right: 4 },
})
