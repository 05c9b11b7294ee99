/** One page per component, each in a file of its own under `pages/`. A page opens at `#<its name>`. */
import type { ComponentType } from 'react'

import { CarouselPage } from './pages/Carousel'
import { OlderButtonsPage } from './pages/OlderButtons'
import { OlderFieldsPage } from './pages/OlderFields'
import { QVActionCardPage } from './pages/QVActionCard'
import { QVBadgePage } from './pages/QVBadge'
import { QVBannerPage } from './pages/QVBanner'
import { QVButtonPage } from './pages/QVButton'
import { QVDataElementPage } from './pages/QVDataElement'
import { QVDetailDrawerPage } from './pages/QVDetailDrawer'
import { QVIconPage } from './pages/QVIcon'
import { QVImagePage } from './pages/QVImage'
import { QVLabelPage } from './pages/QVLabel'
import { QVLoadingPage } from './pages/QVLoading'
import { QVModalPage } from './pages/QVModal'
import { QVOnBoardingPage } from './pages/QVOnBoarding'
import { QVProductItemPage } from './pages/QVProductItem'
import { QVProgressBarPage } from './pages/QVProgressBar'
import { QVSkeletonLoaderPage } from './pages/QVSkeletonLoader'
import { QVStatusPage } from './pages/QVStatus'
import { QVStatusMessagePage } from './pages/QVStatusMessage'
import { QVStepFeedbackPage } from './pages/QVStepFeedback'
import { QVTooltipPage } from './pages/QVTooltip'
import { QVTrackerPage } from './pages/QVTracker'
import { QVWalkthroughStepPage } from './pages/QVWalkthroughStep'
import { QVWorkflowContainerPage } from './pages/QVWorkflowContainer'
import { RateChartPage } from './pages/RateChart'
import { SurfacesPage } from './pages/Surfaces'

export const PAGES: Record<string, ComponentType> = {
  Carousel: CarouselPage,
  OlderButtons: OlderButtonsPage,
  OlderFields: OlderFieldsPage,
  QVActionCard: QVActionCardPage,
  QVBadge: QVBadgePage,
  QVBanner: QVBannerPage,
  QVButton: QVButtonPage,
  QVDataElement: QVDataElementPage,
  QVDetailDrawer: QVDetailDrawerPage,
  QVIcon: QVIconPage,
  QVImage: QVImagePage,
  QVLabel: QVLabelPage,
  QVLoading: QVLoadingPage,
  QVModal: QVModalPage,
  QVOnBoarding: QVOnBoardingPage,
  QVProductItem: QVProductItemPage,
  QVProgressBar: QVProgressBarPage,
  QVSkeletonLoader: QVSkeletonLoaderPage,
  QVStatus: QVStatusPage,
  QVStatusMessage: QVStatusMessagePage,
  QVStepFeedback: QVStepFeedbackPage,
  QVTooltip: QVTooltipPage,
  QVTracker: QVTrackerPage,
  QVWalkthroughStep: QVWalkthroughStepPage,
  QVWorkflowContainer: QVWorkflowContainerPage,
  RateChart: RateChartPage,
  Surfaces: SurfacesPage,
}
