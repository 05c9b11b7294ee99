/*
 * Draws one button for each list the settings switch on, and opens the responses screen with the
 * matching status and type. ROWS fixes the order and ties a button to its setting, icon and
 * status; TEXTS supplies the part of the translation key that differs.
 */
import { useNavigation } from '@react-navigation/native'

import { ActionButtonGroup } from '@app/components/ActionButtonGroup'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { formResponseStatus } from '@app/config/constants'
import { translate } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { ListedType } from '@app/store/forms/types'
import { capitalize } from '@common/text'

/**
 * Kept as const so that the setting names form the keys of ListSettings: a new row here demands a
 * new boolean there.
 */
const ROWS = [
  { name: 'all', setting: 'showAll', icon: 'IconFileSearch', formStatus: formResponseStatus.ALL },
  { name: 'ongoing', setting: 'showPending', icon: 'IconFileSearch', formStatus: formResponseStatus.PENDING },
  { name: 'closed', setting: 'showFinished', icon: 'IconFileCheck', formStatus: formResponseStatus.FINISHED },
] as const

/**
 * Maps row names to the spelling used in translation keys. For ongoing claims the label key
 * becomes 'CustomerSupport:onGoingClaims'.
 */
const TEXTS = { all: 'all', ongoing: 'onGoing', closed: 'closed' } as const

/** Which of the lists a tenant shows. */
export type ListSettings = Readonly<Record<(typeof ROWS)[number]['setting'], boolean>>

/**
 * Without settings, those configured for the given type apply.
 */
type Props = { dataTestId: string; settings?: ListSettings; type: ListedType }

/** The lists of what was filed that this tenant shows. */
export function ListButtons({
  dataTestId,
  type,
  settings = UtilityConfiguration.customerSupport[type],
}: Props) {
  const navigation = useNavigation<AppNavigation>()

  return (
    <ActionButtonGroup
      actions={ROWS.filter(({ setting }) => settings[setting]).map(({ formStatus, icon, name }) => ({
        label: translate(`CustomerSupport:${TEXTS[name]}${capitalize(type)}s`),
        leftIcon: icon,
        leftIconSize: 24,
        style: { label: { color: AppColors.dark05 } },
        testIdModifier: name,
        // The status chosen here and the type are what the responses screen receives to tell the
        // lists apart.
        onPress: () => navigation.navigate(ROUTES.FormsResponses, { formStatus, formType: type }),
      }))}
      dataTestId={dataTestId}
      style={{ borderRadius: 12 }}
    />
  )
}
