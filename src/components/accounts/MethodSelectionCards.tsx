import { StyleSheet, View } from 'react-native'
import { change } from 'redux-form'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { QVAsset } from '@app/components/QVAsset'
import { useAppDispatch } from '@app/store/hooks'
import type { AppDispatch } from '@app/store/types'
import { QVLabel, verticalScale } from '@kit'

export const BUTTON_SIZE = verticalScale(32)
/** Logos are names, to be read. */
const LOGO_WIDTH = 72

/** What a new choice on a step makes void on the later ones. */
export const fieldsToCleanByStep: Readonly<Record<string, readonly string[]>> = {
  step1: ['number', 'accounts'],
  step2: ['accounts'],
}

export function cleanFields(formName: string, dispatch: AppDispatch, step: number): void {
  for (const field of fieldsToCleanByStep[`step${step}`] ?? []) dispatch(change(formName, field, ''))
}

export type MethodOption = {
  id: string | number
  name: string
  label: string
  /** The name of a kit icon, or of a picture. */
  Icon?: string
}

type Props = {
  options: readonly MethodOption[]
  input: { value: unknown; onChange: (name: string) => void }
  /** The form that holds the field. */
  formName: string
  currentStep: number
  /** Each card's own id begins with it. */
  dataTestId?: string
}

/** One of a few ways to go on, as cards. */
export function MethodSelectionCards({ options, input, formName, currentStep, dataTestId = '' }: Props) {
  const dispatch = useAppDispatch()

  const choose = (name: string) => {
    input.onChange(name)
    cleanFields(formName, dispatch, currentStep)
  }

  return (
    <View accessibilityRole="radiogroup" style={styles.list}>
      {options.map(({ id, name, label, Icon }) => {
        const selected = name === input.value
        return (
          <ChoiceCard
            key={id}
            contentStyle={styles.content}
            selected={selected}
            testID={`${dataTestId}${name}`}
            onPress={() => choose(name)}
          >
            <View style={styles.picture}>
              <QVAsset
                colorTheme="accent"
                height={BUTTON_SIZE}
                name={Icon ?? 'IconCircle'}
                resizeMode="contain"
                width={Icon?.startsWith('asset-') ? LOGO_WIDTH : BUTTON_SIZE}
              />
            </View>
            <QVLabel colorTheme={selected ? 'accent' : 'dark'} variant="subtitle1" weight="semibold">
              {label}
            </QVLabel>
          </ChoiceCard>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  picture: { alignItems: 'center', width: LOGO_WIDTH },
  content: { gap: 12, minHeight: 80, paddingHorizontal: 12 },
})
