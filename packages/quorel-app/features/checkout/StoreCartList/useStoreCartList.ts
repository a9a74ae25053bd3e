import { useEffect, useRef, useState } from 'react'
import { createPageHook } from '#/components/page'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { usePagedList } from '#/shell/data/usePagedList'
import { removeUserInfoRegisterRedirect } from '#/shell/device/preferences'
import { useTrackWithKey } from '#/shell/services/analytics'
import { UserCartDocument } from '../StoreCartDetail/StoreCartDetail.generated'
import { DeleteCartDocument, StoreCartListDocument } from './StoreCartList.generated'

export const useStoreCartList = createPageHook(() => {
  const track = useTrackWithKey()
  const { items: carts, paging } = usePagedList({
    query: StoreCartListDocument,
    variables: {},
    list: (data) => data.userCarts,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  type Cart = (typeof carts)[number]
  const { charge, busy: deleting } = useCharge(DeleteCartDocument, {
    keyed: false,
    removes: true,
    recover: async ({ inputs }, ask) => !(await ask(UserCartDocument, { id: inputs.cartId })).userCart,
  })
  // The cart stays while its question fades out.
  const [question, setQuestion] = useState<{ cart?: Cart; open: boolean }>({ open: false })
  const isAnswered = useRef(false)
  const closeQuestion = () => setQuestion((asked) => ({ ...asked, open: false }))

  useEffect(() => void removeUserInfoRegisterRedirect(), [])

  async function onDeleteCart() {
    const { cart } = question
    if (!cart || isAnswered.current) return
    isAnswered.current = true
    track('click_deleteCart', { artistId: cart.artist?.id })
    const result = await charge({ inputs: { cartId: cart.id } })
    showChargeFailure(result)
    closeQuestion()
  }

  return {
    state: { carts, paging, question, deleting },
    actions: {
      onSelectCart: (cart: Cart) => track('click_select', { artistId: cart.artist?.id, name: 'cartList' }),
      onAskDeletion(cart: Cart) {
        isAnswered.current = false
        setQuestion({ cart, open: true })
      },
      onCloseQuestion: () => void (deleting || closeQuestion()),
      onDeleteCart,
    },
  }
})
