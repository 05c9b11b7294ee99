import { t } from '@app/i18n'
import { writeName } from '@common/text'

type Named = { username?: string | null; first_name?: string | null; last_name?: string | null }

const wordsOf = (name?: string | null) => (name ?? '').split(/\s+/).filter(Boolean).slice(0, 4)

/** The name to greet a user by: the alias, else the first words of the name. */
export function greetingNames(user: Named | null | undefined): { alias: string; words: string[] } {
  const firstNames = wordsOf(user?.first_name)
  return {
    alias: user?.username?.trim() ?? '',
    words: firstNames.length > 0 ? firstNames : wordsOf(user?.last_name),
  }
}

/** "Hola, Lucía". The text has no place for an alias of its own, so the alias stands where the name would. */
export function greeting(user: Named | null | undefined): string {
  const { alias, words } = greetingNames(user)
  if (!alias && words.length === 0) return t('Drawer:simpleHello')
  const [first, second, third, fourth] = alias ? [alias] : words
  return t('Drawer:hello', {
    last_name: writeName(first),
    first_name: second ? writeName(second) : '',
    otherName: third ? `\n${writeName(third)}` : '',
    anotherName: fourth ? writeName(fourth) : '',
  }).trim()
}
