import { createPageHook } from '#/components/page'
import { usePagedList } from '#/shell/data/usePagedList'
import { ConsoleCampaignsDocument } from './ConsoleCampaigns.generated'

const limit = 30

export const useConsoleCampaigns = createPageHook(() => {
  const campaigns = usePagedList({
    query: ConsoleCampaignsDocument,
    variables: { campaignsPageInput: { limit } },
    list: (data) => data.campaigns,
    nextPage: (cursor) => ({ campaignsPageInput: { limit, cursor } }),
    refresh: 'inPlace',
  })
  return { state: { campaigns }, actions: {} }
})
