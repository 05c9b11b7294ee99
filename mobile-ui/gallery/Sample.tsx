import { useState, type ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'

import { QVLabel } from '@kit'

type Props = { title: string; row?: boolean; style?: ViewStyle; children?: ReactNode }

/** A titled group of samples; `row` sets them side by side. */
export function Sample({ title, row = false, style, children }: Props) {
  return (
    <View style={{ gap: 8 }}>
      <QVLabel colorTheme="gray" variant="xsmall" weight="medium">
        {title.toUpperCase()}
      </QVLabel>
      <View
        style={[{ gap: 12 }, row && { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' }, style]}
      >
        {children}
      </View>
    </View>
  )
}

type HoldProps<Value> = {
  initial: Value
  children: (value: Value, setValue: (value: Value) => void) => ReactNode
}

/** Keeps the value of a controlled component, as its form would. */
export function Hold<Value>({ initial, children }: HoldProps<Value>) {
  const [value, setValue] = useState(initial)
  return children(value, setValue)
}
