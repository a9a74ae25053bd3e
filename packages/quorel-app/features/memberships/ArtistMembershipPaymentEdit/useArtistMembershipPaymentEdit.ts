import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import { PaymentMethod } from '#/api/enumerations/store'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useRegisterCard } from '#/components/payment/useRegisterCard'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { coursesOf, stepToCard } from '../courses'
import { usePlanChange } from '../usePlanChange'
import { ArtistMembershipPaymentEditDocument } from './ArtistMembershipPaymentEdit.generated'

export const useArtistMembershipPaymentEdit = createPageHook(() => {
  const { t } = useTranslator('artistMembershipPaymentEdit')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const artistId = useArtistId()
  const query = useQuery(ArtistMembershipPaymentEditDocument, { variables: { id: artistId } })
  const courses = coursesOf(query.data?.artist, router.query.productId)
  const page = useLoaded(query, ({ artist }) => (courses.length ? artist?.patron : null))
  const planChange = usePlanChange()
  const [picked, setPicked] = useState<string>()

  const held = courses.find(({ planId }) => planId === page.data?.subscription?.planId)
  const interval = picked ?? held?.interval ?? MembershipPlanInterval.Year
  const course = courses.find((candidate) => candidate.interval === interval)
  const step = stepToCard(course, page.data?.amount)
  const submitting = planChange.upgrade.busy || planChange.downgrade.busy

  async function onSubmit() {
    if (!course || !step) return
    await planChange[step].send(
      { artistId, planId: course.planId, paymentMethod: PaymentMethod.CreditCard },
      () => {
        showMessage(t('updateSuccess'))
        router.goBack(routes.MembershipManagement)
      },
    )
  }

  return {
    state: {
      artistId,
      page,
      courses: courses.filter((offered) => offered.interval !== MembershipPlanInterval.Month),
      interval,
      card: query.data?.user?.credit,
      canSubmit: !!step,
      submitting,
    },
    actions: {
      onSubmit,
      onBack: () => router.goBack(),
      onChooseCourse: setPicked,
      onSubmitCreatePayment: useRegisterCard(),
    },
  }
})
