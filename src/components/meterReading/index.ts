export { AccountHeader } from './AccountHeader'
export { LastReading } from './LastReading'
export { CONSUMPTION_PROJECTION } from './reading'
export { ReadingForm } from './ReadingForm'
