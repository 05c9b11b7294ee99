import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { OptionList } from '@app/components/filing/OptionList'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t, translate } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { CaseCategory, CaseConfigSummary, CaseType } from '@app/services/casesService'
import { actionCreators } from '@app/store/cases/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

/** A category first, where there are several, and then what can be begun in it. */
export function ByCategory({ type }: { type: CaseType }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector(({ account }) => account.currentAccount?.id)
  const categories = useAppSelector(({ cases }) => cases.caseCategories)
  const [category, setCategory] = useState<CaseCategory>()
  const [selected, setSelected] = useState<CaseCategory | CaseConfigSummary>()

  useEffect(() => {
    void dispatch(actionCreators.getCaseCategories({ accountId, screen: navigation, type }))
    return () => void dispatch(actionCreators.cleanCaseCategories())
  }, [accountId, dispatch, navigation, type])

  const isSingle = categories?.length === 1
  const chosen = isSingle ? categories[0] : category
  const options = chosen ? (chosen.case_configs ?? []) : (categories ?? [])

  const goTo = (next?: CaseCategory) => {
    setCategory(next)
    setSelected(undefined)
  }
  const goOn = () => {
    const config = chosen?.case_configs?.find((candidate) => candidate === selected)
    if (!chosen) goTo(categories?.find((candidate) => candidate === selected))
    else if (config)
      navigation.navigate(ROUTES.UserCase, { caseCode: config.code ?? '', title: config.name, type })
  }

  return (
    <QVErrorBoundary>
      <QVLoading loading={!categories} style={styles.fill}>
        {categories?.length === 0 ? (
          <NoResults message={t('CustomerSupportCases:messageNoProcedure')} style={styles.fill} />
        ) : (
          <Workflow
            hideStepCounter
            topSafeAreaDisabled
            Component={<OptionList options={options} selected={selected} onSelect={setSelected} />}
            currentStep={chosen && !isSingle ? 2 : 1}
            disabled={!selected}
            goToPrevStep={() => goTo()}
            handleGoToNextStep={goOn}
            title={
              chosen
                ? translate(`CustomerSupportCases:${type}SelectFormTitle`)
                : t('CustomerSupportCases:categoriesTitle')
            }
            version="V1"
          />
        )}
      </QVLoading>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
