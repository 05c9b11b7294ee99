/*
 * Draws a box around its children with a help text and a validation message below. The same
 * `error` value decides both the border and whether there is a message.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '../QVLabel'
import { formatErrorToValidation, QVValidation } from '../QVValidation'
import { useTheme } from '../theme'

/**
 * An error of `true` only turns the border solid and red; a non-empty string also shows its text.
 * An empty string, null or false leaves the dashed border.
 */
type Props = { children: ReactNode; error?: string | boolean | null; helpText?: string }

/** The frame in which files are added and listed, and what is wrong with them. */
export function FileBox({ children, error, helpText }: Props) {
  const { Palette } = useTheme()
  return (
    <>
      <View
        style={[
          styles.box,
          error
            ? { borderColor: Palette.error['04'], borderWidth: 2 }
            : { borderColor: Palette.light['05'], borderStyle: 'dashed', borderWidth: 1 },
        ]}
      >
        {children}
      </View>
      <QVLabel colorTheme="gray">{helpText}</QVLabel>
      <QVValidation
        validationData={typeof error === 'string' && error ? formatErrorToValidation(error) : null}
      />
    </>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, width: '100%', padding: 16, borderRadius: 4 },
})
