export * from './numbers'
export { NumberWithSuperIndex } from './NumberWithSuperIndex'
