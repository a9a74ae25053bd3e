import { useApolloClient, useQuery } from '@apollo/client/react'
import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { setCurrentArtist } from '#/components/layout/useArtistTab'
import { dropEarlyQuery, earlyAnswerTo, useStoredAhead } from '#/shell/data/earlyQuery'
import { storeInPieces } from '#/shell/data/storeInPieces'
import { useAskAhead } from '#/shell/data/useAskAhead'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { firstFrameEnded, isFirstFrame } from '#/shell/navigation/firstFrame'
import { useCurrentUser } from '#/shell/session/session'
import { ArtistTopHeadDocument, type ArtistTopHeadQuery } from './ArtistTop.generated'
import { artistTopQuery } from './artistTopQuery'

/**
 * The answer, and its `head`: what the first screen shows. The stored lists take a phone longer to read than that
 * screen takes to draw, so a run that starts here reads them behind its first frame.
 */
export function useArtistTopQuery(artistId: string) {
  const client = useApolloClient()
  const { user } = useCurrentUser()
  const variables = artistTopQuery.variables(artistId)
  const whole = useAudienceDocument(artistTopQuery.signed, artistTopQuery.guest)
  const [stored, setStored] = useState(() => {
    if (!isFirstFrame()) return undefined
    const asked = { query: ArtistTopHeadDocument, variables: { ...variables, isSigned: !!user?.isSigned } }
    let head = client.readQuery(asked)
    const data = head?.artist ? undefined : earlyAnswerTo(whole, variables)
    if (data) {
      client.cache.writeQuery({ ...asked, data: data as ArtistTopHeadQuery, broadcast: false })
      head = client.readQuery(asked)
    }
    if (!head?.artist) return undefined
    // Named by an effect, the tab bar would be drawn twice.
    setCurrentArtist(head)
    return { head, uid: user?.uid }
  })
  const [isWaiting, setWaiting] = useState(!!stored)
  const [isAnswered, setAnswered] = useState(useStoredAhead(whole, variables))
  const readRest = useEffectEvent(async () => {
    const early = earlyAnswerTo(whole, variables)
    const isWanted = () => earlyAnswerTo(whole, variables) === early
    const isStored = await storeInPieces(client.cache, whole, variables, early, isWanted)
    if (early && isStored) dropEarlyQuery()
    startTransition(() => {
      setAnswered(!!early && isStored)
      setWaiting(false)
    })
  })
  useEffect(() => {
    if (isWaiting) void firstFrameEnded.then(() => readRest())
  }, [isWaiting])

  // Even a skipped query prepares its document.
  const document = isWaiting ? (ArtistTopHeadDocument as unknown as typeof whole) : whole
  const { data, loading, error } = useQuery(document, {
    variables,
    skip: isWaiting,
    fetchPolicy: isAnswered ? 'cache-first' : 'cache-and-network',
  })
  useAskAhead(whole, variables, loading && !data)
  if (stored && (data || stored.uid !== user?.uid)) setStored(undefined)

  const head: ArtistTopHeadQuery | undefined = data ?? stored?.head
  return { head, data, loading: loading || isWaiting, error, isWaiting }
}
