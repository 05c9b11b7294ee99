import { SelectV1, type SelectV1Props } from './V1'

export type QVSelectProps = { version?: 'V0' | 'V1' } & SelectV1Props

/** The choice field in the generation that `version` names. */
export function QVSelect({ version: _version, ...field }: QVSelectProps) {
  return <SelectV1 {...field} />
}
