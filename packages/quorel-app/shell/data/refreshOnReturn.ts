import type {
  ApolloCache,
  DocumentNode,
  OperationVariables,
  Reference,
  TypedDocumentNode,
} from '@apollo/client'

/** One list that a refresh twin brings up to date. */
export interface RefreshedField {
  /** Name of the list field on the target object. */
  fieldName: string
  /** Where the answer holds the list; `fieldName` when left out. */
  responsePath?: string
  /** With which fragment each fresh node is stored. */
  fragment?: DocumentNode
  fragmentName?: string
  /** For lists whose nodes are no stored objects of their own. */
  generateNode?: (cache: ApolloCache, node: never) => unknown
  /** Path in an edge that tells entries apart; `node.__ref` when left out. */
  uniqByKey?: string
  /** Names the one stored list that changes, argument by argument; one left out counts as null. */
  listArguments?: Record<string, unknown>
}

/** A list's second query, sent once when its screen is entered again with the list still in the cache. */
export interface RefreshTwin<Data = unknown, Variables extends OperationVariables = OperationVariables> {
  query: TypedDocumentNode<Data, Variables>
  variables: NoInfer<Variables>
  fields: RefreshedField[]
  /** The object that holds the lists; the root query when left out. */
  identify?: { __typename: string; id: string | ((data: NoInfer<Data>) => string | null | undefined) }
  onCompleted?: (data: NoInfer<Data>) => void
}

export type StoredNode = Reference | object
