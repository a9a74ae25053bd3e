import { isFoundBy } from './searchTerm.ts'
import type { Store } from './store.ts'
import type { Row } from './types.ts'

type Search = { indexName: string; query?: string; page?: number; hitsPerPage?: number; filters?: string }
type Fact = Record<string, unknown>

const artistFacts = (artist: Row<'Artist'>, organizationId: string): Fact => ({
  objectID: artist.id,
  displayName: artist.displayName,
  avatar: artist.avatar,
  followerCount: artist.followerCount,
  organizationId,
})

// The search keeps times as seconds in an object.
const searchTime = (time?: number | null) => (time ? { _seconds: Math.floor(time / 1000) } : null)

function metadataFacts({ metadata }: Row<'Item'>) {
  const period = metadata?.ticket?.resalePeriod
  if (!period) return metadata
  const resalePeriod = { startedAt: searchTime(period.startedAt), endedAt: searchTime(period.endedAt) }
  return { ...metadata, ticket: { ...metadata.ticket, resalePeriod } }
}

function itemFacts(item: Row<'Item'>, store: Store): Fact {
  const { id, reviewStatus, publishedAt, issuedArtistId, ...fields } = item
  const artist = store.get('Artist', issuedArtistId)
  return {
    ...fields,
    objectID: id,
    metadata: metadataFacts(item),
    collection: { title: store.get('Collection', item.collectionId)?.title },
    issuedArtist: { id: issuedArtistId, displayName: artist?.displayName, avatar: artist?.avatar },
    issuedByArtistId: issuedArtistId,
    'review.status': reviewStatus,
    review: { status: reviewStatus },
    publishedAtTimestamp: publishedAt,
  }
}

const compare: Record<string, (left: number, right: number) => boolean> = {
  '<=': (left, right) => left <= right,
  '>=': (left, right) => left >= right,
  '<': (left, right) => left < right,
  '>': (left, right) => left > right,
}

function holds(condition: string, fact: Fact): boolean {
  const text = condition.trim()
  if (text.startsWith('NOT ')) return !holds(text.slice(4), fact)
  const numeric = /^(\S+)\s*(<=|>=|<|>)\s*(\d+)$/.exec(text)
  if (numeric) return compare[numeric[2]!]!(Number(fact[numeric[1]!]), Number(numeric[3]))
  const colon = text.indexOf(':')
  return String(fact[text.slice(0, colon)]) === text.slice(colon + 1).replace(/^"|"$/g, '')
}

/** Without parentheses OR binds closer than AND. */
export const matchesFilter = (filters: string | undefined, fact: Fact) =>
  !filters ||
  filters.split(' AND ').every((part) => part.split(' OR ').some((condition) => holds(condition, fact)))

const searchedTexts = ({ displayName, title, collection }: Fact) =>
  [displayName ?? title, (collection as Fact | undefined)?.title] as (string | undefined)[]

const price = (fact: Fact) => Number(fact.price ?? 0)

export function search(requests: Search[], store: Store, organizationId: string) {
  const results = requests.map(({ indexName, query = '', page = 0, hitsPerPage = 20, filters }) => {
    const isArtists = indexName.includes('organization_artists')
    const facts = isArtists
      ? store.all('Artist').map((artist) => artistFacts(artist, organizationId))
      : store.all('Item').map((item) => itemFacts(item, store))
    const found = facts.filter(
      (fact) => matchesFilter(filters, fact) && isFoundBy(query, searchedTexts(fact)),
    )
    if (isArtists) found.sort((left, right) => Number(right.followerCount) - Number(left.followerCount))
    else found.sort((left, right) => Number(right.publishedAtTimestamp) - Number(left.publishedAtTimestamp))
    if (indexName.endsWith('price_asc')) found.sort((left, right) => price(left) - price(right))
    if (indexName.endsWith('price_desc')) found.sort((left, right) => price(right) - price(left))
    return {
      index: indexName,
      query,
      params: '',
      hits: found.slice(page * hitsPerPage, (page + 1) * hitsPerPage),
      nbHits: found.length,
      page,
      hitsPerPage,
      nbPages: Math.ceil(found.length / hitsPerPage),
      exhaustiveNbHits: true,
      processingTimeMS: 1,
    }
  })
  return { results }
}
