// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import {
  buildSchema,
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  NoUnusedFragmentsRule,
  type OperationDefinitionNode,
  parse,
  print,
  specifiedRules,
  TypeInfo,
  validate,
  visit,
  visitWithTypeInfo,
} from 'graphql'
import { beforeAll, expect, test } from 'vitest'
import { accounts, addAccount, demoUids, issueToken, readToken, seedAccounts } from '../accounts.ts'
import { createEngine } from './engine.ts'
import { exampleOf } from './exampleVariables.ts'
import { createGraphqlService } from './graphqlService.ts'
import { resolvers } from './resolvers/resolvers.ts'
import { loadSchema } from './schema.ts'
import { createSwitches } from './switches.ts'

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

// Some fragments are read from the cache and spread nowhere.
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
const { store } = service

const fragments = new Map(
  sent.definitions.flatMap((entry) =>
    entry.kind === Kind.FRAGMENT_DEFINITION ? [[entry.name.value, entry]] : [],
  ),
)
const queries = sent.definitions.filter(
  (entry): entry is OperationDefinitionNode =>
    entry.kind === Kind.OPERATION_DEFINITION && entry.operation === 'query',
)

test('every holding is asked with its user, or two people would share its place in the cache', () => {
  const types = new TypeInfo(schema)
  const lacking: string[] = []
  visit(
    sent,
    visitWithTypeInfo(types, {
      SelectionSet(set) {
        const isComplete = set.selections.some((one) => one.kind !== Kind.FIELD || one.name.value === 'user')
        if (types.getParentType()?.name === 'UserItem' && !isComplete) lacking.push(print(set))
      },
    }),
  )
  expect(lacking).toEqual([])
})

test('every query and mutation that the application sends has a resolver', () => {
  const types = new TypeInfo(schema)
  const fields: string[] = []
  const lacking: string[] = []
  visit(
    sent,
    visitWithTypeInfo(types, {
      Field({ name }) {
        const root = types.getParentType()?.name
        if (root !== 'Query' && root !== 'Mutation') return
        fields.push(name.value)
        if (!(name.value in resolvers[root]!)) lacking.push(name.value)
      },
    }),
  )
  expect(fields).toContain('addToCart')
  expect(lacking).toEqual([])
})

test.each(['query', 'mutation'])('a %s without a resolver is refused', async (kind) => {
  const engine = createEngine(
    buildSchema('type Query { success: Boolean } type Mutation { success: Boolean }'),
  )
  const contextValue = { store, switches: createSwitches() }
  expect(await engine.execute({ document: parse(`${kind} { success }`), contextValue })).toMatchObject({
    data: { success: null },
    errors: [{ extensions: { code: 'NOT_IMPLEMENTED' } }],
  })
})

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
  const result = await service.answer({ query, variables }, token && `Bearer ${token}`)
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
    const { errors } = await ask(role, compose(operation), exampleOf(operation, schema, store).variables)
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
    const { variables, lists } = exampleOf(operation, schema, store)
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

test('what a record lacks is empty', async () => {
  const query =
    'mutation { updateArtistTextLink(inputs: [{ content: "Shop" }]) { textLink { content uri } } }'
  const { data } = await ask('artist', query, {})
  expect(data.updateArtistTextLink.textLink).toEqual([{ content: 'Shop', uri: null }])
})
