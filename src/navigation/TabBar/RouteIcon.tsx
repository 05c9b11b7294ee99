/*
 * Draws one pressable tab and tells assistive technology whether it is selected or disabled. The
 * selection comes in through props; the only state kept here is whether the tab is being pressed,
 * which a chooser function can use to pick another drawing. An icon given as a function is drawn
 * inside a coloured box, while one given as a string goes to the kit's icon by name.
 */
import { createElement, useState } from 'react'
import { Pressable, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVIcon, QVLabel } from '@kit'

import type { IconChooser } from '../routeOptions/types'
import { TEST_IDS } from '../testIds'

const ICON_SIZE = 24
/**
 * Half of this, 24, is the corner radius that turns the 48 by 48 box into a circle.
 */
const SHEET_BUTTON_SIZE = 48

type Props = {
  routeName: string
  active: boolean
  disabled: boolean
  icon?: string | IconChooser
  /**
   * Left out for the shortcuts tab, which then shows no text and is announced by the shortcuts
   * title instead.
   */
  label?: string
  shortcuts: boolean
  width: number
  onPress: () => void
}

/** One tab's button: icon, label, and a bar above the tab in front. */
export function RouteIcon({ routeName, active, disabled, icon, label, shortcuts, width, onPress }: Props) {
  const [pressed, setPressed] = useState(false)
  // The chooser returns a component, not an element, hence createElement further down. A string
  // icon leaves this undefined, so the two icon branches never both draw.
  const drawing = typeof icon === 'function' ? icon(active, pressed) : undefined
  const colorTheme = active ? 'accent' : 'gray'

  return (
    <Pressable
      testID={`${TEST_IDS.tabBar.routeIcon}.${routeName}`}
      accessibilityRole="tab"
      accessibilityLabel={label ?? t('Shortcuts:title')}
      accessibilityState={{ selected: active, disabled }}
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={{
        width,
        minHeight: 60,
        alignItems: 'center',
        justifyContent: 'center',
        gap: 2,
        opacity: disabled ? 0.4 : 1,
      }}
    >
      {active && (
        <View
          style={{
            position: 'absolute',
            top: 0,
            width: 24,
            height: 4,
            borderBottomLeftRadius: 4,
            borderBottomRightRadius: 4,
            backgroundColor: AppColors.actionAccent04,
          }}
        />
      )}
      {drawing && (
        <View
          style={{
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: active ? AppColors.actionAccent04 : AppColors.gray01,
            ...(shortcuts && {
              width: SHEET_BUTTON_SIZE,
              height: SHEET_BUTTON_SIZE,
              borderRadius: SHEET_BUTTON_SIZE / 2,
              marginBottom: 4,
              elevation: 1,
            }),
          }}
        >
          {createElement(drawing)}
        </View>
      )}
      {typeof icon === 'string' && <QVIcon name={icon} size={ICON_SIZE} colorTheme={colorTheme} />}
      {label && (
        <QVLabel
          variant="xsmall"
          weight={active ? 'medium' : 'regular'}
          colorTheme={colorTheme}
          numberOfLines={1}
        >
          {label}
        </QVLabel>
      )}
    </Pressable>
  )
}
