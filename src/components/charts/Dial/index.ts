export { CircularChart } from './CircularChart'
export { DailyAverage } from './DailyAverage'
export { Dial } from './Dial'
export { getHourSector } from './polar'
