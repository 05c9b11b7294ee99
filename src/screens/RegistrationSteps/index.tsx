/*
 * Connects the views of the sign-up to the auth store. Each view gets its handlers from here; they
 * dispatch requests, and another view is drawn once currentRegistrationStep changes. The user data
 * lead to the identity questions or straight to creating the user, as configured, and the answers
 * may lead on to the e-mail code. The phone step handles its own requests and has a progress bar
 * of one step.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { QVLoading } from '@kit'
import { QVStepFeedback } from '@kit/QVStepFeedback'

import type { CodeValues } from '@app/components/auth/CodeValidation'
import { FormLoading } from '@app/components/auth/FormLoading'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mixpanelDynamicData,
} from '@app/services/analytics'
import { actionCreators as auth } from '@app/store/auth/actions'
import { questionsOf } from '@app/store/auth/questions'
import { PHONE_VALIDATION, SIGN_UP_STAGES, signUpSteps } from '@app/store/auth/steps'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { onBackPress } from '@platform/backButton'

import { EmailValidation } from './EmailValidation'
import { IdentityValidation } from './IdentityValidation'
import { PhoneValidation } from './PhoneValidation'
import { asksEmailCode, initialUserData, type UserDataValues, userRecord, visibleSteps } from './steps'
import { UserData } from './UserData'

/**
 * Covers the whole screen, the progress bar included, while selectStepLoading covers just the view
 * of the step. Both reduce several flags to one boolean, so the screen renders again when the
 * result changes and not for every flag.
 */
const selectLoading = ({ account, auth: state }: RootState) =>
  Boolean(state.loading || state.userIdentificationLoading || account.loadingGetAccounts)

const selectStepLoading = ({ auth: state }: RootState) =>
  Boolean(
    state.identityQuestionsLoading ||
    state.userIdentificationLoading ||
    state.resendCodeLoading ||
    state.validateEmailLoading ||
    state.sendingQuestionsResponse ||
    state.createUserLoading ||
    state.verifyPhoneLoading,
  )

/** Nothing else is missing then. */
const phoneStep = [{ step: PHONE_VALIDATION, stepDescription: SIGN_UP_STAGES[PHONE_VALIDATION].label }]

/** The classic sign-up, a step at a time. Where it stands is kept in the store: requests move it on. */
export function RegistrationSteps() {
  const step = useAppSelector((state) => state.auth.currentRegistrationStep)
  const currentUser = useAppSelector((state) => state.auth.currentUser)
  const identification = useAppSelector((state) => state.auth.userIdentification)
  const requireEmailValidation = useAppSelector((state) => state.auth.requireEmailValidation)
  const information = useAppSelector((state) => state.auth.signUpUserInformation)
  const asksTaxId = useAppSelector((state) => state.auth.shouldRequestCUIL)
  const identityQuestions = useAppSelector((state) => state.auth.identityQuestions)
  const hadStoredData = useAppSelector((state) => state.auth.hadStoredData)
  const loading = useAppSelector(selectLoading)
  const stepLoading = useAppSelector(selectStepLoading)
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()

  // The progress bar and the choice after the identity questions both use this object, so they
  // work from the same facts.
  const known = { currentUser, identification, requireEmailValidation }
  // UserData takes over new initial values while it is mounted. The memo keeps the same object
  // until one of the three inputs changes.
  const userData = useMemo(
    () => initialUserData(information, currentUser, asksTaxId),
    [information, currentUser, asksTaxId],
  )

  // With the identity step on, the record goes to getIdentityQuestions and no user is created from
  // here. Without it, createUser is dispatched at once.
  const submitUserData = (values: UserDataValues) => {
    const record = userRecord(values, currentUser)
    if (UtilityConfiguration.auth.registrationSteps.withIdentityValidationStep) {
      void dispatch(auth.getIdentityQuestions(record))
      return
    }
    // The form doesn't supply these three; they come from the sign-up information in the store and
    // are added to the record.
    const { password, provider, uid } = information
    void dispatch(auth.createUser({ ...record, password, provider, uid }))
  }

  const submitAnswers = (answers: Record<string, string>) => {
    // The step to follow is worked out before the answers are sent and travels with them;
    // undefined means that no e-mail code is asked for.
    const next = asksEmailCode(known) ? signUpSteps.EmailValidation : undefined
    void dispatch(auth.sendIdentityResponse(answers, next))
  }

  const submitCode = ({ code }: CodeValues) => {
    // The end of the flow is tracked from the success callback, so sending a code is not enough to
    // count as finished.
    const successCallback = () =>
      eventMultitracking(analyticsEvents.FLUJO_REGISTRACION_FINALIZADO, {
        mixpanel: mixpanelDynamicData(),
        orvel: generateDataForOrvelEvent(flowId, userId, flowUserId),
      })
    void dispatch(auth.validateEmail(code, { successCallback }))
  }

  const resendCode = () => {
    const { email } = information
    // The || also passes over an empty string, so the signed-in user's provider and uid are used
    // then too. The e-mail has no such fallback.
    const provider = information.provider || currentUser?.provider
    const uid = information.uid || currentUser?.uid
    void dispatch(auth.resendVerificationCode({ email, provider, uid }))
  }

  // When data had been stored, signing out is dispatched before the registration is cancelled, but
  // it isn't awaited. The callback stays the same between renders, so the back button's listener
  // isn't set up again on each one.
  const close = useCallback(() => {
    if (hadStoredData) void dispatch(auth.signOut())
    dispatch(auth.cancelRegistration())
  }, [dispatch, hadStoredData])

  // Whoever comes back later, or comes next, begins anew.
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          close()
          return true
        }),
      [close],
    ),
  )

  // The entries are functions so that only the current step's element is created.
  const views: Record<string, () => React.ReactElement> = {
    [signUpSteps.UserData]: () => <UserData initialValues={userData} onSubmit={submitUserData} />,
    [signUpSteps.IdentityValidation]: () => (
      <IdentityValidation onSubmit={submitAnswers} questions={questionsOf(identityQuestions)} />
    ),
    [signUpSteps.EmailValidation]: () => (
      <EmailValidation emailAddress={information.email} onResend={resendCode} onSubmit={submitCode} />
    ),
    [PHONE_VALIDATION]: () => <PhoneValidation />,
  }
  // A step that has no entry here falls back to the user data.
  const view = views[step] ?? views[signUpSteps.UserData]

  return (
    <QVErrorBoundary>
      <SafeAreaView edges={['left', 'right']} style={styles.screen}>
        <QVLoading loading={loading} style={styles.fill}>
          <QVStepFeedback
            currentStep={step}
            disableTriangle={UtilityConfiguration.QVStepFeedback.disableTriangle}
            onClose={close}
            steps={step === PHONE_VALIDATION ? phoneStep : visibleSteps(known)}
            variant={AppTheme.StepFeedback.variant}
          />
          <FormLoading loading={stepLoading}>{view?.()}</FormLoading>
        </QVLoading>
      </SafeAreaView>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background.formsBackground },
  fill: { flex: 1 },
})
