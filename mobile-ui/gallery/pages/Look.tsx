/*
 * Shows components, palette, fonts and named colours under the theme of one type of user, with a
 * button that switches to the other. The theme made by applyUserBundle is kept in state and
 * reaches the components through a ThemeProvider of this page's own, inside the gallery's. The
 * palette grid reads the same theme directly, while the swatches at the end are read from
 * AppColors.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UTILITIES, UTILITY_FONT_FAMILIES } from '@app/components/theme/fonts'
import { USER_CONFIGURATIONS } from '@app/components/theme/userTypes'
import { applyUserBundle } from '@app/setup/userBundle'
import { isPlainRecord } from '@common/merge'
import { COLOR_SHADES, COLOR_THEMES, QVButton, QVIcon, QVLabel, ThemeProvider } from '@kit'
import { QVProgressBar } from '@kit/QVProgressBar'
import { QVStatus } from '@kit/QVStatus'

import { Sample } from '../Sample'

/**
 * Follows the keys of USER_CONFIGURATIONS, so removing 'default' or 'premium' there shows up here
 * as a type error.
 */
type UserType = keyof typeof USER_CONFIGURATIONS

/**
 * Flattens nested colours into pairs of dotted path and colour: { gray: { light: '#EEEEEE' } }
 * gives [['gray.light', '#EEEEEE']]. The path is empty at the top, so the first key gets no dot
 * before it.
 */
const colorsOf = (node: unknown, path = ''): [string, string][] => {
  // An empty text yields no swatch, and neither does anything that is not a text or a plain
  // record.
  if (typeof node === 'string') return node ? [[path, node]] : []
  return isPlainRecord(node)
    ? Object.entries(node).flatMap(([key, held]) => colorsOf(held, path ? `${path}.${key}` : key))
    : []
}

/**
 * The border is black at about a tenth of full opacity, so that a white swatch still has an edge
 * on the white page.
 */
function Swatch({ name, color }: { name: string; color: string }) {
  return (
    <View style={{ width: 104, gap: 2 }}>
      <View
        style={{
          height: 32,
          borderRadius: 6,
          borderWidth: 1,
          borderColor: '#0000001A',
          backgroundColor: color,
        }}
      />
      <QVLabel variant="xsmall">{name}</QVLabel>
      <QVLabel colorTheme="gray" variant="xsmall">
        {color}
      </QVLabel>
    </View>
  )
}

/** The distributor's colours and fonts, and how the components follow when the user's type changes. */
export function LookPage() {
  const [type, setType] = useState<UserType>('default')
  // Passed as a function, so the bundle is applied on the first render only and not on each one.
  const [theme, setTheme] = useState(() => applyUserBundle(USER_CONFIGURATIONS.default))
  // The type that the next press switches to.
  const other: UserType = type === 'default' ? 'premium' : 'default'

  // In the palette, the negative row gets a grey ground instead of the page's white. A theme
  // without a Palette would leave the cells without colour.
  return (
    <ThemeProvider theme={theme}>
      <QVButton
        colorTheme="primary"
        onPress={() => {
          // Type and theme are separate states and must change together, or the button would name
          // one user while the components show another. Both calls use the same other, fixed by
          // this render, and React handles them in one update.
          setType(other)
          setTheme(applyUserBundle(USER_CONFIGURATIONS[other]))
        }}
      >
        {`Look of a ${type} user; change it`}
      </QVButton>
      <Sample row title="Components">
        <QVButton colorTheme="secondary">Continuar</QVButton>
        <QVButton colorTheme="primary" variant="outlined">
          Volver
        </QVButton>
        <QVIcon area colorTheme="accent" name="IconBolt" size={28} />
        <QVStatus variant="success">Pagada</QVStatus>
        <View style={{ width: 180 }}>
          <QVProgressBar value={0.6} />
        </View>
      </Sample>
      <Sample title="Palette">
        {Object.values(COLOR_THEMES).map((colorTheme) => (
          <View
            key={colorTheme}
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              gap: 6,
              backgroundColor: colorTheme === COLOR_THEMES.negative ? AppColors.lighterGray : undefined,
            }}
          >
            <QVLabel style={{ width: 90 }} variant="small">
              {colorTheme}
            </QVLabel>
            {Object.values(COLOR_SHADES).map((shade) => (
              <View
                key={shade}
                style={{
                  width: 48,
                  height: 28,
                  borderRadius: 4,
                  backgroundColor: theme.Palette?.[colorTheme][shade],
                }}
              />
            ))}
          </View>
        ))}
      </Sample>
      <Sample title="Fonts">
        {(['light', 'regular', 'medium', 'semibold', 'bold'] as const).map((weight) => (
          <QVLabel key={weight} weight={weight}>
            {`${UTILITY_FONT_FAMILIES[UTILITIES.KALVEX][weight]}: tu energía, $ 1.234,56`}
          </QVLabel>
        ))}
      </Sample>
      <Sample row style={{ alignItems: 'flex-start' }} title="Colours by name">
        {colorsOf(AppColors).map(([name, color]) => (
          <Swatch key={name} color={color} name={name} />
        ))}
      </Sample>
    </ThemeProvider>
  )
}
