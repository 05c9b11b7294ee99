/*
 * Wraps CustomModalAlternative to tell of a missing permission. The variant picks colours for the
 * icon's look, and the modal's link goes through handleLink, which either opens an address or
 * closes the modal and navigates to the upgrade form. The form's code comes from the store's
 * configuration, so callers pass only texts, look and visibility.
 */
import { StyleSheet, View } from 'react-native'
import { QVIcon } from '@kit'

import { CustomModalAlternative } from '@app/components/CustomModalAlternative'
import { openUrl } from '@app/components/links/safety'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { useAppSelector } from '@app/store/hooks'

/** The kind of form by which customers ask for a wider profile. */
const PROCEDURE_TYPE = 'Forms::Procedure'

/**
 * A function, so that AppColors is read at each call and not once when the module loads.
 */
export const variantColors = () => ({
  success: { background: AppColors.semanticSuccess04, colorTheme: 'success' as const },
  error: { background: AppColors.semanticError04, colorTheme: 'error' as const },
  warning: { background: AppColors.semanticWarning04, colorTheme: 'warning' as const },
  information: { background: AppColors.semanticInformation04, colorTheme: 'information' as const },
})

type Variant = keyof ReturnType<typeof variantColors>

type Props = {
  visible: boolean
  onRequestClose: () => void
  /** Name of a kit icon; without it a picture tells that this is an information. */
  Icon?: string
  title?: string
  description?: string
  variant?: Variant
}

/** Tells that the current account lacks a permission, and leads to the form that asks for it. */
export function RestrictionModal({
  visible,
  onRequestClose,
  Icon,
  title,
  description,
  variant = 'information',
}: Props) {
  const formCode = useAppSelector((state) => state.utility.configuration.profile_upgrade_form_code)
  const variants = variantColors()
  // The default above covers only undefined; a null or unknown variant from an untyped caller ends
  // here as information.
  const { background, colorTheme } = variants[variant] ?? variants.information

  // With an address, the handler opens it and leaves the modal as it is. With an empty one, it
  // asks the owner to close the modal and then navigates to the form.
  const handleLink = (address: string) => {
    if (address) return openUrl(address)
    onRequestClose()
    return navigationRef.navigate(ROUTES.UserForm, { formCode, formType: PROCEDURE_TYPE })
  }

  // The variant's colours are used only when there is an Icon: one for the band, one for the icon.
  // Without an Icon the fixed picture is shown, and `variant` changes nothing.
  const look = Icon
    ? {
        hideCloseButton: true,
        imageComponent: (
          <View style={styles.header}>
            <QVIcon area name={Icon} colorTheme={colorTheme} shade="04" size={32} />
          </View>
        ),
        imageStyles: [styles.band, { backgroundColor: background }],
        modalStyles: { innerContainer: { backgroundColor: AppColors.light01 } },
        labelProps: {
          title: { colorTheme: 'dark', variant: 'title3' },
          description: { colorTheme: 'gray' },
        } as const,
        style: { imageContainer: styles.icon },
      }
    : { image: require('@app/assets/RestrictionModal/info_icon.png') }

  // `||` rather than `??` below, so an empty title or description also gets the standard text.
  return (
    <CustomModalAlternative
      {...look}
      visible={visible}
      onRequestClose={onRequestClose}
      title={title || t('RestrictionModal:informationTitle')}
      description={description || t('RestrictionModal:informationDescription')}
      onLinkPress={handleLink}
      acceptButton={{ colorTheme: 'primary' }}
    />
  )
}

const styles = StyleSheet.create({
  band: { paddingBottom: 16, borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  icon: { height: 'auto', marginBottom: 0 },
  header: { alignItems: 'center' },
})
