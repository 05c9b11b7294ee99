/*
 * Wraps a help button, which opens the help screen, in a tooltip that store flags can force open.
 * The flags live in the `wizard` state, so a walkthrough elsewhere can raise the tooltip without
 * knowing this header. Closing it dispatches back to the same state. Nothing is drawn when the
 * configuration turns the help section off.
 */
import { useNavigation } from '@react-navigation/native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as wizardActions } from '@app/store/wizard/actions'
import { QVIcon, QVLabel, QVTooltip, useTheme } from '@kit'

import type { AppNavigation } from '../params'
import { ROUTES } from '../routes'
import { HeaderTouchable } from './HeaderTouchable'

const ICON_SIZE = 27

type Props = { consumption?: boolean; iconProps?: { colorTheme?: string } }

/** The help button of a header. Its tooltip shows only for a moment, after a walkthrough has ended. */
export function HelpSection({ consumption = false, iconProps }: Props) {
  const { navigate } = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const theme = useTheme()
  // `helpTooltipEnabled` counts only where `consumption` is set, while the dashboard's flag counts
  // in either case. With `consumption` false and only the first flag on, the tooltip is not forced
  // open.
  const forceVisible = useAppSelector(
    ({ wizard }) => (consumption && wizard.helpTooltipEnabled) || wizard.helpTooltipEnabledDashboard,
  )

  if (!UtilityConfiguration.profile.helpSection.enabled) return null

  return (
    <QVTooltip
      position="bottom"
      forceVisible={forceVisible}
      styles={{
        ...theme.QVTooltip,
        tooltip: { backgroundColor: AppColors.dark04 },
        arrow: { borderBottomColor: AppColors.dark04 },
      }}
      content={
        <QVLabel variant="xsmall" colorTheme="light" withMarkdown>
          {t('HelpSection:tooltipContent')}
        </QVLabel>
      }
      onClose={() => {
        // Either flag can hold the tooltip open, so both close actions are dispatched whichever
        // one raised it.
        dispatch(wizardActions.closeHelpTooltip())
        dispatch(wizardActions.closeHelpTooltipDashboard())
      }}
    >
      <HeaderTouchable accessibilityLabel={t('App:HelpSection')} onPress={() => navigate(ROUTES.HelpSection)}>
        <QVIcon name="IconHelp" size={ICON_SIZE} colorTheme={iconProps?.colorTheme ?? 'light'} />
      </HeaderTouchable>
    </QVTooltip>
  )
}
