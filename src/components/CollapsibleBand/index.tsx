/*
 * Draws a coloured band with one row in sight and the others behind a button that opens and closes
 * them. One state drives the body, the button's chevron and its text, so they change together. The
 * row in sight and the hidden ones are drawn by the same `Row`, and so look alike.
 */
import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVButton, QVIcon, QVLabel, useTogglableState } from '@kit'
import { Collapsible } from '@kit/Collapsible'

export type CollapsibleRow = {
  Icon?: string
  /**
   * Also the key among `rows`, so two of them must not share a title.
   */
  title: string
  subtitle?: string
  /** Drawn in place of the subtitle. */
  Component?: ComponentType
}

/**
 * `first` stands apart from `rows`; listing it there too would show it twice once the band is
 * open.
 */
type Props = { first: CollapsibleRow; rows: readonly CollapsibleRow[]; style?: StyleProp<ViewStyle> }

/** What a screen is about, below its header: the first thing to know, and the others on request. */
export function CollapsibleBand({ first, rows, style }: Props) {
  // `true` is closed, so the band starts with only its first row.
  const [collapsed, toggle] = useTogglableState(true)
  return (
    <View style={[styles.band, { backgroundColor: AppColors.actionNeutral05 }, style]}>
      <Row {...first} />
      <Collapsible collapsed={collapsed}>
        <View style={styles.rows}>
          {rows.map((row) => (
            <Row key={row.title} {...row} />
          ))}
        </View>
      </Collapsible>
      <View style={styles.toggle}>
        <QVButton
          variant="text"
          colorTheme="negative"
          Icon={collapsed ? 'IconChevronDown' : 'IconChevronUp'}
          iconPlacement="right"
          onPress={toggle}
        >
          {t(collapsed ? 'AccountCollapsibleHeader:seeMore' : 'AccountCollapsibleHeader:seeLess')}
        </QVButton>
      </View>
    </View>
  )
}

/**
 * `Component` gets no props and has to find its data by itself. When it is given, a `subtitle`
 * beside it isn't drawn.
 */
function Row({ Icon, title, subtitle, Component }: CollapsibleRow) {
  return (
    <View style={styles.row}>
      {Icon ? <QVIcon name={Icon} colorTheme="light" shade="01" /> : null}
      <View style={styles.texts}>
        <QVLabel variant="small" colorTheme="light" shade="01">
          {title}
        </QVLabel>
        {Component ? (
          <Component />
        ) : (
          <QVLabel colorTheme="light" shade="01" weight="medium">
            {subtitle}
          </QVLabel>
        )}
      </View>
    </View>
  )
}

/**
 * `texts` takes the width left beside the icon, so long ones wrap; `flex-start` keeps a
 * `Component` from being stretched across it.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingTop: 16 },
  rows: { gap: 12, paddingTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, alignItems: 'flex-start' },
  toggle: { alignItems: 'flex-end' },
})
