import { Asset } from 'expo-asset'

import { buildKeys } from '@app/config/buildKeys'

import { getFontFiles } from './fontFiles'

const LIGHT = 'local("Roboto Light"),local("Helvetica Neue Light"),local("Arial")'
const MEDIUM =
  'local("Roboto Medium"),local("Helvetica Neue Medium"),local("Arial Bold"),local("Liberation Sans Bold")'

/** What Android knows by these names, for builds that take the installed font. */
const INSTALLED = { 'sans-serif-light': LIGHT, 'sans-serif-medium': MEDIUM }

/** Tells the page where this distributor's fonts are; the browser fetches each when a text needs it. */
export const loadFonts = async (): Promise<void> => {
  const files = Object.entries(getFontFiles(buildKeys.UTILITY_NAME)).map(
    ([family, file]) => [family, `url("${Asset.fromModule(file).uri}")`] as const,
  )
  const rules = (files.length > 0 ? files : Object.entries(INSTALLED)).map(
    ([family, source]) => `@font-face{font-family:"${family}";src:${source};font-display:swap}`,
  )
  document.head.append(Object.assign(document.createElement('style'), { textContent: rules.join('') }))
}
