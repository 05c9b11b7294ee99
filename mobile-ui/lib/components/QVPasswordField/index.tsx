import { PasswordFieldV1, type PasswordFieldV1Props } from './V1'

type Props = { version?: 'V0' | 'V1' } & PasswordFieldV1Props

/** The password field in the generation that `version` names. */
export function QVPasswordField({ version: _version, ...field }: Props) {
  return <PasswordFieldV1 {...field} />
}
