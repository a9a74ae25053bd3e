// @vitest-environment node
import { fileURLToPath } from 'node:url'
import { InMemoryCache, type TypedDocumentNode } from '@apollo/client'
import { isObjectType, type OperationDefinitionNode, print, visit } from 'graphql'
import { expect, test } from 'vitest'
import { accounts, demoUids, issueToken, readToken, seedAccounts } from '../../../local-services/accounts.ts'
import { exampleOf } from '../../../local-services/graphql/exampleVariables.ts'
import { createGraphqlService } from '../../../local-services/graphql/graphqlService.ts'
import { loadSchema } from '../../../local-services/graphql/schema.ts'
import { createCache } from './cache'
import { derivedFields } from './derivedFields'
import { pagedFields } from './pagedFields'

const folder = fileURLToPath(new URL('../../schema', import.meta.url))
const schema = loadSchema(folder)

const modules = import.meta.glob<Record<string, unknown>>('../../{api,features,console}/**/*.generated.ts', {
  eager: true,
})
const isQuery = (document: TypedDocumentNode) =>
  document.definitions.some((node) => 'operation' in node && node.operation === 'query')
const queries = Object.values(modules)
  .flatMap((module) => Object.entries(module))
  .flatMap(([name, document]) => (name.endsWith('Document') ? [document as TypedDocumentNode] : []))
  .filter(isQuery)

test('what the service answers can be read back whole, with every computed field', async () => {
  const organizationId = 'organization'
  seedAccounts(organizationId)
  const artist = accounts.get(demoUids.artist)
  const token = artist && `Bearer ${issueToken(artist, 'password')}`
  const service = createGraphqlService({ readToken, organizationId })
  const withTypenames = new InMemoryCache()
  const unread: Record<string, unknown> = {}
  for (const query of queries) {
    const operation = query.definitions.find((node) => 'operation' in node) as OperationDefinitionNode
    const { variables } = exampleOf(operation, schema, service.store)
    const sent = visit(withTypenames.transformDocument(query), {
      Field: (field) => (field.directives?.some(({ name }) => name.value === 'client') ? null : undefined),
    })
    const { data } = (await service.answer({ query: print(sent), variables }, token)) as { data: object }
    const cache = createCache()
    cache.writeQuery({ query, variables, data })
    const { missing } = cache.diff({ query, variables, optimistic: true, returnPartialData: true })
    if (missing) unread[operation.name?.value ?? ''] = missing.message
  }
  expect(unread).toEqual({})
}, 60_000)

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
