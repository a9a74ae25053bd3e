import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { RankingRow, RankingRowSkeleton } from '#/components/cards/RankingRow'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { SegmentedTabs } from '#/components/layout/SegmentedTabs'
import { backToArtistHome } from '#/components/layout/useArtistTab'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import type { useArtistRanking } from './useArtistRanking'

type Props = ViewProps<typeof useArtistRanking>

export function ArtistRankingTemplate({ state, onChangePeriod }: Props) {
  const { t } = useTranslator('artistRanking')
  const title = t('title', { displayName: state.artist?.displayName ?? '' })
  const right = (
    <IconButton.Help color="primary.main" aria-label={t('frame:help')} {...linkTo(helpPageUrl('ranking'))} />
  )
  return (
    <BaseLayout margin header={{ title, right, ...backToArtistHome(state.artistId) }}>
      <PageMeta title={title} />
      <SegmentedTabs
        labels={[t('month'), t('total')]}
        value={state.selected}
        onChange={onChangePeriod}
        disableAnimateTransitions
      >
        <ArtistRankingList state={state} note={t('aggregationPeriod', { period: state.period })} />
        <ArtistRankingList state={state} />
      </SegmentedTabs>
    </BaseLayout>
  )
}

const Heading = ({ children }: { children: string }) => (
  <Typography variant="h6" component="h2" color="textSecondary" sx={{ pt: 2 }}>
    {children}
  </Typography>
)

function ArtistRankingList({ state, note }: Pick<Props, 'state'> & { note?: string }) {
  const { t } = useTranslator('artistRanking')
  const { myRanking, user, rankings, loading, error } = state
  return (
    <Stack useFlexGap spacing={2} sx={{ py: 3 }}>
      {note && (
        <Typography variant="caption" sx={{ color: 'text.hint' }}>
          {note}
        </Typography>
      )}
      <Heading>{t('currentStanding')}</Heading>
      {myRanking || user ? <RankingRow rankingUser={myRanking} user={user} /> : <RankingRowSkeleton />}
      <Heading>{t('top10')}</Heading>
      <InfiniteList
        nodes={rankings.map((entry) => <RankingRow key={entry.id} rankingUser={entry} />)}
        componentProps={{ spacing: 2 }}
        loading={loading}
        error={error}
        loadingComponent={
          <Repeated times={4} spacing={2}>
            <RankingRowSkeleton />
          </Repeated>
        }
        emptyMessage={t('common:emptyMessage')}
      />
    </Stack>
  )
}
