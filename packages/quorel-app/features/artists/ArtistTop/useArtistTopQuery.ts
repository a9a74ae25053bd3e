import { useApolloClient, useQuery } from '@apollo/client/react'
import { startTransition, useEffect, useState } from 'react'
import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import { SalesStatus } from '#/api/enumerations/items'
import { MissionType } from '#/api/enumerations/missions'
import { overview } from '#/shell/data/pagination'
import { useAskAhead } from '#/shell/data/useAskAhead'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { firstFrameEnded, isFirstFrame } from '#/shell/navigation/firstFrame'
import { useCurrentUser } from '#/shell/session/session'
import {
  ArtistTopDocument,
  ArtistTopForGuestDocument,
  ArtistTopHeadDocument,
  type ArtistTopHeadQuery,
  type ArtistTopQueryVariables,
} from './ArtistTop.generated'

const variablesFor = (artistId: string): ArtistTopQueryVariables => ({
  ...overview,
  artistId,
  artistIdString: artistId,
  rankingArtistId: artistId,
  missionsTypeFilter: [MissionType.Quiz, MissionType.ItemCollect],
  artistThreadChannelsInput: { artistId, options: { orderBy: ArtistThreadChannelOrderBy.CreatedAt } },
  filters: { isPublished: true, reviewStatus: 'accepted', salesStatus: SalesStatus.Active },
})

/**
 * The answer, and its `head`: what the first screen shows. The stored lists take a phone longer to read than that
 * screen takes to draw, so a run that starts here reads them behind its first frame.
 */
export function useArtistTopQuery(artistId: string) {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const variables = variablesFor(artistId)
  const [stored, setStored] = useState(() => {
    if (!isFirstFrame()) return undefined
    const isSigned = !!user?.isSigned
    const head = client.readQuery({ query: ArtistTopHeadDocument, variables: { ...variables, isSigned } })
    return head?.artist ? { head, uid: user?.uid } : undefined
  })
  const [isWaiting, setWaiting] = useState(!!stored)
  useEffect(() => {
    if (isWaiting) void firstFrameEnded.then(() => startTransition(() => setWaiting(false)))
  }, [isWaiting])

  const whole = useAudienceDocument(ArtistTopDocument, ArtistTopForGuestDocument)
  // Even a skipped query prepares its document.
  const document = isWaiting ? (ArtistTopHeadDocument as unknown as typeof whole) : whole
  const { data, loading, error } = useQuery(document, { variables, skip: isWaiting })
  useAskAhead(whole, variables, loading && !data)
  if (stored && (data || stored.uid !== user?.uid)) setStored(undefined)

  const head: ArtistTopHeadQuery | undefined = data ?? stored?.head
  return { head, data, loading: loading || isWaiting, error }
}
