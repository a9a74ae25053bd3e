import { useQuery } from '@apollo/client/react'
import { useEffect, useMemo, useState } from 'react'
import type { PersonalInformationRequirement } from '#/api/enumerations/items'
import { createBill, moneyUnitOf } from '#/components/billing/bill'
import { choosePurchaseStep } from '#/components/customer/choosePurchaseStep'
import { missingRequirements } from '#/components/customer/missingRequirements'
import { getSkuAwarePrice } from '#/components/items/sku'
import { groupCartItemsByCollection, orderLines, requirementsOf } from '#/components/orders/orderLines'
import { createPageHook } from '#/components/page'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { type ItemFailure, isRefusal, serviceFailure } from '#/shell/data/serviceFailure'
import { useLinkingAnonymousAccount } from '#/shell/data/sharedValues'
import { useLoaded } from '#/shell/data/useLoaded'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import {
  removeStoreProceed,
  setRedirectAfterLogin,
  setUserInfoRegisterRedirect,
} from '#/shell/device/preferences'
import { generatePath, generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { useCartEvents } from '../useCartEvents'
import { useGoneCart } from '../useGoneCart'
import {
  AddToCartDocument,
  RemoveFromCartDocument,
  UserCartDocument,
  ValidateCartDocument,
} from './StoreCartDetail.generated'
import { useCartChanges } from './useCartChanges'

export const useStoreCartDetail = createPageHook(() => {
  const { t } = useTranslator('storeCartDetail')
  const { router } = useRouteNavigation()
  const { cartId = '' } = router.query
  const isAnonymous = !!useCurrentUser().user?.isAnonymous
  const { showError, withdraw } = useOwnMessages()

  const variables = { id: cartId }
  // A guest's cart is the new user's only once the accounts are linked.
  const query = useQuery(UserCartDocument, { variables, skip: useLinkingAnonymousAccount() })
  const { client, loading } = query
  const refresh = () => query.refetch().catch(() => undefined)
  const page = useLoaded(
    loading && !query.data?.userCart ? { ...query, data: undefined } : query,
    (data) => data.userCart,
  )
  const cart = page.data
  const events = useCartEvents(cart?.artist?.id)
  useGoneCart(page.status, () => router.goBack(routes.StoreCartList))

  const changes = useCartChanges()
  const [errors, setErrors] = useState<ItemFailure[]>([])
  const [addError, setAddError] = useState<{ key: string; message?: string }>()
  const { run, busy: isSubmitting, isRunning: isValidating } = useOneAtATime()

  // Steady items keep their rows from being drawn at every press.
  const storedLines = useMemo(() => orderLines(cart?.items), [cart?.items])
  const cartItems = storedLines
    .map((line) => {
      const error = errors.find(
        ({ itemId, skuId }) => itemId === line.item?.id && (skuId ?? undefined) === line.skuId,
      )
      const message = (addError?.key === line.key && addError.message) || error?.userMessage
      return { ...line, count: changes.countOf(line), isRefused: !!error, message }
    })
    .filter(({ count }) => count > 0)
  type Line = (typeof cartItems)[number]
  const bill = createBill(
    moneyUnitOf(cart?.paymentType),
    cartItems.map(({ key, item, count }) => ({ label: key, amount: getSkuAwarePrice(item).price * count })),
  )

  const user = query.data?.user
  const requirements = requirementsOf(cartItems)
  const lacks = (needed: PersonalInformationRequirement) =>
    missingRequirements(requirements, user).includes(needed)
  const direction = generatePath(routes.StoreItemPurchaseProceed, { cartId })
  const [phoneNumber, address] = [lacks('phone_number'), lacks('address')]
  const hasCart = !!cart
  useEffect(() => void removeStoreProceed(), [])
  useEffect(() => {
    if (hasCart) void setUserInfoRegisterRedirect({ direction, phoneNumber, address })
  }, [hasCart, direction, phoneNumber, address])

  async function send({ item, skuId }: Line, by: number) {
    const inputs = { itemId: item?.id ?? '', skuId, count: Math.abs(by) }
    if (by > 0) return void (await client.mutate({ mutation: AddToCartDocument, variables: { inputs } }))
    const { data } = await client.mutate({
      mutation: RemoveFromCartDocument,
      variables: { inputs: { ...inputs, cartId } },
    })
    // An emptied cart may be gone.
    if (!data?.removeFromCart?.totalCount && router.isHere()) router.replace(routes.StoreCartList)
  }

  function onChangeCount(line: Line, by: number) {
    if (isValidating()) return
    setAddError(undefined)
    withdraw()
    changes.change(line, by, async () => {
      try {
        // The page's own answer must not come after this one.
        if (loading) await refresh()
        await send(line, by)
        events.changed(line, by)
        return true
      } catch (error) {
        const { userMessage } = serviceFailure(error)
        if (by > 0) events.failed(error)
        if (by > 0) setAddError({ key: line.key, message: userMessage })
        showError(error)
        // The change may have been made all the same.
        if (!isRefusal(error)) await refresh()
        return false
      }
    })
  }

  async function validate() {
    if (!(await changes.settled())) return
    const totalPrice = client.readQuery({ query: UserCartDocument, variables })?.userCart?.totalPrice
    const { data } = await client.query({
      query: ValidateCartDocument,
      variables: { inputs: { cartId, totalPrice, isKonbini: false } },
      fetchPolicy: 'no-cache',
    })
    if (!data?.validateCart) await refresh()
    else if (router.isHere())
      router.push(choosePurchaseStep({ direction, phoneNumber, address }, user) ?? direction)
  }

  const onValidateCart = () =>
    run(async () => {
      if (!cart) return
      setErrors([])
      withdraw()
      try {
        await validate()
      } catch (error) {
        const { userMessage, errors: refused } = serviceFailure(error)
        const isRefused = isRefusal(error)
        events.failed(error)
        showError(isRefused ? (userMessage ?? t('verifyCardErrorMessage')) : error)
        setErrors(refused)
        // A price may have changed.
        if (isRefused) await refresh()
      }
    })

  const afterLogin = requirements.length ? routes.StoreUserInfo : router.pathname
  return {
    state: {
      page,
      bill,
      cartItemsByCollection: groupCartItemsByCollection(cartItems),
      isAnonymous,
      isSubmitting,
      isChanging: changes.isChanging,
      loginPath: generateQueryPath(routes.Login, {}, { redirectUri: afterLogin }),
    },
    actions: {
      onChangeCount,
      onValidateCart,
      async onSignUp() {
        await setRedirectAfterLogin(afterLogin)
        router.push(routes.SignUp)
      },
    },
  }
})
