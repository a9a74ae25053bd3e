import { createStore } from '../store.ts'
import { seedPeople } from './artists.ts'
import { seedCommunity } from './community.ts'
import { seedEvents } from './events.ts'
import { seedGames } from './games.ts'
import { seedItems } from './items.ts'
import { seedPurchases } from './purchases.ts'

export function createWorld() {
  const store = createStore()
  for (const seed of [seedPeople, seedItems, seedCommunity, seedEvents, seedGames, seedPurchases]) seed(store)
  return store
}
