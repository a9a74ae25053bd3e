import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, ItemImageArea, ItemImageAreaSkeleton } from 'quorel-ui'
import { chipColors, Label } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { styleMixins } from '#/components/layout/styleMixins'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { StoredMission } from '../missionForm/missionValues'
import { missionState } from './missionState'

const states = {
  coming: { text: 'new', color: 'secondary.dark', bgcolor: 'secondary.light' },
  running: { text: 'clear', ...chipColors.dark },
  ended: { text: 'expired', ...chipColors.light },
}

const column = { flexDirection: 'column', gap: 1 }

export function ConsoleMissionCard({ mission, onDelete }: { mission: StoredMission; onDelete: () => void }) {
  const { t } = useTranslator('frame')
  const { id: missionId, reward } = mission
  useMoments([mission.startedAt, mission.expiredAt])
  const picture =
    reward?.item?.item?.thumbnail?.front?.smallUri ??
    reward?.gachaTicket?.gachaTicket?.thumbnails?.reward?.smallUri
  return (
    <ConsoleCard sx={column}>
      <Stack direction="row" sx={{ alignItems: 'center', mt: -1, mr: -2 }}>
        <Typography variant="h5" component="h2" sx={{ flex: 1, minWidth: 0, ...styleMixins.lineCamp(2) }}>
          {mission.title}
        </Typography>
        <IconButton.Pencil
          size="small"
          aria-label={t('edit')}
          href={generatePath(routes.ConsoleMissionEdit, { missionId })}
        />
        <IconButton.Trash aria-label={t('delete')} onClick={onDelete} />
      </Stack>
      <Stack direction="row" sx={{ gap: 3 }}>
        <Stack sx={{ flex: 1, minWidth: 0, justifyContent: 'space-between', gap: 2 }}>
          <Typography variant="body2" color="textSecondary" sx={styleMixins.lineCamp(3)}>
            {mission.description}
          </Typography>
          <Stack direction="row" sx={{ gap: 1 }}>
            <StatusChip namespace="consoleMissions" table={states} value={missionState(mission)} />
            <Label sx={chipColors.light}>{mission.type}</Label>
          </Stack>
        </Stack>
        <ItemImageArea size="small" src={picture ?? ''} />
      </Stack>
    </ConsoleCard>
  )
}

export const ConsoleMissionCardSkeleton = () => (
  <ConsoleCard sx={column}>
    <Stack direction="row" sx={{ alignItems: 'center', gap: 4, height: 36 }}>
      <Skeleton sx={{ flex: 1 }} />
      <Skeleton variant="circular" width={24} height={24} />
      <Skeleton variant="circular" width={24} height={24} />
    </Stack>
    <Stack direction="row" sx={{ gap: 3 }}>
      <Box sx={{ flex: 1 }}>
        <Skeleton />
        <Skeleton />
        <Skeleton width="75%" />
      </Box>
      <ItemImageAreaSkeleton size="small" />
    </Stack>
  </ConsoleCard>
)
