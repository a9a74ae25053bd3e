import { useTwitterIntegration } from '#/components/integrations/useTwitterIntegration'
import { createPageHook } from '#/components/page'

export const useIntegrations = createPageHook(() => {
  const { connectTwitter, disConnectTwitter, isBoundWithTwitter, ...twitter } = useTwitterIntegration()
  return {
    state: { integrations: { twitter: { ...twitter, isBound: isBoundWithTwitter } } },
    actions: { connectTwitter, disConnectTwitter },
  }
})
