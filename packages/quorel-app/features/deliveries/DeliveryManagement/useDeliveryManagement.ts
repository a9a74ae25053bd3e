import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import type { DeliveryStatus } from '#/api/enumerations/owned-items'
import { useSendCode } from '#/components/customer/PhoneVerificationPrompt'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { opensOnAppliedDeliveries } from '#/shell/config/tenantTraits'
import { itemsOf } from '#/shell/data/connection'
import { askerOf } from '#/shell/data/sendCharge'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { usePagedList } from '#/shell/data/usePagedList'
import { removeUserInfoRegisterRedirect } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { ApplyMerchItemDeliveryDocument, DeliveryManagementDocument } from './DeliveryManagement.generated'
import { type Delivery, statusFilters } from './deliveries'

const useDeliveries = (deliveryItemsStatusFilter: DeliveryStatus[]) =>
  usePagedList({
    query: DeliveryManagementDocument,
    variables: { deliveryItemsStatusFilter },
    list: (data) => data.deliveryItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })

// The service keeps its own order, so an application may stand on any page.
async function isApplied(client: ApolloClient, id: unknown, cursor?: string): Promise<boolean> {
  const { deliveryItems } = await askerOf(client, true)(DeliveryManagementDocument, {
    deliveryItemsStatusFilter: statusFilters.applied,
    pageInput: { cursor },
  })
  if (itemsOf(deliveryItems).some((delivery) => delivery.id === id)) return true
  const { hasNextPage, endCursor } = deliveryItems?.pageInfo ?? {}
  return !!hasNextPage && !!endCursor && endCursor !== cursor && isApplied(client, id, endCursor)
}

export const useDeliveryManagement = createPageHook(() => {
  const { t } = useTranslator('deliveryManagement')
  const client = useApolloClient()
  const { showMessage } = useMessage()
  const { router, routerPages } = useRouteNavigation()
  const [tab, setTab] = useVisitState('tab', opensOnAppliedDeliveries() ? 1 : 0)
  const unapplied = useDeliveries(statusFilters.unapplied)
  const applied = useDeliveries(statusFilters.applied)
  const lists = [unapplied, applied]
  const verification = useSendCode(async () => {
    // The code leads back here, not on to a cart that was left on the way.
    await removeUserInfoRegisterRedirect()
    router.push(routerPages.SMSVerification)
  })

  const { charge, busy } = useCharge(ApplyMerchItemDeliveryDocument, {
    keyed: false,
    recover: ({ applyMerchItemDeliveryIds: ids }) => isApplied(client, [ids].flat()[0]),
    afterwards: applied.retry,
  })

  async function onApply({ id }: Delivery) {
    const result = await charge({ applyMerchItemDeliveryIds: [id] }, () => showMessage(t('applySuccess')))
    showChargeFailure(result)
    if (result.outcome === 'unknown') for (const list of lists) void list.retry()
    return result.outcome !== 'ignored'
  }

  const data = unapplied.data ?? applied.data
  return {
    state: {
      tab,
      lists: lists.map(({ items, paging }) => ({ items, paging })),
      /** Undefined until it is known. */
      user: data?.user,
      merchItemDeliveryApplying: busy,
      sendingVerification: verification.sending,
    },
    actions: {
      onChangeTab(index: number) {
        setTab(index)
        void lists[index]?.retry()
      },
      /** False for a press that came while another ran. */
      onApply,
      onSendVerificationSMS: verification.send,
    },
  }
})
