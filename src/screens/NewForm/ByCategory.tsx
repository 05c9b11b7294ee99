import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { OptionList } from '@app/components/filing/OptionList'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t, translate } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { FormCategory, FormSummary, FormType } from '@app/services/formTypes'
import { actionCreators } from '@app/store/forms/actions'
import { goToCustomProcedure } from '@app/store/forms/customProcedures'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { toParams } from './params'

/** What can be filed of one kind: a category first, where there are several, and then one of its forms. */
export function ByCategory({ type }: { type: FormType }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector(({ account }) => account.currentAccount?.id)
  const { categories, categoriesError, categoriesLoading, categoriesType } = useAppSelector(
    ({ forms }) => forms,
  )
  const [category, setCategory] = useState<FormCategory>()
  const [selected, setSelected] = useState<FormCategory | FormSummary>()

  useEffect(() => {
    // The way back from the only form there is doesn't lead through this screen.
    const openForm = (form: FormSummary) => {
      if (!form.custom) navigation.dispatch(StackActions.replace(ROUTES.UserForm, toParams(form)))
      else {
        navigation.goBack()
        dispatch(goToCustomProcedure(form.code))
      }
    }
    void dispatch(actionCreators.getCategories({ type, accountId, openForm }))
  }, [accountId, dispatch, navigation, type])
  useEffect(() => () => void dispatch(actionCreators.cleanCategoriesForm()), [dispatch])

  const known = categoriesType === type ? categories : []
  const isSingle = known.length === 1
  const chosen = isSingle ? known[0] : category
  const isLoading = categoriesLoading || (known.length === 0 && !categoriesError)

  const goTo = (next?: FormCategory) => {
    setCategory(next)
    setSelected(undefined)
  }
  const open = (form: FormSummary) => {
    if (form.custom) dispatch(goToCustomProcedure(form.code))
    else navigation.navigate(ROUTES.UserForm, toParams(form))
  }
  const goOn = () => {
    if (!chosen) goTo(known.find((candidate) => candidate === selected))
    else {
      const form = chosen.forms?.find((candidate) => candidate === selected)
      if (form) open(form)
    }
  }

  return (
    <QVErrorBoundary>
      <QVLoading loading={isLoading} style={FILL}>
        {known.length === 0 ? (
          <NoResults message={t('CustomerSupport:messageFormsError')} style={FILL} />
        ) : (
          <Workflow
            hideStepCounter
            topSafeAreaDisabled
            Component={
              chosen ? (
                <OptionList options={chosen.forms ?? []} selected={selected} onSelect={setSelected} />
              ) : (
                <OptionList options={known} selected={selected} onSelect={setSelected} />
              )
            }
            currentStep={chosen && !isSingle ? 2 : 1}
            disabled={!selected}
            goToPrevStep={() => goTo()}
            handleGoToNextStep={goOn}
            tagline={`Paso ${chosen && !isSingle ? 2 : 1}`}
            title={
              chosen
                ? translate(`CustomerSupport:${type}SelectFormTitle`)
                : t('CustomerSupport:categoriesTitle')
            }
            version="V1"
          />
        )}
      </QVLoading>
    </QVErrorBoundary>
  )
}

const FILL = { flex: 1 }
