import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, SkeletonText } from 'quorel-ui'
import { Label } from '#/components/chips/Label'
import { MissionLabelChip } from '#/components/missions/MissionLabelChip'
import { useTranslator } from '#/i18n/useTranslator'
import type { Mission } from './useMissionDetail'

const artistRow = { gap: 2, alignItems: 'center' }

export function MissionDescriptionBlock({ mission }: { mission: Mission }) {
  const { t } = useTranslator('missionDetail')
  const { description, label, formattedExpiredAt: date, noAnswer, type, artist } = mission
  const category = type && !noAnswer && (
    <Label sx={{ borderRadius: 1, bgcolor: 'grey.100' }}>{t([type, `artistMissions:${type}`])}</Label>
  )
  const facts = [
    { name: t('period'), value: date && t('until', { date }) },
    { name: t('category'), value: category },
  ].filter(({ value }) => value)

  return (
    <Stack component="section" spacing={3}>
      <Typography variant="body1" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
        {description}
      </Typography>
      <MissionLabelChip label={label} />
      {facts.length > 0 && (
        <Stack
          direction="row"
          spacing={3}
          divider={<Divider orientation="vertical" flexItem light={false} />}
          sx={{ typography: 'caption' }}
        >
          {(['name', 'value'] as const).map((column) => (
            <Stack key={column} spacing={1} sx={{ color: column === 'name' ? 'text.secondary' : undefined }}>
              {facts.map((fact) => (
                <Box key={fact.name} sx={{ display: 'flex', alignItems: 'center', height: 20 }}>
                  {fact[column]}
                </Box>
              ))}
            </Stack>
          ))}
        </Stack>
      )}
      <Stack direction="row" sx={artistRow}>
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
        <Typography variant="subtitle1" component="p" noWrap>
          {artist?.displayName}
        </Typography>
      </Stack>
    </Stack>
  )
}

export const MissionDescriptionSkeleton = () => (
  <Stack spacing={3}>
    <div>
      <SkeletonText variant="medium" numberOfLine={3} />
    </div>
    <div>
      <SkeletonText variant="small" numberOfLine={2} width="50%" lastWidth="50%" />
    </div>
    <Stack direction="row" sx={artistRow}>
      <Skeleton variant="circular" width={36} height={36} />
      <SkeletonText variant="small" width="30%" />
    </Stack>
  </Stack>
)
