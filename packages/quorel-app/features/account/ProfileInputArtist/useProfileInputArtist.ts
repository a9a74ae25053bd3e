import { useMutation } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { ArtistUpdateArtistProfileDocument } from '#/api/operations/console-profile-and-posts.generated'
import { createPageHook } from '#/components/page'
import { useUpload } from '#/components/uploads/useUpload'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import {
  getInputSignUpArtist,
  getRedirectAfterLogin,
  removeInputSignUpArtist,
} from '#/shell/device/preferences'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import { isArtistOf } from '#/shell/session/user'
import { type ArtistProfileInput, toProfileInputs } from './toProfileInputs'

export const useProfileInputArtist = createPageHook(() => {
  const { router, routerPages } = useRouteNavigation()
  const { reloadUser, getUserClaims } = useAuth()
  const [updateProfile] = useMutation(ArtistUpdateArtistProfileDocument)
  const avatarUpload = useUpload('image')
  // The sign-up has asked for both, as a rule.
  const [hidden, setHidden] = useState({ hiddenDisplayName: true, hiddenAccountId: true })

  useEffect(() => {
    void getInputSignUpArtist().then(({ displayName, accountId }) =>
      setHidden({ hiddenDisplayName: !!displayName, hiddenAccountId: !!accountId }),
    )
  }, [])

  const readNextPath = async () =>
    toAppPath((await getRedirectAfterLogin()).value) ?? routerPages.ConsoleDashboard

  return {
    state: { ...hidden, avatarUpload },
    actions: {
      async onSubmit(input: ArtistProfileInput) {
        const inputs = toProfileInputs(await getInputSignUpArtist(), input)
        await updateProfile({ variables: { inputs } })
        await reloadUser()
        await removeInputSignUpArtist()
        if (!isArtistOf(runtimeConfig.organizationId, await getUserClaims())) return
        const nextPath = await readNextPath()
        if (router.isHere()) router.replace(nextPath)
      },
      onSkip: async () => router.push(await readNextPath()),
    },
  }
})
