import type { DeviceOwner } from '#/shell/data/deviceOwner'
import { isSamePerson, places } from './visitMemory'

export function recall(place: string, user: DeviceOwner) {
  const kept = places.get(place) ?? []
  return (
    kept.find(({ owner }) => owner?.uid === user?.uid) ?? kept.find(({ owner }) => isSamePerson(owner, user))
  )
}

export function remember(place: string, owner: DeviceOwner, value: unknown) {
  const others = (places.get(place) ?? []).filter((kept) => !isSamePerson(kept.owner, owner))
  const own = owner && { uid: owner.uid, isAnonymous: owner.isAnonymous }
  places.set(place, [...others, { owner: own, value }])
}
