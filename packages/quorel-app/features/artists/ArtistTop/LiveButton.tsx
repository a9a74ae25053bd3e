import { Button, Icons } from 'quorel-ui'
import { useState } from 'react'
import { LiveMembersOnlyModal } from '#/components/live/LiveMembersOnlyModal'
import { premiumAccess } from '#/components/memberships/premiumAccess'
import type { ViewProps } from '#/components/page'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { useArtistTop } from './useArtistTop'

export function LiveButton({ state }: Pick<ViewProps<typeof useArtistTop>, 'state'>) {
  const { router } = useRouteNavigation()
  const { showModal } = usePersonalInfoModal()
  const [isNoticeOpen, setNoticeOpen] = useState(false)
  const { liveStream, artist, artistId, user } = state
  if (!liveStream?.id) return null

  const answers = {
    open: () => router.push(generatePath(routes.LiveDetail, { liveStreamId: liveStream.id })),
    personalInformation: () => showModal?.(),
    membersOnly: () => setNoticeOpen(true),
  }
  return (
    <>
      <Button
        size="small"
        startIcon={<Icons.Live />}
        onClick={answers[premiumAccess({ isPremium: liveStream.isPremium, artist }, user)]}
        sx={{
          width: 82,
          px: 0,
          color: 'white',
          '&, &:hover': { bgcolor: 'like.tap' },
          '& .MuiButton-icon': { color: 'inherit' },
        }}
      >
        LIVE
      </Button>
      <LiveMembersOnlyModal
        open={isNoticeOpen}
        onClose={() => setNoticeOpen(false)}
        artistId={artistId}
        displayName={artist?.displayName}
      />
    </>
  )
}
