import { useEffect } from 'react'
import { MessageLink } from '#/i18n/MessageLink'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { AppLocation } from '#/shell/navigation/history'
import { compilePath } from '#/shell/navigation/matchPath'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLocation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'

const matchItemPage = compilePath(routes.ArtistStoreItemDetail)

interface ShowCartButtonProps {
  /** Without it, the button leads to all carts. */
  cartId?: string
  isAnonymous: boolean
  /** Where the item was added. */
  location: AppLocation
}

/** Stands in the message of an addition. */
export function ShowCartButton({ cartId, isAnonymous, location }: ShowCartButtonProps) {
  const { t } = useTranslator('storeItemDetail')
  const { handleClose } = useMessage()
  const track = useTrackWithKey()

  // On the next item's page the message would cover the price and hold back every other message.
  const { key, pathname } = useLocation()
  const isInTheWay = key !== location.key && !!matchItemPage(pathname)
  useEffect(() => {
    if (isInTheWay) handleClose()
  }, [isInTheWay, handleClose])

  return (
    <MessageLink
      href={cartId ? generatePath(routes.StoreCartDetail, { cartId }) : routes.StoreCartList}
      onClick={() => track('click_cart', { type: 'snackBar', isAnonymous })}
    >
      {t('showCart')}
    </MessageLink>
  )
}
