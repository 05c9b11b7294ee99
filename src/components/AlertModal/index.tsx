import { Image, ScrollView, StyleSheet } from 'react-native'
import { QVLabel, QVModal, WINDOW_HEIGHT } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { useImageRatio } from '@app/components/useImageRatio'
import { t } from '@app/i18n'
import { ID_CONSTANTS } from '@app/navigation/testIds'
import { actionCreators } from '@app/store/alertModal/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

const PICTURE_HEIGHT = 200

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
  const [ratio, handlePictureLoad] = useImageRatio(imageUrl)
  const isPictureOnly = Boolean(imageUrl && !message)

  const hide = () => dispatch(actionCreators.hide())
  const handleAccept = () => {
    acceptButton?.onPress?.()
    if (!acceptButton || hideOnAccept) hide()
  }
  const handleCancel = () => {
    cancelButton?.onPress?.()
    hide()
  }

  const picture = isPictureOnly
    ? {
        closeButtonVariant: 'filled' as const,
        style: { closeButton: styles.floatingButton, content: styles.pictureContent },
      }
    : imageUrl && {
        imageComponent: <Image resizeMode="cover" source={{ uri: imageUrl }} style={styles.header} />,
        imageStyles: [styles.headerArea, { backgroundColor: AppColors.actionAccent04 }],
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
      closeButtonColorTheme="negative"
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

const styles = StyleSheet.create({
  headerArea: {
    height: 190,
    padding: 0,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    overflow: 'hidden',
  },
  header: { width: '100%', height: PICTURE_HEIGHT },
  message: { width: '100%', maxHeight: WINDOW_HEIGHT / 2 },
  picture: { width: '100%', borderRadius: 15 },
  pictureContent: { padding: 0, paddingBottom: 0 },
  floatingButton: { position: 'absolute', top: 8, right: 8, zIndex: 1 },
})
