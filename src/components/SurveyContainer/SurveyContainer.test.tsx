/*
 * Drives the survey sheet through a real store and a fake network, pressing and typing as a
 * customer would. The `offer` helper puts a survey into the store and renders the container, so
 * network answers have to be registered before the first press. The tests cover the order of the
 * two requests, a failing score and a category that the sheet leaves alone.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { ThemeProvider } from '@kit'

import { AppTheme } from '@app/components/theme'
import { UtilityConfiguration } from '@app/config'
import { createAppStore } from '@app/store'
import { actions } from '@app/store/survey/actions'
import { network } from '@platform/testing/network'

// The container reads this switch once, when its module loads. It is therefore set first and the
// module required afterwards; an `import` would run before the assignment.
UtilityConfiguration.surveys.inactivitySurvey.enabled = true
const { SurveyContainer } = require('.') as typeof import('.')

const survey = {
  category: 'csat',
  survey_history_id: 3,
  form: {
    id: 610,
    fields: [
      { id: 1, key: 'score', type: 'Fields::Rating', field_options: [{ name: 'Cuatro', value: '4' }] },
      { id: 2, key: 'comment', type: 'Fields::TextArea', title: 'Contanos', required: true },
    ],
    user_form: true,
  },
}

const offer = (category = 'nps') => {
  const store = createAppStore()
  store.dispatch({
    type: actions.GET_SURVEY_FORM_SUCCESS,
    target: 'surveyData',
    payload: { ...survey, category },
  })
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>
        <SurveyContainer />
      </Provider>
    </ThemeProvider>,
  )
  return store
}

beforeEach(() => network.reset())

it('sends the comment also when the score is answered late', async () => {
  // Keeps the score's answer open until the test calls `answerScore`, so the comment can be sent
  // while the id is still unknown.
  let answerScore = () => {}
  const late = new Promise<void>((resolve) => (answerScore = resolve))
  network.answerJob('POST', '/api/v1/form_responses', async () => {
    await late
    return { body: { form_response_id: 8 } }
  })
  network.answerJob('PUT', '/api/v1/form_responses/8', { body: {} })
  offer()

  fireEvent.press(screen.getByText('Cuatro'))
  fireEvent.press(await screen.findByText('Enviar'))
  // The comment is required and still empty, so sending is refused and the sheet stays on this
  // step.
  expect(screen.getByText('Campo obligatorio')).toBeTruthy()

  fireEvent.changeText(screen.getByLabelText(/Contanos/), 'Muy rápido')
  fireEvent.press(screen.getByText('Enviar'))
  // The thanks appear although the score's request has not been answered yet.
  expect(screen.getByText('¡Gracias por tu calificación!')).toBeTruthy()

  // Now the first request yields id 8, which the path of the second one needs.
  answerScore()
  await waitFor(() => expect(network.requests).toContain('PUT /api/v1/form_responses/8'))
  expect(network.sent.find(({ method }) => method === 'PUT')?.body).toEqual({
    input_values: { comment: 'Muy rápido' },
  })
})

it('closes when the score can’t be kept', async () => {
  network.answer('POST', '/api/v1/form_responses', { status: 500, body: {} })
  offer()
  fireEvent.press(screen.getByText('Cuatro'))
  // The press has already moved the sheet to its comment step, so the button's absence shows that
  // the sheet closed and not that it never got there.
  await waitFor(() => expect(screen.queryByText('Enviar')).toBeNull())
})

it('leaves surveys with a screen of their own to that screen', () => {
  offer('custom_form')
  expect(screen.queryByText('Dejanos tu opinión')).toBeNull()
})
