import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { MediaVeil } from '#/components/media/MediaVeil'
import { useTranslator } from '#/i18n/useTranslator'

interface MembersOnlyPostOverlayProps {
  planId: string
  planTitle: string
}

/** The veil over the media of a post that only members may see. */
export function MembersOnlyPostOverlay({ planId, planTitle }: MembersOnlyPostOverlayProps) {
  const { t } = useTranslator('artistPosts')
  return (
    <MediaVeil sx={{ bgcolor: 'black', opacity: 0.72 }}>
      <Icons.MembersOnly color="white" />
      <Typography variant="h5" component="span" sx={{ color: 'white' }}>
        {planId && planTitle ? t('isPremiumPlan', { planTitle }) : t('isPremium')}
      </Typography>
    </MediaVeil>
  )
}
