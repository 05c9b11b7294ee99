/** How the days look, in the calendar and in its legend. */
export const DAY_STYLES = {
  disabledDay: { background: 'light03', text: { colorTheme: 'gray', shade: '02' } },
  availableDay: { background: 'white', text: { colorTheme: 'dark', weight: 'bold' } },
  selectedDay: { background: 'actionAccent04', text: { colorTheme: 'light', weight: 'bold' } },
} as const
