/** What a component appends, after a dot, to the test id that it is given. */
export const TEST_ID_CONSTANTS = {
  acceptButton: 'acceptButton',
  additionalInfo: 'additionalInfo',
  anchor: 'anchor',
  areaCode: 'areaCode',
  attribution: 'attribution',
  badge: 'badge',
  bottomActions: 'bottomActions',
  cancelButton: 'cancelButton',
  characterCount: 'characterCount',
  checkIcon: 'checkIcon',
  close: 'close',
  closeButton: 'closeButton',
  content: 'content',
  description: 'description',
  error: 'error',
  helpText: 'helpText',
  icon: 'icon',
  label: 'label',
  left: 'left',
  list: 'list',
  logo: 'logo',
  modal: 'modal',
  option: 'option',
  phoneNumber: 'phoneNumber',
  primaryAction: 'primaryAction',
  required: 'required',
  requiredFieldInfo: 'requiredFieldInfo',
  right: 'right',
  searchInput: 'searchInput',
  secondaryAction: 'secondaryAction',
  selectAll: 'selectAll',
  subLabel: 'subLabel',
  subtitle: 'subtitle',
  tagline: 'tagline',
  tertiaryAction: 'tertiaryAction',
  text: 'text',
  title: 'title',
  titleText: 'titleText',
  tooltip: 'tooltip',
  validation: 'validation',
  workflowContainer: 'workflowContainer',
} as const

/**
 * Gives 'workflowContainer.bottomActions'. The `as const` keeps that literal as the type; without
 * it the type would be string, and the ids built on it would lose their exact types too.
 */
const actions = `${TEST_ID_CONSTANTS.workflowContainer}.${TEST_ID_CONSTANTS.bottomActions}` as const
/**
 * The word 'header' is written out because the constants above have no entry for it.
 */
const header = `${TEST_ID_CONSTANTS.workflowContainer}.header` as const

/**
 * Whole ids, where the constants above are single parts. The nested ones begin with the prefixes,
 * so `header.title` is 'workflowContainer.header.title', the same text that
 * partTestId('workflowContainer', 'header', 'title') joins. Changing the workflowContainer
 * constant changes all of these nested ids, while those of the topbar are written in full and
 * stay.
 */
export const TEST_IDS = {
  modal: 'modal',
  roundView: 'roundView',
  skeletonLoader: 'skeletonLoader',
  topbar: { goBack: 'topbar.goBack', title: 'topbar.title' },
  workflowContainer: {
    bottomActions: {
      message: `${actions}.message`,
      nextButton: `${actions}.nextButton`,
      returnButton: `${actions}.returnButton`,
      summary: `${actions}.summary`,
    },
    header: {
      tagline: `${header}.tagline`,
      title: `${header}.title`,
      subtitle: `${header}.subtitle`,
      requiredFieldInfo: `${header}.requiredFieldInfo`,
      helpText: `${header}.helpText`,
    },
  },
} as const

/** The id of a part; none when the component itself has none. */
export const partTestId = (dataTestId: string | undefined, ...parts: (string | number)[]) =>
  dataTestId ? [dataTestId, ...parts].join('.') : undefined
