/*
 * Leads through up to three steps: the kind, the account, and the item to file. Entering the first
 * or the last one asks a question through an effect, and the answer lands in categories; the
 * account step asks nothing. goTo changes the step and clears what belonged to the one before,
 * while goOn looks at the choice of the current step and moves on, opens the item or shows what is
 * missing. If there turns out to be nothing to choose first, the account step follows at once and
 * the numbers shift by one.
 */
import { CommonActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t, translate } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import type { Account } from '@app/services/accountTypes'
import type { FormType } from '@app/services/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLabel, QVLoading } from '@kit'

import { AccountChoice } from './AccountChoice'
import { ChosenCategory } from './ChosenCategory'
import { KindCards } from './KindCards'
import { type Option, OptionList } from './OptionList'

const ADDRESS_CARDS = {
  procedure: 'ProceduresAndClaimsWorkflow:newAddressProcedure',
  claim: 'ProceduresAndClaimsWorkflow:newAddressClaim',
  inquiry: 'ProceduresAndClaimsWorkflow:newAddressInquiry',
  complaint: 'ProceduresAndClaimsWorkflow:newAddressComplaint',
} as const

/**
 * The numbers hold for the full way of three steps; the number shown is one lower when the first
 * was skipped. The missing text appears when someone goes on without a choice.
 */
const STEPS = {
  kind: {
    number: 1,
    title: t('Forms:selectProcedure'),
    missing: t('Forms:selectFormCategoryError'),
  },
  account: {
    number: 2,
    title: t('CustomerSupport:accountsTitle'),
    missing: t('ProceduresAndClaimsWorkflow:accountRequired'),
  },
  item: {
    number: 3,
    title: t('Forms:procedureToFill'),
    missing: t('CustomerSupport:procedureValidation'),
  },
} as const

/**
 * A category is an Option itself, so the same list can draw categories and items.
 */
export type Category<Item> = Option & { items: readonly Item[] }

export type Question<Item> = {
  /** None for what belongs to the customer. */
  account?: Account
  /**
   * One of the two callbacks has to be called: until then the step counts as loading.
   */
  onFound: (categories: readonly Category<Item>[]) => void
  onFailure: () => void
}

export type FilingProps<Item> = {
  type: FormType
  /** Asks what there is to choose. Returns how to take the question back. */
  ask: (question: Question<Item>) => () => void
  /** The way back from the only thing there is leads past this screen, so it takes its place. */
  open: (item: Item, account?: Account, replaces?: boolean) => void
}

/** First whether it is about an account, then which one, and then what can be filed for it. */
export function ByAccount<Item extends Option>({ ask, open, type }: FilingProps<Item>) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const hasAccount = useAppSelector((state) => Boolean(state.account.currentAccount))
  const [step, setStep] = useState<keyof typeof STEPS>('kind')
  // Its value means nothing; raising it makes the effect ask again within the same step.
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  // Undefined means no answer yet, an empty list means an answer without content. The loading
  // state depends on that difference.
  const [categories, setCategories] = useState<readonly Category<Item>[]>()
  /** Something needs no account, so that the first step is worth going back to. */
  const [hasKinds, setHasKinds] = useState(false)
  const [kind, setKind] = useState<'account' | Item>()
  const [account, setAccount] = useState<Account>()
  const [category, setCategory] = useState<Category<Item>>()
  const [item, setItem] = useState<Item>()
  const [hasTried, setHasTried] = useState(false)

  // Only the answer to the current step counts, so an account chosen earlier doesn't let anyone
  // past the item step.
  const choice = { kind, account, item }[step]
  const isLoading = step !== 'account' && !categories && !hasFailed
  // A single category is taken without a press. The category state stays undefined then, which is
  // how drawItems knows to offer no way back to a list of one.
  const chosenCategory = categories?.length === 1 ? categories[0] : category

  // Clearing the categories brings the loading state back until the next answer. The account is
  // kept, so it is still marked when the customer returns to the list.
  const goTo = (next: keyof typeof STEPS) => {
    setHasTried(false)
    setHasFailed(false)
    setCategories(undefined)
    setCategory(undefined)
    setItem(undefined)
    setStep(next)
  }

  /** Whoever has only one way to go doesn't choose it. */
  const offerKinds = (found: readonly Category<Item>[]) => {
    // Counts items across all categories: one empty category and one with a single item still make
    // a single way to go.
    const [only, ...others] = found.flatMap(({ items }) => items)
    if (hasAccount) {
      setHasKinds(Boolean(only))
      // For a customer with an account even one item is a real choice, since the way over an
      // account stands beside it. With no item, only that way is left.
      if (only) setCategories(found)
      else goTo('account')
    } else if (!only) {
      navigation.goBack()
      // The key is the type with a plain s: procedure gives proceduresNotFound and inquiry gives
      // inquirysNotFound, so the translations must be spelled that way.
      dispatch(snackbar.displayInfo(translate(`CustomerSupport:${type}sNotFound`)))
    } else if (others.length === 0) open(only, undefined, true)
    else setCategories(found)
  }

  // An effect event reads the newest step, account and ask without being a dependency, so a parent
  // that passes a new ask on each render doesn't start a new question.
  const begin = useEffectEvent(() =>
    ask({
      account: step === 'item' ? account : undefined,
      onFound: step === 'item' ? setCategories : offerKinds,
      onFailure: () => setHasFailed(true),
    }),
  )
  // What ask returns becomes the cleanup: React calls it when the step or the attempt changes and
  // when the screen goes. The account can be left out of the dependencies, because it only changes
  // in the step that asks nothing.
  useEffect(() => (step === 'account' ? undefined : begin()), [attempt, step])

  // The header names the account that the choice is about.
  useEffect(() => {
    // The account is set as soon as it is chosen, but the badge is asked for only in the item
    // step.
    navigation.dispatch(CommonActions.setParams({ account, showBadge: step === 'item' }))
  }, [account, navigation, step])

  // The order of the tests matters: kind is still 'account' during the later steps, so testing it
  // before the step would send the customer back to the accounts.
  const goOn = () => {
    if (!choice) setHasTried(true)
    else if (step === 'account') goTo('item')
    else if (step === 'item' && item) open(item, account)
    else if (kind === 'account') goTo('account')
    else if (kind) open(kind)
  }

  // The way over an account is offered only to those who have one. Line breaks and repeated blanks
  // in its translated title shrink to single blanks.
  const drawKinds = () => (
    <KindCards
      accountTitle={hasAccount ? t(ADDRESS_CARDS[type]).replace(/\s+/g, ' ') : undefined}
      options={(categories ?? []).flatMap(({ items }) => items)}
      selected={kind}
      onSelect={setKind}
    />
  )

  const drawAccounts = () => <AccountChoice selected={account} onSelect={setAccount} />

  // With several categories and none chosen, the categories themselves are listed. No item is
  // chosen at that point, so going on shows the missing text.
  const drawItems = () =>
    chosenCategory ? (
      <View style={styles.items}>
        <ChosenCategory
          name={chosenCategory.name}
          onChange={
            category &&
            (() => {
              // The item goes with its category; otherwise it would still count as the choice
              // while the categories are listed.
              setCategory(undefined)
              setItem(undefined)
            })
          }
        />
        <OptionList options={chosenCategory.items} selected={item} onSelect={setItem} />
      </View>
    ) : (
      <OptionList options={categories ?? []} onSelect={setCategory} />
    )

  const { missing, title } = STEPS[step]
  // Whoever had nothing to choose first has not seen a first step.
  const skipped = step !== 'kind' && !hasKinds ? 1 : 0
  // With the first step skipped, the account step shows as 1 of 2 and the item step as 2 of 2;
  // otherwise they are 2 of 3 and 3 of 3.
  const number = STEPS[step].number - skipped
  const draw = { kind: drawKinds, account: drawAccounts, item: drawItems }[step]
  return (
    <QVErrorBoundary>
      <Workflow
        hideStepCounter
        topSafeAreaDisabled
        Component={
          <QVLoading loading={isLoading} style={styles.loading}>
            {hasTried && !choice ? (
              <QVLabel colorTheme="error" style={styles.missing}>
                {missing}
              </QVLabel>
            ) : null}
            {hasFailed && !(step === 'kind' && hasAccount) ? (
              <NoResults
                message={t('CustomerSupport:messageFormsError')}
                style={styles.failed}
                onRefresh={() => {
                  // Both changes are needed: without the first the failure would stay even after a
                  // good answer, and without the second nothing would be asked.
                  setHasFailed(false)
                  setAttempt(attempt + 1)
                }}
              />
            ) : (
              draw()
            )}
          </QVLoading>
        }
        currentStep={number}
        disabled={isLoading || hasFailed || (hasTried && !choice)}
        goToPrevStep={() => goTo(step === 'item' ? 'account' : 'kind')}
        handleGoToNextStep={goOn}
        hiddenPrev={step === 'account' && !hasKinds}
        stepsCount={3 - skipped}
        tagline={t('Forms:stepTitle', { stepNumber: number })}
        title={title}
        version="V1"
      />
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  items: { gap: 8 },
  failed: { backgroundColor: 'transparent' },
  missing: { marginBottom: 12 },
})
