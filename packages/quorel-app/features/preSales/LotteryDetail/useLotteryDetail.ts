import { PreSaleType } from '#/api/enumerations/pre-sales'
import { createPageHook } from '#/components/page'
import { isApplied } from '#/components/preSales/applicationStatuses'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import {
  type PreSaleApplicationInput,
  setCurrentPreSaleId,
  setPreSaleApplication,
} from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useInitialChoices } from '../application'
import { eventPathOf, requirementsOf } from '../road'
import { usePreSaleQuery } from '../usePreSaleQuery'
import { useRoad } from '../useRoad'
import { PreSaleLotteryDetailDocument, PreSaleLotteryDetailForGuestDocument } from './LotteryDetail.generated'

const kind = PreSaleType.Lottery

export const useLotteryDetail = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { preSaleId = '' } = router.query
  const { page, isForbidden } = usePreSaleQuery(
    useAudienceDocument(PreSaleLotteryDetailDocument, PreSaleLotteryDetailForGuestDocument),
    { kind, variables: { preSaleId } },
  )
  const { preSale, user, preSaleLotteryApplicant, ...payer } = page.data ?? {}
  const choices = useInitialChoices()
  const goOn = useRoad('push')
  const track = useTrackWithKey()

  async function onSubmit(application: PreSaleApplicationInput) {
    await setPreSaleApplication(application)
    const { choices: wishes, paymentMethod } = application
    track('click_preSaleLotteryConfirm', { preSaleId, choiceCount: wishes.length, paymentMethod })
    goOn(preSaleId, kind, requirementsOf(kind, preSale), user)
  }

  return {
    state: {
      // The form takes its choices once, so it waits for the saved ones.
      page: choices ? page : ({ status: 'loading' } as const),
      choices,
      isForbidden,
      isAppliedUser: isApplied(preSaleLotteryApplicant),
      payer,
      originFullNameValue: user?.fullName ?? '',
      eventPath: eventPathOf(preSale?.event),
    },
    actions: {
      onSubmit,
      onOpenMembership: () => void setCurrentPreSaleId({ preSaleId }),
      onBack: () => router.goBack(),
    },
  }
})
