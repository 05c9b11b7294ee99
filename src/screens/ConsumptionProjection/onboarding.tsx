/*
 * Supplies the introduction of the projection screen: four pages, each pairing a title and a
 * description with a picture of the same step.
 */
import { QVAsset } from '@app/components/QVAsset'
import { t } from '@app/i18n'

/**
 * The name completes the asset's key: "OBStepOne" becomes "asset-ConsumptionProjection-OBStepOne".
 */
const picture = (name: string) => (
  <QVAsset height={150} name={`asset-ConsumptionProjection-${name}`} width={200} />
)

/**
 * Texts and pictures are built once, when the module loads, not when the introduction opens.
 */
export const pages = [
  {
    title: t('ConsumptionProjection:OBTitleOne'),
    description: t('ConsumptionProjection:OBSubtitleOne'),
    image: picture('OBStepOne'),
  },
  {
    title: t('ConsumptionProjection:OBTitleTwo'),
    description: t('ConsumptionProjection:OBSubtitleTwo'),
    image: picture('OBStepTwo'),
  },
  {
    title: t('ConsumptionProjection:OBTitleThree'),
    description: t('ConsumptionProjection:OBSubtitleThree'),
    image: picture('OBStepThree'),
  },
  {
    title: t('ConsumptionProjection:OBTitleFour'),
    description: t('ConsumptionProjection:OBSubtitleFour'),
    image: picture('OBStepFour'),
  },
]
