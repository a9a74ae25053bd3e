export interface Connection<Node = unknown> {
  edges?: ReadonlyArray<{ node?: Node | null } | null> | null
  pageInfo?: { hasNextPage?: boolean | null; endCursor?: string | null } | null
}

/** What a list draws: the nodes that the document selected fields of. */
export type ItemOf<Node> = Exclude<NonNullable<Node>, Record<PropertyKey, never>>

export const itemsOf = <Node>(connection: Connection<Node> | null | undefined): ItemOf<Node>[] =>
  (connection?.edges ?? []).flatMap((edge) => (edge?.node ? [edge.node as ItemOf<Node>] : []))
