/*
 * Draws the dialog that the alertModal state describes and closes it by dispatching hide. It has
 * three looks: text alone, text under a header picture, and a picture alone that stands in for
 * title, message and accept button. The presses are wrapped so that the opener's callback runs
 * first and hiding follows.
 */
import { Image, ScrollView, StyleSheet } from 'react-native'
import { QVLabel, QVModal, WINDOW_HEIGHT } from '@kit'

import { headerArea, PICTURE_HEIGHT, pictureHeader, pictureOnly } from '@app/components/dialogStyles'
import { AppColors } from '@app/components/theme/colors'
import { useImageRatio } from '@app/components/useImageRatio'
import { t } from '@app/i18n'
import { ID_CONSTANTS } from '@app/navigation/testIds'
import { actionCreators } from '@app/store/alertModal/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/** The app-wide message dialog. Whoever opens it through the store says what its buttons do. */
export function AlertModal() {
  const dispatch = useAppDispatch()
  const {
    acceptButton,
    cancelButton,
    hideOnAccept,
    imageUrl,
    loading,
    loadingText,
    message,
    title,
    visible,
  } = useAppSelector((state) => state.alertModal)
  // There is no ratio until the picture has loaded; up to then the picture alone is drawn at
  // PICTURE_HEIGHT.
  const [ratio, handlePictureLoad] = useImageRatio(imageUrl)
  // An empty message counts as none. The accept button is gone in this look, so closing the dialog
  // counts as accepting, unless there is a cancel button.
  const isPictureOnly = Boolean(imageUrl && !message)

  const hide = () => dispatch(actionCreators.hide())
  // With hideOnAccept false the opener has to hide the dialog itself. If no accept button was
  // given, the default one hides it in any case, as no callback could.
  const handleAccept = () => {
    acceptButton?.onPress?.()
    if (!acceptButton || hideOnAccept) hide()
  }
  // Cancelling hides the dialog whatever hideOnAccept says, and closing it takes this path when a
  // cancel button exists.
  const handleCancel = () => {
    cancelButton?.onPress?.()
    hide()
  }

  // The close button brings a ground of its own: the picture below it may be light.
  const overPicture = { closeButtonColorTheme: 'negative', closeButtonVariant: 'filled' }
  // Spread last onto the modal, so it wins over the props before it; without a picture it adds
  // nothing. A cancel button makes the picture-only look give up its own style for the buttons'
  // container.
  const picture = isPictureOnly
    ? {
        ...overPicture,
        style: cancelButton ? { ...pictureOnly, buttonsContainer: undefined } : pictureOnly,
      }
    : imageUrl && {
        ...overPicture,
        imageComponent: <Image resizeMode="cover" source={{ uri: imageUrl }} style={styles.header} />,
        imageStyles: [headerArea, { backgroundColor: AppColors.actionAccent04 }],
        style: pictureHeader,
      }

  return (
    <QVModal
      visible={visible}
      dataTestId={ID_CONSTANTS.ALERT_MODAL}
      onRequestClose={cancelButton ? handleCancel : handleAccept}
      title={isPictureOnly ? undefined : title}
      loading={loading}
      loadingText={loadingText}
      acceptButton={
        isPictureOnly ? undefined : { ...(acceptButton ?? { text: t('App:accept') }), onPress: handleAccept }
      }
      cancelButton={cancelButton && { ...cancelButton, onPress: handleCancel }}
      disableTouchable
      hideSeparatorBar
      {...picture}
    >
      {isPictureOnly ? (
        <Image
          onLoad={handlePictureLoad}
          source={{ uri: imageUrl }}
          style={[styles.picture, ratio ? { aspectRatio: ratio } : { height: PICTURE_HEIGHT }]}
        />
      ) : (
        message && (
          <ScrollView bounces={false} style={styles.message}>
            <QVLabel withMarkdown>{message}</QVLabel>
          </ScrollView>
        )
      )}
    </QVModal>
  )
}

/**
 * The message scrolls beyond half the window's height, 400 of 800 for example, which leaves room
 * for title and buttons.
 */
const styles = StyleSheet.create({
  header: { width: '100%', height: PICTURE_HEIGHT },
  message: { width: '100%', maxHeight: WINDOW_HEIGHT / 2 },
  picture: { width: '100%', borderRadius: 15 },
})
