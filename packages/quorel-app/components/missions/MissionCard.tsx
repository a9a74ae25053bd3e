import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { ItemImageArea } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { MouseEventHandler } from 'react'
import type { MissionBoxFragment } from '#/api/fragments/missions.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MissionLabelChip } from './MissionLabelChip'

interface MissionCardProps {
  mission: MissionBoxFragment
  /** Keeps the mission inside this artist's pages. */
  artistId?: string | null
  sx?: SxProps<Theme>
  fullWidth?: boolean
  withArtistName?: boolean
  onClick?: MouseEventHandler<HTMLElement>
}

export function MissionCard({ mission, artistId, sx, fullWidth, withArtistName, onClick }: MissionCardProps) {
  const { t } = useTranslator('missionDetail')
  const { id: missionId, title, description, type, label, gpsData, artist, reward } = mission
  const picture =
    reward?.item?.item?.thumbnail?.front?.smallUri ??
    reward?.gachaTicket?.gachaTicket?.thumbnails?.reward?.smallUri

  return (
    <Card
      elevation={0}
      sx={layerSx(
        {
          position: 'relative',
          overflow: 'visible',
          width: fullWidth ? 1 : 315,
          mt: '10px',
          borderRadius: 2,
          bgcolor: 'grey.50',
        },
        sx,
      )}
    >
      <MissionLabelChip
        label={label}
        sx={{ position: 'absolute', top: -10, left: 20, zIndex: 1, width: 72, height: 20 }}
      />
      <CardActionArea
        href={
          artistId
            ? generatePath(routes.ArtistMissionDetail, { missionId, artistId })
            : generatePath(routes.MissionDetail, { missionId })
        }
        onClick={onClick}
        sx={{ display: 'flex', alignItems: 'center', gap: 4, p: 4, borderRadius: 'inherit' }}
      >
        <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="h5" component="span" sx={styleMixins.lineCamp(1)}>
            {title}
          </Typography>
          <Typography
            variant="caption"
            color="textSecondary"
            sx={{ ...styleMixins.lineCamp(1), wordBreak: 'break-all' }}
          >
            {description}
          </Typography>
          <Stack direction="row" spacing={1}>
            {type && (
              <Label sx={{ borderRadius: 1, ...chipColors.light }}>
                {t([type, `artistMissions:${type}`])}
              </Label>
            )}
            {gpsData && (
              <Label sx={{ borderRadius: 1, bgcolor: 'warning.dark', color: 'white' }}>CHECK-IN</Label>
            )}
          </Stack>
          {withArtistName && (
            <Typography variant="subtitle2" component="span" align="right" sx={styleMixins.lineCamp(1)}>
              {artist?.displayName}
            </Typography>
          )}
        </Stack>
        <ItemImageArea size="x-small" src={picture} />
      </CardActionArea>
    </Card>
  )
}

export const MissionCardSkeleton = ({ fullWidth }: { fullWidth?: boolean }) => (
  <Card elevation={0} sx={{ width: fullWidth ? 1 : 315, mt: '10px', borderRadius: 2 }}>
    <Stack direction="row" spacing={4} sx={{ p: 4, alignItems: 'center' }}>
      <Stack sx={{ flex: 1 }}>
        <Skeleton variant="medium" width="50%" />
        <Skeleton variant="small" />
      </Stack>
      <Skeleton variant="rectangular" width={48} height={76} />
    </Stack>
  </Card>
)
