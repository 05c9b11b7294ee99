import { QVIcon, QVMenu, SeparatorBar } from '@kit'

import { type DotsMenuOption, MenuOption } from '@app/components/MenuOption'
import { TEST_IDS } from '@app/navigation/testIds'

export type { DotsMenuOption } from '@app/components/MenuOption'

/** Three dots that open a list of actions. */
export function DotsMenu({ options }: { options: DotsMenuOption[] }) {
  return (
    <QVMenu
      options={options}
      MenuOptionComponent={MenuOption}
      ItemSeparatorComponent={SeparatorBar}
      horizontalOffset={-200}
      verticalOffset={20}
      dataTestId={TEST_IDS.navigationTopbar.dotsMenu}
    >
      <QVIcon name="IconDotsVertical" colorTheme="negative" />
    </QVMenu>
  )
}
