/*
 * Draws one backend-defined field by looking up its type in two tables, one for fields that merely
 * show something and one for inputs. Around the result it puts the distributor's comment and, for
 * inputs without a tooltip of their own, an info icon. It also reports the field's view upwards,
 * so that a form can scroll to it.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { logException } from '@app/services/logger'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { findUnknownRules } from '@forms/checks'
import { QVIcon, QVLabel, QVTooltip } from '@kit'

import { DISPLAYS } from './displays'
import type { FieldProps } from './fieldProps'
import { hasOwnTooltip, INPUTS } from './inputs'

/** What the distributor remarked on the last answer. */
const Comment = ({ children }: { children?: string }) =>
  children ? (
    <View style={styles.comment}>
      <QVIcon colorTheme="error" name="IconAlertCircle" size={14} />
      <QVLabel colorTheme="error" style={styles.remark} variant="small">
        {children}
      </QVLabel>
    </View>
  ) : null

/** One field of a form that the backend defines, with what was remarked on its last answer. */
export function ServerField(props: FieldProps) {
  const dispatch = useAppDispatch()
  // The ref callback below is a new function on each render, so React calls onPlace with null and
  // then with the view again; the receiver has to cope with repeats.
  const { field, onPlace } = props
  const Display = DISPLAYS[field.type]
  const draw = INPUTS[field.type]

  // Logged in an effect and per field object, so typing in the form doesn't repeat the entry.
  useEffect(() => {
    for (const name of findUnknownRules(field)) logException(`A form asks for an unknown rule: ${name}`)
  }, [field])

  // A type found in neither table leaves no trace on the page, not even its comment. The check has
  // to stand after the hooks.
  if (!Display && !draw) return null
  return (
    <View ref={(place) => onPlace?.(field, place)} style={[styles.field, field.styles?.container]}>
      <Comment>{field.comment}</Comment>
      {Display ? <Display field={field} /> : null}
      {draw?.({
        ...props,
        options: props.options.map((option) => ({ ...option, label: option.name })),
        // Inputs hand their problems up as text, and they appear in the snackbar instead of beside
        // the field.
        onProblem: (message) => dispatch(snackbar.displayError(message)),
      })}
      {draw && field.tooltip && !hasOwnTooltip(field) ? (
        <View style={styles.tooltip}>
          <QVTooltip content={<QVLabel>{field.tooltip}</QVLabel>}>
            <QVIcon colorTheme="gray" name="IconInfoCircle" size={20} />
          </QVTooltip>
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  comment: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  remark: { flexShrink: 1, fontStyle: 'italic' },
  // Beside the title, where text fields have theirs in the box.
  tooltip: { position: 'absolute', top: 0, right: 0 },
})
