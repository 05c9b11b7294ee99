import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVButton, QVLabel } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { markdownStyles } from '@app/components/auth/PrivacyText'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { UtilityConfiguration } from '@app/config'
import { translate } from '@app/i18n'
import { selectIsAuthBusy } from '@app/store/auth/selectors'
import { useAppSelector } from '@app/store/hooks'

type Props = {
  /** Which texts head the view: those of this namespace, and of the step where a view has several. */
  texts?: { view: string; step?: string }
  location: string
  button: string
  /** The form that the button sends. */
  form?: string
  /** What the button does where there is no form. */
  onPress?: () => void
  children?: ReactNode
}

function ExternalLinks() {
  return (
    <View style={styles.links}>
      {UtilityConfiguration.auth.externalLinks.map(({ text, url }, index) => (
        <QVLabel
          dataTestId={`authInfoSection.externalLink.${index}`}
          key={text}
          markdownStyles={markdownStyles}
          variant="small"
          withMarkdown
        >
          {`[${text}](${url})`}
        </QVLabel>
      ))}
    </View>
  )
}

/** The frame of the unified flow's views: what they are for, their fields, and one button. */
export function AuthLayout({ texts, location, button, form, onPress, children }: Props) {
  const isBusy = useAppSelector(selectIsAuthBusy)
  const text = (kind: string) =>
    texts && translate(`${texts.view}:newFlow${texts.step ?? ''}${kind}`, { defaultValue: '' })
  const shared = { loading: isBusy, dataTestId: `${location}.authLayout.submitButton` }

  return (
    <AuthFrame
      footer={
        form ? (
          <SubmitButton {...shared} form={form} label={button} />
        ) : (
          <QVButton {...shared} colorTheme="primary" onPress={onPress} size="large">
            {button}
          </QVButton>
        )
      }
      subtitle={text('Subtitle')}
      tagline={text('Tagline')}
      title={text('Title')}
    >
      {children}
      <ExternalLinks />
    </AuthFrame>
  )
}

const styles = StyleSheet.create({ links: { gap: 8 } })
