/*
 * Asks the questions of fields.ts through FormBody and hands the answers to the NewNisForm route
 * as parameters. An information modal may cover the form at first, if the configuration enables
 * it.
 */
import { StackActions } from '@react-navigation/native'
import { useState } from 'react'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { FormBody } from '@app/components/serverForm/FormBody'
import { PROCEDURE_TYPE } from '@app/store/forms/formTypes'
import { fieldName } from '@forms/values'
import { QVLabel, QVModal } from '@kit'

import { NEW_NIS_FORM, NEW_SUPPLY_FIELDS } from './fields'

/** What a new supply is for; the answers choose the form that asks for it. */
export function CustomNewNisForm({ navigation }: ScreenProps<'CustomNewNisForm'>) {
  // The setting is only the initial value; once closed, the modal stays closed until the screen is
  // mounted again.
  const [isInfoOpen, setIsInfoOpen] = useState(UtilityConfiguration.newServiceModal.enabled)

  // Runs when FormBody sends. The three answers are repacked under plain ids for the next screen.
  const goOn = (given: Record<string, unknown>) => {
    // Answers are looked up by the name that fieldName derives from the id. String would turn a
    // missing one into the text 'undefined', so this relies on the questions being required.
    const answer = (id: string) => String(given[fieldName({ id })])
    const values = {
      activityType: answer('activityType'),
      clientType: answer('clientType'),
      requestedPower: answer('requestedPower'),
    }
    // Goes back to the first screen of the stack before opening the form, so that leaving the form
    // does not lead through the screens in between.
    navigation.dispatch(StackActions.popToTop())
    navigation.navigate(ROUTES.NewNisForm, { formType: PROCEDURE_TYPE, isNewNisForm: true, values })
  }

  return (
    <QVErrorBoundary>
      <FormBody form={NEW_NIS_FORM} formFields={NEW_SUPPLY_FIELDS} onSend={goOn} />
      <QVModal
        acceptButton={{ text: t('App:accept'), onPress: () => setIsInfoOpen(false) }}
        title={t('Forms:newServiceInfoTitle')}
        visible={isInfoOpen}
        onRequestClose={() => setIsInfoOpen(false)}
      >
        <QVLabel withMarkdown>{t('Forms:newServiceInfoSubtitle')}</QVLabel>
        <QVLabel withMarkdown>{t('Forms:newServiceInfoBody')}</QVLabel>
      </QVModal>
    </QVErrorBoundary>
  )
}
