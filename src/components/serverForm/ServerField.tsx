import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLabel } from '@kit'

import { DISPLAYS } from './displays'
import type { FieldProps } from './fieldProps'
import { INPUTS } from './inputs'

/** One field of a form that the backend defines, with what was remarked on its last answer. */
export function ServerField(props: FieldProps) {
  const dispatch = useAppDispatch()
  const { field } = props
  const Display = DISPLAYS[field.type]
  const draw = INPUTS[field.type]
  if (Display) return <Display field={field} />
  if (!draw) return null

  return (
    <View style={styles.field}>
      {field.comment || field.feedback_message ? (
        <QVLabel colorTheme="error" variant="small">
          {field.comment || field.feedback_message}
        </QVLabel>
      ) : null}
      {draw({
        ...props,
        options: props.options.map((option) => ({ ...option, label: option.name })),
        onProblem: (message) => dispatch(snackbar.displayError(message)),
      })}
    </View>
  )
}

const styles = StyleSheet.create({ field: { gap: 8 } })
