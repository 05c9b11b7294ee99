import { createRequestWatch } from '@app/components/payments/gateway/watch'

const GATEWAY_NAME = 'Macro'

/** Lets the bank's pages load, and ends the payment at its result. */
export const handleRequest = createRequestWatch(GATEWAY_NAME)
