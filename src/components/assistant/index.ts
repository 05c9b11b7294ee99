export { PemoCard } from './PemoCard'
export { PemoAIButton, PemoSearch } from './PemoSearch'
export { VirtualAgent } from './VirtualAgent'
