/** Every pattern that more than one check uses. None that tests keeps a position (flag g or y), so each test starts anew. */

export const emailRegex =
  /^[^\s@<>()[\]\\,;:"]+@[A-Za-z0-9](?:[A-Za-z0-9-]*[A-Za-z0-9])?(?:\.[A-Za-z0-9-]+)*\.[A-Za-z]{2,}$/
export const urlRegex = /^(?:https?:\/\/)?(?:[A-Za-z0-9-]+\.)+[A-Za-z]{2,}(?::\d+)?(?:[/?#]\S*)?$/i

export const numericalFourDigitsRegex = /^\d{4}$/
export const numericalTenDigitsRegex = /^\d{10}$/
export const onlyDigitsRegex = /^\d*$/

export const letters = /[A-Za-zÁÉÍÓÚÜÑáéíóúüñ]/
export const lettersAndSpacesRegex = /^[A-Za-zÁÉÍÓÚÜÑáéíóúüñ ]+$/
export const atLeastOneNumberRegex = /\d/
export const atLeastOneLowerCaseRegex = /[a-záéíóúüñ]/
export const atLeastOneUpperCaseRegex = /[A-ZÁÉÍÓÚÜÑ]/
export const symbols = /[!"#$%&'()*+,\-./:;<=>?@[\\\]^_`{|}~¡¿°¬|´¨]/

/** The character groups of a strong password. */
export const passwordWithMultipleGroups = [
  atLeastOneLowerCaseRegex,
  atLeastOneUpperCaseRegex,
  atLeastOneNumberRegex,
  symbols,
]

/** "2024-03-01T12:30:00Z", with or without fractions of a second. */
export const utcDateTimeRegex = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}(?:\.\d+)?Z$/

/** The leading digits of card numbers, by brand. */
export const visaElectronRegex = /^(?:4026|417500|4405|4508|4844|4913|4917)/
export const maestroPatternsRegex = /^(?:501|5020|5038|5[6-8]|6020|6304|6390|67)/
export const hipercardPatternsRegex = /^(?:3841[046]0|606282|637(?:095|568|599|609|612))/
export const cabalRegex = /^(?:589657|600691|6042|6043|604400|627170|636908|650272)/
export const naranjaRegex = /^589562/
/** Cuts a number into groups of four. */
export const creditCardsDefaultFormat = /(\d{1,4})/g

export const REGEX = {
  emailRegex,
  urlRegex,
  numericalFourDigitsRegex,
  numericalTenDigitsRegex,
  onlyDigitsRegex,
  letters,
  lettersAndSpacesRegex,
  atLeastOneNumberRegex,
  atLeastOneLowerCaseRegex,
  atLeastOneUpperCaseRegex,
  symbols,
  passwordWithMultipleGroups,
  utcDateTimeRegex,
}

/**
 * A pattern that the backend or the configuration wrote: "/body/flags", or a body alone. Nothing when no
 * pattern can be made of it. The flags g and y are dropped: with them a pattern refuses every second value.
 */
export function safePattern(written: unknown): RegExp | undefined {
  const form =
    written instanceof RegExp
      ? { body: written.source, flags: written.flags }
      : typeof written === 'string'
        ? (/^\/(?<body>[^]+)\/(?<flags>[gimsuy]*)$/.exec(written)?.groups ?? { body: written, flags: '' })
        : undefined
  if (!form) return undefined
  try {
    return new RegExp(form.body!, form.flags!.replace(/[gy]/g, ''))
  } catch {
    return undefined
  }
}
