import type { ApolloCache, DocumentNode, OperationVariables } from '@apollo/client'
import type { FragmentDefinitionNode } from 'graphql'
import { operationOf } from './documentFacts'

/**
 * Queries that together ask for the same: first all that stands in the document itself, then each field of the
 * fragments that it names. They share its nodes, so the cache reads the whole from what it has read of them.
 */
function piecesOf(document: DocumentNode): DocumentNode[] {
  const operation = operationOf(document)
  const [, ...fragments] = document.definitions
  const own = operation.selectionSet.selections.filter(({ kind }) => kind !== 'FragmentSpread')
  const named = operation.selectionSet.selections.flatMap((selection) => {
    if (selection.kind !== 'FragmentSpread') return []
    const isNamed = (one: (typeof fragments)[number]): one is FragmentDefinitionNode =>
      one.kind === 'FragmentDefinition' && one.name.value === selection.name.value
    return fragments.find(isNamed)?.selectionSet.selections ?? []
  })
  return [own, ...named.map((selection) => [selection])].map((selections) => ({
    kind: document.kind,
    definitions: [{ ...operation, selectionSet: { ...operation.selectionSet, selections } }, ...fragments],
  }))
}

/**
 * Makes a large answer ready to be drawn, with pauses in which the page answers the user. Without `data` it reads
 * what is stored. It ends early, and says so, as soon as `isWanted` doesn't hold.
 */
export async function storeInPieces(
  cache: ApolloCache,
  query: DocumentNode,
  variables: OperationVariables,
  data: Record<string, unknown> | undefined,
  isWanted: () => boolean,
) {
  for (const piece of piecesOf(query)) {
    if (!isWanted()) return false
    if (data) cache.writeQuery({ query: piece, variables, data, broadcast: false })
    cache.readQuery({ query: piece, variables }, true)
    await new Promise((resolve) => setTimeout(resolve))
  }
  return isWanted()
}
