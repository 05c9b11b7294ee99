/*
 * Provides the alias form, which the dialog's button submits by name.
 */
import { reduxForm } from 'redux-form'

import { TextField } from '@app/components/forms/fields'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'

/**
 * Both `submit` and `destroy` find the form's state by this name.
 */
export const CHANGE_ALIAS = 'changeAlias'
/**
 * Must equal the key in `AliasValues`, or the submitted alias would be lost.
 */
export const ALIAS = 'alias'

const MAX_LENGTH = 15

export type AliasValues = { alias?: string }

/** The name that the customer wants to be greeted by. */
export const ChangeAlias = reduxForm<AliasValues>({ destroyOnUnmount: false, form: CHANGE_ALIAS })(
  function AliasView() {
    return (
      <TextField
        dataTestId={TEST_IDS.ContactData.changeAlias}
        maxLength={MAX_LENGTH}
        name={ALIAS}
        title={t('ContactData:chosenAlias')}
      />
    )
  },
)
