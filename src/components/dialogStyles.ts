import { StyleSheet } from 'react-native'

export const PICTURE_HEIGHT = 200

/** How the app's dialogs place a picture: as a header under the close button, or as the whole dialog. */
const styles = StyleSheet.create({
  headerArea: {
    height: 190,
    gap: 0,
    padding: 0,
    paddingBottom: 0,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    overflow: 'hidden',
  },
  headerImage: { height: '100%', marginBottom: 0, justifyContent: 'center' },
  closeButton: { position: 'absolute', top: 8, right: 8, zIndex: 1 },
  pictureContent: { gap: 0, padding: 0, paddingBottom: 0 },
  noButtons: { padding: 0 },
})

export const { headerArea } = styles

export const pictureHeader = { closeButton: styles.closeButton, imageContainer: styles.headerImage }

export const pictureOnly = {
  content: styles.pictureContent,
  headerContainer: styles.closeButton,
  buttonsContainer: styles.noButtons,
}
