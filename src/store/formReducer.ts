// Its root loads every field and form component, which the first screen has no use for.
import forms from 'redux-form/lib/reducer'

import { QV_FORM } from '@app/config/constants'
import { deleteValue } from '@common/formUtils'

/** The values of every form; those of these three follow the fields that are on screen. */
export const formReducer = forms.plugin({
  AccountAssociation: deleteValue,
  [QV_FORM]: deleteValue,
  FILTER_ACCOUNTS: deleteValue,
})
