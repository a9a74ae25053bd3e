import { CollectionShop } from '#/components/collections/CollectionShop'
import { EventPickupChip } from '#/components/events/EventPickupChip'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CartButton } from '../CartButton'
import type { useEventCollectionDetail } from './useEventCollectionDetail'

export function EventCollectionDetailTemplate(props: ViewProps<typeof useEventCollectionDetail>) {
  const { t } = useTranslator('eventCollectionDetail')
  const { eventId, userCartCount, page } = props.state
  return (
    <CollectionShop
      {...props}
      namespace="eventCollectionDetail"
      header={{
        defaultBackPage: generatePath(routes.TavrineEventDetail, { eventId }),
        right: <CartButton count={userCartCount} />,
      }}
      chip={<EventPickupChip isEventPickup={page.data?.isEventPickup} />}
      heading={t('productInfo')}
    />
  )
}
