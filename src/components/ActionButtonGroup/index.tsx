/*
 * Draws a list of actions as rows on one surface, in the order of the array, with a bar before
 * each row except the first. The icon fill and the flat elevation are the same for the whole
 * group; what else an item holds passes straight to its button.
 */
import { Fragment } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { ActionButton, type ActionButtonProps, type ActionIcon } from '@app/components/ActionButton'
import { SeparatorBar } from '@kit'
import { Surface } from '@kit/Surface'

export type ActionButtonItem = Pick<
  ActionButtonProps,
  'background' | 'label' | 'leftIconSize' | 'rightIconColor' | 'style'
> & {
  onPress: () => void
  leftIcon?: ActionIcon
  rightIcon?: ActionIcon
  /** Appended to the group's test id. */
  testIdModifier?: string
  /**
   * Serves as the React key; without it a non-empty test id modifier does, and then the index,
   * which is not stable when the actions change order.
   */
  id?: string
}

type Props = {
  actions: readonly ActionButtonItem[]
  /**
   * Without it the rows get no test id, even if they have a modifier.
   */
  dataTestId?: string
  leftIconFill?: boolean
  withSeparatorBar?: boolean
  style?: StyleProp<ViewStyle>
}

/** One card that lists what can be done. */
export const ActionButtonGroup = ({
  actions,
  dataTestId,
  leftIconFill = false,
  withSeparatorBar = true,
  style,
}: Props) => (
  <Surface style={style}>
    {actions.map(({ id, leftIcon, rightIcon, testIdModifier = '', ...row }, index) => (
      <Fragment key={id ?? (testIdModifier || index)}>
        {withSeparatorBar && index > 0 ? <SeparatorBar /> : null}
        <ActionButton
          {...row}
          dataTestId={dataTestId && `${dataTestId}${testIdModifier}`}
          elevation={0}
          leftIconFill={leftIconFill}
          LeftIcon={leftIcon}
          RightIcon={rightIcon}
        />
      </Fragment>
    ))}
  </Surface>
)
