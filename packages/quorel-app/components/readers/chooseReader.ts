import { MagazinePageType } from '#/api/enumerations/items'
import type { HeldItem } from '#/components/items/itemRecords'
import { isProtectedResource } from '#/components/players/resources'

export function chooseReader({ resource, metadata }: HeldItem) {
  if (isProtectedResource(resource)) return 'protected'
  return metadata?.magazine?.pageType === MagazinePageType.Image ? 'pictures' : 'pdf'
}
