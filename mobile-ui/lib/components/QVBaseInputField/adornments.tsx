/*
 * Draws the small parts that stand beside the text of a field from a list of specs. Adornments
 * hands each spec to drawAdornment, which picks a component by the spec's name and gives it the
 * state of the box with the spec's own props on top. The components keep no state, so icons and
 * colours follow from the error and focus flags that come in with each render. Test ids are built
 * from the one given for the whole side.
 */
import type { ReactNode } from 'react'
import { StyleSheet, type TextStyle } from 'react-native'

import { QVBadge } from '@kit/QVBadge'
import { QVButton } from '@kit/QVButton'
import { QVIcon } from '@kit/QVIcon'
import { QVImage } from '@kit/QVImage'
import { QVLabel } from '@kit/QVLabel'
import { QVTooltip } from '@kit/QVTooltip'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import type { AdornmentName, AdornmentProps, AdornmentSpec, InputStyle } from './types'

export const ERROR_ICON = 'IconAlertCircle'
const ICON_SIZE = 20

/** An image among a tooltip's Markdown is shown in place of its text. */
export const IMAGE_REGEX = /!\[.*?\]\((.*?)\)/
const TOOLTIP_IMAGE_WIDTH = 230

/** What the box tells each of its adornments. */
type BoxProps = {
  actionStyle?: InputStyle['action']
  dataTestId?: string
  disabled: boolean
  error: boolean
  focused: boolean
  textStyle: TextStyle
}

type Drawn<Name extends AdornmentName> = AdornmentProps<Name> & BoxProps

/**
 * An error outranks focus, and each counts only if the spec asks for it. Otherwise the spec's own
 * colour stands, gray if it has none, and the shade may stay undefined.
 */
export function getIconColorProps({
  changeOnError,
  changeOnFocus,
  colorTheme = 'gray',
  error,
  focused,
  shade,
}: Pick<Drawn<'Icon'>, 'changeOnError' | 'changeOnFocus' | 'colorTheme' | 'error' | 'focused' | 'shade'>) {
  if (changeOnError && error) return { colorTheme: 'error', shade: '04' } as const
  if (changeOnFocus && focused) return { colorTheme: 'accent', shade: '04' } as const
  return { colorTheme, shade }
}

function IconAdornment(props: Drawn<'Icon'>) {
  const { changeOnError, dataTestId, error, textStyle } = props
  // On an error the alert icon takes the place of whatever the spec holds, even of nothing. A spec
  // with changeOnError and no Icon is therefore invisible until the field has an error.
  const Icon = changeOnError && error ? ERROR_ICON : props.Icon
  const testId = partTestId(dataTestId, 'iconAdornment')

  if (!Icon) return null
  if (typeof Icon === 'string') {
    return <QVIcon dataTestId={testId} name={Icon} size={ICON_SIZE} {...getIconColorProps(props)} />
  }
  // A style colour may also be a platform colour object, while the icon component takes a string
  // as its fill.
  const fill = typeof textStyle.color === 'string' ? textStyle.color : undefined
  return <Icon fill={fill} size={ICON_SIZE} testID={testId} />
}

function PrefixAdornment({ dataTestId, text }: Drawn<'Prefix'>) {
  return (
    <QVLabel
      colorTheme="gray"
      dataTestId={partTestId(dataTestId, 'prefixAdornment')}
      variant="small"
      weight="medium"
    >
      {text}
    </QVLabel>
  )
}

function SuffixAdornment({ dataTestId, text }: Drawn<'Suffix'>) {
  return (
    <QVLabel colorTheme="gray" dataTestId={partTestId(dataTestId, 'suffixAdornment')} variant="body">
      {text}
    </QVLabel>
  )
}

function ActionAdornment({ action, actionStyle, dataTestId, disabled }: Drawn<'Action'>) {
  if (!action) return null
  // The text becomes the button's child; the other props are spread last, so an action's own
  // disabled, variant or style replaces the one set here.
  const { text, ...buttonProps } = action

  return (
    <QVButton
      dataTestId={partTestId(dataTestId, 'actionAdornment')}
      disabled={disabled}
      style={{ ...actionStyle, root: { ...styles.action, ...actionStyle?.root } }}
      variant="text"
      {...buttonProps}
    >
      {text}
    </QVButton>
  )
}

function BadgeAdornment({ colorTheme, dataTestId, text }: Drawn<'Badge'>) {
  return (
    <QVBadge colorTheme={colorTheme} dataTestId={partTestId(dataTestId, 'badgeAdornment')}>
      {text}
    </QVBadge>
  )
}

function TooltipAdornment({ dataTestId, tooltip, tooltipProps }: Drawn<'Tooltip'>) {
  if (!tooltip) return null
  const testId = partTestId(dataTestId, 'tooltipAdornment')
  const contentOf = (text: string) => {
    // The first image wins and the words around it are dropped: "See ![map](https path) here"
    // shows just the picture. An empty path counts as no image, and the text is shown as it is.
    const image = IMAGE_REGEX.exec(text)?.[1]
    if (image) return <QVImage source={{ uri: image }} widthSize={TOOLTIP_IMAGE_WIDTH} />
    return (
      <QVLabel dataTestId={partTestId(testId, TEST_ID_CONSTANTS.content)} {...tooltipProps?.labelProps}>
        {text}
      </QVLabel>
    )
  }

  return (
    <QVTooltip
      content={typeof tooltip === 'string' ? contentOf(tooltip) : tooltip}
      dataTestId={testId}
      styles={{ tooltip: tooltipProps?.tooltip, arrow: tooltipProps?.arrowTouchable }}
    >
      <QVIcon
        colorTheme="gray"
        dataTestId={partTestId(testId, TEST_ID_CONSTANTS.icon)}
        name="IconInfoCircle"
        size={ICON_SIZE}
      />
    </QVTooltip>
  )
}

/**
 * The spec's props are spread after the box's, so a spec can override a state such as error for
 * itself.
 */
function drawAdornment(spec: AdornmentSpec, box: BoxProps): ReactNode {
  switch (spec.name) {
    case 'Icon':
      return <IconAdornment {...box} {...spec.props} />
    case 'Prefix':
      // An empty text draws no label, which would otherwise still take up a column gap in the row.
      // Badges skip this test, so a count of 0 is drawn.
      return spec.props.text ? <PrefixAdornment {...box} {...spec.props} /> : null
    case 'Suffix':
      return spec.props.text ? <SuffixAdornment {...box} {...spec.props} /> : null
    case 'Action':
      return <ActionAdornment {...box} {...spec.props} />
    case 'Badge':
      return <BadgeAdornment {...box} {...spec.props} />
    case 'Tooltip':
      return <TooltipAdornment {...box} {...spec.props} />
    default:
      return null
  }
}

type AdornmentsProps = BoxProps & { specs?: AdornmentSpec[] }

export function Adornments({ specs = [], ...box }: AdornmentsProps) {
  // The name serves as the key, so two specs of one kind on the same side need keys of their own.
  return specs.map((spec) => <Adornment box={box} key={spec.key ?? spec.name} spec={spec} />)
}

const Adornment = ({ box, spec }: { box: BoxProps; spec: AdornmentSpec }) => drawAdornment(spec, box)

/**
 * Used as padding and, negated, as margin, so the two cancel out in the layout: content 20 points
 * high gets an area of 40 to press and still takes up 20.
 */
const TOUCH_MARGIN = 10

const styles = StyleSheet.create({
  // Takes no room beyond its icon, and yet is as easy to hit as the box is high.
  action: {
    paddingTop: TOUCH_MARGIN,
    paddingBottom: TOUCH_MARGIN,
    paddingLeft: TOUCH_MARGIN,
    paddingRight: TOUCH_MARGIN,
    margin: -TOUCH_MARGIN,
  },
})
