import { useQuery } from '@apollo/client/react'
import { getWebOnlyMembershipHost } from '#/components/memberships/webOnlyHost'
import { createPageHook } from '#/components/page'
import { ConsoleMembershipExplainDocument } from './ConsoleMembershipExplain.generated'

export const useConsoleMembershipExplain = createPageHook(() => {
  const { data } = useQuery(ConsoleMembershipExplainDocument)
  // The answer has no products, so every phone is sent to the browser.
  const subscription = { ...data?.artist?.subscription, products: null }
  return { state: { app: getWebOnlyMembershipHost(subscription) }, actions: {} }
})
