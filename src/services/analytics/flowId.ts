export { generateFlowId } from '@kit/analytics'
