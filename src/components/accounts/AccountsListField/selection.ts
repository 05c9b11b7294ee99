/** Which accounts of a list are chosen, and what was typed for them. */
import type { ListedAccount } from '../association/details'

export type AccountDetailsValues = { relationship?: string; alias?: string | null }

const isSame = (one: ListedAccount, clientNumber: string | number) =>
  String(one.client_number) === String(clientNumber)

export const isChosen = (chosen: readonly ListedAccount[], account: ListedAccount): boolean =>
  chosen.some((one) => isSame(one, account.client_number))

/** Takes the account out when it is chosen, else adds it. */
export const handleSelectAccount = (
  account: ListedAccount,
  chosen: readonly ListedAccount[],
): ListedAccount[] =>
  isChosen(chosen, account)
    ? chosen.filter((one) => !isSame(one, account.client_number))
    : [...chosen, account]

/** Hands `select` the chosen accounts with one of them changed; does nothing when that one isn't chosen. */
export function editSelectedAccounts(
  chosen: readonly ListedAccount[],
  clientNumber: string | number,
  select: (accounts: ListedAccount[]) => void,
  account: ListedAccount,
  { relationship, alias }: AccountDetailsValues,
): void {
  if (!chosen.some((one) => isSame(one, clientNumber))) return
  select(chosen.map((one) => (isSame(one, clientNumber) ? { ...account, relationship, alias } : one)))
}

/** The options with what was typed for the chosen ones. */
export const addInfoToSelectedAccounts = (
  chosen: readonly ListedAccount[] | '' | null | undefined,
  options: readonly ListedAccount[],
): readonly ListedAccount[] =>
  chosen
    ? options.map((option) => chosen.find((one) => isSame(one, option.client_number)) ?? option)
    : options

/** Every account on the list is chosen; false for an empty list. */
export const areAllChosen = (chosen: readonly ListedAccount[], listed: readonly ListedAccount[]): boolean =>
  listed.length > 0 && listed.every((account) => isChosen(chosen, account))
