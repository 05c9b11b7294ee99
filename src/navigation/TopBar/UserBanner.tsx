/*
 * Sets a small avatar beside the greeting for the current user. Both draw on the same choice of
 * names, so the initial belongs to the name that is greeted.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { useAppSelector } from '@app/store/hooks'
import { QVLabel } from '@kit'

import { AvatarProfile } from './AvatarProfile'
import { greeting, greetingNames } from './greeting'

const AVATAR_SIZE = 32

type Props = { labelProps?: { title?: Omit<ComponentProps<typeof QVLabel>, 'children'> } }

/** The signed-in user's initial and greeting. */
export function UserBanner({ labelProps }: Props) {
  const user = useAppSelector((state) => state.auth.currentUser)
  // An alias wins over the words of the name. With neither, the avatar gets undefined and shows
  // its person icon, while the greeting falls back to the form without a name.
  const { alias, words } = greetingNames(user)

  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, flexShrink: 1 }}>
      <AvatarProfile
        text={alias || words[0]}
        avatarColor={AppColors.identitySolidTone1}
        avatarSize={AVATAR_SIZE}
        labelProps={{ colorTheme: 'light' }}
      />
      <QVLabel
        colorTheme="light"
        variant="subtitle1"
        weight="medium"
        numberOfLines={1}
        style={{ flexShrink: 1 }}
        {...labelProps?.title}
      >
        {greeting(user)}
      </QVLabel>
    </View>
  )
}
