import { useQuery } from '@apollo/client/react'
import { ResaleRaffleUserStatus } from '#/api/enumerations/resale'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { asDealt, useEntryParams } from '../steps'
import { useCancellation } from '../useCancellation'
import { CancelResaleItemRaffleDocument, ResaleRaffleDetailDocument } from './ResaleRaffleDetail.generated'

export const useResaleRaffleDetail = createPageHook(() => {
  const { t } = useTranslator('resaleRaffleDetail')
  const { router } = useRouteNavigation()
  const params = useEntryParams()
  const query = useQuery(ResaleRaffleDetailDocument, { variables: params })
  const { charge } = useCharge(CancelResaleItemRaffleDocument, {
    keyed: false,
    next: routes.ResaleRaffleDetailCancelCompletion,
    async recover(_, ask) {
      const { itemResaleRaffleUser: now } = await ask(ResaleRaffleDetailDocument, params)
      return now?.status === ResaleRaffleUserStatus.Canceled
    },
  })
  const onCancel = useCancellation({
    namespace: 'resaleRaffleDetail',
    okText: t('confirmCancel'),
    send: () =>
      charge({ inputs: { itemId: params.itemId, resaleRaffleId: params.raffleId } }, () =>
        router.push(generatePath(routes.ResaleRaffleDetailCancelCompletion, params)),
      ),
  })
  const onPay = () => router.push(generatePath(routes.ResaleRaffleRepaymentConfirmation, params))
  return {
    state: { entry: useLoaded(query, (data) => asDealt(data.itemResaleRaffleUser)) },
    actions: { onCancel, onPay },
  }
})
