import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useFailure } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { planChoices } from '../postForm/postAccess'
import { isPostType } from '../postForm/postKinds'
import { type PostFormValues, toCreatePostInput } from '../postForm/postValues'
import { usePostCategories } from '../postForm/usePostCategories'
import { ArtistSubscriptionPlanDocument } from './ConsolePostCreate.generated'
import { useCreatePost } from './useCreatePost'
import { usePostToTwitter } from './usePostToTwitter'

export const useConsolePostCreate = createPageHook(() => {
  const { router } = useRouteNavigation()
  const { resourceType } = router.query
  const plans = useQuery(ArtistSubscriptionPlanDocument)
  const twitter = usePostToTwitter()
  const createPost = useCreatePost()
  return {
    state: {
      resourceType: isPostType(resourceType) ? resourceType : undefined,
      categories: usePostCategories(),
      plans: planChoices(plans.data?.artist?.subscription),
      plansError: useFailure(plans),
      twitter,
      artistId: useConsoleArtistId(),
    },
    actions: {
      onSubmitPost: (values: PostFormValues) =>
        createPost(toCreatePostInput({ ...values, withTwitter: twitter.isOn(values.withTwitter) })),
      onLeave: () => router.push(routes.ConsolePost),
    },
  }
})
