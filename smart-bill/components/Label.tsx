import { QVLabel, type QVLabelProps } from '@kit'

import { DASH } from '../writing'

type Props = Omit<QVLabelProps, 'children'> & { children?: string | number | null }

/** A value of the bill. What the record lacks is a dash, and a 0 is shown. */
export const Label = ({ children, ...props }: Props) => (
  <QVLabel {...props}>
    {children === undefined || children === null || children === '' ? DASH : `${children}`}
  </QVLabel>
)
