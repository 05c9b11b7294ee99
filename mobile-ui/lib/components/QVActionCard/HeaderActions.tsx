/*
 * Splits the header's actions into one that stands alone and a remainder offered through a button
 * group or a menu. `processActions` makes the split and gives each remaining action a callable
 * `action`, which the group's press handler runs. The selected id lives in this component's state
 * and matters only to the group.
 */
import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVButton } from '../QVButton'
import { QVButtonGroup } from '../QVButtonGroup'
import { isQVIcon, QVIcon } from '../QVIcon'
import { QVMenu } from '../QVMenu'
import { HEADER_ACTIONS_VARIANTS } from './constants'
import { placeSelf } from './placements'
import type { HeaderAction, HeaderActionsProps } from './types'

/** The first primary action stands alone; the others can be run from a group or a menu. */
export function processActions(actions: readonly HeaderAction[]) {
  // The filter below compares by identity, so later actions flagged as primary are not lost. With
  // flags [no, yes, yes], the second action stands alone and the first and third become secondary.
  // The `action` wrapper makes running one without `onPress` a harmless no-op.
  const primary = actions.find(({ isPrimary }) => isPrimary)
  return {
    primaryActions: primary ? [primary] : [],
    secondaryActions: actions
      .filter((action) => action !== primary)
      .map((action) => ({ ...action, action: () => action.onPress?.() })),
  }
}

/**
 * The underscored names take `id`, `isPrimary`, `label` and `selectedDefault` out of the rest
 * object, so they aren't spread onto the button.
 */
function PrimaryAction({
  id: _id,
  isPrimary: _flag,
  label: _label,
  selectedDefault: _selected,
  ...action
}: HeaderAction) {
  if (action.onPress) return <QVButton size="medium" variant="text" {...action} />

  // Without a handler there is nothing to press, so a bare icon is drawn and `disabled` only dims
  // it to half opacity.
  const { Icon, colorTheme, disabled, style, dataTestId } = action
  return (
    <QVIcon
      name={isQVIcon(Icon) ? Icon : undefined}
      colorTheme={colorTheme ?? undefined}
      style={[styles.icon, disabled && styles.disabled, style]}
      dataTestId={dataTestId}
    />
  )
}

type Props = { headerActions: readonly HeaderAction[]; headerActionsProps?: HeaderActionsProps }

export const HeaderActions = memo(function HeaderActions({ headerActions, headerActionsProps = {} }: Props) {
  const { variant, alignment, buttonGroupProps } = headerActionsProps
  // The initializer runs on mount only: a later change of `selectedDefault` in the props doesn't
  // move the selection. While nothing is selected, the group below marks the first secondary
  // action.
  const [selected, setSelected] = useState(
    () => headerActions.find(({ selectedDefault }) => selectedDefault)?.id,
  )
  const { primaryActions, secondaryActions } = processActions(headerActions)

  // Any variant other than 'buttonGroup', including none, leads to the menu. The element is built
  // in either case but drawn only when secondary actions exist.
  const secondary =
    variant === HEADER_ACTIONS_VARIANTS.BUTTON_GROUP ? (
      <QVButtonGroup
        actions={secondaryActions.map(({ Icon, id, action }) => ({
          Icon,
          id,
          // Marks the pressed action as selected, then runs it; the selection doesn't wait for the
          // action's outcome.
          onPress: () => {
            setSelected(id)
            action()
          },
        }))}
        colorTheme={buttonGroupProps?.colorTheme ?? 'secondary'}
        selected={selected ?? secondaryActions[0]?.id}
        shape={buttonGroupProps?.shape}
      />
    ) : (
      <QVMenu accessibilityLabel="Más opciones" horizontalOffset={-80} options={secondaryActions}>
        <QVIcon name="IconDots" />
      </QVMenu>
    )

  return (
    <View style={[styles.container, { alignSelf: placeSelf(alignment) }]}>
      {primaryActions.map((action) => (
        <PrimaryAction key={action.id} {...action} />
      ))}
      {secondaryActions.length > 0 ? secondary : null}
    </View>
  )
})

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { padding: 8 },
  disabled: { opacity: 0.5 },
})
