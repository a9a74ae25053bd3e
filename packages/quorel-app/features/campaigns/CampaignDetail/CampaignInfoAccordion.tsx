import Accordion from '@mui/material/Accordion'
import AccordionDetails from '@mui/material/AccordionDetails'
import AccordionSummary from '@mui/material/AccordionSummary'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { CampaignDetailFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { acquisitionText } from './campaignRules'

const frame = { border: 1, borderColor: 'grey.200', borderRadius: 2 }

/** A campaign's terms; opened, its description. */
export function CampaignInfoAccordion({ campaign }: { campaign: CampaignDetailFragment }) {
  const { t } = useTranslator('campaignDetail')
  const terms = [
    t('labelled', {
      label: t('holdingPeriod'),
      value: `${campaign.formattedStartedAt ?? ''} 〜 ${campaign.formattedEndedAt ?? ''}`,
    }),
    t('labelled', { label: t('acquisitionMethod'), value: acquisitionText(campaign.acquisitionPoints, t) }),
    t('aggregationDuration'),
  ]
  return (
    <Accordion
      elevation={0}
      disableGutters
      square
      sx={{ ...frame, bgcolor: 'transparent', '&::before': { display: 'none' } }}
    >
      <AccordionSummary expandIcon={<Icons.DownArrow />} sx={{ px: 3, borderRadius: 'inherit' }}>
        <Stack component="span" sx={{ gap: 1 }}>
          {terms.map((term) => (
            <Typography key={term} variant="caption" sx={{ whiteSpace: 'pre-wrap' }}>
              {term}
            </Typography>
          ))}
        </Stack>
      </AccordionSummary>
      <AccordionDetails sx={{ px: 3, pt: 0 }}>
        <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
          {campaign.description}
        </Typography>
      </AccordionDetails>
    </Accordion>
  )
}

export const CampaignInfoSkeleton = () => (
  <Stack sx={{ height: 82, justifyContent: 'space-between' }}>
    {['25%', '75%', '50%', '25%'].map((width, index) => (
      <Skeleton key={index} variant="small" width={width} />
    ))}
  </Stack>
)
