// @vitest-environment node
import { fileURLToPath } from 'node:url'
import { type DocumentNode, gql, InMemoryCache, type TypedDocumentNode } from '@apollo/client'
import {
  type FragmentDefinitionNode,
  getNamedType,
  isObjectType,
  Kind,
  type OperationDefinitionNode,
  print,
  type SelectionSetNode,
  TypeInfo,
  visit,
  visitWithTypeInfo,
} from 'graphql'
import { expect, test, vi } from 'vitest'
import { UserCartDocument } from '#/features/checkout/StoreCartDetail/StoreCartDetail.generated'
import { StoreItemPurchaseProceedDocument } from '#/features/checkout/StoreItemPurchaseProceed/StoreItemPurchaseProceed.generated'
import { StoreCollectionDetailsDocument } from '#/features/store/StoreCollectionDetail/StoreCollectionDetail.generated'
import { accounts, demoUids, issueToken, readToken, seedAccounts } from '../../../local-services/accounts.ts'
import { exampleOf } from '../../../local-services/graphql/exampleVariables.ts'
import { createGraphqlService } from '../../../local-services/graphql/graphqlService.ts'
import { loadSchema } from '../../../local-services/graphql/schema.ts'
import { createCache } from './cache'
import { derivedFields } from './derivedFields'
import { pagedFields } from './pagedFields'
import type { ownerView } from './storedView'

// A file before this one may have loaded the rules, which would then be watched by nobody.
vi.hoisted(() => vi.resetModules())

// What rules have looked for in vain.
const unselected = new Set<string>()
vi.mock('./storedView', async (importOriginal) => {
  const module = await importOriginal<typeof import('./storedView')>()
  const watched = (...[reader]: Parameters<typeof ownerView>) =>
    new Proxy(module.ownerView(reader), {
      get(view, name) {
        const value = Reflect.get(view, name)
        if (value === undefined) unselected.add(`${reader.readField('__typename')}.${String(name)}`)
        return value
      },
    })
  return { ...module, ownerView: watched }
})

const folder = fileURLToPath(new URL('../../schema', import.meta.url))
const schema = loadSchema(folder)

const modules = import.meta.glob<Record<string, unknown>>('../../{api,features,console}/**/*.generated.ts', {
  eager: true,
})
const documents = Object.values(modules)
  .flatMap((module) => Object.entries(module))
  .flatMap(([name, document]) => (name.endsWith('Document') ? [document as TypedDocumentNode] : []))
const queries = documents.filter(({ definitions }) =>
  definitions.some((node) => 'operation' in node && node.operation === 'query'),
)

const withTypenames = new InMemoryCache()

function startService(uid: string) {
  const organizationId = 'organization'
  seedAccounts(organizationId)
  const account = accounts.get(uid)
  const token = account && `Bearer ${issueToken(account, 'password')}`
  const service = createGraphqlService({ readToken, organizationId })
  async function ask(query: DocumentNode, variables: Record<string, unknown>) {
    const sent = visit(withTypenames.transformDocument(query), {
      Field: (field) => (field.directives?.some(({ name }) => name.value === 'client') ? null : undefined),
    })
    return ((await service.answer({ query: print(sent), variables }, token)) as { data: object }).data
  }
  return { ask, store: service.store }
}

/** What the cache lacks of a query that it has just stored. */
function lackingAfter(
  cache: ReturnType<typeof createCache>,
  query: DocumentNode,
  variables: Record<string, unknown>,
  data: object,
) {
  cache.writeQuery({ query, variables, data })
  return cache.diff({ query, variables, optimistic: true, returnPartialData: true }).missing?.message
}

test('what the service answers can be read back whole, with every computed field and what it comes from', async () => {
  const { ask, store } = startService(demoUids.artist)
  const unread: Record<string, unknown> = {}
  for (const query of queries) {
    const operation = query.definitions.find((node) => 'operation' in node) as OperationDefinitionNode
    const { variables } = exampleOf(operation, schema, store)
    const lacking = lackingAfter(createCache(), query, variables, await ask(query, variables))
    if (lacking) unread[operation.name?.value ?? ''] = lacking
  }
  expect(unread).toEqual({})
  expect([...unselected].sort()).toEqual([
    // Of the other kind of pre-sale.
    'PreSale.firstComeFirstServed',
    'PreSale.isSoldOut',
    'PreSale.lottery',
    // Only the amounts that no screen shows of a pick-up's orders.
    'UserCartTransactionOrder.checkoutFees',
  ])
}, 60_000)

test('a cart has its total, however little a list has stored of its items', async () => {
  const { ask } = startService(demoUids.fan)
  const cache = createCache()
  const visits: [DocumentNode, Record<string, unknown>][] = [
    [StoreCollectionDetailsDocument, { collectionId: 'hinata-collection-1' }],
    [UserCartDocument, { id: 'cart-hinata' }],
    [StoreItemPurchaseProceedDocument, { cartId: 'cart-hinata', isKonbini: true }],
  ]
  for (const [query, variables] of visits)
    expect(lackingAfter(cache, query, variables, await ask(query, variables))).toBeUndefined()
})

test.each([null, '', '4242'])('a card that ends in %j is registered only with digits', (last4) => {
  const query = gql`{ paymentSource { id last4 } user { id credit { id last4 } } }`
  const card = { __typename: 'CreditCard', id: 'card', last4 }
  const cache = createCache()
  cache.writeQuery({
    query,
    data: { paymentSource: card, user: { __typename: 'User', id: 'fan', credit: card } },
  })
  const read = last4 ? card : null
  expect(cache.readQuery({ query })).toMatchObject({ paymentSource: read, user: { credit: read } })
})

test('the rules name what the schema has: every computed field, and lists with their arguments', () => {
  const complete = loadSchema(folder, { withClientFields: true })
  const fieldsOf = (of: typeof schema, type: string) => {
    const found = of.getType(type)
    return isObjectType(found) ? found.getFields() : {}
  }
  const computed = Object.keys(complete.getTypeMap()).flatMap((type) =>
    Object.keys(fieldsOf(complete, type))
      .filter((field) => schema.getType(type) && !fieldsOf(schema, type)[field])
      .map((field) => `${type}.${field}`),
  )
  const ruled = Object.entries(derivedFields).flatMap(([type, rules]) =>
    Object.keys(rules).map((field) => `${type}.${field}`),
  )
  expect(computed.filter((field) => !ruled.includes(field))).toEqual([])

  const lists = Object.entries(pagedFields).flatMap(([type, rules]) =>
    Object.keys(rules).map((field) => `${type}.${field}: ${fieldsOf(schema, type)[field]?.type}`),
  )
  expect(lists.filter((list) => !list.endsWith(': PageResult'))).toEqual([])
})

/** The fields that a selection takes, those of its fragments included. */
function selectedFields(document: TypedDocumentNode, { selections }: SelectionSetNode): string[] {
  return selections.flatMap((selection) => {
    if (selection.kind === Kind.FIELD) return selection.name.value
    if (selection.kind === Kind.INLINE_FRAGMENT) return selectedFields(document, selection.selectionSet)
    const fragment = document.definitions.find(
      (node) => node.kind === Kind.FRAGMENT_DEFINITION && node.name.value === selection.name.value,
    ) as FragmentDefinitionNode
    return selectedFields(document, fragment.selectionSet)
  })
}

test('every document takes what identifies an object, so that it joins what other screens stored', () => {
  const identifiedBy: Record<string, string> = {
    Avatar: 'uri',
    CollectionThumbnail: 'uri',
    PrepaidPointBalance: 'prepaidPointId',
    Resource: 'uri',
  }
  // A place in a ranking and a fee belong to their owner alone.
  const embedded = ['RankingUser', 'Fee']
  const types = new TypeInfo(loadSchema(folder, { withClientFields: true }))
  const missing = new Set<string>()
  for (const document of documents)
    visit(
      document,
      visitWithTypeInfo(types, {
        Field({ name, selectionSet }) {
          const type = getNamedType(types.getType())
          if (!selectionSet || !isObjectType(type) || embedded.includes(type.name)) return
          const key = identifiedBy[type.name] ?? (type.getFields().id && 'id')
          if (key && !selectedFields(document, selectionSet).includes(key))
            missing.add(`${types.getParentType()}.${name.value} without ${key}`)
        },
      }),
    )
  expect([...missing]).toEqual([])
})
