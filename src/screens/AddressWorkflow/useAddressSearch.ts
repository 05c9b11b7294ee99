/*
 * Turns typed text into address options by a debounced place search. A change of the term restarts
 * the timer and disowns the search before it, and results are kept together with the term they
 * answer.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { findPredictions } from '@platform/placeSearch'

export type AddressOption = { id: number; label: string; value: string }

/** Offers the places that the typed text may mean, once the customer has stopped typing. */
export function useAddressSearch() {
  const dispatch = useAppDispatch()
  const [term, setTerm] = useState('')
  const [found, setFound] = useState<{ term: string; options: AddressOption[] }>()

  const search = useEffectEvent(async (isWanted: () => boolean) => {
    const { countries } = UtilityConfiguration.addressWorkflow.parameters.predictions
    const predictions = await findPredictions(term, countries)
    // Clearing the timer can't stop a request already sent, so a late answer is dropped here,
    // along with its error message.
    if (!isWanted()) return
    if (!predictions) {
      dispatch(snackbar.displayError(t('QvMapView:commonError')))
      return
    }
    const options = predictions.map(({ description, placeId }, id) => ({
      id,
      label: description,
      value: placeId,
    }))
    // Stored even when empty, which marks the term as answered and lets the select say that
    // nothing matches.
    setFound({ term, options })
  })

  useEffect(() => {
    const { enabled, parameters } = UtilityConfiguration.addressWorkflow
    // With a minimum of 3, typing "Ma" starts no search, and the term stays unanswered.
    if (!enabled || term.length < parameters.autocompleteMinCharacters) return undefined
    let isWanted = true
    const timer = setTimeout(() => void search(() => isWanted), parameters.autocompleteDebounceTime)
    return () => {
      isWanted = false
      clearTimeout(timer)
    }
  }, [term])

  // What was found for an earlier text says nothing about this one.
  const isAnswered = found?.term === term
  return { isAnswered, options: isAnswered ? found.options : [], setTerm }
}
