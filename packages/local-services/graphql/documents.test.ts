// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { type DocumentNode, NoUnusedFragmentsRule, parse, specifiedRules, validate, visit } from 'graphql'
import { expect, test } from 'vitest'
import { loadSchema } from './schema.ts'

const app = fileURLToPath(new URL('../../quorel-app', import.meta.url))
const files = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter((path) =>
  /^(api|shell|components|features|console).*\.graphql$/.test(path),
)
const documents = parse(files.map((path) => readFileSync(`${app}/${path}`, 'utf8')).join('\n'), {
  noLocation: true,
})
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
