import Box from '@mui/material/Box'
import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { GachaBoxFragment } from '#/api/fragments/gacha.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { CheckInChip } from '#/components/missions/CheckInChip'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

interface GachaCardProps {
  gacha: GachaBoxFragment
  artistId?: string | null
  fullWidth?: boolean
}

export function GachaCard({ gacha, artistId, fullWidth }: GachaCardProps) {
  const { t } = useTranslator('globalHome')
  const { id, name, thumbnail, gpsData, isPremium, formattedEndAt } = gacha
  const params = { gachaId: id, ...(artistId && { artistId }) }
  return (
    <Card elevation={0} sx={{ width: fullWidth ? 1 : 315, bgcolor: 'transparent', borderRadius: 2 }}>
      <CardActionArea
        href={generatePath(routes.ArtistGachaDetail, params as typeof params & { artistId: string })}
        sx={{
          display: 'grid',
          gridTemplateColumns: `${fullWidth ? '40.6%' : '136px'} minmax(0, 1fr)`,
          gap: 4,
          alignItems: 'center',
        }}
      >
        <Box sx={{ aspectRatio: '4 / 3', borderRadius: 2, overflow: 'hidden', bgcolor: 'grey.100' }}>
          <CoverPicture src={thumbnail?.smallUri} alt={name} />
        </Box>
        <Stack spacing={1}>
          {(gpsData || isPremium) && (
            <Stack direction="row" sx={{ justifyContent: 'space-between', alignItems: 'center' }}>
              {gpsData ? <CheckInChip /> : <span />}
              {isPremium && <Icons.MembersOnly sx={{ color: 'info.main' }} />}
            </Stack>
          )}
          <Typography variant="h5" component="span" sx={styleMixins.lineCamp(2)}>
            {name}
          </Typography>
          {formattedEndAt && (
            <Typography variant="caption" sx={{ color: 'text.hint' }}>
              {t('until', { string: formattedEndAt })}
            </Typography>
          )}
        </Stack>
      </CardActionArea>
    </Card>
  )
}

export const GachaCardSkeleton = () => (
  <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
    <Skeleton variant="rectangular" width={136} height={102} sx={{ borderRadius: 2 }} />
    <Box sx={{ width: 163 }}>
      <Skeleton variant="medium" />
      <Skeleton variant="small" width="60%" />
    </Box>
  </Stack>
)
