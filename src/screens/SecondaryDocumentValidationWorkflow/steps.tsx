/*
 * Draws the contents of the identity check's three steps: an explanation, a form with two numbers
 * and a closing message. Moving between steps, submitting and the initial values are left to the
 * screen that renders them. The form part has to stand inside a redux-form form, to which its
 * fields are tied by the names in FIELDS. The only state kept here is whether the example pictures
 * are open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { isRequired } from '@app/components/auth/rules'
import { TextField } from '@app/components/forms/fields'
import { QVAsset } from '@app/components/QVAsset'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVBanner, QVBottomSheet, QVIcon, QVLabel, QVStatusMessage } from '@kit'
import { safePattern } from '@common/patterns'
import { pattern } from '@common/validators'

const ids = TEST_IDS.SecondaryDocumentValidationWorkflow
/**
 * Prefix of the picture names: with -validationOutcome added it gives
 * asset-SecondaryDocumentValidationWorkflow-validationOutcome.
 */
const ASSETS = 'asset-SecondaryDocumentValidationWorkflow'

/**
 * The screen uses the same names to fill in the document number and to pick the secondary number
 * out of the submitted values. Writing a name out by hand on either side would break that tie
 * without an error.
 */
export const FIELDS = {
  DOCUMENT_NUMBER: 'document_number',
  SECONDARY_DOCUMENT_NUMBER: 'secondary_document_number',
} as const

const { validationRegex } =
  UtilityConfiguration.secondaryDocumentValidationWorkflow.parameters.steps.VALIDATION_FORM
/**
 * The pattern comes from configuration and may turn out empty; then the number only has to be
 * filled in.
 */
const wanted = safePattern(validationRegex)
/**
 * Kept outside the component so that the array stays the same between renders. redux-form
 * registers a field anew when its validate prop changes, which a list built during render would
 * cause every time.
 */
const numberRules = [
  ...isRequired,
  ...(wanted
    ? [pattern(wanted, t('SecondaryDocumentValidationWorkflow:invalidSecondaryDocumentNumber'))]
    : []),
]

/**
 * The automatic top margin pushes the banner to the lower end of the step, which works only
 * because the step itself grows to fill the height.
 */
const SecurityBanner = ({ dataTestId }: { dataTestId: string }) => (
  <View style={styles.bottom}>
    <QVBanner
      colorTheme="warning"
      dataTestId={dataTestId}
      icon={{ colorTheme: 'success', name: 'IconShieldCheck' }}
      size="small"
      text={t('SecondaryDocumentValidationWorkflow:summaryBanner')}
    />
  </View>
)

/**
 * HeaderComponent takes a component, not an element. Defined inside ValidationSummary it would be
 * a new type on each render, and React would mount the picture again every time.
 */
const SummaryPicture = () => (
  <QVAsset height={200} name={`${ASSETS}-validationSummary`} resizeMode="contain" width={200} />
)

/**
 * Has no button of its own; the screen's Next button leads on from here.
 */
export const ValidationSummary = () => (
  <View style={styles.step} testID={ids.validationSummary.container}>
    <QVStatusMessage
      colorTheme="light"
      description={t('SecondaryDocumentValidationWorkflow:summarySubtitle')}
      descriptionProps={{ dataTestId: ids.validationSummary.subtitle }}
      HeaderComponent={SummaryPicture}
      showBanner={false}
      title={t('SecondaryDocumentValidationWorkflow:summaryTitle')}
      titleProps={{ dataTestId: ids.validationSummary.title }}
    />
    <View style={styles.item}>
      <QVIcon colorTheme="accent" name="IconFingerprint" />
      <QVLabel dataTestId={ids.validationSummary.body} style={styles.text}>
        {t('SecondaryDocumentValidationWorkflow:summaryBody')}
      </QVLabel>
    </View>
    <SecurityBanner dataTestId={ids.validationSummary.banner} />
  </View>
)

/** Where the number stands on the card, old or new. */
const EXAMPLES = [
  {
    title: 'SecondaryDocumentValidationWorkflow:formTooltipOne',
    picture: `${ASSETS}-documentValidationTooltipOne`,
    id: ids.validationForm.tooltipModal.imageOne,
  },
  {
    title: 'SecondaryDocumentValidationWorkflow:formTooltipTwo',
    picture: `${ASSETS}-documentValidationTooltipTwo`,
    id: ids.validationForm.tooltipModal.imageTwo,
  },
] as const

/**
 * The document number is disabled and shows what the surrounding form was given as its initial
 * value. On the secondary number, autoCapitalize only asks the keyboard for capitals; it doesn't
 * convert pasted text, so the rules see that as it is.
 */
export function ValidationForm() {
  // Local on purpose: opening or closing the examples leaves the form's values alone.
  const [showsExamples, setShowsExamples] = useState(false)
  return (
    <View style={styles.step} testID={ids.validationForm.form}>
      <TextField
        dataTestId={ids.validationForm.documentNumberField}
        disabled
        name={FIELDS.DOCUMENT_NUMBER}
        title={t('SecondaryDocumentValidationWorkflow:documentNumber')}
      />
      <TextField
        action={{
          accessibilityLabel: t('SecondaryDocumentValidationWorkflow:formTooltipTitle'),
          dataTestId: ids.validationForm.infoButton,
          Icon: 'IconInfoCircle',
          // The sheet opens over the form, whose fields stay mounted, so a half-typed number is
          // still there after closing.
          onPress: () => setShowsExamples(true),
        }}
        autoCapitalize="characters"
        dataTestId={ids.validationForm.secondaryDocumentNumberField}
        name={FIELDS.SECONDARY_DOCUMENT_NUMBER}
        required
        title={t('SecondaryDocumentValidationWorkflow:secondaryDocumentNumber')}
        validate={numberRules}
      />
      <SecurityBanner dataTestId={ids.validationForm.banner} />
      <QVBottomSheet
        adjustableHeight
        buttonText={t('App:close')}
        dataTestId={ids.validationForm.tooltipModal.container}
        title={t('SecondaryDocumentValidationWorkflow:formTooltipTitle')}
        visible={showsExamples}
        onClose={() => setShowsExamples(false)}
      >
        <View style={styles.examples}>
          {EXAMPLES.map(({ id, picture, title }) => (
            <View key={id} style={styles.example}>
              <QVLabel weight="medium">{t(title)}</QVLabel>
              <QVAsset dataTestId={id} name={picture} resizeMode="contain" style={styles.picture} />
            </View>
          ))}
        </View>
      </QVBottomSheet>
    </View>
  )
}

/**
 * Passed as a component, like the summary's picture, and so also defined at module level.
 */
const OutcomeHeader = () => (
  <View style={styles.outcomeHeader} testID={ids.validationOutcome.header}>
    <QVAsset height={180} name={`${ASSETS}-validationOutcome`} resizeMode="contain" width={180} />
    <QVIcon colorTheme="accent" name="IconCircleCheck" size={70} />
  </View>
)

/**
 * Speaks of success only, as a failed validation doesn't lead here. The screen hides its abandon
 * button on this step, leaving Next as the way out.
 */
export const ValidationOutcome = () => (
  <View style={styles.outcome} testID={ids.validationOutcome.statusMessage}>
    <QVStatusMessage
      colorTheme="neutral"
      description={t('SecondaryDocumentValidationWorkflow:outcomeDescription')}
      HeaderComponent={OutcomeHeader}
      showBanner={false}
      title={t('SecondaryDocumentValidationWorkflow:outcomeTitle')}
    />
  </View>
)

/**
 * The fixed picture height reserves the space in the sheet, and contain fits each example into it
 * without cropping.
 */
const styles = StyleSheet.create({
  step: { flexGrow: 1, gap: 24 },
  bottom: { marginTop: 'auto' },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flexShrink: 1 },
  examples: { gap: 24, paddingBottom: 16 },
  example: { gap: 8 },
  picture: { width: '100%', height: 190 },
  outcome: { flexGrow: 1, justifyContent: 'center' },
  outcomeHeader: { alignItems: 'center', gap: 16 },
})
