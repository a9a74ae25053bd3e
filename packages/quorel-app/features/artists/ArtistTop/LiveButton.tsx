import { Button, Icons, InformationModal } from 'quorel-ui'
import { useState } from 'react'
import { premiumAccess } from '#/components/memberships/premiumAccess'
import type { ViewProps } from '#/components/page'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { useArtistTop } from './useArtistTop'

export function LiveButton({ state }: Pick<ViewProps<typeof useArtistTop>, 'state'>) {
  const { t } = useTranslator('artistTop')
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
      <InformationModal
        open={isNoticeOpen}
        onClose={() => setNoticeOpen(false)}
        title={t('liveViewMemberTitle')}
        content={t('liveViewMemberDesc', { displayName: artist?.displayName ?? '' })}
        cancelText={t('cancel')}
        buttons={
          <Button size="large" href={generatePath(routes.ArtistMembership, { artistId })} sx={{ width: 212 }}>
            {t('seeMore')}
          </Button>
        }
      />
    </>
  )
}
