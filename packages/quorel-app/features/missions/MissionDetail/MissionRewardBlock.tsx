import Accordion from '@mui/material/Accordion'
import AccordionDetails from '@mui/material/AccordionDetails'
import AccordionSummary from '@mui/material/AccordionSummary'
import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { GachaTicketThumbnail, Icons, ItemImageArea, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import { Label } from '#/components/chips/Label'
import { ItemAttributeLine, type ItemAttributeLineProps } from '#/components/items/ItemAttributeLine'
import { useTranslator } from '#/i18n/useTranslator'
import type { Mission } from './useMissionDetail'

type Props = Pick<Mission, 'reward'> & Pick<ItemAttributeLineProps, 'user'>

const RewardLine = ({ picture, name, count }: { picture: ReactNode; name: ReactNode; count?: ReactNode }) => (
  <Stack component="span" direction="row" sx={{ alignItems: 'center', gap: 3, pr: 2 }}>
    {picture}
    <Typography variant="subtitle1" component="span" sx={{ flex: 1, overflowWrap: 'anywhere' }}>
      {name}
    </Typography>
    {count}
  </Stack>
)

export function MissionRewardBlock({ reward, user }: Props) {
  const { t } = useTranslator('missionDetail')
  const item = reward?.item?.item
  const tickets = reward?.gachaTicket
  if (!item && !tickets) return null
  return (
    <Stack component="section" sx={{ gap: 2 }}>
      <Typography variant="h5" component="h2">
        {t('missionReward')}
      </Typography>
      <Accordion
        elevation={0}
        disableGutters
        square
        sx={{ borderRadius: 2, bgcolor: 'grey.50', '&::before': { display: 'none' } }}
      >
        <AccordionSummary expandIcon={<Icons.DownArrow />} sx={{ borderRadius: 2 }}>
          <Stack component="span" spacing={2} sx={{ flex: 1 }}>
            {item && (
              <RewardLine
                picture={<ItemImageArea size="xx-small" src={item.thumbnail?.front?.smallUri} />}
                name={item.title}
              />
            )}
            {tickets && (
              <RewardLine
                picture={
                  <Box component="span" sx={{ width: 48, height: 48 }}>
                    <GachaTicketThumbnail src={tickets.gachaTicket?.thumbnails?.standard?.smallUri} />
                  </Box>
                }
                name={t('gachaTicket')}
                count={<Label sx={{ borderRadius: '10px', bgcolor: 'grey.200' }}>x{tickets.count}</Label>}
              />
            )}
          </Stack>
        </AccordionSummary>
        <AccordionDetails sx={{ display: 'grid', gap: 4, pt: 0 }}>
          <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
            {tickets ? tickets.gachaTicket?.description : item?.description}
          </Typography>
          {item && <ItemAttributeLine item={item} user={user} />}
        </AccordionDetails>
      </Accordion>
    </Stack>
  )
}

export const MissionRewardSkeleton = () => (
  <Stack spacing={2}>
    <SkeletonText variant="h5" width="40%" />
    <Skeleton variant="rectangular" width={36} height={36} />
  </Stack>
)
