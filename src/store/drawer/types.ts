/*
 * Names the drawer's actions, none of them a request, and its two flags.
 */
import { createActions } from '../slices'

export const actions = createActions(
  '@@DRAWER',
  [],
  ['DRAWER_TOGGLED', 'OPEN_ABOUT_MODAL', 'CLOSE_ABOUT_MODAL'],
)

export type DrawerState = { present: boolean; aboutModalVisible: boolean }
