/*
 * Puts the kit's menu behind a three-dot icon, with the app's own option row and a separator
 * between the entries.
 */
import { QVIcon, QVMenu, SeparatorBar } from '@kit'

import { type DotsMenuOption, MenuOption } from '@app/components/MenuOption'
import { TEST_IDS } from '@app/navigation/testIds'

export type { DotsMenuOption } from '@app/components/MenuOption'

type Props = {
  /**
   * Handed to the menu as they are; the type is exported again above, so callers can build the
   * list without importing `MenuOption`.
   */
  options: DotsMenuOption[]
  /** Of the dots; headers are dark. */
  colorTheme?: string
}

/** Three dots that open a list of actions. */
export function DotsMenu({ options, colorTheme = 'negative' }: Props) {
  return (
    <QVMenu
      options={options}
      MenuOptionComponent={MenuOption}
      ItemSeparatorComponent={SeparatorBar}
      horizontalOffset={-200}
      verticalOffset={20}
      dataTestId={TEST_IDS.navigationTopbar.dotsMenu}
    >
      <QVIcon name="IconDotsVertical" colorTheme={colorTheme} />
    </QVMenu>
  )
}
