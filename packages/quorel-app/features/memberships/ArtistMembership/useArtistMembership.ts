import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { useArtistId } from '#/components/layout/useArtistTab'
import type { MembershipPlan, MembershipProduct } from '#/components/memberships/membershipPlan'
import { owesInformation } from '#/components/memberships/premiumAccess'
import { getWebOnlyMembershipHost } from '#/components/memberships/webOnlyHost'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { currentPlatform } from '#/shell/device/platform'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { questionText } from '../questionText'
import { usePlanChange } from '../usePlanChange'
import { ArtistMembershipDocument, ArtistMembershipForGuestDocument } from './ArtistMembership.generated'
import { type PlanAction, planAction } from './planActions'
import { useInAppJoin } from './useInAppJoin'

export const useArtistMembership = createPageHook(() => {
  const { t } = useTranslator('artistMembership')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const confirm = useConfirm()
  const artistId = useArtistId()
  const document = useAudienceDocument(ArtistMembershipDocument, ArtistMembershipForGuestDocument, {
    allowAnonymous: true,
  })
  const query = useQuery(document, { variables: { id: artistId } })
  const page = useLoaded(query, (data) => data.artist)
  const patron = page.data?.patron
  const expiredAt = patron?.formattedExpiredAt ?? ''
  const [konbiniNotice, setKonbiniNotice] = useState({ open: false, href: '' })

  const refetch = () => query.refetch()
  const joinInApp = useInAppJoin({ artistId, refetch })
  const { askToUpgrade, downgrade, withdraw, previewedPlanId } = usePlanChange({
    place: 'ArtistMembership',
    refetch,
    refusalText: (step) => (step === 'withdraw' ? t('error') : undefined),
  })

  function onPressPlan({ productId }: MembershipProduct, plan: MembershipPlan) {
    const change = { artistId, planId: plan.planId ?? '' }
    const product = { artistId, productId: productId ?? '' }
    const paymentEditPath = generatePath(routes.ArtistMembershipPaymentEdit, product)
    const actions: Record<PlanAction, () => unknown> = {
      proceed: () => router.push(generatePath(routes.ArtistMembershipPurchaseProceed, product)),
      changePayment: () => router.push(paymentEditPath),
      explainKonbiniUpgrade: () => setKonbiniNotice({ open: true, href: paymentEditPath }),
      joinInApp: () =>
        confirm({
          title: t('confirm'),
          content: questionText(t('confirmContent', { price: plan.amount ?? 0 })),
          okText: t('becomeMember'),
          run: joinInApp,
        }),
      upgrade: () =>
        askToUpgrade(
          change,
          (diff) => ({
            title: t('upgradeConfirm'),
            content: questionText(t('upgradeConfirmContent', { diff })),
            okText: t('upgrade'),
          }),
          () => showMessage(t('completeUpgradeSubscribe')),
        ),
      downgrade: () =>
        confirm({
          title: t('downgradeConfirm'),
          content: questionText(t('downgradeConfirmContent'), t('downgradeConfirmExpired', { expiredAt })),
          okText: t('downgrade'),
          run: () => downgrade.send(change, () => showMessage(t('completeDowngradeSubscribe'))),
        }),
      withdraw: () =>
        confirm({
          title: t('cancelDowngradeConfirm'),
          content: questionText(t('cancelDowngradeConfirmContent')),
          okText: t('cancelDowngrade'),
          // In English the usual text is the same as the other button's.
          cancelText: t('frame:close'),
          run: () => withdraw.send({ artistId }, () => showMessage(t('completeCancelDowngradeSubscribe'))),
        }),
    }
    const action = planAction(plan.planRelationship, currentPlatform())
    if (action && !previewedPlanId) void actions[action]()
  }

  return {
    state: {
      artistId,
      page,
      expiredAt,
      previewedPlanId,
      konbiniNotice,
      webOnlyHost: getWebOnlyMembershipHost(page.data?.subscription),
      owesInformation: owesInformation(patron, query.data?.user),
    },
    actions: { onPressPlan, onCloseKonbiniNotice: () => setKonbiniNotice({ ...konbiniNotice, open: false }) },
  }
})
