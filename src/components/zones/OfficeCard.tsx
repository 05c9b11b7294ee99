/*
 * Shows one office as a card with its picture, texts and phone, followed by buttons for its page
 * and its place on the map where the record has them. The address line and the notes are first put
 * into readable form by the helpers in offices. Both buttons send their opening through one
 * wrapper that turns a rejected promise into an error snackbar, while an SVG that fails to load is
 * passed over in silence.
 */
import { Image, StyleSheet, View } from 'react-native'
import { SvgUri } from 'react-native-svg'

import { displayMap } from '@app/components/displayMap'
import { validateAndSanitizeUrl } from '@app/components/links/safety'
import { t, type TextKey } from '@app/i18n'
import type { Office } from '@app/services/officesService'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVIcon, QVLabel, SeparatorBar, Surface, Touchable } from '@kit'
import { openAddress } from '@platform/links'

import { getAddressLine, informationParser, isPngImageFormat } from './offices'

/**
 * Shared by both kinds of picture, so that a PNG and an SVG take up the same height.
 */
const PICTURE_HEIGHT = 100

/** A card without its picture is still complete. */
const ignoreFailure = () => {}

/**
 * The address alone decides: ".png" anywhere in it, in upper or lower case, leads to Image, so
 * "logo.PNG?v=2" does too. Anything else is read as SVG.
 */
const Picture = ({ address }: { address: string }) =>
  isPngImageFormat(address) ? (
    <Image resizeMode="contain" source={{ uri: address }} style={styles.picture} />
  ) : (
    <SvgUri height={PICTURE_HEIGHT} uri={address} width="100%" onError={ignoreFailure} />
  )

const ActionButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <>
    <SeparatorBar />
    <Touchable style={styles.action} onPress={onPress}>
      <QVLabel colorTheme="neutral" weight="medium">
        {label}
      </QVLabel>
      <QVIcon colorTheme="neutral" name="IconChevronRight" size={20} />
    </Touchable>
  </>
)

/**
 * Being async, this turns the throw below into a rejection, so a refused address reaches the same
 * catch as an opening that fails.
 */
async function openPage(link: string): Promise<void> {
  const { isValid, sanitizedUrl } = validateAndSanitizeUrl(link)
  if (!isValid) throw new Error('Not an address that can be opened')
  // Opens the sanitized form, not the link as the record holds it.
  await openAddress(sanitizedUrl)
}

/** One commercial office or place to pay. */
export function OfficeCard({ office }: { office: Office }) {
  const dispatch = useAppDispatch()
  const { image, information, latitude, link, longitude, name, phone } = office
  // Takes an opening that is already under way. The press handlers don't wait for it, so its
  // failure has to be caught here or it would go unhandled.
  const orTell = (opening: Promise<void>, failure: TextKey) =>
    void opening.catch(() => dispatch(snackbar.displayError(t(failure))))

  return (
    <Surface elevation={3} style={styles.card}>
      <View style={styles.content}>
        {image ? <Picture address={image} /> : null}
        <QVLabel shade="04" variant="subtitle1" weight="medium">
          {name}
        </QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {getAddressLine(office)}
        </QVLabel>
        {information ? (
          <QVLabel withMarkdown colorTheme="gray" variant="small">
            {informationParser(information)}
          </QVLabel>
        ) : null}
        <QVLabel colorTheme="gray" variant="small">
          {phone}
        </QVLabel>
      </View>
      {link ? (
        <ActionButton
          label={t('Zones:officeMoreInfo')}
          onPress={() => orTell(openPage(link), 'Zones:cannotOpenLinkError')}
        />
      ) : null}
      {latitude || longitude ? (
        <ActionButton
          label={t('Zones:officeLocation')}
          onPress={() => orTell(displayMap(latitude, longitude), 'Zones:cannotOpenMapError')}
        />
      ) : null}
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  content: { gap: 6, padding: 16 },
  picture: { width: '100%', height: PICTURE_HEIGHT },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
})
