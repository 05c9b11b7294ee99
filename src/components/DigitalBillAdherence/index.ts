export { ActionModal } from './ActionModal'
export { useDigitalBillAdherence } from './useDigitalBillAdherence'
