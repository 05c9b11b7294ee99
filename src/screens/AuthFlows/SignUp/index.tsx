/** The unified sign-up, a step at a time. Where it stands is kept in the store: requests move it on. */
import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native'
import { type ReactElement, useEffect, useMemo, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { destroy, submit } from 'redux-form'

import { QVLabel, QVLoading, QVModal, QVWorkflowContainer } from '@kit'

import { PhoneDialog } from '@app/components/auth/PhoneDialog'
import { TextLink } from '@app/components/auth/TextLink'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { UtilityConfiguration } from '@app/config'
import { SIGNUP_IDENTITY_VALIDATION, SIGNUP_PERSONAL_INFO } from '@app/config/constants'
import { t } from '@app/i18n'
import { initialNavigation } from '@app/navigation/postSignIn'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, authEvents } from '@app/services/analytics'
import type { SignUpInformation } from '@app/services/authTypes'
import { logException } from '@app/services/logger'
import { actionCreators as auth } from '@app/store/auth/actions'
import { providers, signOutAt } from '@app/store/auth/clients'
import { questionsOf } from '@app/store/auth/questions'
import { selectIsAuthBusy } from '@app/store/auth/selectors'
import {
  EMAIL_VALIDATION,
  IDENTITY_VALIDATION,
  PERSONAL_INFORMATION,
  PHONE_VALIDATION,
  SIGNUP,
} from '@app/store/auth/steps'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { Account, type AccountValues } from './Account'
import { EmailCode, PhoneCode } from './codes'
import { type Answers, IdentityQuestion } from './IdentityQuestion'
import { type FieldName, PersonalInformation } from './PersonalInformation'
import { knownPersonalData, type PersonalData, personalRecord } from './personalData'
import { stepAfter, stepsFor } from './steps'
import { Summary } from './Summary'
import { signUpTracker } from './tracking'

/**
 * How a step fills the workflow container. The content and the label of the button are taken out
 * below; the remaining properties are spread onto the container as they are, so their names must
 * match its props.
 */
type StepView = {
  title: string
  tagline?: string
  subtitle?: string | ReactElement
  helpText?: string
  requiredFieldInfo?: string
  nextLabel?: string
  content: ReactElement | null
}

/**
 * Reads the current step from the store, derives the list of steps, and draws the summary or the
 * view of that step. A press on the button submits the step's form remotely; its handler
 * dispatches a request, and a callback or the store's own update changes the step, which renders
 * the next view. The forms of personal data and identity answers outlive their views, so this
 * component destroys them when it unmounts.
 */
export function SignUp() {
  const step = useAppSelector((state) => state.auth.currentRegistrationStep)
  const currentUser = useAppSelector((state) => state.auth.currentUser)
  const identification = useAppSelector((state) => state.auth.userIdentification)
  const identityQuestions = useAppSelector((state) => state.auth.identityQuestions)
  const information = useAppSelector((state) => state.auth.signUpUserInformation)
  const requireEmailValidation = useAppSelector((state) => state.auth.requireEmailValidation)
  const requirePhoneValidation = useAppSelector((state) => state.auth.requirePhoneValidation)
  const shouldRequestCUIL = useAppSelector((state) => state.auth.shouldRequestCUIL)
  const isBusy = useAppSelector(selectIsAuthBusy)
  const isSendingCode = useAppSelector(({ auth: state }) =>
    Boolean(state.sendPhoneVerificationCodeLoading || state.resendCodeLoading),
  )
  const flowIds = useFlowIds()
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const dispatch = useAppDispatch()

  // The position among the identity questions is local, as moving between them needs no request.
  // The step itself lives in the store.
  const [questionIndex, setQuestionIndex] = useState(0)
  // One state for both dialogs, so they can't be open together; undefined means that neither is.
  const [dialog, setDialog] = useState<'leave' | 'phone'>()

  // Worked out at each render, because a response may change the validation flags and with them
  // the steps that remain.
  const steps = stepsFor({ step, requireEmailValidation, requirePhoneValidation })
  const current = steps.find(({ name }) => name === step)
  const isLastStep = step === steps.at(-1)?.name
  const questions = questionsOf(identityQuestions)
  // Undefined while no questions have arrived; the identity view then shows a loading title and no
  // content.
  const question = questions[questionIndex]
  const phone = currentUser?.phones?.[0]
  const { track, finished, completion } = signUpTracker(flowIds)

  // Does nothing after the last step, where stepAfter finds no successor.
  const goOn = () => {
    const next = stepAfter(step, steps)
    if (next) dispatch(auth.setNextRegistrationStep(next))
  }
  // Reports the end of the registration, and only from the last step. If a phone code follows the
  // e-mail code, success with the e-mail code reports nothing here. It doesn't move the flow on
  // either.
  const finish = () => {
    if (isLastStep) finished()
  }

  // Whoever is signed in already has an account, and goes on with what is missing of it.
  const isAtStart = step === ROUTES.SignUpSummary || step === SIGNUP
  // Reduced to a boolean so that the effect below doesn't run again whenever the user object is
  // replaced.
  const hasAccount = Boolean(currentUser)
  useEffect(() => {
    if (hasAccount && isAtStart)
      void dispatch((_dispatch, getState, reference) => initialNavigation(_dispatch, getState, reference))
  }, [dispatch, hasAccount, isAtStart])

  // The route's header belongs to the summary; the steps bring their own.
  useEffect(() => {
    navigation.setParams({ step: step === ROUTES.SignUpSummary ? step : null })
  }, [navigation, step])

  // Runs on unmount. The two forms listed keep their values between steps, so nothing else in this
  // component would clear them on leaving. The account form isn't listed, as redux-form destroys
  // it with its view.
  useEffect(
    () => () => {
      dispatch(auth.resetSignUpInfo())
      dispatch(destroy(SIGNUP_PERSONAL_INFO, SIGNUP_IDENTITY_VALIDATION))
    },
    [dispatch],
  )

  // The questions are made of what was typed in the step before.
  useEffect(() => {
    // Entering the step fetches the questions. The typed data is read through getState instead of
    // the selected value, so the effect doesn't depend on it and a change of that data doesn't
    // fetch again. On failure the customer returns to the personal data, with the information that
    // was sent.
    if (step !== IDENTITY_VALIDATION) return
    const failureCallback = (sent: SignUpInformation) =>
      dispatch(auth.setNextRegistrationStep(PERSONAL_INFORMATION, sent))
    void dispatch((_dispatch, getState) =>
      dispatch(auth.getIdentityQuestions(getState().auth.signUpUserInformation, { failureCallback })),
    )
  }, [dispatch, step])

  // The dialog closes and the cancellation is reported first, with the step still known. A failed
  // sign-out at Google is logged and doesn't stop the rest. The stack is popped only if there is
  // something to go back to, and the sign-out from the app comes last.
  const leave = async () => {
    setDialog(undefined)
    track(analyticsEvents.FLUJO_REGISTRACION_CANCELADO, { step })
    await signOutAt(providers.google).catch(logException)
    if (navigation.canGoBack()) navigation.dispatch(StackActions.popToTop())
    void dispatch(auth.signOut())
  }

  // The defaults cover fields that redux-form left out as blank. The address is sent in lower
  // case, and the flow goes on from the success callback, not before the answer.
  const submitAccount = ({ email = '', password = '' }: AccountValues) => {
    Keyboard.dismiss()
    track(analyticsEvents.FLUJO_REGISTRACION_CREACION_USUARIO_SOLICITADA)
    const trackCallback = completion(analyticsEvents.REGISTRACION_EMAIL_COMPLETADO)
    const account = { email: email.toLowerCase(), password }
    void dispatch(auth.getUserIdentification(account, { successCallback: goOn, trackCallback }))
  }

  // Saves the record in the store whichever way the flow goes. With an identity step the next view
  // needs it there to fetch its questions; without one the user is created right away.
  const submitPersonalData = (values: PersonalData) => {
    Keyboard.dismiss()
    track(analyticsEvents.FLUJO_REGISTRACION_INFORMACION_SOLICITADA, {
      notifications_check_enabled: values.enable_notifications,
    })
    const record = personalRecord(values)
    dispatch(auth.updateSignUpUserInformation(record))
    if (UtilityConfiguration.auth.signUp.withIdentityValidationStep) {
      goOn()
      return
    }
    const trackCallback = completion(analyticsEvents.FLUJO_REGISTRACION_INFORMACION_COMPLETADA)
    // The information here is still that of the render before the dispatch above, so the new
    // record is spread over it; where both have a key, the record wins.
    void dispatch(auth.createUser({ ...information, ...record }, { successCallback: finish, trackCallback }))
  }

  // With three questions, submits at index 0 and 1 just move to the next one, and the one at index
  // 2 sends everything. The answers include the earlier questions because the form survives the
  // change of view.
  const submitAnswer = (answers: Answers) => {
    if (questionIndex < questions.length - 1) {
      setQuestionIndex(questionIndex + 1)
      return
    }
    const successCallback = () => {
      finish()
      setQuestionIndex(0)
    }
    // A failed validation starts over from the personal data. The answers are destroyed too, so
    // that the next set of questions doesn't begin with old ones.
    const failureCallback = () => {
      setQuestionIndex(0)
      dispatch(auth.setNextRegistrationStep(PERSONAL_INFORMATION))
      dispatch(destroy(SIGNUP_IDENTITY_VALIDATION))
    }
    void dispatch(
      auth.sendIdentityResponse(answers, stepAfter(step, steps), { successCallback, failureCallback }),
    )
  }

  // A number already stored counts as well, so the tax id field stays when the customer comes back
  // to this step after giving it.
  const asksTaxId = shouldRequestCUIL || Boolean(information.cuil_number)
  // The personal data form reinitialises when its initial values change. Keeping the object until
  // one of its sources changes spares it the work on other renders, such as opening a dialog.
  const personalData = useMemo(
    () => knownPersonalData(information, currentUser, asksTaxId),
    [information, currentUser, asksTaxId],
  )

  // Fields to show even if the configuration has them off. A signed-in customer with a known
  // e-mail, no request for it and no phone gives just phone.
  const asked: FieldName[] = []
  if (identification?.request_email || !personalData.email) asked.push('email')
  // Its code is the last step for a customer who is signed in.
  if (currentUser && !phone) asked.push('phone')

  const start = () => {
    track(analyticsEvents.FLUJO_REGISTRACION_INICIO_CONFIRMADO)
    goOn()
  }

  // The button sits in the container, outside the forms, so it dispatches redux-form's submit by
  // name. That runs the form's validators and then the onSubmit given to the form.
  const pressNext = () => {
    if (step === SIGNUP) {
      // Counted at the press, so an attempt that the validators then refuse is included.
      const { flowId, flowUserId, userId } = flowIds
      authEvents(t('Auth:email'), analyticsEvents.REGISTRACION, {}, flowId, flowUserId, userId)
    }
    // What was wrong with the last attempt says nothing about this one.
    dispatch(snackbar.hide())
    if (current?.form) dispatch(submit(current.form))
  }

  // Also covers a stored step that isn't in the list. This early return has to stay below all the
  // hooks, as React needs the same ones at each render. Steps without a description yield an empty
  // array, which flatMap removes.
  if (!current || step === ROUTES.SignUpSummary) {
    const descriptions = steps.flatMap(({ description }) => description ?? [])
    return <Summary descriptions={descriptions} onStart={start} />
  }

  // Functions by step name, so only the current view's texts and elements are built.
  const views: Record<string, () => StepView> = {
    [SIGNUP]: () => ({
      tagline: t('SignUp:newFlowSignupTagline'),
      title: t('SignUp:newFlowSignupTitle'),
      subtitle: t('SignUp:newFlowSignupSubtitle'),
      helpText: t('SignUp:newFlowSignupInfo'),
      requiredFieldInfo: t('SignUp:newFlowSignupRequiredFieldInfo'),
      content: <Account onSubmit={submitAccount} />,
    }),
    [PERSONAL_INFORMATION]: () => ({
      tagline: t('SignUp:newFlowPersonalInformationTagline'),
      title: t('SignUp:newFlowPersonalInformationTitle'),
      subtitle: t('SignUp:newFlowPersonalInformationSubtitle'),
      requiredFieldInfo: t('SignUp:newFlowPersonalInformationRequiredFieldInfo'),
      content: (
        <PersonalInformation
          asked={asked}
          asksTaxId={asksTaxId}
          initialValues={personalData}
          onSubmit={submitPersonalData}
        />
      ),
    }),
    // The second of three questions gives (2/3). The question's id is the key, so a new question
    // mounts a new view instead of reusing the one before. The subtitle appears only for questions
    // that offer answers.
    [IDENTITY_VALIDATION]: () => {
      const counter = question ? `(${questionIndex + 1}/${questions.length})` : ''
      return {
        tagline: t('SignUp:newFlowIdentityValidationTagline', { counter }),
        title: t('SignUp:newFlowIdentityValidationTitle', {
          content: question?.question ?? t('App:loading'),
        }),
        subtitle: question?.answers ? t('SignUp:newFlowIdentityValidationSubtitle') : undefined,
        helpText: t('SignUp:newFlowIdentityValidationInfo'),
        content: question ? (
          <IdentityQuestion key={question.id} onSubmit={submitAnswer} question={question} />
        ) : null,
      }
    },
    [EMAIL_VALIDATION]: () => ({
      tagline: t('SignUp:newFlowEmailValidationTagline'),
      title: t('SignUp:newFlowEmailValidationTitle'),
      subtitle: t('SignUp:newFlowEmailValidationSubtitle', { email: information.email }),
      nextLabel: t('SignUp:newFlowEmailValidationNext'),
      content: <EmailCode completion={completion} track={track} onDone={finish} />,
    }),
    // The no-break space keeps the prefix and the number together on one line. The link in the
    // subtitle opens the phone dialog, which exists only when there is a phone.
    [PHONE_VALIDATION]: () => ({
      tagline: t('SignUp:newFlowPhoneValidationTagline'),
      title: t('SignUp:newFlowPhoneValidationTitle', {
        phone: `${UtilityConfiguration.auth.phonePrefix}\u00A0${phone?.number ?? ''}`,
      }),
      subtitle: (
        <TextLink before={t('SignUp:newFlowPhoneValidationSubtitle')} onPress={() => setDialog('phone')}>
          {t('SignUp:newFlowPhoneValidationLink')}
        </TextLink>
      ),
      nextLabel: t('SignUp:newFlowPhoneValidationNext'),
      content: <PhoneCode completion={completion} phone={phone} track={track} onDone={finish} />,
    }),
  }
  // Relies on an entry above for every step that stepsFor can return besides the summary; a new
  // step without one would fail here.
  const { content, nextLabel, ...texts } = views[step]!()
  // A label configured for the stage wins. If it is empty, the view's own label is used, and after
  // that the general one.
  const { nextButtonLabel: stageLabel } = UtilityConfiguration.auth.signUp.stages[current.stage]
  // Progress counts only steps with a form. With a step without one, then A and B, the stages are
  // 1 and 2, and B as the current step gives 2. indexOf compares identity, which works because
  // current was found in this same list.
  const stages = steps.filter(({ form }) => form).map((_, index) => ({ id: index + 1 }))
  const stage = steps.filter(({ form }) => form).indexOf(current) + 1
  // Looks at what the store holds, not at text that is merely typed into a form. It decides
  // whether going back asks first.
  const hasData = Object.keys(information).length > 0

  return (
    <>
      <QVWorkflowContainer
        {...texts}
        currentStage={stage}
        nextButton={{
          colorTheme: 'primary',
          dataTestId: 'authWorkflow.nextButton',
          disabled: isBusy || isSendingCode,
          label: stageLabel || (nextLabel ?? t('Base:next')),
          onPress: pressNext,
        }}
        stages={stages}
        topbar={{
          title: t('App:AuthSignUp'),
          // With stored data the customer has to confirm in the dialog, whose accept button calls
          // the same leave; without any, there is nothing to lose and it runs at once.
          goBack: () => (hasData ? setDialog('leave') : void leave()),
        }}
        useMarkdown
        version="V1"
      >
        <QVLoading loading={isBusy} preventUnmount>
          {content}
        </QVLoading>
      </QVWorkflowContainer>
      <QVModal
        acceptButton={{ text: t('SignUp:newFlowReturnToSignIn'), onPress: () => void leave() }}
        cancelButton={{ onPress: () => setDialog(undefined) }}
        hideCloseButton
        onRequestClose={() => setDialog(undefined)}
        title={t('SignUp:newFlowWarningModalTitle')}
        visible={dialog === 'leave'}
      >
        <QVLabel colorTheme="gray" style={styles.warning}>
          {t('SignUp:newFlowWarningModalContent')}
        </QVLabel>
      </QVModal>
      {phone ? (
        <PhoneDialog onClose={() => setDialog(undefined)} phone={phone} visible={dialog === 'phone'} />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({ warning: { paddingBottom: 16 } })
