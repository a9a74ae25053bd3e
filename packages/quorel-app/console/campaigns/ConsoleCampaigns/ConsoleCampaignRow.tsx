import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import type { ConsoleCampaignBoxFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { StatusChip, type StatusTable } from '#/components/chips/StatusChip'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

type Props = { campaign: ConsoleCampaignBoxFragment }

const openStatuses: StatusTable<string> = {
  open: chipColors.dark,
  // This ground is light in a dark theme too, where the secondary text is not dark.
  willOpen: { color: 'rgba(0,0,0,0.66)', bgcolor: 'secondary.light' },
  ended: chipColors.light,
}

export function ConsoleCampaignRow({ campaign }: Props) {
  const { title, thumbnail, openStatus } = campaign
  return (
    <Stack component="article" aria-label={title ?? ''} direction="row" sx={{ alignItems: 'center', gap: 3 }}>
      <Box sx={{ flexShrink: 0, width: 100, height: 64, borderRadius: 2, bgcolor: 'grey.100' }}>
        <CoverPicture src={thumbnail?.smallUri} alt={title} />
      </Box>
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <Typography
          variant="h5"
          component="h2"
          sx={{ color: openStatus === 'ended' ? 'text.hint' : 'text.primary', ...styleMixins.lineCamp(2) }}
        >
          {title}
        </Typography>
        <CampaignOpenStatusChip campaign={campaign} />
      </Stack>
      <CampaignEntryStatusAction campaign={campaign} />
    </Stack>
  )
}

const CampaignOpenStatusChip = ({ campaign }: Props) => (
  <StatusChip namespace="consoleCampaigns" table={openStatuses} value={campaign.openStatus} />
)

function CampaignEntryStatusAction({ campaign: { id, entryStatus } }: Props) {
  const { t } = useTranslator('consoleCampaigns')
  if (entryStatus === 'isEntry')
    return <Label sx={{ ...chipColors.secondary, width: 76 }}>{t('isEntry')}</Label>
  if (entryStatus !== 'canEntry') return null
  return (
    <Button
      href={generatePath(routes.ConsoleCampaignDetail, { campaignId: id })}
      color="error"
      size="small"
      sx={{
        flexShrink: 0,
        width: 76,
        minWidth: 0,
        height: 44,
        px: 0,
        borderRadius: 2,
        lineHeight: 1.3,
        whiteSpace: 'pre-line',
        textAlign: 'center',
      }}
    >
      {t('canEntry')}
    </Button>
  )
}
