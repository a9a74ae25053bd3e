// @vitest-environment node

import { fileURLToPath } from 'node:url'
import { InMemoryCache, type TypedDocumentNode } from '@apollo/client'
import { type OperationDefinitionNode, print, visit } from 'graphql'
import { expect, test } from 'vitest'
import { demoUids } from '../../../local-services/accounts.ts'
import { exampleOf } from '../../../local-services/graphql/exampleVariables.ts'
import { createGraphqlService } from '../../../local-services/graphql/graphqlService.ts'
import { loadSchema } from '../../../local-services/graphql/schema.ts'
import { createCache } from './cache'

const modules = import.meta.glob<Record<string, unknown>>('../../{api,features,console}/**/*.generated.ts', {
  eager: true,
})
const queries = Object.values(modules)
  .flatMap((module) => Object.entries(module))
  .filter(([name]) => name.endsWith('Document'))
  .map(([, document]) => document as TypedDocumentNode)
  .filter(({ definitions }) => definitions.some((node) => 'operation' in node && node.operation === 'query'))

const schema = loadSchema(fileURLToPath(new URL('../../schema', import.meta.url)))

const asArtist = () => ({
  uid: demoUids.artist,
  claims: { orgs: { any: { artist: true } } },
  isAnonymous: false,
})

test('every answer of the service can be read back from the cache, with all computed fields', async () => {
  const service = createGraphqlService({ readToken: asArtist })
  const unread: Record<string, unknown> = {}
  for (const query of queries) {
    const operation = query.definitions.find((node) => 'operation' in node) as OperationDefinitionNode
    const { variables } = exampleOf(operation, schema, service.store)
    const cache = createCache()
    const document = new InMemoryCache().transformDocument(query)
    const sent = visit(document, {
      Field: (field) => (field.directives?.some(({ name }) => name.value === 'client') ? null : undefined),
    })
    const { data, errors } = (await service.answer({ query: print(sent), variables })) as never
    if (errors) unread[operation.name?.value ?? ''] = errors[0]
    cache.writeQuery({ query, variables, data: data as never })
    const { complete, missing } = cache.diff({ query, variables, optimistic: true, returnPartialData: true })
    if (!complete) unread[operation.name?.value ?? ''] = missing?.message
  }
  expect(unread).toEqual({})
}, 60_000)
