/*
 * Draws one block of a channel's content, choosing the layout by the block's type. Texts and
 * captions go through a markdown label with shared styles, and a phone block becomes a link that
 * dispatches a tel: address. Nothing is kept in state: what is drawn follows from the block alone.
 */
import { StyleSheet, View } from 'react-native'

import { openSite } from '@app/components/externalLink'
import { QVAsset } from '@app/components/QVAsset'
import { AppColors } from '@app/components/theme/colors'
import { BOLD_FONT_FAMILY, MEDIUM_BOLD_FONT_FAMILY } from '@app/components/theme/fonts'
import type { ContactBlock } from '@app/config/types'
import { useAppDispatch } from '@app/store/hooks'
import { horizontalScale, QVIcon, QVLabel, Touchable } from '@kit'

const ICON_SIZE = 24
const PICTURE_SIZE = 40

/**
 * A function and not a constant, so the colour is read from AppColors at each rendering instead of
 * once when the module loads.
 */
const markdownStyles = () => ({
  link: {
    color: AppColors.primary,
    fontFamily: MEDIUM_BOLD_FONT_FAMILY,
    textDecorationLine: 'underline' as const,
  },
  strong: { fontFamily: BOLD_FONT_FAMILY },
})

/** A number that a press calls. */
function Phone({ phone, title }: { phone: string; title: string }) {
  const dispatch = useAppDispatch()
  // Keeps digits and the plus sign only, since the number is written for people: '0800 555-1234'
  // becomes 'tel:08005551234'. The label still shows it as configured.
  const call = () => void dispatch(openSite(`tel:${phone.replaceAll(/[^\d+]/g, '')}`))
  return (
    <Touchable accessibilityLabel={`${title}: ${phone}`} accessibilityRole="link" onPress={call}>
      <QVLabel variant="subtitle2" weight="bold">
        {title}
      </QVLabel>
      <View style={styles.phone}>
        <QVIcon colorTheme="accent" name="IconPhone" />
        <QVLabel colorTheme="accent" variant="title3" weight="bold">
          {phone}
        </QVLabel>
      </View>
    </Touchable>
  )
}

/** One piece of what the tenant tells about a channel. A kind that this version doesn't know is left out. */
export function ContactBlockView({ block }: { block: ContactBlock }) {
  // The type narrows the block, so each case can read just the fields of its own kind. A new kind
  // needs a case here, or it draws nothing.
  switch (block.type) {
    case 'text':
      return (
        <QVLabel withMarkdown colorTheme="gray" markdownStyles={markdownStyles()}>
          {block.text}
        </QVLabel>
      )
    case 'phone':
      return <Phone {...block} />
    case 'alert':
      return (
        <View style={[styles.alert, { backgroundColor: AppColors.semanticError01 }]}>
          <QVAsset height={ICON_SIZE} name={block.Icon} width={ICON_SIZE} />
          <QVLabel style={styles.alertText} weight="bold">
            {block.text}
          </QVLabel>
        </View>
      )
    // Rows and cells have no id, so their position serves as the key. All cells share one fixed
    // width, which is what lines the columns up from row to row; a longer row simply gets wider.
    case 'table':
      return (
        <View style={styles.table}>
          {block.elements.map((cells, row) => (
            <View key={row} style={styles.row}>
              {cells.map((cell, column) => (
                <QVLabel key={column} colorTheme="gray" style={styles.cell}>
                  {cell}
                </QVLabel>
              ))}
            </View>
          ))}
        </View>
      )
    // Here the key is the id of each picture, so ids must differ within one block.
    case 'image':
      return (
        <View style={styles.images}>
          {block.images.map(({ Icon, id, text }) => (
            <View key={id} style={styles.image}>
              <QVAsset height={PICTURE_SIZE} name={Icon} width={PICTURE_SIZE} />
              <QVLabel withMarkdown colorTheme="accent" markdownStyles={markdownStyles()}>
                {text}
              </QVLabel>
            </View>
          ))}
        </View>
      )
    // Returning null lets the other blocks of the channel still be drawn.
    default:
      return null
  }
}

const styles = StyleSheet.create({
  phone: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  table: { gap: 4 },
  alert: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 5,
  },
  alertText: { flexShrink: 1 },
  row: { flexDirection: 'row' },
  cell: { width: horizontalScale(150) },
  images: { flexDirection: 'row', justifyContent: 'space-evenly' },
  image: { alignItems: 'center', gap: 8 },
})
