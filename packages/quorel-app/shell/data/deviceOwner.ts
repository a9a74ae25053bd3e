/** Whose data the device holds; null for a visitor's. */
export type DeviceOwner = { uid: string; isAnonymous: boolean } | null

/** What must go when the device passes from one to the next. */
export function leftBehind(former: DeviceOwner, next: DeviceOwner): 'nothing' | 'cache' | 'everything' {
  if (!former || former.uid === next?.uid) return 'nothing'
  // A guest who signs in is the same person, on the way to a purchase.
  return former.isAnonymous && next && !next.isAnonymous ? 'cache' : 'everything'
}
