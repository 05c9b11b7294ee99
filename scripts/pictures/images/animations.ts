import { type Animation } from '../artwork'

export const animations: Record<string, Animation> = {}
