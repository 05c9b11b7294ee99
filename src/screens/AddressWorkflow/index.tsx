/** A new delivery address, or a change of one: the address and its details, its place on the map, and the outcome. */
import { CommonActions } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type ScrollView, StyleSheet } from 'react-native'
import { type InjectedFormProps, reduxForm } from 'redux-form'

import { ORDER_WORKFLOW_STEPS } from '@app/components/orders/steps'
import { useIsArmed, useIsOpen } from '@app/components/payments/steps/guards'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { AddressDraft } from '@app/services/addressService'
import { analyticsEvents } from '@app/services/analytics'
import { actionCreators as addressActions, describeAddress } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { trackUserEvent } from '@app/store/userEvents'
import { QVLoading, QVWorkflowContainer } from '@kit'
import type { Point } from '@platform/maps'

import { AddressFields } from './AddressFields'
import { MapLocation } from './MapLocation'
import { Minimap } from './Minimap'
import { Outcome } from './Outcome'
import { getTexts, isDeliverable } from './steps'
import { ADDRESS_FORM, type AddressValues, STEPS, type Step } from './types'
import type { AddressOption } from './useAddressSearch'

type Props = ScreenProps<'AddressWorkflow'>

/**
 * Describes the address as it is in the store at the moment of dispatch, so the step's changes
 * have to be written there first.
 */
const trackIntention = (): AppThunk => (dispatch, getState) => {
  const data = describeAddress(getState(), getState().address.currentAddress)
  dispatch(trackUserEvent(analyticsEvents.INTENCION_DE_ALTA_DIRECCION, { data, properties: data }))
}

/** The place that the address is of, once it is known that something can be delivered there. */
function useChosenPlace(address?: string | null) {
  const dispatch = useAppDispatch()
  // An address being edited has no search result behind it, so its text stands in as both label
  // and value; the select can then show it before any search.
  const [chosen, setChosen] = useState<AddressOption | undefined>(
    address ? { id: 0, label: address, value: address } : undefined,
  )
  // The last place known to be deliverable. An edited address starts out accepted, so submitting
  // it unchanged needs no lookup.
  const [accepted, setAccepted] = useState(address)
  const [problem, setProblem] = useState<string>()

  const check = async (place: string): Promise<boolean> => {
    if (place === accepted) return true
    // Stays empty if `onDone` isn't called, so a lookup without a result counts as not
    // deliverable. The answer relies on `onDone` having run by the time the dispatch settles.
    let found: AddressDraft = {}
    const onDone = (draft: AddressDraft) => {
      found = draft
      setProblem(isDeliverable(draft) ? undefined : t('AddressWorkflow:invalidAddress'))
    }
    await dispatch(addressActions.getCoordinates({ address: place }, { onDone }))
    setAccepted(isDeliverable(found) ? place : undefined)
    return isDeliverable(found)
  }
  const choose = (option?: AddressOption) => {
    setChosen(option)
    setProblem(undefined)
    // Checking at the moment of choice shows a problem early, and lets a later submit of the same
    // place pass without a second lookup.
    if (option) void check(option.value)
  }
  const forget = () => setAccepted(undefined)
  return { check, choose, chosen, forget, problem }
}

function Steps({
  change,
  handleSubmit,
  navigation,
  pristine,
  route,
}: Props & InjectedFormProps<AddressValues, Props>) {
  const { customNavigation, formValues, goBackRoute, isOrderWorkflow = false, ...params } = route.params ?? {}
  // An address for an order counts as new, even if the route's parameters also say `isEdit`.
  const isEdit = params.isEdit === true && !isOrderWorkflow
  const { showMinimap } = UtilityConfiguration.addressWorkflow.parameters
  const dispatch = useAppDispatch()
  const loading = useAppSelector((state) => state.address.currentAddressLoading)
  const parts = useAppSelector((state) => state.address.currentAddress.complete_address)
  const [step, setStep] = useState<Step>(STEPS.ADDRESS_FORM)
  const [shouldConfirm, setShouldConfirm] = useState(false)
  const [adjustMarker, setAdjustMarker] = useState(false)
  const [selectedCoordinates, setSelectedCoordinates] = useState<Point>()
  const place = useChosenPlace(formValues?.address)
  const scrollView = useRef<ScrollView>(null)
  // A ref, since the exit handler must see the change at once, without waiting for a render.
  const isSaved = useRef(false)
  const isArmed = useIsArmed(Object.keys(STEPS).indexOf(step))
  const isOpen = useIsOpen()

  // A new address takes nothing from the one that is in use, which stands again when none was saved.
  const [inUse] = useState(useAppSelector((state) => state.address.currentAddress))
  // `inUse` above was taken during the first render, before this effect empties the store; reading
  // it any later would keep the emptied address. An edit skips the cleaning because it works on
  // the current address itself.
  const begin = useEffectEvent(() => {
    if (!isEdit) dispatch(addressActions.cleanCurrentAddress())
  })
  useEffect(() => begin(), [])

  // Puts the store back when the screen is left without a saved address. As an effect event it
  // sees the latest step, although the listener is registered once per navigation object.
  const handleExit = useEffectEvent(() => {
    if (isSaved.current) return
    dispatch(addressActions.cleanCurrentAddress())
    // Without this id there was no address in use, and the store stays empty.
    if (inUse.premise_external_id !== undefined) void dispatch(addressActions.updateCurrentAddress(inUse))
    // Reaching this line from the outcome means that saving failed, which isn't counted as a
    // cancelled flow.
    if (step === STEPS.OUTCOME) return
    const data = { step }
    dispatch(trackUserEvent(analyticsEvents.CANCELAR_FLUJO_ALTA_DIRECCION, { data, properties: data }))
  })
  useEffect(() => navigation.addListener('beforeRemove', () => handleExit()), [navigation])

  const leave = (go = () => navigation.goBack()) => go()
  const returnToOpener = () => {
    if (goBackRoute) navigation.dispatch(CommonActions.navigate({ ...goBackRoute, merge: true, pop: true }))
    else navigation.goBack()
  }

  const handleSaved = (address: AddressDraft, message: string) => {
    // Must come before any navigation: leaving fires `beforeRemove`, and the exit handler would
    // otherwise replace the saved address with the earlier one.
    isSaved.current = true
    void dispatch(addressActions.getAddresses())
    // A plain new address ends on the outcome step. Edits and addresses for an order get a
    // snackbar and go back to the opener instead.
    if (isOpen.current && !isOrderWorkflow && !isEdit) {
      setStep(STEPS.OUTCOME)
      return
    }
    dispatch(snackbar.display(message))
    // `isOpen` is read here because saving takes time: the message and the refreshed list still
    // apply after the screen has been left, but a late result must not navigate.
    if (isOpen.current && isOrderWorkflow) {
      params.setStepOrderWorkflow?.(ORDER_WORKFLOW_STEPS.PRODUCTS_SELECTOR)
      dispatch(orderActions.setCurrentAddress(address))
      returnToOpener()
      const properties = { address: address.address }
      dispatch(trackUserEvent(analyticsEvents.CONFIRMAR_CAMBIO_DIRECCION, { properties }))
      return
    }
    if (isOpen.current) returnToOpener()
  }
  const handleFailure = (message: string) => {
    if (isOpen.current && !isOrderWorkflow && !isEdit) setStep(STEPS.OUTCOME)
    else dispatch(snackbar.displayError(message))
  }
  // Passes callbacks and no address, so whatever is to be saved must already be in the store.
  const save = () => {
    const options = { successCallback: handleSaved, failureCallback: handleFailure }
    void dispatch(isEdit ? addressActions.editAddress(options) : addressActions.addAddress(options))
  }
  const announceAndSave = () => {
    if (!isEdit) dispatch(trackIntention())
    save()
  }

  const update = (changes: AddressDraft) => dispatch(addressActions.updateCurrentAddress(changes))

  // Writes the step's values to the store, then saves or moves on. With the minimap and no wish to
  // adjust, the first step saves directly. With that wish, the map step saves. Without the minimap
  // the map step follows too, and adds street and number if the pin was adjusted.
  const submitStep = async ({ address, street, street_number, ...values }: AddressValues) => {
    if (step === STEPS.ADDRESS_FORM) {
      // Stops without an address, for a place that can't be delivered to, or when the screen was
      // left during the lookup.
      if (!address || !(await place.check(address)) || !isOpen.current) return
      const { alias, floor, home, reference } = values
      await update({ complete_address: { alias, floor, home, reference } })
      // Drops a point from an earlier visit to the map, which would otherwise overwrite the
      // coordinates of the place just submitted.
      setSelectedCoordinates(undefined)
      if (showMinimap && !adjustMarker) announceAndSave()
      else setStep(STEPS.MAP_LOCATION)
    } else if (step === STEPS.MAP_LOCATION) {
      // Undefined means that the pin wasn't moved, so the coordinates found for the address stay.
      if (selectedCoordinates) await update({ complete_address: { coordinates: selectedCoordinates } })
      if (!shouldConfirm) {
        announceAndSave()
        return
      }
      // Prefills the confirmation with what the lookup found, so the customer corrects the values
      // instead of typing them anew.
      change('street', parts?.street)
      change('street_number', parts?.street_number)
      setStep(STEPS.MAP_CONFIRMATION)
    } else {
      // The one-line address is rebuilt to agree with the confirmed parts: "Main" and "12" give
      // "Main 12".
      await update({
        address: `${street} ${street_number}`,
        complete_address: { street, street_number },
      })
      save()
    }
  }

  const isForm = step === STEPS.ADDRESS_FORM
  const isMap = step === STEPS.MAP_LOCATION || step === STEPS.MAP_CONFIRMATION
  const { nextLabel, ...texts } = getTexts(step, { adjustMarker, isEdit })

  return (
    <QVWorkflowContainer
      {...texts}
      topSafeAreaDisabled
      currentStep={Object.keys(STEPS).indexOf(step)}
      nextButton={
        nextLabel !== undefined && {
          label: nextLabel,
          disabled: loading || !isArmed || (isForm && !isEdit && pristine),
          // `handleSubmit` validates the fields first and returns a handler, hence the second
          // call. The promise is discarded, so redux-form doesn't track the submission; `loading`
          // from the store disables the button instead.
          onPress: () => handleSubmit((values) => void submitStep(values))(),
        }
      }
      scrollViewRef={scrollView}
      // The finger moves the map, not the page.
      scrollable={step !== STEPS.MAP_LOCATION}
      style={isMap ? mapStyles : styles}
      topbar={{
        title: t(isEdit ? 'AddressWorkflow:editTopbarTitle' : 'AddressWorkflow:newTopbarTitle'),
        // Wrapped so that an argument from the top bar can't be taken for `go`.
        goBack: () => leave(),
      }}
      version="V1"
    >
      {step === STEPS.OUTCOME ? (
        <Outcome
          onLeave={() => leave(customNavigation)}
          onRetry={() => {
            dispatch(addressActions.cleanCurrentAddress())
            // Needed along with the cleaning: if the place stayed accepted, the next submit would
            // skip the lookup and go on with an address that lacks its coordinates and parts.
            place.forget()
            setStep(STEPS.ADDRESS_FORM)
          }}
        />
      ) : (
        <QVLoading preventUnmount={isForm} loading={loading} style={styles.loading}>
          {isForm ? (
            <>
              <AddressFields
                chosen={place.chosen}
                problem={place.problem}
                step={step}
                onChoose={place.choose}
              />
              {showMinimap ? (
                <Minimap
                  adjustMarker={adjustMarker}
                  hasSearchedAddress={place.chosen !== undefined}
                  scrollToBottom={() => scrollView.current?.scrollToEnd()}
                  setAdjustMarker={setAdjustMarker}
                />
              ) : null}
            </>
          ) : (
            <MapLocation
              currentStep={step}
              setSelectedCoordinates={setSelectedCoordinates}
              setShouldConfirm={setShouldConfirm}
              shouldConfirm={shouldConfirm}
              showMinimap={showMinimap}
            />
          )}
        </QVLoading>
      )}
    </QVWorkflowContainer>
  )
}

const Form = reduxForm<AddressValues, Props>({ form: ADDRESS_FORM })(Steps)

/**
 * redux-form takes the starting values from the props, so the route's values are passed on here.
 * For a new address the form then stays pristine, and "next" disabled, until something is entered.
 */
export const AddressWorkflow = (props: Props) => (
  <Form {...props} initialValues={props.route.params?.formValues} />
)

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  loading: { flexGrow: 1 },
})
/**
 * Removes the page's padding so that the map reaches the edges, while the header keeps its own.
 */
const mapStyles = StyleSheet.create({
  content: { flexGrow: 1, paddingLeft: 0, paddingRight: 0, paddingBottom: 0 },
  header: { paddingHorizontal: 16, paddingBottom: 8 },
})
