import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { type DocumentNode, parse, print, visit } from 'graphql'
import { EMPTY, lastValueFrom } from 'rxjs'
import { expect, test, vi } from 'vitest'
import { createCache } from '#/shell/data/cache'
import { buildClient } from '#/shell/data/client'
import type { FactsKeeper } from '#/shell/data/documentFacts'
import { writeOut } from '#/shell/data/writeOut'
import { CommentsConnectionFragmentDoc } from './fragments/community.generated'
import { ProtectUserItemDocument } from './operations/owned-items.generated'
import { PersonalInfoDocument } from './operations/profile.generated'
import { parseDefinition } from './parseDefinition'
import { print as printForService } from './printDocument'

const names = ({ definitions }: DocumentNode) =>
  definitions.map((definition) => 'name' in definition && definition.name?.value)

test('a document carries the fragments of its fragments, once each, in the order of first need', () => {
  expect(names(CommentsConnectionFragmentDoc)).toEqual([
    'CommentsConnection',
    'CommentBox',
    'CommentBoxWithoutReplies',
  ])
  expect(names(PersonalInfoDocument)).toEqual([
    'personalInfo',
    'PersonalInfo',
    'UserAddress',
    'PaymentDetail',
  ])
  expect(names(ProtectUserItemDocument).filter((name) => name === 'ThumbnailResource')).toHaveLength(1)
})

test('a changed copy of a document leaves the document as it was', () => {
  const copy: DocumentNode = visit(PersonalInfoDocument, { FragmentDefinition: () => null })
  expect(names(copy)).toEqual(['personalInfo'])
  expect(names(PersonalInfoDocument)).toHaveLength(4)
})

type Manager = FactsKeeper & { transform: (document: DocumentNode) => DocumentNode }

const generalParse = (text: string) =>
  JSON.parse(JSON.stringify(parse(text, { noLocation: true })), (key, value) =>
    ['arguments', 'directives'].includes(key) && !value.length ? undefined : value,
  )

const modules = import.meta.glob<Record<string, DocumentNode>>(
  '../{api,components,features,console}/**/*.generated.ts',
  {
    eager: true,
  },
)

const generated = Object.values(modules)
  .flatMap(Object.values)
  .filter((value) => value?.kind === 'Document')

test('every document is read as the general parser reads it', () => {
  expect(generated.length).toBeGreaterThan(600)
  for (const document of generated) expect(document).toEqual(generalParse(print(document)))
})

test('variables with defaults, lists, texts and conditions are read', () => {
  const text = `query Q($a: [Int!]! = [1, -2.5], $b: I = {t: "a\\"b", n: null, e: red, f: false}) @live {
    x: y(z: $a) @skip(if: $b) { ... @include(if: true) { ...F @defer } ... on T { id } }
  }`
  expect({ kind: 'Document', definitions: [parseDefinition(text)] }).toEqual(generalParse(text))
})

test('the client is told of each document what it would find out itself', () => {
  const client = buildClient(ApolloLink.empty(), createCache())
  const general = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() })
  const factsOf = (client: ApolloClient, document: DocumentNode) => {
    const { queryManager } = client as unknown as { queryManager: Manager }
    const { asQuery, serverQuery, nonReactiveQuery, clientQuery, ...facts } = queryManager.getDocumentInfo(
      queryManager.transform(document),
    )
    return { ...facts, asQuery: print(asQuery), sent: print(parse(print(serverQuery!))) }
  }
  for (const document of generated) {
    if (document.definitions[0]?.kind !== 'OperationDefinition') continue
    expect(factsOf(client, document)).toEqual(factsOf(general, parse(print(document))))
  }
})

test('a document that was written by hand reaches the service whole, in a release too', async () => {
  vi.stubEnv('PROD', true)
  const text = 'query Q($a: Int = 1) { x(a: $a, b: "<b>") { ...F } } fragment F on T { id }'
  const query = parse(text, { noLocation: true })
  const sent: string[] = []
  const end = new ApolloLink(({ query }) => {
    sent.push(printForService(query))
    return EMPTY
  })
  const client = buildClient(end, createCache())
  await lastValueFrom(ApolloLink.execute(writeOut.concat(end), { query }, { client }), { defaultValue: null })
  expect(parse(sent[0]!, { noLocation: true })).toEqual(query)
  vi.unstubAllEnvs()
})
