import { AssetRegistry } from '@app/components/AssetRegistry'

const { ok, error, info, 'no-state': noState } = AssetRegistry.QVPasswordField

/** What the password field shows beside each of its rules. */
export const passwordIcons = {
  ValidationPassedIcon: ok,
  ValidationFailedIcon: error,
  ErrorIcon: info,
  NoValueIcon: noState,
}
