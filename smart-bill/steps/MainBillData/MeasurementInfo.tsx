/*
 * Lists the facts about the meter and the supply as rows of icon, value and caption. Validators
 * decide which optional rows appear and which title the card has, and the reading type is taken
 * from the final reading.
 */
import { Card } from '../../components/Card'
import { type Detail, IconAndDetails } from '../../components/IconAndDetails'
import { type StepProps, useSmartBill } from '../../context'
import { getReadingPeriod, READING_MOMENTS } from '../../record'

/** The meter, how it was read, and what feeds the supply. */
export function MeasurementInfo({ bill }: StepProps) {
  const { texts, validators } = useSmartBill().config
  const { client } = bill
  const { subtype, type } = getReadingPeriod(bill, READING_MOMENTS.FINAL)

  // A condition that fails leaves false, undefined or an empty string in its place, and the render
  // skips these. The subtype wins over the type when both are there. The captions serve as keys,
  // so they have to differ between the rows shown.
  const rows: (Detail | false | undefined | '')[] = [
    { icon: 'MeterIcon', mainText: bill.meter_number, secondaryText: texts.meterNumber },
    {
      icon: 'ReadingTypeIcon',
      mainText: (subtype || type)?.toUpperCase(),
      secondaryText: texts.readingType,
    },
    validators.showNisNumber(bill) && {
      icon: 'AccountIcon',
      mainText: client?.client_number,
      secondaryText: texts.clientNumber,
    },
    validators.showTransformationCenter(bill) &&
      client?.transformation_center && {
        icon: 'FeederLineIcon',
        mainText: client.transformation_center,
        secondaryText: texts.transformationCenter,
      },
    validators.showFeederLine(bill) &&
      client?.feeder_line && {
        icon: 'FeederLineIcon',
        mainText: client.feeder_line,
        secondaryText: texts.feederLine,
      },
  ]
  return (
    <Card title={validators.showSupplyTitle(bill) ? texts.supplyInfoTitle : texts.measureTitle}>
      {rows.map((row) => (row ? <IconAndDetails key={row.secondaryText} {...row} /> : null))}
    </Card>
  )
}
