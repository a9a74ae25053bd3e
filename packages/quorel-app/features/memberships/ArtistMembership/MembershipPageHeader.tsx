import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { IconButton, SkeletonText } from 'quorel-ui'
import { PageHeader } from '#/components/layout/PageHeader'
import { backToArtistHome } from '#/components/layout/useArtistTab'
import { Repeated } from '#/components/lists/Repeated'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useArtistTheme } from '#/shell/theme/ArtistThemeProvider'

const height = { xs: 280, sm: 584 }

/** Lies over the picture, and over its placeholder. */
export function MembershipCloseBar({ artistId }: { artistId: string }) {
  const { t } = useTranslator('frame')
  const { router } = useRouteNavigation()
  const close = (
    <IconButton.Close
      aria-label={t('close')}
      bgcolor="background.default"
      color="text.primary"
      onClick={() => router.goBack(backToArtistHome(artistId).defaultBackPage)}
    />
  )
  return <PageHeader position="absolute" bgcolor="transparent" left={close} sx={{ top: 0 }} />
}

export function MembershipPageHeader({ imageUri }: { imageUri?: string | null }) {
  const { bgImage } = useArtistTheme()
  return <HeaderImageSection gradationMask imageUri={imageUri} bgImage={bgImage} height={height} />
}

export const MembershipPageSkeleton = () => (
  <>
    <Skeleton variant="rectangular" sx={{ height, bgcolor: 'grey.100' }} />
    <Stack sx={{ gap: 5, p: 5 }}>
      <Repeated times={3}>
        <Skeleton variant="rounded" height={348} sx={{ bgcolor: 'grey.100' }} />
      </Repeated>
      <Box>
        <SkeletonText numberOfLine={5} lastWidth="75%" />
      </Box>
    </Stack>
  </>
)
