/*
 * Lays out the top row of a card from left to right: side adornment, titles, a second side
 * adornment, status chip, a small label and the header's actions. The adornment is offered to
 * three slots and `renderAdornment` draws it only in the one it names. A status word is turned
 * into a background colour by `statusPropsMapper`, and the caller's own settings are then laid
 * over that result.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'
import { HeaderActions } from './HeaderActions'
import { placeSelf } from './placements'
import { renderAdornment } from './renderAdornment'
import { statusPropsMapper } from './status'
import type { HeaderProps, StatusProps } from './types'

/**
 * A coloured chip around one label. The defaults apply whenever a prop arrives as undefined, so a
 * missing `statusAlignment` ends up as 'start', which `placeSelf` turns into 'flex-start'.
 */
function Status({
  value,
  backgroundColor,
  alignment = 'start',
  colorTheme = 'dark',
  variant = 'small',
  weight = 'medium',
}: StatusProps) {
  return (
    <View style={[own.status, { alignSelf: placeSelf(alignment), backgroundColor }]}>
      <QVLabel colorTheme={colorTheme} variant={variant} weight={weight}>
        {value}
      </QVLabel>
    </View>
  )
}

/** The upper row of the card: adornment, titles, status and actions. */
export const Header = memo(function Header({
  title,
  titleProps,
  description,
  descriptionProps,
  adornment,
  status,
  statusLabel,
  statusAlignment,
  statusProps,
  headerActionLabel,
  headerActionLabelProps,
  headerActions = [],
  headerActionsProps,
  size = 'small',
  classNames,
  dataTestId,
}: HeaderProps) {
  const theme = useTheme()
  const styles = mergeMultipleStyles(own, classNames)

  // Only the exact size 'medium' gets the 24 padding; other strings get 16. For the chip, the
  // spread order matters: `statusProps` comes last and so can replace the mapped colour, the
  // alignment and even the text. An empty `statusLabel` falls back to the raw status word.
  return (
    <View style={[size === 'medium' ? styles.medium : styles.small, styles.header]}>
      {renderAdornment(adornment, 'left')}
      <View style={styles.headerTitles}>
        {renderAdornment(adornment, 'top')}
        <View style={styles.titleAndDescription}>
          <QVLabel
            variant="title3"
            weight="medium"
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
            {...titleProps}
          >
            {title}
          </QVLabel>
          <QVLabel colorTheme="gray" {...descriptionProps}>
            {description}
          </QVLabel>
        </View>
      </View>
      {renderAdornment(adornment, 'right')}
      {status ? (
        <Status
          {...statusPropsMapper(status, theme)}
          alignment={statusAlignment}
          value={statusLabel || status}
          {...statusProps}
        />
      ) : null}
      <QVLabel variant="xsmall" {...headerActionLabelProps}>
        {headerActionLabel}
      </QVLabel>
      {headerActions.length > 0 ? (
        <HeaderActions headerActions={headerActions} headerActionsProps={headerActionsProps} />
      ) : null}
    </View>
  )
})

const own = StyleSheet.create({
  small: { padding: 16 },
  medium: { padding: 24 },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  headerTitles: { flex: 1, gap: 16 },
  titleAndDescription: { gap: 8 },
  status: { borderRadius: 4, paddingHorizontal: 8, paddingVertical: 4 },
})
