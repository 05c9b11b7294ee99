/*
 * Shows every colour theme as three badges: a number, its own name and an empty one.
 */
import { COLOR_THEMES, QVBadge } from '@kit'

import { Sample } from '../Sample'

export function QVBadgePage() {
  // The suffixes `7` and `.` keep the three keys of a theme distinct within the flattened array.
  return (
    <>
      <Sample row style={{ backgroundColor: '#FFFFFF' }} title="Count, word and dot">
        {Object.keys(COLOR_THEMES).flatMap((colorTheme) => [
          <QVBadge key={`${colorTheme}7`} colorTheme={colorTheme}>
            {7}
          </QVBadge>,
          <QVBadge key={colorTheme} colorTheme={colorTheme}>
            {colorTheme}
          </QVBadge>,
          <QVBadge key={`${colorTheme}.`} colorTheme={colorTheme} />,
        ])}
      </Sample>
    </>
  )
}
