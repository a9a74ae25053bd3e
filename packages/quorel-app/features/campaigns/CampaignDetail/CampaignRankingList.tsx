import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { type CampaignRanking, type Ranker, rankerPath } from './campaignRules'

interface CampaignRankingListProps extends Pick<Paging, 'loading' | 'error'> {
  ranking?: CampaignRanking | null
  onSelect: (ranker: Ranker) => void
}

/** The ranking of artists or of users, with the viewer's own place on top. */
export function CampaignRankingList({ ranking, onSelect, ...state }: CampaignRankingListProps) {
  const { t } = useTranslator('campaignDetail')
  const rankers: readonly Ranker[] = ranking?.ranker ?? []
  const own = rankers.length ? ranking?.myRank : null
  return (
    <>
      {own && <CampaignRankerRow ranker={own} onClick={() => onSelect(own)} isSolo />}
      <InfiniteList
        nodes={rankers.map((ranker, index) => (
          <CampaignRankerRow key={index} ranker={ranker} onClick={() => onSelect(ranker)} />
        ))}
        componentProps={{ spacing: 0, role: 'list' }}
        itemComponentProps={{ role: 'listitem' }}
        loadingComponent={
          <>
            <CampaignRankerRowSkeleton isSolo />
            <Repeated times={4} spacing={0}>
              <CampaignRankerRowSkeleton />
            </Repeated>
          </>
        }
        emptyMessage={t('rankerEmptyMessage')}
        {...state}
      />
    </>
  )
}

const rowStyle = (isSolo?: boolean) => ({
  display: 'flex',
  alignItems: 'center',
  gap: 2,
  height: 60,
  pl: 1,
  pr: 3,
  borderRadius: 2,
  ...(isSolo && { mb: 2, bgcolor: 'grey.50' }),
})

const personStyle = (isSolo?: boolean) => ({
  display: 'flex',
  flex: 1,
  alignItems: 'center',
  gap: 3,
  minWidth: 0,
  height: 1,
  borderBottom: isSolo ? 0 : 1,
  borderColor: 'grey.100',
})

interface CampaignRankerRowProps {
  ranker: Ranker
  isSolo?: boolean
  onClick: () => void
}

const CampaignRankerRow = ({ ranker, isSolo, onClick }: CampaignRankerRowProps) => (
  <ButtonBase href={rankerPath(ranker)} onClick={onClick} sx={rowStyle(isSolo)}>
    <CampaignRankBadge rank={ranker.rank} />
    <Box sx={personStyle(isSolo)}>
      <Avatar src={ranker.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
      <Typography variant="subtitle1" component="span" noWrap sx={{ flex: 1 }}>
        {ranker.displayName}
      </Typography>
      <Typography variant="subtitle1" component="span">
        {formatAmount(ranker.point)}pt
      </Typography>
    </Box>
  </ButtonBase>
)

const medalColors: Record<number, string> = { 1: 'primary.main', 2: 'grey.700', 3: 'grey.200' }

function CampaignRankBadge({ rank }: Pick<Ranker, 'rank'>) {
  const color = medalColors[rank ?? 0]
  return (
    <Stack sx={{ flexShrink: 0, alignItems: 'center', width: 40 }}>
      {color && <Icons.Rank sx={{ color, width: 20, height: 20 }} />}
      <Typography variant="subtitle1" component="span">
        {rank}
      </Typography>
    </Stack>
  )
}

const CampaignRankerRowSkeleton = ({ isSolo }: { isSolo?: boolean }) => (
  <Box sx={rowStyle(isSolo)}>
    <Skeleton variant="rectangular" width={36} height={36} sx={{ mx: '2px' }} />
    <Box sx={personStyle(isSolo)}>
      <Skeleton variant="circular" width={36} height={36} />
      <Stack sx={{ flex: 1 }}>
        <Skeleton variant="small" width="50%" />
        <Skeleton variant="small" width="25%" />
      </Stack>
    </Box>
  </Box>
)
