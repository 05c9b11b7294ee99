/** The texts of the tabbed explanation. */
import { t, type TextKey, type TextValues } from '@app/i18n'
import type { SummaryContextValue } from '@smart-bill/index'

/**
 * Fixes the key now and leaves the values to whoever draws the text. The translation is looked up
 * at each call, and the values have to carry the names that the translated text expects.
 */
const text = (key: TextKey) => (values: TextValues) => t(key, values)

/**
 * Holds two kinds of entries. Those that call `t` directly are plain strings, translated once
 * while the module loads, so they keep the language of that moment. Those made with `text`, and
 * the functions written out below, are translated when called, because they depend on the bill
 * being shown. An entry that needs values has to be of the second kind. Some texts are borrowed
 * from other namespaces, such as `App:back` or `BillsDetails:retry`, so changing those
 * translations changes this explanation too.
 */
export const TABS_TEXTS: SummaryContextValue['texts'] = {
  consumptions: {
    title: t('SmartBillNewExperience:consumptionsTitle'),
    description: t('SmartBillNewExperience:consumptionsDescription'),
    bimestral: {
      title: t('SmartBillNewExperience:bimestralConsumptionTitle'),
      description: t('SmartBillNewExperience:bimestralConsumptionDescription'),
      cards: [
        {
          icon: 'EnergyIconConsumptionBoxFilled',
          title: t('SmartBillNewExperience:consumptionCalculationTitle'),
          description: text('SmartBillNewExperience:consumptionCalculationDescription'),
        },
        {
          icon: 'IconReceipt2',
          title: t('SmartBillNewExperience:billingCardTitle'),
          description: text('SmartBillNewExperience:billingCardDescription'),
        },
      ],
    },
    billing: {
      title: t('SmartBillNewExperience:billingTitle'),
      // Both branches give a key and `t` is called once on the result. It has to be a function,
      // since the answer differs from one settlement to the next.
      tagLabel: (isBilled) =>
        t(
          isBilled
            ? 'SmartBillNewExperience:billingTagLabelCurrent'
            : 'SmartBillNewExperience:billingTagLabel',
        ),
      // The translated sentence needs a month name. Where that is missing or empty, the label for
      // a settlement is followed by the number instead: without a month, number 2 gives the label,
      // a space and 2. This keeps a gap out of the sentence.
      periodDetail: ({ monthName, number }) =>
        monthName
          ? t('SmartBillNewExperience:billingPeriodDetail', { monthName, number })
          : `${t('SmartBill:settlement')} ${number}`,
      clarification: text('SmartBillNewExperience:billingClarification'),
    },
    youConsumedTitle: t('SmartBillNewExperience:youConsumedTitle'),
    youConsumedDescription: text('SmartBillNewExperience:youConsumedDescription'),
    comparisonTitle: t('SmartBillNewExperience:comparisonTitle'),
    evolution: {
      title: t('SmartBillNewExperience:consumptionEvolutionTitle'),
      description: t('SmartBillNewExperience:consumptionEvolutionDescription'),
      noData: t('Base:noData'),
      decreased: text('SmartBillNewExperience:successDescription'),
      increased: text('SmartBillNewExperience:warningDescription'),
      // For bimonthly billing the number goes into the translation under the name `bimester`, so
      // the translated text decides where it stands. Otherwise it is put after the period label:
      // number 3 gives the label, a space and 3. The number is used as it comes, with no shift or
      // check.
      period: (number, isBimonthly) =>
        isBimonthly
          ? t('SmartBillNewExperience:bimester', { bimester: number })
          : `${t('SmartBill:periodLabel')} ${number}`,
    },
    reiteration: {
      title: t('SmartBillNewExperience:reiterationBannerTitle'),
      description: t('SmartBillNewExperience:reiterationBannerDescription'),
      button: t('SmartBillNewExperience:reiterationBannerButton'),
    },
  },
  billing: {
    adhered: t('SmartBillNewExperience:adhered'),
    notAdhered: t('SmartBillNewExperience:notAdhered'),
    automaticDebit: t('SmartBillNewExperience:automaticDebitTitle'),
    digitalBill: t('SmartBillNewExperience:digitalBillTitle'),
    downloadBill: t('SmartBillNewExperience:downloadBillTitle'),
    totalAmount: t('SmartBillNewExperience:totalAmountLabel'),
    firstExpiration: text('SmartBillNewExperience:totalCardFirstExpiration'),
    secondExpiration: text('SmartBillNewExperience:totalCardSecondExpiration'),
    rate: {
      title: t('SmartBillNewExperience:rateCardTitle'),
      helpText: t('SmartBillNewExperience:rateCardHelpText'),
      unit: t('SmartBillNewExperience:rateCardUnit'),
      yourConsumption: t('SmartBillNewExperience:rateCardYourConsumption'),
      yourMonthlyConsumption: t('SmartBillNewExperience:rateCardYourMonthlyConsumption'),
      yourRate: t('SmartBillNewExperience:rateCardYourRate'),
      startRateValueLabel: text('SmartBillNewExperience:rateCardStartRateValueLabel'),
      limitRateValueLabel: text('SmartBillNewExperience:rateCardLimitRateValueLabel'),
      currentValueWithUnitLabel: text('SmartBillNewExperience:rateCardCurrentValueWithUnitLabel'),
      maxValueWithUnitLabel: text('SmartBillNewExperience:rateCardMaxValueWithUnitLabel'),
      seeRatesTable: t('SmartBillNewExperience:rateCardSeeRatesTable'),
    },
    titular: {
      title: t('SmartBillNewExperience:titularCardTitle'),
      address: t('SmartBillNewExperience:titularCardAddressHelpText'),
      holder: t('SmartBillNewExperience:titularCardTitularHelpText'),
      clientNumber: t('SmartBillNewExperience:titularCardClientNumberHelpText'),
      ivaCondition: t('SmartBillNewExperience:titularCardIvaConditionHelpText'),
    },
    account: {
      title: t('SmartBillNewExperience:accountCardTitle'),
      readingType: t('SmartBillNewExperience:readingTypeHelpText'),
      meterNumber: t('SmartBillNewExperience:meterNumberHelpText'),
    },
  },
  header: {
    attachment: t('SmartBillNewExperience:headerAttachmentText'),
    billType: t('SmartBillNewExperience:headerBillTypeHelpText'),
    issueDate: t('SmartBillNewExperience:headerBillIssueDate'),
    accountNumber: t('SmartBillNewExperience:secondHeaderAccountNumber'),
    supplyAddress: t('SmartBillNewExperience:secondHeaderSupplyAddress'),
  },
  glossary: {
    position: text('SmartBillNewExperience:glossaryPosition'),
    previous: t('App:back'),
    next: t('App:next'),
  },
  questions: {
    title: t('AIDrawer:title'),
    generatedBy: t('AIDrawer:generatedBy'),
    open: t('AIDrawer:title'),
    retry: t('BillsDetails:retry'),
  },
}
