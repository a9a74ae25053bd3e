import type { DocumentNode } from 'graphql'

/** Of each generated document, the texts that make it up. */
export const textsOf = new WeakMap<DocumentNode, string[]>()

export const isGenerated = (document: DocumentNode) => textsOf.has(document)

/** What the service is sent of such a document: all but the parts that the cache computes. */
export const toServiceText = (document: DocumentNode) =>
  (textsOf.get(document) ?? []).join('').replace(/<[^>]*>/g, ' ')
