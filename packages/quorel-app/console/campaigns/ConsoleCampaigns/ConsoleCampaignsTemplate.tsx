import { ThumbnailListItemSkeleton } from '#/components/campaigns/CampaignListRow'
import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { ConsoleCampaignRow } from './ConsoleCampaignRow'
import type { useConsoleCampaigns } from './useConsoleCampaigns'

export function ConsoleCampaignsTemplate({ state }: ViewProps<typeof useConsoleCampaigns>) {
  const { t } = useTranslator('consoleCampaigns')
  return (
    <ConsolePage menu margin>
      <ConsoleList
        list={state.campaigns}
        heading={t('title')}
        skeleton={<ThumbnailListItemSkeleton />}
        skeletonCount={5}
        emptyMessage={t('missionEmptyMessage')}
      >
        {(campaign) => <ConsoleCampaignRow key={campaign.id} campaign={campaign} />}
      </ConsoleList>
    </ConsolePage>
  )
}
