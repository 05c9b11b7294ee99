/*
 * Wraps the kit's modal so that a title, a description and a message are drawn as centred labels
 * in its body instead of going through the modal's own title. Props not picked out here travel on
 * in `rest`, while the two buttons are narrowed to `ModalButton`. The accept button is merged over
 * a default that closes the dialog, and the cancel button is passed on as it comes.
 */
import type { ComponentProps } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { QVLabel, QVModal } from '@kit'
import type { QVLabelProps } from '@kit/QVLabel'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'

type ModalProps = ComponentProps<typeof QVModal>

export type ModalButton = {
  text?: string
  onPress?: () => void
  disabled?: boolean
  loadingText?: string
  textColor?: string
  colorTheme?: NonNullable<ModalProps['acceptButton']>['colorTheme']
}

/**
 * The modal's own versions of these four are removed first, because an intersection with the
 * originals would demand both types at once.
 */
export type CustomModalAlternativeProps = Omit<
  ModalProps,
  'title' | 'children' | 'acceptButton' | 'cancelButton'
> & {
  title?: string
  description?: string
  message?: string
  /**
   * Null and undefined both spread to nothing, so the default button, which calls
   * `onRequestClose`, stays. A partial button replaces just the keys it has: `{ text: 'Go' }`
   * still closes the dialog.
   */
  acceptButton?: ModalButton | null
  cancelButton?: ModalButton
  /** Stands above the texts. */
  image?: ImageSourcePropType
  onLinkPress?: QVLabelProps['onLinkPress']
  /**
   * Spread last onto the labels, so a `style` given here replaces the centring instead of adding
   * to it. The message takes no such props.
   */
  labelProps?: { title?: Partial<QVLabelProps>; description?: Partial<QVLabelProps> }
}

export const markdownStyles = { textgroup: { textAlign: 'center' } } as const

/** A dialog whose texts stand centred in its body. */
export function CustomModalAlternative({
  visible,
  onRequestClose,
  title,
  description,
  message,
  acceptButton,
  cancelButton,
  image,
  onLinkPress,
  modalStyles,
  labelProps = {},
  ...rest
}: CustomModalAlternativeProps) {
  // Order matters in these props. `closeButtonColorTheme` stands before `rest`, so a caller's own
  // value wins over the one derived from `imageComponent`. `modalStyles` isn't merged: a caller
  // who passes it must bring the background too.
  return (
    <QVModal
      closeButtonColorTheme={rest.imageComponent ? 'negative' : undefined}
      {...rest}
      visible={visible}
      onRequestClose={onRequestClose}
      acceptButton={{ text: t('App:ok'), onPress: onRequestClose, ...acceptButton }}
      cancelButton={cancelButton}
      modalStyles={
        modalStyles ?? {
          innerContainer: { backgroundColor: AppColors.customModalAlternative.modalBackground },
        }
      }
    >
      <View style={styles.body}>
        {image ? <Image source={image} resizeMode="contain" style={styles.image} /> : null}
        <QVLabel variant="subtitle1" colorTheme="dark" style={styles.text} {...labelProps.title}>
          {title}
        </QVLabel>
        <QVLabel
          withMarkdown
          markdownStyles={markdownStyles}
          onLinkPress={onLinkPress}
          colorTheme="gray"
          style={styles.text}
          {...labelProps.description}
        >
          {description}
        </QVLabel>
        <QVLabel withMarkdown markdownStyles={markdownStyles} colorTheme="gray" style={styles.text}>
          {message}
        </QVLabel>
      </View>
    </QVModal>
  )
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 12 },
  image: { width: 96, height: 96 },
  text: { textAlign: 'center' },
})
