/*
 * Draws the top of the contact data screen: an avatar with a name below it, centred on a panel.
 * The content is built once per render and then put on a plain colour or on a picture, as the
 * configuration says. A username takes precedence over the first and last name, in the avatar as
 * well as in the label.
 */
import { type ComponentProps } from 'react'
import { ImageBackground, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { AvatarProfile } from '@app/navigation/TopBar/AvatarProfile'
import { writeName } from '@common/text'
import { moderateHorizontalScale, QVLabel } from '@kit'

import type { ContactDataUser } from './user'

export const AVATAR_FONT_SIZE = moderateHorizontalScale(60)

type Names = Pick<ContactDataUser, 'first_name' | 'last_name' | 'username'>

/** Whose data these are. */
export function Header({ user }: { user: Names }) {
  // The defaults stand in for undefined, so that the avatar gets a string even without a username
  // and a first name.
  const { first_name: firstName = '', last_name: lastName = '', username } = user
  const { avatarBackgroundColor, avatarFontColor } = AppColors.profileMenu
  // Empty names are dropped before joining, so a first name alone leaves no trailing space, and no
  // names at all give '', which hides the label.
  const fullName = [firstName, lastName].filter(Boolean).map(writeName).join(' ')

  const content = (
    <>
      <AvatarProfile
        avatarColor={avatarBackgroundColor}
        avatarSize={AVATAR_FONT_SIZE}
        labelProps={{ style: { color: avatarFontColor }, variant: 'title1' }}
        text={writeName(username || firstName)}
      />
      {fullName ? (
        <QVLabel colorTheme="light" style={styles.name} variant="title2">
          {username ? writeName(username) : fullName}
        </QVLabel>
      ) : null}
    </>
  )

  if (!UtilityConfiguration.contactData.backgroundImage.enabled) {
    return <View style={[styles.panel, { backgroundColor: AppColors.actionNeutral04 }]}>{content}</View>
  }
  return (
    <ImageBackground
      imageStyle={styles.picture as ComponentProps<typeof ImageBackground>['imageStyle']}
      resizeMode="cover"
      source={require('@app/assets/Profile/default/contactDataBackground.png')}
      style={styles.panel}
    >
      {content}
    </ImageBackground>
  )
}

/**
 * The picture repeats the panel's radius of 10, so their corners coincide.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 157,
    padding: 16,
    borderRadius: 10,
    overflow: 'hidden',
  },
  picture: { borderRadius: 10 },
  name: { textAlign: 'center' },
})
