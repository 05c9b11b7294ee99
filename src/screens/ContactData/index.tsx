/*
 * Shows the customer's data as a list of rows and opens the dialogs that change them. One status
 * value says which dialog is open; rows, banners, route parameters and the dialogs themselves set
 * it. The dialog sends its request through the store, whose busy flag puts a spinner in the list
 * and in the dialog alike. What was typed stays in redux-form's state until no dialog is open any
 * more, so that one dialog can use what another has collected.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { destroy } from 'redux-form'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { USER_DATA_VALIDATE_PHONE } from '@app/config/constants'
import { t } from '@app/i18n'
import type { AnyNavigation, ScreenProps } from '@app/navigation/params'
import { shouldValidateSecondaryDocument } from '@app/navigation/postSignIn'
import { ROUTES } from '@app/navigation/routes'
import { PhoneValidationBanner } from '@app/screens/Profile/PhoneValidationBanner'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { Loading, QVBanner, QVLabel, QVModal, SeparatorBar, Surface } from '@kit'

import { type Failure, MODAL_OPTIONS } from './dialogs'
import { CHANGE_ALIAS } from './forms/ChangeAlias'
import { CHANGE_PASSWORD } from './forms/ChangePassword'
import { CHANGE_PHONE, selectNewPhone } from './forms/ChangePhone'
import { Header } from './Header'
import { InfoItem } from './InfoItem'
import { type DialogName, type ModalStatus, modalOptionsStatus } from './modalOptionsStatus'
import { infoToShow, insertBiometricOption } from './rows'
import { useBiometricSwitch } from './useBiometricSwitch'
import { useLimitedResend } from './useLimitedResend'
import { type ContactDataUser, selectContactDataUser, selectIsContactDataBusy } from './user'

/**
 * Merges this screen's parameters into the shared interface, which is what types `route.params`
 * below.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** `modal` names a dialog to open on arrival. */
    ContactData: { modal?: ModalStatus } | undefined
  }
}

/**
 * Each of these forms sets `destroyOnUnmount: false`, so its state stays until it is destroyed by
 * name. A new form of that kind has to be added here, or its old input would reappear.
 */
const FORMS = [CHANGE_ALIAS, CHANGE_PASSWORD, CHANGE_PHONE, USER_DATA_VALIDATE_PHONE]

type DialogProps = {
  name: DialogName
  user: ContactDataUser
  setModalStatus: (status: ModalStatus) => void
}

/** Why the change that this dialog has asked for was refused. The message bar would tell it under the dialog. */
function useRefusal(failure: Failure | undefined, loading: boolean): string | undefined {
  const dispatch = useAppDispatch()
  // The state may still hold the reason of an earlier attempt, so nothing is shown until this
  // dialog has seen a request running.
  const [hasAsked, setHasAsked] = useState(false)
  // Setting state while rendering makes React render again at once; the check for `hasAsked` keeps
  // that from repeating.
  if (loading && !hasAsked) setHasAsked(true)
  const reason = useAppSelector(({ auth: state }) => failure && state[failure])
  // Before a request and during one this is undefined; once loading ends it is the reason, if the
  // state holds a string.
  const shown = hasAsked && !loading && typeof reason === 'string' ? reason : undefined
  // A second refusal with the same words hides the bar again too, because `shown` turns undefined
  // while the request runs.
  useEffect(() => {
    if (shown) dispatch(snackbar.hide())
  }, [dispatch, shown])
  return shown
}

/**
 * Mounted anew for each status through its key, so the refusal and the resend count of one dialog
 * don't carry over to the next.
 */
function Dialog({ name, user, setModalStatus }: DialogProps) {
  const dispatch = useAppDispatch()
  const loading = useAppSelector(selectIsContactDataBusy)
  const newPhone = useAppSelector(selectNewPhone)
  const { phoneId } = user
  // Resending needs the id of the stored phone; without one the callback sends nothing.
  const resend = useLimitedResend(() => {
    if (phoneId !== undefined) void dispatch(auth.sendPhoneVerificationCode(phoneId))
  })

  // What the modal doesn't take is split off, and the rest is spread onto it below.
  const { body, cancelButton, failure, ...option } = MODAL_OPTIONS({
    dispatch,
    setModalStatus,
    user,
    newPhone,
    resend,
  })[name]
  const reason = useRefusal(failure, loading)
  const close = () => setModalStatus(modalOptionsStatus.close)
  // The order in the cancel button matters: a dialog's own text replaces the default, while
  // `onPress` comes last, so cancelling closes in any case.
  return (
    <QVModal
      {...option}
      disableTouchable
      visible
      cancelButton={{ text: t('Profile:cancel'), ...cancelButton, onPress: close }}
      loading={loading}
      modalStyles={{ innerContainer: styles.dialog }}
      onRequestClose={close}
    >
      {body ? <View style={styles.dialogBody}>{body}</View> : null}
      {reason ? (
        <QVLabel accessibilityRole="alert" colorTheme="error" style={styles.refusal}>
          {reason}
        </QVLabel>
      ) : null}
    </QVModal>
  )
}

/** The customer's own data, and how to change them. */
export function ContactData({ navigation, route }: ScreenProps<'ContactData'>) {
  // The hooks all stand before the return for a missing user, as React needs the same ones in the
  // same order on every render.
  const dispatch = useAppDispatch()
  const user = useAppSelector(selectContactDataUser)
  const isBusy = useAppSelector(selectIsContactDataBusy)
  const biometry = useBiometricSwitch()
  const wantedModal = route.params?.modal
  // The parameter is the initial value here; later changes to it are picked up by the comparison
  // below.
  const [modalStatus, setModalStatus] = useState<ModalStatus>(wantedModal ?? modalOptionsStatus.close)

  // Opened again with another dialog while it is on the screen.
  const [shownModal, setShownModal] = useState(wantedModal)
  // Done while rendering, so the old dialog isn't painted first. Going from `editAlias` to
  // `editPhone` switches the dialog, whereas a parameter that disappears leaves the open one
  // alone.
  if (wantedModal !== shownModal) {
    setShownModal(wantedModal)
    if (wantedModal) setModalStatus(wantedModal)
  }

  // The forms outlive their views: a dialog shows none while it waits, and one can go on from another.
  const isOpen = modalStatus !== modalOptionsStatus.close
  // Depends on whether a dialog is open and not on which: going from `editPhone` to
  // `validatePhone` keeps `isOpen` true, so the typed number survives. The cleanup runs when the
  // last dialog closes or the screen unmounts.
  useEffect(() => (isOpen ? () => void dispatch(destroy(...FORMS)) : undefined), [dispatch, isOpen])

  // Signed out: the navigator is about to replace this screen.
  if (!user) return null

  const { contactData, secondaryDocumentValidationWorkflow: documentCheck } = UtilityConfiguration
  // The order protects the lookup: the parameters are read only if the workflow is enabled, and
  // the user is checked last.
  const asksForDocument =
    documentCheck.enabled && documentCheck.parameters.profile.enabled && shouldValidateSecondaryDocument(user)
  // The rows receive the status setter, so that their actions can open a dialog.
  const rows = infoToShow(user, navigation as AnyNavigation, setModalStatus)
  // Without a biometric switch to offer, the rows stay as they are.
  const shownRows = biometry ? insertBiometricOption(rows, biometry) : rows

  // An unknown `phoneVerified` counts as not verified, so undefined shows the phone banner as
  // well. While busy the rows give way to a spinner, but the dialog is drawn outside the list and
  // stays mounted.
  return (
    <QVErrorBoundary>
      <ScrollView contentContainerStyle={styles.content}>
        <Header user={user} />
        {contactData.phone.validationWarning.enabled && user.phoneVerified !== true ? (
          <PhoneValidationBanner
            onAdd={() => setModalStatus(modalOptionsStatus.editPhone)}
            onSuccess={() => setModalStatus(modalOptionsStatus.validatePhone)}
          />
        ) : null}
        {asksForDocument ? (
          <QVBanner
            button={{
              colorTheme: 'secondary',
              title: t('UserProfile:secondaryDocumentValidationBannerButton'),
              variant: 'outlined',
              onPress: () => navigation.navigate(ROUTES.SecondaryDocumentValidationWorkflow),
            }}
            colorTheme="warning"
            description={t('UserProfile:secondaryDocumentValidationBannerDescription')}
            icon={{ colorTheme: 'success', name: 'IconShieldCheck' }}
            title={t('UserProfile:secondaryDocumentValidationBannerTitle')}
          />
        ) : null}
        <Surface style={styles.list}>
          {isBusy ? (
            <View style={styles.loading}>
              <Loading />
            </View>
          ) : (
            shownRows.map((item, index) => (
              <View key={item.testIdModifier}>
                {index > 0 ? <SeparatorBar /> : null}
                <InfoItem item={item} />
              </View>
            ))
          )}
        </Surface>
      </ScrollView>
      {modalStatus === modalOptionsStatus.close ? null : (
        <Dialog key={modalStatus} name={modalStatus} setModalStatus={setModalStatus} user={user} />
      )}
    </QVErrorBoundary>
  )
}

/**
 * The minimum height keeps the list from shrinking to the size of the spinner while it loads.
 */
const styles = StyleSheet.create({
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  list: { borderRadius: 10 },
  loading: { alignItems: 'center', justifyContent: 'center', minHeight: 320 },
  dialog: { width: '95%' },
  refusal: { paddingBottom: 16 },
  dialogBody: { paddingTop: 16, paddingBottom: 8 },
})
