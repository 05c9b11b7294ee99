import { translate } from '@app/i18n'

/** The welcome walkthrough is not shown where the plain store holds this id under this key. */
export const WALKTHROUGH_ID = 'WelcomeOB'
export const WALKTHROUGH_KEY = 'WelcomeWT'

const PAGES = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth', 'seventh']

/** The pages of the welcome walkthrough; premium customers get one more. */
export const WALKTHROUGH_PAGES = (show?: boolean) => {
  const namespace = show ? 'WalkthroughPremium' : 'Walkthrough'
  return PAGES.map((page) => ({
    title: translate(`${namespace}:${page}PageTitle`, ''),
    description: translate(`${namespace}:${page}PageDescription`, ''),
    show: page !== 'seventh' || Boolean(show),
  })).filter((page) => page.show && page.title && page.description)
}
