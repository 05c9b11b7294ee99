/*
 * Stacks the readings of the meter, the subtraction made of them and the history chart.
 */
import { Cards } from '../../components/Card'
import type { StepProps } from '../../context'
import { READING_MOMENTS } from '../../record'
import { ConsumptionDetail } from './ConsumptionDetail'
import { HistoryChart } from './HistoryChart'
import { LectureDetail } from './LectureDetail'

/**
 * Typed as plain strings so that includes accepts whatever moment a reading carries; readings with
 * other moments are left out.
 */
const MOMENTS: string[] = Object.values(READING_MOMENTS)

/** How the bill's consumption was measured, and how it compares with the other periods. */
export const ConsumptionPeriod = ({ bill }: StepProps) => (
  <Cards>
    {bill.reading_periods
      ?.filter(({ moment }) => MOMENTS.includes(moment))
      .map((reading) => (
        <LectureDetail key={reading.moment} reading={reading} />
      ))}
    <ConsumptionDetail bill={bill} />
    <HistoryChart periods={bill.periods} />
  </Cards>
)
