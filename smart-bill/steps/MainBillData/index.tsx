/*
 * Stacks the cards of this step and decides which optional ones appear. The notice needs at least
 * one particular condition, and the power graphic needs its validator's consent, after which it
 * may still draw nothing if both power values are undefined. temporalyDisabled goes just to the
 * two cards that write the period.
 */
import { Cards } from '../../components/Card'
import { type StepProps, useSmartBill } from '../../context'
import { AmountData } from './AmountData'
import { ConsumptionData } from './ConsumptionData'
import { InitialData } from './InitialData'
import { MeasurementInfo } from './MeasurementInfo'
import { OwnerData } from './OwnerData'
import { ParticularConditions } from './ParticularConditions'
import { PowerConsumptionGraphic } from './PowerConsumptionGraphic'

/** The first step: what stands on the bill, in order of importance. */
export function MainBillData({ bill, temporalyDisabled }: StepProps) {
  const { validators } = useSmartBill().config
  return (
    <Cards>
      <InitialData bill={bill} temporalyDisabled={temporalyDisabled} />
      <AmountData bill={bill} />
      {bill.particular_conditions?.length ? (
        <ParticularConditions conditions={bill.particular_conditions} />
      ) : null}
      <ConsumptionData bill={bill} temporalyDisabled={temporalyDisabled} />
      {validators.showPowerConsumptionGraphic(bill) ? <PowerConsumptionGraphic bill={bill} /> : null}
      <MeasurementInfo bill={bill} />
      <OwnerData bill={bill} />
    </Cards>
  )
}
