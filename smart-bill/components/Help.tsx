import { QVIcon, QVLabel, QVTooltip } from '@kit'

/** A question mark that explains what stands before it; nothing without an explanation. */
export const Help = ({ children }: { children?: string }) =>
  children ? (
    <QVTooltip content={<QVLabel variant="small">{children}</QVLabel>} position="top">
      <QVIcon colorTheme="gray" name="IconHelpCircle" size={20} />
    </QVTooltip>
  ) : null
