import { type Cache, type DocumentNode, InMemoryCache, type NormalizedCacheObject } from '@apollo/client'
import type { FieldMergeFunction, FieldPolicy, TypePolicies } from '@apollo/client/cache'
import { isReference } from '@apollo/client/utilities'
import { isGenerated } from '#/api/documentTexts'
import { objectTypes } from '#/schema/facts.generated'
import { heldMembership } from './closedContent'
import { derivedFieldPolicy, derivedFields } from './derivedFields'
import { identifyCacheObject } from './identities'
import { keyedLists } from './keyedLists'
import { mutationPatches } from './mutationPatches'
import { pagedFields } from './pagedFields'
import { patchPolicy } from './patchVerbs'

// An object without an identity of its own joins what its owner already holds, field by field, unless that is another
// one: the ranking of another month.
const joinEmbedded: FieldMergeFunction = (existing, incoming, { mergeObjects }) =>
  existing &&
  incoming &&
  !isReference(existing) &&
  !isReference(incoming) &&
  !Array.isArray(existing) &&
  (existing.id ?? incoming.id) === (incoming.id ?? existing.id)
    ? mergeObjects(existing, incoming)
    : incoming

// Whoever has no card may still have its record, empty. A query that leaves out the digits says nothing of that.
const registeredCard: FieldPolicy = {
  read(card, { readField }) {
    const digits = card && readField('last4', card)
    return digits === null || digits === '' ? null : card
  },
}

const mapValues = <From, To>(record: Record<string, From>, change: (value: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value)]))

function typePolicies(): TypePolicies {
  const policies: Record<string, { fields: Record<string, FieldPolicy> }> = {}
  const tables = [
    pagedFields,
    keyedLists,
    // The key of a pre-sale must not hold the secret of the link that opened it.
    { Query: { preSale: { keyArgs: ['id'] } } },
    { Artist: { patron: heldMembership } },
    { Query: { paymentSource: registeredCard }, User: { credit: registeredCard } },
    mapValues(derivedFields, (rules) => mapValues(rules, derivedFieldPolicy)),
    { Mutation: mapValues(mutationPatches, patchPolicy) },
  ]
  for (const table of tables)
    for (const [type, fields] of Object.entries(table))
      policies[type] = { fields: { ...policies[type]?.fields, ...fields } }
  return { ...policies, AnyObject: { merge: joinEmbedded } }
}

/** Tells when anything in it may have changed. */
export class ClientCache extends InMemoryCache {
  onChange?: () => void
  /** How often something that the user did was stored. */
  steps = 0

  override write(options: Cache.WriteOptions) {
    if (options.dataId === 'ROOT_MUTATION') this.steps++
    return super.write(options)
  }

  // Ours ask for each object's type already.
  override transformDocument(document: DocumentNode) {
    return isGenerated(document) ? document : super.transformDocument(document)
  }

  // While no answer is anticipated both views hold the same, but the client reads each, and compares them field by
  // field, for every change of a list.
  override diff<Data>(options: Cache.DiffOptions<Data>) {
    const { data, optimisticData } = this as unknown as { data: { stump?: object }; optimisticData: object }
    const view = optimisticData === data.stump ? { ...options, optimistic: true } : options
    return super.diff<Data>(view) as Cache.InternalDiffResultWithDataState<Data>
  }

  /** Takes over what a run begins with as it is. The usual way joins each object with what is there: nothing. */
  begin({ __META, ...objects }: NormalizedCacheObject) {
    this.restore({ __META })
    const { data } = this as unknown as { data: { data: NormalizedCacheObject } }
    Object.assign(data.data, objects)
  }

  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options)
    this.onChange?.()
  }
}

export const createCache = () =>
  new ClientCache({
    dataIdFromObject: identifyCacheObject,
    // Every type inherits the rules of `AnyObject`.
    possibleTypes: { AnyObject: objectTypes },
    typePolicies: typePolicies(),
  })

export const clientCache = createCache()
