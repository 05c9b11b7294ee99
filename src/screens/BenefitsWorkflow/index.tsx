/** Puts a discount on the order that is being built: one of those on offer, or one by its code. */
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { submit } from 'redux-form'

import { isRequired } from '@app/components/auth/rules'
import { TextField } from '@app/components/forms/fields'
import { StepForm } from '@app/components/forms/StepForm'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { statusHeader } from '@app/components/StatusBanner'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { OrderBenefit } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { benefitActions } from '@app/store/order/benefits'
import { QVModal, QVWorkflowContainer } from '@kit'

import { BenefitSelector } from './BenefitSelector'
import { ENTITLEMENT, isSameBenefit } from './benefits'

/**
 * These names serve as step identifiers and as keys into the configured switches, so they must
 * match the configuration. BENEFIT_FORM is also the name under which the form is registered and
 * submitted.
 */
const BENEFIT_SELECTOR = 'BENEFIT_SELECTOR'
const BENEFIT_FORM = 'BENEFIT_FORM'
const BENEFIT_PRODUCT_SELECTOR = 'BENEFIT_PRODUCT_SELECTOR'

/**
 * Filtered once at module load, keeping the order selector, form, product selector. The screen's
 * index counts in this filtered list: with the selector switched off, index 0 is the form.
 */
const { steps: switches } = UtilityConfiguration.orders.parameters.benefits
const STEPS = ([BENEFIT_SELECTOR, BENEFIT_FORM, BENEFIT_PRODUCT_SELECTOR] as const).filter(
  (step) => switches[step].show,
)

/**
 * Hands the typed code on as a string. While benefits load, the spinner is laid over the form
 * instead of replacing it, so the form stays mounted and keeps what was typed.
 */
function BenefitForm({ onSubmit }: { onSubmit: (code: string) => void }) {
  const loading = useAppSelector((state) => state.order.benefitsLoading)
  return (
    <StepForm
      destroyOnUnmount
      form={BENEFIT_FORM}
      onSubmit={({ benefit_code }: Record<string, unknown>) => onSubmit(String(benefit_code))}
    >
      <TextField
        autoCapitalize="characters"
        name="benefit_code"
        required
        title={t('BenefitsWorkflow:benefitCode')}
        validate={isRequired}
      />
      {loading ? <LoadingRender style={StyleSheet.absoluteFill} /> : null}
    </StepForm>
  )
}

export function BenefitsWorkflow({ navigation }: ScreenProps<'BenefitsWorkflow'>) {
  const dispatch = useAppDispatch()
  const {
    benefits: held,
    benefitsError,
    benefitsLoading,
    currentOrder,
  } = useAppSelector((state) => state.order)
  // Compared with true, so a missing user, missing attributes or any other value counts as not
  // allowed.
  const mayUseEntitlements = useAppSelector(
    (state) => state.auth.currentUser?.custom_attributes?.can_use_entitlements === true,
  )
  // The benefit already on the order, or an empty object when there is none. It seeds the
  // selection on mount only; after that it is the baseline that canUpdate compares with.
  const current: OrderBenefit = currentOrder.benefits[0] ?? {}
  const [selectedBenefit, setSelectedBenefit] = useState(current)
  const [entitlementsWarningVisible, setEntitlementsWarningVisible] = useState(false)
  const [index, setIndex] = useState(0)
  const isArmed = useIsArmed(index)
  const step = STEPS[index]
  const isLast = index + 1 >= STEPS.length

  // What the store holds until then belongs to an earlier price.
  const [isLoaded, setIsLoaded] = useState(false)
  // Shows an empty list until a fetch made by this screen is done, even if the store already has
  // benefits.
  const benefits = isLoaded ? held : []

  // Fetches without a code, on mount and again when the user retries after an error. The callback
  // depends only on dispatch, so the effect below does not run again on ordinary renders.
  const load = useCallback(
    () => void dispatch(benefitActions.getBenefits({}, { onDone: () => setIsLoaded(true) })),
    [dispatch],
  )
  useEffect(() => load(), [load])

  // True once the selection differs from the order in code or product. With A on the order,
  // pressing A gives an empty selection, so undefined differs from A and the removal can be
  // confirmed; pressing A again makes it false.
  const canUpdate =
    selectedBenefit.benefit_code !== current.benefit_code ||
    selectedBenefit.product_external_id !== current.product_external_id

  // An empty selection has no code and clears the order's benefit; any other replaces it. Either
  // way the screen closes.
  const apply = () => {
    dispatch(
      selectedBenefit.benefit_code === undefined
        ? orderActions.cleanCurrentBenefit()
        : orderActions.setCurrentBenefit(selectedBenefit),
    )
    navigation.goBack()
  }
  // What a code has found needs no check. A choice from the first list does, also when it is applied from here.
  const isFoundByCode =
    step === BENEFIT_PRODUCT_SELECTOR && benefits.some((item) => isSameBenefit(selectedBenefit, item))
  // The warning needs all three conditions: the selection is an entitlement, the user may not use
  // entitlements, and it is not among the benefits listed on the last step. When it shows, nothing
  // is dispatched and the selection stays as it was.
  const checkAndApply = () => {
    if (selectedBenefit.benefit_category === ENTITLEMENT && !mayUseEntitlements && !isFoundByCode)
      setEntitlementsWarningVisible(true)
    else apply()
  }
  // Replaces the list in the store with the result for the code, then moves on if there is a
  // further step. With all three steps shown, a search from index 1 leads to index 2, where the
  // result is listed.
  const findByCode = (benefit_code: string) =>
    void dispatch(
      benefitActions.getBenefits(
        { benefit_code },
        {
          onDone: () => {
            setIsLoaded(true)
            if (!isLast) setIndex(index + 1)
          },
        },
      ),
    )

  const isForm = step === BENEFIT_FORM
  const isFirst = step === BENEFIT_SELECTOR
  // On the selector step the title and subtitle wait until there are benefits, so they do not
  // stand above the loader, the empty state or an error with no list. The other steps have a title
  // from the start.
  const hasHeader = !isFirst || benefits.length > 0
  return (
    <View style={styles.screen}>
      <QVWorkflowContainer
        currentStep={index}
        nextButton={
          isForm
            ? {
                label: t('BenefitsWorkflow:benefitFormNextButton'),
                disabled: benefitsLoading || !isArmed,
                // The button is outside the form, so it submits through redux-form by name. This
                // works only while BenefitForm is mounted under the same name; its onSubmit then
                // calls findByCode.
                onPress: () => dispatch(submit(BENEFIT_FORM)),
              }
            : {
                label: t('BenefitsWorkflow:benefitSelectorNextButton'),
                disabled: !canUpdate || !isArmed,
                onPress: checkAndApply,
              }
        }
        returnButton={
          isFirst &&
          !isLast && {
            label: t('BenefitsWorkflow:benefitSelectorAddBenefit'),
            icon: 'IconPlus',
            iconPlacement: 'left',
            variant: 'outlined',
            // Offered only on the selector step and only if another step follows. The selection is
            // kept in this component, so it survives the change of step.
            onPress: () => setIndex(index + 1),
          }
        }
        stackedBottomActions
        style={styles}
        subtitle={isFirst && hasHeader && t('BenefitsWorkflow:benefitSelectorSubtitle')}
        title={
          hasHeader &&
          t(isForm ? 'BenefitsWorkflow:benefitFormTitle' : 'BenefitsWorkflow:benefitSelectorTitle')
        }
        version="V1"
      >
        {isForm ? (
          <BenefitForm onSubmit={findByCode} />
        ) : isFirst && benefitsError ? (
          <NoResults message={getErrorMessage(benefitsError)} style={styles.failure} onRefresh={load} />
        ) : (
          <BenefitSelector
            benefits={benefits}
            selectedBenefit={selectedBenefit}
            setSelectedBenefit={setSelectedBenefit}
          />
        )}
      </QVWorkflowContainer>
      <QVModal
        {...statusHeader('warning')}
        acceptButton={{ text: t('App:done'), onPress: () => setEntitlementsWarningVisible(false) }}
        disableTouchable
        subtitle={t('BenefitsWorkflow:entitlementsWarningSubtitle')}
        title={t('BenefitsWorkflow:entitlementsWarningTitle')}
        visible={entitlementsWarningVisible}
        onRequestClose={() => setEntitlementsWarningVisible(false)}
      />
    </View>
  )
}

/**
 * The whole sheet is also passed to QVWorkflowContainer as its style. That is how content takes
 * effect, as no element here uses it, so its key should not be renamed or dropped on its own.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
  failure: { flexGrow: 1, backgroundColor: 'transparent' },
})
