import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { toSkuUrlId } from './sku'

type Target = { id?: string | null; sku?: { id?: string | null } | null } | null | undefined

const unitOf = (item: Target) => ({ skuId: toSkuUrlId(item?.sku?.id ?? '') })

/** The page of an item that the user holds, or the other user `userId`; narrowed to the item's `sku`. */
export function ownedItemPath(item: Target, userId?: string | null) {
  const itemId = item?.id ?? ''
  return userId
    ? generateQueryPath(routes.UserItemDetail, { itemId, userId }, unitOf(item))
    : generateQueryPath(routes.OwnedItemDetail, { itemId }, unitOf(item))
}

/** Likewise, the page with its serials and owners. */
export function itemInformationPath(item: Target, userId?: string | null) {
  const itemId = item?.id ?? ''
  return userId
    ? generateQueryPath(routes.UserItemInformation, { itemId, userId }, unitOf(item))
    : generateQueryPath(routes.OwnedItemInformation, { itemId }, unitOf(item))
}
