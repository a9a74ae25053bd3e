import Stack from '@mui/material/Stack'
import { Fade } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { HeaderImage } from '#/components/media/HeaderImage'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { SegmentedTabs } from '#/components/tabs/SegmentedTabs'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CampaignInfoAccordion, CampaignInfoSkeleton } from './CampaignInfoAccordion'
import { CampaignRankingList } from './CampaignRankingList'
import type { useCampaignDetail } from './useCampaignDetail'

export function CampaignDetailTemplate({
  state,
  onClickTab,
  onSelectRanker,
}: ViewProps<typeof useCampaignDetail>) {
  const { t } = useTranslator('campaignDetail')
  const campaign = state.campaign.data
  const list = (
    <CampaignRankingList
      ranking={state.ranking.data?.campaignRanking}
      loading={state.ranking.status === 'loading'}
      error={state.ranking.error}
      onSelect={onSelectRanker}
    />
  )
  const content = (
    <Fade in>
      <HeaderImage image={campaign?.thumbnail?.mediumUri} loading={!campaign} />
      <Stack sx={{ gap: 5, p: 5 }}>
        {campaign ? <CampaignInfoAccordion campaign={campaign} /> : <CampaignInfoSkeleton />}
        <SegmentedTabs
          labels={[t('artist'), t('user')]}
          value={state.showsUsers ? 1 : 0}
          onChange={(index) => onClickTab(index === 1)}
          hiddenLabel={!state.hasSwitch}
          sx={{ mb: 4 }}
        >
          {list}
          {list}
        </SegmentedTabs>
      </Stack>
    </Fade>
  )
  return (
    <BaseLayout
      header={{
        title: campaign?.title ?? '',
        back: true,
        defaultBackPage: generatePath(routes.GlobalEvents, { tab: 'campaign' }),
      }}
    >
      <PageMeta />
      <PageState of={state.campaign} placeholder={content}>
        {content}
      </PageState>
    </BaseLayout>
  )
}
