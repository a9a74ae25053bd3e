import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import type { PreSaleType } from '#/api/enumerations/pre-sales'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { isForbidden } from '#/shell/data/serviceFailure'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useRootAuthInfo } from './useRootAuthInfo'

const isOfOtherKind = (sale: object, kind?: PreSaleType) =>
  !!kind && 'type' in sale && !!sale.type && sale.type !== kind

/**
 * Asks for the route's sale with the link's values. `fresh` shows nothing that is only stored; a sale of another
 * `kind` is missing.
 */
export function usePreSaleQuery<Data extends { preSale?: object | null }, Variables>(
  document: TypedDocumentNode<Data, Variables>,
  {
    fresh,
    kind,
    variables,
  }: { fresh?: boolean; kind?: PreSaleType; variables?: Partial<NoInfer<Variables>> } = {},
) {
  const { preSaleId = '' } = useRouteNavigation().router.query
  const access = useRootAuthInfo()
  const query = useQuery(document as TypedDocumentNode<Data, OperationVariables>, {
    variables: { id: preSaleId, clientId: access?.clientId, token: access?.token, ...variables },
    skip: !access,
    ...(fresh && freshlyAsked),
  })

  // A sale is stored without its link, so the copy from a good link would outlast the refusal of a bad one.
  const isRefused = isForbidden(query.error)
  const { cache } = query.client
  useEffect(() => {
    if (isRefused) cache.evict({ fieldName: 'preSale', args: { id: preSaleId }, broadcast: false })
  }, [isRefused, cache, preSaleId])

  const data = isRefused ? undefined : (query.data as Data | undefined)
  const page = useLoaded({ ...query, data }, (answer) =>
    answer.preSale && !isOfOtherKind(answer.preSale, kind)
      ? (answer as Data & { preSale: NonNullable<Data['preSale']> })
      : null,
  )
  return { preSaleId, access, query, page, isForbidden: isRefused || isForbidden(page.error) }
}
