import type { defaults } from './defaults'
import type { Layer } from './types'

/** Which features this release offers, whatever the tenant's own values say. */
export const overrides: Layer<typeof defaults> = {
  auth: {
    signUp: { requestGender: true },
    version: 'V0',
    genderOptions: [
      { id: '1', name: 'Masculino', order: '1', value: 'male' },
      { id: '2', name: 'Femenino', order: '2', value: 'female' },
      { id: '3', name: 'No binario', order: '3', value: 'non_binary' },
    ],
    federatedProviders: { facebook: { enabled: false } },
  },
  base: { enabled: true },
  alerts: { enabled: false },
  orders: { enabled: false },
  rating: { enabled: false },
  payment: { enabled: true },
  lastBill: { enabled: true },
  recharge: { enabled: false },
  dashboard: { enabled: true },
  shortcuts: { enabled: false },
  createForm: { version: 'V1' },
  onboarding: { enabled: false },
  consumption: { enabled: false },
  virtualAgent: { enabled: false },
  accountStatus: { version: 'V0' },
  notifications: { enabled: true },
  manageEBilling: { enabled: true },
  addressWorkflow: { enabled: false },
  customerSupport: { version: 'V1' },
  newServiceModal: { enabled: false },
  paymentWorkflow: { enabled: true },
  billsAndPayments: { enabled: true },
  consumptionTarget: { enabled: true },
  consumptionHistory: { enabled: true, version: 'V1' },
  animatedSplashScreen: { enabled: false },
  updatedAccountsCache: { enabled: true },
  consumptionIndicators: { enabled: false },
  chatbotConversationsHistory: { enabled: false },
}
