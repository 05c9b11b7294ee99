type Searchable = { client_number?: string | number; alias?: string | null; address?: string | null }

/** The accounts whose number, alias or address holds the text, whatever its capitals. */
export function filterAccountsBySearchString<Item extends Searchable>(
  accounts: readonly Item[],
  text: string,
): Item[] {
  const wanted = text.toUpperCase()
  return accounts.filter(({ client_number, alias, address }) =>
    [client_number, alias, address].some(
      (value) =>
        value !== undefined && value !== null && value !== '' && String(value).toUpperCase().includes(wanted),
    ),
  )
}
