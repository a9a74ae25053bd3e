import type { ApolloClient, DocumentNode, OperationVariables } from '@apollo/client'
import type { OperationDefinitionNode, OperationTypeNode } from 'graphql'
import { isGenerated, textsOf, toServiceText } from '#/api/documentTexts'

/** As the client keeps them. */
interface Facts {
  hasClientExports: boolean
  hasForcedResolvers: boolean
  hasNonreactiveDirective: boolean
  hasIncrementalDirective: boolean
  nonReactiveQuery: DocumentNode
  clientQuery: DocumentNode | null
  serverQuery: DocumentNode | null
  operationType: OperationTypeNode
  defaultVars: OperationVariables
  /** By which a mutation's answer is stored. */
  asQuery: DocumentNode
}
export type FactsKeeper = { getDocumentInfo: (document: DocumentNode) => Facts }

const sources = new WeakMap<DocumentNode, DocumentNode>()

/** The document that a screen has named, by the one that a link gets. */
export const sourceOf = (sent: DocumentNode) => sources.get(sent) ?? sent

export const operationOf = ({ definitions }: DocumentNode) => definitions[0] as OperationDefinitionNode

/** A link needs its name and its text alone. The text stands in one piece, which any printer leaves as it is. */
function toSent(document: DocumentNode) {
  const { kind, operation, name } = operationOf(document)
  const text = toServiceText(document)
  const value = text.slice(`${operation} ${name?.value}`.length)
  const definition = { kind, operation, name, selectionSet: { kind: 'Name', value } }
  const sent = { kind: 'Document', definitions: [definition] } as unknown as DocumentNode
  textsOf.set(sent, [text])
  sources.set(sent, document)
  return sent
}

function toFacts(document: DocumentNode): Facts {
  const { operation } = operationOf(document)
  const [first, ...fragments] = document.definitions
  return {
    hasClientExports: false,
    hasForcedResolvers: false,
    hasNonreactiveDirective: false,
    hasIncrementalDirective: false,
    nonReactiveQuery: document,
    clientQuery: null,
    serverQuery: toSent(document),
    operationType: operation,
    defaultVars: {},
    asQuery:
      operation === 'query'
        ? document
        : ({ ...document, definitions: [{ ...first, operation: 'query' }, ...fragments] } as DocumentNode),
  }
}

/** The client would walk a dozen times through each document for what is known of ours. */
export function tellDocumentFacts(client: ApolloClient) {
  const { queryManager: manager } = client as unknown as { queryManager: FactsKeeper }
  const findOut = manager.getDocumentInfo.bind(manager)
  const known = new WeakMap<DocumentNode, Facts>()
  manager.getDocumentInfo = (document) => {
    if (!isGenerated(document)) return findOut(document)
    const facts = known.get(document) ?? toFacts(document)
    known.set(document, facts)
    return facts
  }
}

/** Documents share their screen's variables, and the service is sent those that it asks for. */
export function declaredVariables(sent: DocumentNode, variables: Record<string, unknown>) {
  const declared = operationOf(sourceOf(sent)).variableDefinitions ?? []
  const names = declared.map(({ variable }) => variable.name.value)
  return Object.fromEntries(Object.entries(variables).filter(([name]) => names.includes(name)))
}
