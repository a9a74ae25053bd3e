// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import {
  type DocumentNode,
  type FieldNode,
  type FragmentDefinitionNode,
  type GraphQLType,
  getNamedType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  Kind,
  NoUnusedFragmentsRule,
  type OperationDefinitionNode,
  parse,
  print,
  specifiedRules,
  TypeInfo,
  typeFromAST,
  validate,
  visit,
  visitWithTypeInfo,
} from 'graphql'
import { beforeAll, expect, test } from 'vitest'
import { accounts, addAccount, demoUids, issueToken, readToken, seedAccounts } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'
import { loadSchema } from './schema.ts'
import type { TypeName } from './types.ts'

const app = fileURLToPath(new URL('../../quorel-app', import.meta.url))
const files = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter((path) =>
  /^(api|shell|components|features|console).*\.graphql$/.test(path),
)
const parseFiles = (paths: string[]) =>
  parse(paths.map((path) => readFileSync(`${app}/${path}`, 'utf8')).join('\n'), { noLocation: true })
const documents = parseFiles(files)
const sent: DocumentNode = visit(documents, {
  Field: (field) => (field.directives?.some(({ name }) => name.value === 'client') ? null : undefined),
})

// A fragment may wait for the screen that will spread it.
const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule)

const messages = (document: DocumentNode, withClientFields: boolean) =>
  validate(loadSchema(`${app}/schema`, { withClientFields }), document, rules, { maxErrors: 20 }).map(
    ({ message }) => message,
  )

test('every document fits the schema, with the fields of the cache and as it is sent', () => {
  expect(messages(documents, true)).toEqual([])
  expect(messages(sent, false)).toEqual([])
})

const organizationId = 'organization'
const schema = loadSchema(`${app}/schema`)
const service = createGraphqlService({ readToken, organizationId })
const { store } = service.contextFor()

const fragments = new Map(
  sent.definitions.flatMap((entry) =>
    entry.kind === Kind.FRAGMENT_DEFINITION ? [[entry.name.value, entry]] : [],
  ),
)
const queries = sent.definitions.filter(
  (entry): entry is OperationDefinitionNode =>
    entry.kind === Kind.OPERATION_DEFINITION && entry.operation === 'query',
)

/** The operation with every fragment that it needs. */
function compose(operation: OperationDefinitionNode) {
  const needed = new Set<FragmentDefinitionNode>()
  const collect = (node: OperationDefinitionNode | FragmentDefinitionNode) =>
    visit(node, {
      FragmentSpread({ name }) {
        const fragment = fragments.get(name.value)!
        if (needed.has(fragment)) return
        needed.add(fragment)
        collect(fragment)
      },
    })
  collect(operation)
  return print({ kind: Kind.DOCUMENT, definitions: [operation, ...needed] })
}

const byArgument: Record<string, unknown> = {
  artistId: demoUids.artist,
  collectionId: 'hinata-collection-3',
  eventId: 'hinata-event-2',
  itemId: 'hinata-collection-1-item-1',
  missionId: 'hinata-mission-1',
  month: `${new Date().getFullYear()}${String(new Date().getMonth() + 1).padStart(2, '0')}`,
  pickupDate: new Date().toISOString(),
  pickupUserId: 'hinata-pickup-1',
  planId: 'hinata-standard-month',
  platform: 'web',
  preSaleId: 'hinata-event-1-sale-1',
  productIds: ['hinata-standard'],
  raffleId: 'hinata-raffle-1',
  status: [],
  userId: demoUids.fan,
  year: 2026,
}

type Paged = { variable: string; path: string[] }

function example(type: GraphQLType | undefined): unknown {
  if (isNonNullType(type)) return example(type.ofType)
  if (isListType(type)) return []
  if (isEnumType(type)) return type.getValues()[0]?.value
  if (!isInputObjectType(type)) return String(type) === 'Boolean' ? true : 'unknown'
  const required = Object.values(type.getFields()).filter((field) => isNonNullType(field.type))
  return Object.fromEntries(required.map((field) => [field.name, example(field.type)]))
}

const firstId = (type: string) =>
  type === 'Artist'
    ? demoUids.artist
    : type === 'UserItem'
      ? byArgument.itemId
      : store.all(type as TypeName)[0]?.id

/** Variables that name records of the seeds, and the paged lists with the variable that pages each. */
function examine(operation: OperationDefinitionNode) {
  const variables: Record<string, unknown> = {}
  const lists: Paged[] = []
  const path: string[] = []
  const info = new TypeInfo(schema)
  const enter = (field: FieldNode) => {
    path.push(field.alias?.value ?? field.name.value)
    const type = getNamedType(info.getType())
    for (const argument of field.arguments ?? []) {
      if (argument.value.kind !== Kind.VARIABLE) continue
      const variable = argument.value.name.value
      const name = argument.name.value
      if (name === 'pageInput' && type?.name === 'PageResult') lists.push({ variable, path: [...path] })
      else if (name === 'id' && isObjectType(type)) variables[variable] ??= firstId(type.name)
      else if (name in byArgument) variables[variable] ??= byArgument[name]
    }
  }
  visit(operation, visitWithTypeInfo(info, { Field: { enter, leave: () => void path.pop() } }))
  for (const { variable, type } of operation.variableDefinitions ?? []) {
    if (type.kind === Kind.NON_NULL_TYPE)
      variables[variable.name.value] ??= example(typeFromAST(schema, type))
  }
  return { variables, lists }
}

const tokens: Record<string, string | undefined> = {}
beforeAll(() => {
  seedAccounts(organizationId)
  const guest = addAccount()
  tokens.guest = issueToken(guest, 'anonymous')
  tokens.fan = issueToken(accounts.get(demoUids.fan)!, 'password')
  tokens.newFan = issueToken(accounts.get(demoUids.newFan)!, 'password')
  tokens.artist = issueToken(accounts.get(demoUids.artist)!, 'password')
})

const ask = async (role: string, query: string, variables: Record<string, unknown>) => {
  const token = tokens[role]
  const result = await service.answer({ query, variables }, service.contextFor(token && `Bearer ${token}`))
  return JSON.parse(JSON.stringify(result))
}

const forArtists = new Set(
  parseFiles(files.filter((path) => /console/.test(path))).definitions.map(
    (entry) => 'name' in entry && entry.name?.value,
  ),
)

test.each(['visitor', 'guest', 'fan', 'newFan', 'artist'])('every query answers a %s', async (role) => {
  const failed: string[] = []
  for (const operation of queries) {
    const name = operation.name?.value ?? ''
    const { errors } = await ask(role, compose(operation), examine(operation).variables)
    for (const { message, path, extensions } of errors ?? []) {
      const isRefused = role !== 'artist' && extensions?.code === 'FORBIDDEN' && forArtists.has(name)
      if (!isRefused) failed.push(`${name} ${path?.join('.')}: ${message}`)
    }
  }
  expect(failed).toEqual([])
})

test('no list gives an entry twice', async () => {
  const repeated: string[] = []
  for (const operation of queries) {
    const { variables, lists } = examine(operation)
    const query = compose(operation)
    for (const { variable, path } of lists) {
      const seen = new Set<string>()
      let pageInput: object | undefined = { limit: 4 }
      for (let count = 0; pageInput; count += 1) {
        const { data } = await ask(forArtists.has(operation.name?.value) ? 'artist' : 'fan', query, {
          ...variables,
          [variable]: pageInput,
        })
        const list = path.reduce((value, key) => value?.[key], data)
        for (const { node } of list?.edges ?? []) {
          if (node.id && seen.has(node.id))
            repeated.push(`${operation.name?.value} ${path.join('.')} ${node.id}`)
          seen.add(node.id)
        }
        const next = list?.pageInfo?.hasNextPage && count < 100
        pageInput = next ? { cursor: list.pageInfo.endCursor } : undefined
      }
    }
  }
  expect(repeated).toEqual([])
}, 60_000)
