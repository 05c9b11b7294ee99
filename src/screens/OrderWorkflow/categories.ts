import type { Product } from '@app/services/productService'

type Group = { name: string; products: Product[] }
type Category = { name: string; groups: Group[] }

function groupBy(products: readonly Product[], nameOf: (product: Product) => string): Group[] {
  const groups = new Map<string, Product[]>()
  for (const product of products) {
    const name = nameOf(product)
    groups.set(name, [...(groups.get(name) ?? []), product])
  }
  return Array.from(groups, ([name, members]) => ({ name, products: members })).sort(byNumber)
}

const isWholeNumber = (name: string) => /^(0|[1-9]\d*)$/.test(name)

/** Names that are whole numbers come first, by their value. */
const byNumber = (one: Group, other: Group) =>
  isWholeNumber(one.name) && isWholeNumber(other.name)
    ? Number(one.name) - Number(other.name)
    : Number(isWholeNumber(other.name)) - Number(isWholeNumber(one.name))

/** Categories and their subcategories, each where it first occurs. Products without a subcategory have one without a name. */
export const groupProducts = (products: readonly Product[]): Category[] =>
  groupBy(products, ({ category }) => category?.long_name ?? '').map((category) => ({
    name: category.name,
    groups: groupBy(category.products, ({ subcategory }) => subcategory ?? ''),
  }))

export type Section = { top: number; height: number }

/** The last section of which something shows; at the top of the list the first one counts. */
export function findSectionInView(
  sections: ReadonlyMap<string, Section>,
  offset: number,
  room: number,
): string | undefined {
  if (offset <= 0) return undefined
  let last: [name: string, top: number] | undefined
  for (const [name, { height, top }] of sections) {
    const isInView = top < offset + room && top + height > offset
    if (isInView && (!last || top > last[1])) last = [name, top]
  }
  return last?.[0]
}
