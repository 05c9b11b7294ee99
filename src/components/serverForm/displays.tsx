/** Fields that show something and ask for nothing. */
import { StackActions, useNavigation } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'

import { openUrl } from '@app/components/links/safety'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { FormField } from '@app/services/formTypes'
import { getRoute } from '@app/store/shortcuts/destinations'
import { isPlainRecord } from '@common/merge'
import { ImageLabel, QVButton, QVDataCategory, QVLabel, QVStatusMessage } from '@kit'

type Props = { field: FormField }

/** Texts here stand without padding of their own, so there is none to leave out. */
function LabelField({ field: { labelProps, title } }: Props) {
  // Taken out of the props so that it isn't passed on to QVLabel with the rest.
  const { ignorePadding: _padding, ...look } = labelProps ?? {}
  return (
    <QVLabel withMarkdown onLinkPress={openUrl} {...look}>
      {title}
    </QVLabel>
  )
}

/** Text and address may hold whatever would end a link in a marked-up text. */
const UrlField = ({ field: { description, title } }: Props) =>
  title && description ? (
    <QVLabel
      accessibilityRole="link"
      colorTheme="accent"
      style={styles.link}
      onPress={() => openUrl(description.trim().replace(/\s/g, '%20'))}
    >
      {title}
    </QVLabel>
  ) : null

/**
 * Both parts are optional, because the backend's default value is used as it comes.
 */
type Table = { data?: Record<string, unknown>[]; columns?: { key: string; name: string }[] }

/**
 * Checks for the `data` key alone; the columns and the shape of the rows remain unchecked.
 */
const isTable = (value: unknown): value is Table =>
  typeof value === 'object' && value !== null && 'data' in value

/** A form that begins with a table has nothing to show without its rows. */
export const hasNoRows = (field?: FormField): boolean =>
  isTable(field?.default_value) && field.default_value.data?.length === 0

/** Each row as a card: a table of several columns has no room on a phone. */
function TableField({ field }: Props) {
  // A default value that is no table gives two empty lists and so draws nothing. Cells are looked
  // up by column key, with '-' where a row has no value.
  const { columns = [], data = [] } = isTable(field.default_value) ? field.default_value : {}
  return (
    <View style={styles.rows}>
      {data.map((row, index) => (
        <QVDataCategory
          area
          key={index}
          elements={columns.map(({ key, name }) => ({
            key,
            title: name,
            Data: String(row[key] ?? '-'),
            paddingVertical: 'small',
          }))}
        />
      ))}
    </View>
  )
}

/** Leads to another form, to which the way back doesn't return. */
function FormLink({ field: { configuration, description, title } }: Props) {
  const navigation = useNavigation()
  // Replaces the present screen on the stack, so going back leads to what came before this form.
  // The field's description carries the code of the form to open.
  const open = () =>
    navigation.dispatch(
      StackActions.replace(ROUTES.UserForm, { formCode: description, name: configuration?.form_name }),
    )
  return (
    <View style={styles.rows}>
      {title ? <QVLabel withMarkdown>{title}</QVLabel> : null}
      <QVButton colorTheme="primary" size="large" onPress={open}>
        {t('Forms:goToProcedure')}
      </QVButton>
    </View>
  )
}

/**
 * An empty image_url gives way to the description, which then has to hold the image source.
 */
const ImageField = ({ field: { configuration, description, image_url, title } }: Props) => (
  <ImageLabel
    imageSource={image_url || description}
    resizeMode={configuration?.resize_mode}
    title={configuration?.ignore_title ? undefined : title}
  />
)

/**
 * A type that isn't listed here simply has no icon, as the lookup yields undefined.
 */
const STATUS_ICONS: Readonly<Record<string, string | undefined>> = {
  success: 'IconCheck',
  error: 'IconX',
  info: 'IconInfoCircle',
}

/**
 * Backend values of any type come in; whatever isn't text counts as absent.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** How something stands, and where to go on from there. */
function StatusField({ field }: Props) {
  // The default value, when it is a text with content, takes the place of the description and is
  // drawn dark.
  const { configuration, default_value, description, properties = {}, title } = field
  // The result is spread into the message, so anything but a record becomes {}. Secondary settings
  // come after the primary ones and win where both name the same prop; the props written after the
  // two spreads win over both.
  const settingsOf = (kind: 'primary' | 'secondary') => {
    const settings = properties[`${kind}_destination_props`]
    return isPlainRecord(settings) ? settings : {}
  }
  // For 'primary' this reads primary_destination and the destinationParams inside
  // primary_destination_props. A destination without a route gives no handler, so the message gets
  // undefined as its action.
  const leadTo = (kind: 'primary' | 'secondary') => {
    const route = getRoute(textOf(properties[`${kind}_destination`]))
    const { destinationParams: params } = settingsOf(kind)
    return route && (() => navigationRef.navigate(route, isPlainRecord(params) ? params : undefined))
  }
  // Sets colour, icon and header together: without a type there is no header and no icon.
  const look = configuration?.type

  return (
    <QVStatusMessage
      colorTheme={look}
      description={textOf(default_value) || description}
      descriptionProps={default_value ? { colorTheme: 'dark' } : undefined}
      icon={STATUS_ICONS[look ?? '']}
      {...settingsOf('primary')}
      {...settingsOf('secondary')}
      primaryAction={leadTo('primary')}
      secondaryAction={leadTo('secondary')}
      showBanner={false}
      showHeader={Boolean(look)}
      title={configuration?.ignore_title ? undefined : title}
    />
  )
}

/**
 * The keys also decide how a filed form treats a type: those listed follow visibility and need no
 * answer. A type that were listed among the inputs too would be drawn twice by ServerField, first
 * as display and then as input.
 */
export const DISPLAYS: Readonly<Record<string, ComponentType<Props> | undefined>> = {
  'Fields::Label': LabelField,
  'Fields::Url': UrlField,
  'Fields::ViewTable': TableField,
  'Fields::FormLink': FormLink,
  'Fields::ImageLabel': ImageField,
  'Fields::StatusLabel': StatusField,
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  rows: { gap: 12 },
})
