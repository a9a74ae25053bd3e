import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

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
  _guest: TypedDocumentNode<Guest, GuestVariables>,
  variables: NoInfer<SignedVariables & GuestVariables>,
) {
  const query = useQuery<Signed, OperationVariables>(signed, { variables })
  return { ...query, data: query.data as (Guest & Partial<Signed>) | undefined }
}
