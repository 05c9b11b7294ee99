/*
 * Displays QVStatus labels in rows. The first row is generated from VARIANTS, so a variant added
 * there appears without touching the page; the rest are hand-written cases for icons, shades, an
 * unlisted name, no content and long text.
 */
import { QVStatus } from '@kit'
import { VARIANTS } from '@kit/QVStatus'

import { Sample } from '../Sample'

export function QVStatusPage() {
  // The variant's value is its key, its prop and its text, so the values in VARIANTS must be
  // distinct for React to tell the labels apart.
  return (
    <>
      <Sample row title="Variants">
        {Object.values(VARIANTS).map((variant) => (
          <QVStatus key={variant} variant={variant}>
            {variant}
          </QVStatus>
        ))}
      </Sample>
      <Sample row title="Without icon, own icon, gray 04, unknown, empty">
        <QVStatus withoutIcon labelProps={{ weight: 'medium', variant: 'small' }}>
          Pagada
        </QVStatus>
        <QVStatus Icon="IconClock" variant="error">
          Vencida
        </QVStatus>
        <QVStatus shade="04" variant="light" withoutIcon labelProps={{ colorTheme: 'dark' }}>
          Tarifa T1
        </QVStatus>
        <QVStatus variant="unassigned">Desconocida</QVStatus>
        <QVStatus />
      </Sample>
      <Sample title="Long">
        <QVStatus variant="warning">
          Esta deuda tiene un plan de pagos en curso y no se puede pagar por acá
        </QVStatus>
      </Sample>
    </>
  )
}
