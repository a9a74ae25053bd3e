import type { DefinitionNode, DocumentNode } from 'graphql'
import { textsOf } from '#/api/documentTexts'
import { parseDefinition } from '#/api/parseDefinition'

const parsed = new Map<string, DefinitionNode>()

function readDefinition(text: string) {
  const definition = parsed.get(text) ?? parseDefinition(text)
  parsed.set(text, definition)
  return definition
}

/** The document that the texts make up. They are parsed when the document is first looked at. */
export function readDocument<Document extends DocumentNode>(texts: string[]) {
  const document = {
    kind: 'Document',
    get definitions() {
      const value = texts.map(readDefinition)
      Object.defineProperty(document, 'definitions', {
        value,
        enumerable: true,
        configurable: true,
        writable: true,
      })
      return value
    },
  } as unknown as Document
  textsOf.set(document, texts)
  return document
}
