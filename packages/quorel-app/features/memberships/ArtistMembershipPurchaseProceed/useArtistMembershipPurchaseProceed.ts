import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import type { PaymentMethod } from '#/api/enumerations/store'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useCurrentUser } from '#/shell/session/session'
import { type CourseChoice, choose, coursesOf, waysFor } from '../courses'
import { removeStoredChoice, storeChoice, useStoredChoice } from '../storedChoice'
import {
  ArtistMembershipPurchaseProceedDocument,
  ArtistMembershipPurchaseProceedForGuestDocument,
} from './ArtistMembershipPurchaseProceed.generated'

export const useArtistMembershipPurchaseProceed = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { showError } = useMessage()
  const artistId = useArtistId()
  const { loading: isIdentifying } = useCurrentUser()
  const { productId = '' } = router.query
  const stored = useStoredChoice()
  // The way to register a card and back keeps what was picked.
  const [picked, setPicked] = useVisitState<CourseChoice | undefined>('choice', undefined)
  const document = useAudienceDocument(
    ArtistMembershipPurchaseProceedDocument,
    ArtistMembershipPurchaseProceedForGuestDocument,
  )
  const query = useQuery(document, {
    variables: { id: artistId },
    skip: !stored || isIdentifying,
  })
  const courses = coursesOf(query.data?.artist, productId)

  const isRestored = courses.some(({ planId }) => planId === stored?.planId)
  useEffect(() => {
    if (isRestored) void removeStoredChoice()
  }, [isRestored])

  const wanted = picked ?? (isRestored ? stored : undefined)
  const course = courses.find(({ planId }) => planId === wanted?.planId) ?? courses[0]
  const page = useLoaded(
    query,
    ({ user }) =>
      course && {
        choice: choose(course, wanted?.paymentMethod),
        ways: waysFor(course),
        payer: { paymentSource: user?.credit },
      },
  )

  async function onSubmit(choice: CourseChoice) {
    try {
      await storeChoice(choice)
      router.replace(generatePath(routes.ArtistMembershipPurchaseConfirmation, { artistId, productId }))
    } catch (error) {
      showError(error)
    }
  }

  return {
    state: { artistId, page, courses },
    actions: {
      onSubmit,
      onBack: () => router.goBack(),
      onChooseCourse(interval: string) {
        const next = courses.find((candidate) => candidate.interval === interval)
        setPicked(next && choose(next, wanted?.paymentMethod))
      },
      onChooseMethod: (method: PaymentMethod) => setPicked(course && choose(course, method)),
      onRegisterCard: () => router.push(routes.PaymentMethodSetting, { goBackPath: router.pathname }),
    },
  }
})
