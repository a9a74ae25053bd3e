import { createPageHook } from '#/components/page'
import { useTradeDetail } from '../useTradeDetail'
import { UserTradeDetailDocument } from './UserTradeDetail.generated'

export const useUserTradeDetail = createPageHook(() => ({
  state: useTradeDetail(UserTradeDetailDocument).detail,
  actions: {},
}))
