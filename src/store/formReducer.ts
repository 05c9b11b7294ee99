// Its root loads every field and form component, which the first screen has no use for.
import forms from 'redux-form/lib/reducer'

import { QV_FORM } from '@app/config/constants'
import { deleteValue } from '@common/formUtils'

const FOLLOWING = ['AccountAssociation', QV_FORM, 'FILTER_ACCOUNTS']

/** A form that is destroyed may be named in a list. */
type FormAction = Parameters<typeof forms>[1] & { meta?: { form?: string | string[] } }

/**
 * The values of every form; those of these three follow the fields that are on screen. Several of one kind may be open
 * at a time, as "QVForm/1" and "QVForm/2".
 */
export function formReducer(
  state: Parameters<typeof forms>[0],
  action: FormAction,
): ReturnType<typeof forms> {
  const name = String(action.meta?.form ?? '')
  const follows = FOLLOWING.includes(name.split('/')[0])
  return (follows ? forms.plugin({ [name]: deleteValue }) : forms)(state, action)
}
