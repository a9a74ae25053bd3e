import type { DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client'
import type { FieldNode } from 'graphql'
import { toServiceText } from '#/api/documentTexts'
import { artistCollectionsQuery } from '#/features/artists/ArtistCollections/artistCollectionsQuery'
import { artistTopQuery } from '#/features/artists/ArtistTop/artistTopQuery'
import { globalHomeQuery } from '#/features/home/GlobalHome/globalHomeQuery'
import { clientCache } from '#/shell/data/cache'
import { declaredVariables, operationOf } from '#/shell/data/documentFacts'
import type { PageQuery } from '#/shell/data/earlyQuery'
import type { FirstQuery, FirstRequest } from './headStart.ts'

/** Stands in the variables until an address tells the artist. */
export const artistPlaceholder = ':artistId'

type GuestQuery<Answer, Variables> = PageQuery & { guest: TypedDocumentNode<Answer, Variables> }

const toRequest = (document: DocumentNode, variables: OperationVariables): FirstRequest => ({
  operationName: operationOf(document).name!.value,
  variables: declaredVariables(document, variables),
  query: toServiceText(document),
})

/** The names by which a function reaches into its argument. */
function pathOf<Answer>(pick: (answer: Answer) => unknown) {
  const path: string[] = []
  const get = (_: object, name: string) => {
    path.push(name)
    return recorder
  }
  const recorder: object = new Proxy({}, { get })
  pick(recorder as Answer)
  return path
}

function firstQuery<Answer, Variables>(
  { signed, guest, variables: variablesFor }: GuestQuery<Answer, Variables>,
  pickPicture: (answer: Answer) => unknown,
): FirstQuery {
  const variables = variablesFor(artistPlaceholder)
  const picture = pathOf(pickPicture)
  const field = operationOf(guest).selectionSet.selections.find(
    (selection): selection is FieldNode => selection.kind === 'Field' && selection.name.value === picture[0],
  )!
  const [fieldName] = picture as [string]
  const stored = clientCache.policies.getStoreFieldName({ typename: 'Query', fieldName, field, variables })
  return {
    signed: toRequest(signed, variables),
    guest: toRequest(guest, variables),
    picture,
    storedField: `${JSON.stringify(stored)}:`,
  }
}

/** What landing pages ask for first, with the largest picture of their first screen. */
export const firstQueries: Record<string, FirstQuery | undefined> = {
  GlobalHome: firstQuery(
    globalHomeQuery,
    (answer) => answer.organization?.banners?.[0]?.thumbnail?.mediumUri,
  ),
  ArtistTop: firstQuery(artistTopQuery, ({ artist }) => artist?.avatar?.mediumUri),
  ArtistCollections: firstQuery(
    artistCollectionsQuery,
    ({ userCollections }) => userCollections?.edges?.[0]?.node?.thumbnail?.uri,
  ),
}
