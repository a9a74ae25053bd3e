import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useCurrentUser } from '#/shell/session/session'
import { useStoredAhead } from './earlyQuery'
import { useAskAhead } from './useAskAhead'

/** Where both forms have a field, the guest's answer may lack parts of it: treat every value as nullable. */
type Either<Signed, Guest> = Pick<Signed, keyof Signed & keyof Guest> &
  Omit<Guest, keyof Signed> &
  Partial<Omit<Signed, keyof Guest>>

/** A query without variables takes those of its twin. */
type Taken<Variables> = string extends keyof Variables ? unknown : Variables

/** The form of a query that fits who is looking, for `usePagedList`. With `allowAnonymous`, guests get the first. */
export function useAudienceDocument<
  Signed,
  SignedVariables extends OperationVariables,
  Guest,
  GuestVariables extends OperationVariables,
>(
  signed: TypedDocumentNode<Signed, SignedVariables>,
  guest: TypedDocumentNode<Guest, GuestVariables>,
  { allowAnonymous = false } = {},
) {
  const { user } = useCurrentUser()
  return ((allowAnonymous ? user : user?.isSigned) ? signed : guest) as TypedDocumentNode<
    Either<Signed, Guest>,
    SignedVariables & GuestVariables
  >
}

/**
 * Runs the form of a query that fits who is looking: `useAudienceQuery(GachaDetailDocument,
 * GachaDetailForGuestDocument, variables)`. Fields that a guest's answer lacks are optional in the result.
 */
export function useAudienceQuery<
  Signed,
  SignedVariables extends OperationVariables,
  Guest,
  GuestVariables extends OperationVariables,
>(
  signed: TypedDocumentNode<Signed, SignedVariables>,
  guest: TypedDocumentNode<Guest, GuestVariables>,
  variables: NoInfer<Taken<SignedVariables> & Taken<GuestVariables>>,
) {
  const { loading } = useCurrentUser()
  const document = useAudienceDocument(signed, guest)
  const isNew = useStoredAhead(document, variables as OperationVariables)
  const query = useQuery(document as TypedDocumentNode<Either<Signed, Guest>, OperationVariables>, {
    variables: variables as OperationVariables,
    skip: loading,
    ...(isNew && { fetchPolicy: 'cache-first', initialFetchPolicy: 'cache-and-network' }),
  })
  useAskAhead(document, variables as OperationVariables, query.loading && !query.data)
  return { ...query, loading: loading || query.loading }
}
