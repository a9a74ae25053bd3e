import type { ItemRecord } from '#/components/items/itemRecords'
import { isProtectedResource } from '#/components/players/resources'

export type ReaderKind = 'protected' | 'manga' | 'pdf'

/** Which reader opens a magazine. */
export function readerKind({ resource, metadata }: ItemRecord): ReaderKind {
  if (isProtectedResource(resource)) return 'protected'
  return metadata?.magazine?.pageType === 'image' ? 'manga' : 'pdf'
}
