/*
 * Asks for the categories on entry, lets the customer choose one and then an item in it, and opens
 * that item. Both lists share one selection, which goTo clears when the step changes. A single
 * category is taken as chosen, so its items come first. A failure and an empty answer share one
 * view, but only the failure offers a retry.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t, translate } from '@app/i18n'
import { QVLoading } from '@kit'

import type { Category, FilingProps } from './ByAccount'
import { type Option, OptionList } from './OptionList'

/** What can be filed of one kind: a category first, where there are several, and then what it holds. */
export function ByCategory<Item extends Option>({ ask, open, type }: FilingProps<Item>) {
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  const [categories, setCategories] = useState<readonly Category<Item>[]>()
  const [category, setCategory] = useState<Category<Item>>()
  // A category in the first step and an item in the second, hence the wider type.
  const [selected, setSelected] = useState<Option>()

  // Reads the newest ask without making it a dependency, so only a new attempt repeats the
  // question. The function that ask returns reaches React as the cleanup.
  const begin = useEffectEvent(() => ask({ onFound: setCategories, onFailure: () => setHasFailed(true) }))
  useEffect(() => begin(), [attempt])

  const isSingle = categories?.length === 1
  const chosen = isSingle ? categories[0] : category
  // Items of a single category are still step 1, because nothing was chosen before them; with
  // several categories they are step 2.
  const step = chosen && !isSingle ? 2 : 1

  // Without an argument this is the way back to the categories.
  const goTo = (next?: Category<Item>) => {
    setCategory(next)
    setSelected(undefined)
  }
  const goOn = () => {
    // Looking the selection up in the list turns it back into a full item, and finds nothing if it
    // isn't one of this category's.
    const item = chosen?.items.find((candidate) => candidate === selected)
    if (!chosen) goTo(categories?.find((candidate) => candidate === selected))
    else if (item) open(item)
  }
  const retry = () => {
    // Without this the failure would stay on screen while the new question is under way, instead
    // of the loading state.
    setHasFailed(false)
    setAttempt(attempt + 1)
  }

  return (
    <QVErrorBoundary>
      <QVLoading loading={!categories && !hasFailed} style={FILL}>
        {categories?.length ? (
          <Workflow
            hideStepCounter
            topSafeAreaDisabled
            Component={
              <OptionList options={chosen?.items ?? categories} selected={selected} onSelect={setSelected} />
            }
            currentStep={step}
            disabled={!selected}
            goToPrevStep={() => goTo()}
            handleGoToNextStep={goOn}
            tagline={t('Forms:stepTitle', { stepNumber: step })}
            title={
              chosen
                ? translate(`CustomerSupport:${type}SelectFormTitle`)
                : t('CustomerSupport:categoriesTitle')
            }
            version="V1"
          />
        ) : (
          <NoResults
            message={t(
              hasFailed ? 'CustomerSupport:messageFormsError' : 'CustomerSupport:messageNoProcedure',
            )}
            style={FILL}
            onRefresh={hasFailed ? retry : undefined}
          />
        )}
      </QVLoading>
    </QVErrorBoundary>
  )
}

/**
 * Can stand below the component because it is only read while rendering, after the module has
 * loaded.
 */
const FILL = { flex: 1 }
