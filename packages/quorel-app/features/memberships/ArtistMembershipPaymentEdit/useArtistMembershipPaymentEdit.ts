import { useQuery } from '@apollo/client/react'
import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import { PaymentMethod } from '#/api/enumerations/store'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useRegisterCard } from '#/components/payment/useRegisterCard'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { coursesOf, stepToCard } from '../courses'
import { questionText } from '../questionText'
import { usePlanChange } from '../usePlanChange'
import { ArtistMembershipPaymentEditDocument } from './ArtistMembershipPaymentEdit.generated'

export const useArtistMembershipPaymentEdit = createPageHook(() => {
  const { t } = useTranslator('artistMembershipPaymentEdit')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const artistId = useArtistId()
  const query = useQuery(ArtistMembershipPaymentEditDocument, { variables: { id: artistId } })
  const artist = query.data?.artist
  const courses = coursesOf(artist, router.query.productId, artist?.patron?.subscription?.planId)
  const page = useLoaded(query, ({ artist }) => (courses.length ? artist?.patron : null))
  const { askToUpgrade, upgrading, downgrade } = usePlanChange()
  const [picked, setPicked] = useVisitState<string | undefined>('course', undefined)

  const held = courses.find(({ planId }) => planId === page.data?.subscription?.planId)
  const interval = picked ?? held?.interval ?? MembershipPlanInterval.Year
  const course = courses.find((candidate) => candidate.interval === interval)
  const step = stepToCard(course, page.data?.amount)
  const submitting = upgrading || downgrade.busy

  async function onSubmit() {
    if (!course || !step) return
    const change = { artistId, planId: course.planId, paymentMethod: PaymentMethod.CreditCard }
    const onChanged = () => {
      showMessage(t('updateSuccess'))
      router.goBack(routes.MembershipManagement)
    }
    if (step === 'downgrade') return downgrade.send(change, onChanged)
    // A dearer course takes the difference from the card at once, which nothing on this page says.
    await askToUpgrade(
      change,
      (due, isWhole) => ({
        title: t('artistMembership:upgradeConfirm'),
        content: isWhole
          ? questionText(t(`${course.interval}CoursePrice`, { amount: formatAmount(due) }), t('creditCard'))
          : questionText(t('artistMembership:upgradeConfirmContent', { diff: formatAmount(due) })),
        okText: t('artistMembership:upgrade'),
      }),
      onChanged,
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
