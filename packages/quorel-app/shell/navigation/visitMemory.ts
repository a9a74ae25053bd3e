import { type DeviceOwner, leftBehind } from '#/shell/data/deviceOwner'

export type Kept = { owner: DeviceOwner; value: unknown }

/** Whether what one has entered is the other's too: a visitor or a guest may turn out to be somebody. */
export const isSamePerson = (owner: DeviceOwner, user: DeviceOwner) =>
  leftBehind(owner, user) !== 'everything'

/** What the pages were left with, by the entry of the history, and whose it is. */
export const places = new Map<string, Kept[]>()

/** What is another user's goes; after a sign-out all of it. */
export function forgetVisits(next: DeviceOwner = null) {
  for (const [place, kept] of places) {
    const left = next ? kept.filter(({ owner }) => isSamePerson(owner, next)) : []
    if (left.length) places.set(place, left)
    else places.delete(place)
  }
}
