import type { CaseType } from '@app/services/casesService'

declare module '@app/navigation/params' {
  interface RouteParams {
    UserCase: {
      /** What the case begins with. */
      caseCode: string
      /** Decides where the case is found when it is over. */
      type: CaseType
      title?: string
    }
  }
}
