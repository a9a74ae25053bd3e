import { ApolloClient, type ApolloLink } from '@apollo/client'
import type { LocalState } from '@apollo/client/local-state'
import { clientAwareness } from '#/api/clientAwareness'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { clearDeviceStorage, clearUserRecords } from '#/shell/device/preferences'
import { forgetVisits } from '#/shell/navigation/visitMemory'
import { reportError } from '#/shell/services/crashReporting'
import { endSupportChat } from '#/shell/services/supportChat'
import { endCustodySession } from '#/shell/wallet/custodySession'
import { askAgainWhenConnected } from './askAgain'
import { clientCache } from './cache'
import { startClock } from './clock'
import { type DeviceOwner, leftBehind } from './deviceOwner'
import { tellDocumentFacts } from './documentFacts'
import { learnEarlyTime } from './earlyQuery'
import { forgetFormerUser } from './formerUser'
import { buildGraphQLLink, dropLateAnswers } from './link'
import { currentArtistVar } from './sharedValues'
import { createCacheKeeper } from './storedCache'
import { handOverTab } from './tabOwner'

// The cache alone computes the fields that no service knows. The usual class would write null for them.
const computedByCache: Pick<LocalState, 'execute'> = {
  execute: async ({ remoteResult }) => (remoteResult ?? { data: {} }) as never,
}

export function buildClient(link: ApolloLink, cache = clientCache) {
  const client = new ApolloClient({
    cache,
    link,
    localState: computedByCache as LocalState,
    clientAwareness,
    devtools: { enabled: runtimeConfig.environment !== 'production' },
    defaultOptions: {
      watchQuery: { fetchPolicy: 'cache-and-network', nextFetchPolicy: 'cache-and-network' },
    },
  })
  tellDocumentFacts(client)
  return client
}

let client: ApolloClient | undefined
const keeper = createCacheKeeper(clientCache)

/** The start awaits this once before the first render, so that the stored cache is already in place. */
export async function createGraphQLClient() {
  await keeper.restore()
  const created = buildClient(buildGraphQLLink())
  created.onResetStore(async () => created.setLink(buildGraphQLLink()))
  startClock()
  void learnEarlyTime()
  askAgainWhenConnected(created)
  client = created
  return created
}

/** The one client of the run, for the root's `<ApolloProvider client={useGraphQLClient()}>`. */
export function useGraphQLClient() {
  if (!client) throw new Error('The data client is not created yet')
  return client
}

function forgetUser() {
  forgetFormerUser()
  dropLateAnswers()
  endSupportChat()
  endCustodySession()
  // It counts the user's unread mentions.
  currentArtistVar(null)
}

/** Sign-out awaits this after the identity is gone: nothing of the former user stays in memory or on the device. */
export async function clearSession() {
  forgetUser()
  forgetVisits()
  await keeper.cancel()
  const clearing = [client?.clearStore(), clearDeviceStorage(), handOverTab(null)]
  await Promise.allSettled(clearing)
  // Emptying the cache has announced one more write.
  await keeper.cancel()
  await keeper.assign(null)
  await Promise.all(clearing)
}

/**
 * The start and every sign-in say who is there before anything is asked or shown in their name: what the
 * client and the device hold of somebody else goes. With `keepRecords` the cache alone goes.
 */
export async function handOverDevice(user: DeviceOwner, { keepRecords = false } = {}) {
  await keeper.restore()
  const next = user && { uid: user.uid, isAnonymous: user.isAnonymous }
  const toClear = leftBehind(keeper.owner(), next)
  if (toClear !== 'nothing') {
    forgetUser()
    await keeper.cancel()
    // What is on screen asks anew, and shows a failure of that by itself.
    await (client?.resetStore() ?? clientCache.reset()).catch(() => undefined)
  }
  try {
    await handOverTab(next, { keepRecords })
    // Whoever was signed out against their will finds what they had typed once they are back.
    if (next) forgetVisits(next)
    if (toClear === 'everything' && !keepRecords) await clearUserRecords()
    await keeper.assign(next)
  } catch (error) {
    // A device whose store fails must still let its user in.
    reportError(error, 'handOverDevice')
  }
}
