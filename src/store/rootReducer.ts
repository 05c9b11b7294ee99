/*
 * Joins the reducers of the slices into one state object and drops the session's part of it at a
 * sign-out. An action normally goes straight to `slices`, which hands each reducer the value under
 * its own key. A successful sign-out first cuts the state down to what may outlive the session,
 * and the same action then runs over that remainder, where a reducer whose key is gone receives
 * undefined. The state's type is derived from the combined reducer, so it follows the list of
 * slices.
 */
import { type Action, combineReducers } from 'redux'

import { reducer as account } from './account/reducer'
import { reducer as address } from './address/reducer'
import { reducer as agent } from './agent/reducer'
import { reducer as alert } from './alert/reducer'
import { reducer as alertModal } from './alertModal/reducer'
import { initialState as initialAuth, reducer as auth } from './auth/reducer'
import { reducer as bill } from './bill/reducer'
import { reducer as carousel } from './carousel/reducer'
import { reducer as cases } from './cases/reducer'
import { reducer as chatbot } from './chatbot/reducer'
import { reducer as commercialClaim } from './commercialClaim/reducer'
import { reducer as consumption } from './consumption/reducer'
import { reducer as customProcedures } from './customProcedures/reducer'
import { reducer as delegation } from './delegation/reducer'
import { reducer as drawer } from './drawer/reducer'
import { reducer as ebill } from './ebill/reducer'
import { reducer as energyAdvisor } from './energyAdvisor/reducer'
import { reducer as filter } from './filter/reducer'
import { formReducer as form } from './formReducer'
import { reducer as forms } from './forms/reducer'
import { reducer as links } from './links/reducer'
import { reducer as locations } from './locations/reducer'
import { reducer as news } from './news/reducer'
import { reducer as notification } from './notification/reducer'
import { reducer as offices } from './offices/reducer'
import { reducer as order } from './order/reducer'
import { reducer as payment } from './payment/reducer'
import { reducer as paymentPlan } from './paymentPlan/reducer'
import { reducer as product } from './product/reducer'
import {
  initialState as initialPushNotifications,
  reducer as pushNotifications,
} from './pushNotifications/reducer'
import { reducer as shortcuts } from './shortcuts/reducer'
import { reducer as smartConsumption } from './smartConsumption/reducer'
import { reducer as snackbar } from './snackbar/reducer'
import { reducer as survey } from './survey/reducer'
import { reducer as turns } from './turns/reducer'
import { reducer as utility } from './utility/reducer'
import { reducer as wizard } from './wizard/reducer'
import { reducer as workflows } from './workflows/reducer'
import { actions as authActions } from './auth/types'

/**
 * The keys are the names under which `getState()` holds the slices, so a renamed key must also
 * change in `cleanGlobalState`. When no slice returns a new value, `combineReducers` gives back
 * the same root object.
 */
const slices = combineReducers({
  form,
  account,
  address,
  agent,
  alert,
  alertModal,
  auth,
  bill,
  carousel,
  cases,
  chatbot,
  commercialClaim,
  consumption,
  customProcedures,
  delegation,
  drawer,
  locations,
  ebill,
  energyAdvisor,
  filter,
  forms,
  links,
  news,
  notification,
  offices,
  order,
  payment,
  paymentPlan,
  product,
  pushNotifications,
  shortcuts,
  smartConsumption,
  snackbar,
  survey,
  turns,
  utility,
  wizard,
  workflows,
})

type State = ReturnType<typeof slices>

/** What survives a sign-out; every slice that is missing here starts again from its initial state. */
export const cleanGlobalState = ({ auth, form, pushNotifications, utility }: State): Partial<State> => ({
  form,
  utility,
  auth: { ...initialAuth, flowUserId: auth.flowUserId, sessionLoading: false },
  pushNotifications: { ...initialPushNotifications, token: pushNotifications.token },
})

/**
 * The cut comes before the slices run, so they still receive the sign-out action themselves. The
 * check of `state` matters on a first call, where destructuring undefined would throw. A visible
 * snackbar, for example, has no key in the cut state, so its reducer answers with `visible:
 * false`.
 */
export const rootReducer = (state: State | undefined, action: Action): State =>
  slices(state && action.type === authActions.SIGN_OUT_SUCCESS ? cleanGlobalState(state) : state, action)
