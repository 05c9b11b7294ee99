/*
 * Draws two ways into the assistant's chat: a round button with its picture, and a bar that holds
 * this button beside a placeholder text. Nothing can be typed in the bar, as its text is a label
 * inside a touchable. Button and text are siblings with an opener each from `useAssistant`, made
 * from the same two properties, so both lead to the same place and one press runs `onOpen` once.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { GradientFill } from '@app/components/GradientFill'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { RouteName } from '@app/navigation/routes'
import { QVLabel, Touchable } from '@kit'

import { useAssistant } from './useAssistant'

type ButtonProps = {
  /** Where leaving the chat leads. */
  navigateGoBack: RouteName
  /** Runs before the chat opens. */
  onOpen?: () => void
}

/** The assistant's face, as a button. */
export function PemoAIButton({ navigateGoBack, onOpen }: ButtonProps) {
  const open = useAssistant(navigateGoBack, onOpen)
  return (
    <Touchable borderless accessibilityLabel="Pemo" style={styles.button} onPress={open}>
      <View style={styles.circle}>
        <GradientFill angle={90} colors={AppColors.pemo.tone05.gradient} radius={CIRCLE / 2} />
        <Image resizeMode="contain" source={AssetRegistry.Chatbot.pemoTopbarButton} style={styles.face} />
      </View>
    </Touchable>
  )
}

/** Looks like a search field, and leads to a conversation with the assistant. */
export function PemoSearch({
  placeholder = t('Pemo:question'),
  navigateGoBack,
  onOpen,
}: ButtonProps & { placeholder?: string }) {
  const open = useAssistant(navigateGoBack, onOpen)
  const { angle, gradient } = AppColors.pemo.tone05
  return (
    <View style={styles.frame}>
      <GradientFill angle={angle} colors={gradient} radius={RADIUS} />
      <View style={[styles.card, { backgroundColor: AppColors.light01 }]}>
        <PemoAIButton navigateGoBack={navigateGoBack} onOpen={onOpen} />
        <Touchable borderless style={styles.field} onPress={open}>
          <QVLabel colorTheme="gray" shade="04" variant="subtitle2">
            {placeholder}
          </QVLabel>
        </Touchable>
      </View>
    </View>
  )
}

const RADIUS = 8
/**
 * The card inside the frame has a corner radius of 8 - 1.5 = 6.5, so that its curve runs parallel
 * to the frame's and the gradient rim keeps its width around the corners.
 */
const BORDER = 1.5
const CIRCLE = 30

/**
 * The face is 32 wide in a circle of 30, so `left: -1` centres it; from `top: 6` it reaches down
 * to 38, and the circle's `overflow` cuts off the lowest 8.
 */
const styles = StyleSheet.create({
  frame: { borderRadius: RADIUS, padding: BORDER },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 8,
    borderRadius: RADIUS - BORDER,
  },
  field: { flex: 1, justifyContent: 'center', minHeight: 48 },
  button: { width: 38, height: 38, alignItems: 'center', justifyContent: 'center' },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE / 2, overflow: 'hidden' },
  face: { position: 'absolute', top: 6, left: -1, width: 32, height: 32 },
})
