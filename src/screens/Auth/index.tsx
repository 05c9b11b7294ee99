import type { ScreenProps } from '@app/navigation/params'
import { AuthFlows } from '@app/screens/AuthFlows'
import { isClassicVersion } from '@app/store/auth/restart'

import { ClassicWelcome } from './ClassicWelcome'

/** One route for both generations: the classic welcome, or every view of the unified flow. */
export function Auth(props: ScreenProps<'Auth'>) {
  return isClassicVersion() ? <ClassicWelcome {...props} /> : <AuthFlows {...props} />
}
