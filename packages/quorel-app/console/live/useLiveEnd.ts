import { useRef } from 'react'
import { LiveStreamStatus } from '#/api/enumerations/live-streams'
import { EndLiveStreamDocument } from '#/api/operations/live-streams.generated'
import { useOwnMessages } from '#/i18n/messages'
import { useCharge } from '#/shell/data/useCharge'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleLiveDetailDocument } from './ConsoleLiveDetail/ConsoleLiveDetail.generated'
import { dropChoices } from './liveChoices'

/** Ends a stream. However many ways report its end, `finish` leads to the totals once. */
export function useLiveEnd(liveStreamId: string | undefined, leaveChannel: () => unknown) {
  const { router } = useRouteNavigation()
  const { showError, withdraw } = useOwnMessages()
  const isFinished = useRef(false)
  const { charge, busy } = useCharge(EndLiveStreamDocument, {
    keyed: false,
    next: routes.ConsoleLiveFinish,
    recover: async ({ id }, ask) =>
      (await ask(ConsoleLiveDetailDocument, { id })).liveStream?.status === LiveStreamStatus.Ended,
    // The stream's own word often comes before the answer, and the totals stand on the screen by then.
    elsewhere: () => (isFinished.current ? null : {}),
  })

  function finish() {
    if (isFinished.current || !liveStreamId) return
    isFinished.current = true
    leaveChannel()
    dropChoices()
    router.replace(generatePath(routes.ConsoleLiveFinish, { liveStreamId }))
  }

  async function onStopStream() {
    if (!liveStreamId) return
    withdraw()
    const result = await charge({ id: liveStreamId }, finish)
    if ('error' in result) showError(result.error)
  }

  return { onStopStream, finish, endingLiveStream: busy }
}
