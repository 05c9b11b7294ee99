/*
 * Apple sign-in for browsers, played by the local backend's page.
 */
import { standIn } from '../standIn'

export const apple = standIn('apple')
