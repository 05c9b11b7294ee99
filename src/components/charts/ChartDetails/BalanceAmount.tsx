/*
 * Stacks an optional title, an amount, an optional date range and an optional info icon with a
 * tooltip, all centred. Each optional part depends on its own prop and leaves no gap when that is
 * missing or empty.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVIcon, QVLabel, QVTooltip, WINDOW_WIDTH } from '@kit'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'

import { writeRange } from './range'

type Props = {
  amount?: number
  title?: string
  firstDay?: string
  /**
   * Has no effect without `firstDay`, which decides whether a range is written.
   */
  lastDay?: string
  /**
   * The icon appears just when there is content for it to show.
   */
  tooltip?: { content?: string }
  /**
   * Spread after the defaults, so it can replace the variant, weight or colour; `children` can't
   * be replaced this way, as the amount is written between the tags.
   */
  NumberWithSuperIndexProps?: Partial<ComponentProps<typeof NumberWithSuperIndex>>
  dataTestId?: string
}

const ICON_SIZE = 24

/** An amount with what it stands for, as in the middle of a ring chart. */
export function BalanceAmount({
  amount,
  title,
  firstDay,
  lastDay,
  tooltip,
  NumberWithSuperIndexProps,
  dataTestId,
}: Props) {
  // The title's test id is derived from the amount's, and stays unset when there is none.
  return (
    <View style={styles.container}>
      {title ? (
        <QVLabel colorTheme="gray" shade="05" dataTestId={dataTestId && `${dataTestId}.title`}>
          {title}
        </QVLabel>
      ) : null}
      <NumberWithSuperIndex
        colorTheme="neutral"
        dataTestId={dataTestId}
        decimalProps={{ variant: 'subtitle1' }}
        showNegativeBalance
        variant="title1"
        weight="bold"
        {...NumberWithSuperIndexProps}
      >
        {amount}
      </NumberWithSuperIndex>
      {firstDay ? (
        <QVLabel colorTheme="neutral" variant="subtitle2" weight="bold">
          {writeRange(firstDay, lastDay)}
        </QVLabel>
      ) : null}
      {tooltip?.content ? (
        <QVTooltip
          content={
            <QVLabel colorTheme="light" variant="small" weight="medium">
              {tooltip.content}
            </QVLabel>
          }
          styles={{ tooltip: [styles.tooltip, { backgroundColor: AppColors.dark05 }] }}
        >
          <QVIcon colorTheme="gray" name="IconInfoCircle" size={ICON_SIZE} />
        </QVTooltip>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  tooltip: { maxWidth: WINDOW_WIDTH / 2 },
})
