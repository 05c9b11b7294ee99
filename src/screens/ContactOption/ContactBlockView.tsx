import { StyleSheet, View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { AppColors } from '@app/components/theme/colors'
import { BOLD_FONT_FAMILY, MEDIUM_BOLD_FONT_FAMILY } from '@app/components/theme/fonts'
import type { ContactBlock } from '@app/config/types'
import { horizontalScale, QVLabel } from '@kit'

const ICON_SIZE = 24
const PICTURE_SIZE = 40

const markdownStyles = () => ({
  link: {
    color: AppColors.primary,
    fontFamily: MEDIUM_BOLD_FONT_FAMILY,
    textDecorationLine: 'underline' as const,
  },
  strong: { fontFamily: BOLD_FONT_FAMILY },
})

/** One piece of what the tenant tells about a channel. A kind that this version doesn't know is left out. */
export function ContactBlockView({ block }: { block: ContactBlock }) {
  switch (block.type) {
    case 'text':
      return (
        <QVLabel withMarkdown colorTheme="gray" markdownStyles={markdownStyles()}>
          {block.text}
        </QVLabel>
      )
    case 'phone':
      return (
        <View style={styles.left}>
          <QVLabel variant="subtitle2" weight="bold">
            {block.title}
          </QVLabel>
          <QVLabel selectable colorTheme="gray" variant="title3" weight="bold">
            {block.phone}
          </QVLabel>
        </View>
      )
    case 'alert':
      return (
        <View style={[styles.alert, { backgroundColor: AppColors.semanticError01 }]}>
          <QVAsset height={ICON_SIZE} name={block.Icon} width={ICON_SIZE} />
          <QVLabel style={styles.alertText} weight="bold">
            {block.text}
          </QVLabel>
        </View>
      )
    case 'table':
      return (
        <View style={styles.left}>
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
    default:
      return null
  }
}

const styles = StyleSheet.create({
  left: { alignSelf: 'stretch', alignItems: 'flex-start', gap: 4 },
  alert: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    maxWidth: 250,
    paddingHorizontal: 12,
    borderRadius: 5,
  },
  alertText: { flexShrink: 1 },
  row: { flexDirection: 'row' },
  cell: { width: horizontalScale(150) },
  images: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-evenly' },
  image: { alignItems: 'center', gap: 8 },
})
