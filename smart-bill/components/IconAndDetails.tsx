/*
 * Shows one value as a row: an optional icon in a circle, the texts, and a help mark. The icon's
 * name is looked up in the assets of the surrounding context, and the value goes through Label, so
 * a missing one still fills its place with a dash.
 */
import { StyleSheet, View } from 'react-native'

import { useTheme } from '@kit'

import { type IconName, useSmartBill } from '../context'
import { Help } from './Help'
import { Label } from './Label'

const ICON_SIZE = 20

export type Detail = {
  icon?: IconName
  /**
   * Null, undefined and empty text become a dash, while 0 is shown as 0.
   */
  mainText?: string | number | null
  mainTextDescription?: string
  secondaryText: string
  tooltipMessage?: string
}

/** A value with what it is called below it. */
export function IconAndDetails({
  icon,
  mainText,
  mainTextDescription,
  secondaryText,
  tooltipMessage,
}: Detail) {
  const { assets } = useSmartBill()
  const { Palette } = useTheme()
  // Without a name, or without an asset for it, the circle is left out too.
  const Icon = icon && assets[icon]
  return (
    <View style={styles.row}>
      {Icon ? (
        <View style={[styles.icon, { backgroundColor: Palette.light['03'] }]}>
          <Icon height={ICON_SIZE} width={ICON_SIZE} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Label weight="medium">{mainText}</Label>
        {mainTextDescription ? (
          <Label colorTheme="gray" variant="small">
            {mainTextDescription}
          </Label>
        ) : null}
        <Label colorTheme="gray" variant="small">
          {secondaryText}
        </Label>
      </View>
      <Help>{tooltipMessage}</Help>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  texts: { flexGrow: 1, flexShrink: 1 },
})
