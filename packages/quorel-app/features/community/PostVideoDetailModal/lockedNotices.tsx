import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button, type ButtonProps, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { MediaVeil } from '#/components/media/MediaVeil'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { FeedPost } from './feedRules'

type BoxProps = { icon?: ReactNode; title: string; content: string; button: ButtonProps }

const ModalInnerBox = ({ icon, title, content, button }: BoxProps) => (
  <MediaVeil>
    <Box sx={{ boxSizing: 'border-box', width: 280, px: 5, py: 7, borderRadius: 3, bgcolor: 'grey.100' }}>
      {icon}
      <Typography variant="h5" component="h2" sx={{ mb: 3 }}>
        {title}
      </Typography>
      <Typography variant="body2" sx={{ mb: 7, wordBreak: 'auto-phrase' }}>
        {content}
      </Typography>
      <Button size="large" fullWidth {...button} />
    </Box>
  </MediaVeil>
)

export function MembershipRecommendation({
  post: { artistId, artist, planId, planTitle },
}: {
  post: FeedPost
}) {
  const { t } = useTranslator('artistPostVideos')
  return (
    <ModalInnerBox
      title={t('premiumRecommendTitle')}
      content={t('premiumRecommendText', {
        artistName: artist?.displayName ?? '',
        membershipName: (planId && planTitle) || t('premiumMember'),
      })}
      button={{
        children: t('premiumRecommendButton'),
        href: generatePath(routes.ArtistMembership, { artistId: artistId ?? '' }),
      }}
    />
  )
}

export function PersonalInformationNotice() {
  const { t } = useTranslator('membershipUserInfo')
  const { showModal } = usePersonalInfoModal()
  return (
    <ModalInnerBox
      icon={<Icons.Info color="error" sx={{ width: 40, height: 40, mb: 2 }} />}
      title={t('noticeRegisterModalTitleV2')}
      content={t('noticeRegisterModalDescV2')}
      button={{ children: t('enterYourInfo'), onClick: () => showModal?.() }}
    />
  )
}
