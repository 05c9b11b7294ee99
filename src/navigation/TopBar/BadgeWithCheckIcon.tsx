import { type StyleProp, View, type ViewStyle } from 'react-native'

import { QVIcon, QVLabel, useTheme } from '@kit'
import { verticalScale } from '@kit/utils/scale'

const ICON_SIZE = verticalScale(16)

type Props = {
  label: string
  Icon?: string
  iconColor?: string
  /** Whether what the badge names holds; an inactive badge is drawn in grey. */
  active?: boolean
  /** Neither active nor inactive: the plain badge. */
  withoutStatus?: boolean
  style?: StyleProp<ViewStyle>
  dataTestId?: string
}

/** A small badge that names a state, such as an adherence. */
export function BadgeWithCheckIcon({
  label,
  Icon,
  iconColor = 'light',
  active = true,
  withoutStatus = false,
  style,
  dataTestId,
}: Props) {
  const section = useTheme().badgeWithIcon
  const state = active
    ? { box: section?.active, label: section?.labelActive }
    : withoutStatus
      ? {}
      : { box: section?.inactive, label: section?.labelInactive }

  return (
    <View style={[{ flexDirection: 'row' }, style]}>
      <View
        testID={dataTestId}
        style={[
          {
            flexDirection: 'row',
            alignItems: 'center',
            gap: 4,
            paddingHorizontal: 8,
            paddingVertical: 2,
            borderRadius: 12,
          },
          section?.innerContainer,
          state.box,
        ]}
      >
        {Icon && <QVIcon name={Icon} size={ICON_SIZE} colorTheme={iconColor} />}
        <QVLabel variant="xsmall" weight="medium" {...state.label}>
          {label}
        </QVLabel>
      </View>
    </View>
  )
}
