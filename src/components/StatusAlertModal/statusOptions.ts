import type { ComponentType } from 'react'

import { AppColors } from '@app/components/theme/colors'

import { ErrorDrawing, InfoDrawing, SuccessDrawing } from './drawings'

export const SUCCESS = 'success'
export const ERROR = 'error'
export const INFO = 'info'

type StatusOptions = { status: string; image: ComponentType; backgroundColor: string }

/** How the dialog tells success, failure and information apart; other words have no look of their own. */
export const statusOptions = (statusType?: string): StatusOptions | undefined =>
  [
    { status: SUCCESS, image: SuccessDrawing, backgroundColor: AppColors.semanticSuccess04 },
    { status: ERROR, image: ErrorDrawing, backgroundColor: AppColors.semanticError04 },
    { status: INFO, image: InfoDrawing, backgroundColor: AppColors.semanticInformation04 },
  ].find(({ status }) => status === statusType)
