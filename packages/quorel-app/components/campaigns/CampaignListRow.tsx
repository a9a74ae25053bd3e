import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { MouseEventHandler } from 'react'
import type {
  CampaignBoxFragment,
  EntryCampaignRankingConnectionFragment,
} from '#/api/fragments/campaigns-and-rankings.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { generatePath, routes } from '#/shell/navigation/routes'

interface CampaignListRowProps {
  /** One with entries tells the fan's or artist's own place in it, and no title. */
  campaign: Pick<CampaignBoxFragment, 'id' | 'thumbnail'> &
    Partial<CampaignBoxFragment & Pick<EntryCampaignRankingConnectionFragment, 'myRank'>>
  onClick?: MouseEventHandler<HTMLElement>
}

const picture = { flexShrink: 0, width: 100, height: 64, borderRadius: 2, overflow: 'hidden' }

export const CampaignListRow = ({ campaign, onClick }: CampaignListRowProps) => (
  <ButtonBase
    href={generatePath(routes.CampaignDetail, { campaignId: campaign.id })}
    onClick={onClick}
    sx={{ display: 'flex', width: 1, textAlign: 'start', borderRadius: 2 }}
  >
    <CampaignLine campaign={campaign} />
  </ButtonBase>
)

/** The row without its link. */
export function CampaignLine({ campaign }: Pick<CampaignListRowProps, 'campaign'>) {
  const { t } = useTranslator()
  const { title, thumbnail, myRank } = campaign
  return (
    <Stack direction="row" sx={{ gap: 4, width: 1, alignItems: 'center' }}>
      <Box sx={{ ...picture, bgcolor: 'grey.100' }}>
        <CoverPicture src={thumbnail?.smallUri} alt={myRank?.displayName ?? title} />
      </Box>
      {myRank ? (
        <Stack sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="h2" component="span">
            {myRank.rank}
            <Typography variant="subtitle1" component="span" sx={{ ml: 1 }}>
              {t('rank')}
            </Typography>
          </Typography>
          <Stack direction="row" spacing={2} sx={{ justifyContent: 'space-between' }}>
            <Typography variant="body2" component="span" color="textSecondary" noWrap>
              {myRank.displayName}
            </Typography>
            <Typography variant="subtitle1" component="span" noWrap sx={{ flexShrink: 0 }}>
              {formatAmount(myRank.point)}pt
            </Typography>
          </Stack>
        </Stack>
      ) : (
        <Typography variant="h5" component="span" sx={{ flex: 1, minWidth: 0, ...styleMixins.lineCamp(2) }}>
          {title}
        </Typography>
      )}
    </Stack>
  )
}

export const ThumbnailListItemSkeleton = () => (
  <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
    <Skeleton variant="rectangular" sx={picture} />
    <Stack sx={{ flex: 1 }}>
      <Skeleton variant="large" width="50%" />
      <Skeleton variant="medium" />
    </Stack>
  </Stack>
)
