import { useMutation, useQuery } from '@apollo/client/react'
import { ArtistUpdateArtistProfileDocument } from '#/api/operations/console-profile-and-posts.generated'
import { createPageHook } from '#/components/page'
import { useUpload } from '#/components/uploads/useUpload'
import { useLoaded } from '#/shell/data/useLoaded'
import { reportError } from '#/shell/services/crashReporting'
import { useAuth } from '#/shell/session/useAuth'
import {
  ConsoleMyProfileEditDocument,
  UpdateArtistProfileTextDocument,
  UpdateArtistSnsDocument,
  UpdateArtistTextLinkDocument,
} from './ConsoleMyProfileEdit.generated'
import type { ProfileValues } from './profileForm'

// The last step's answer brings the whole profile.
const unstored = { fetchPolicy: 'no-cache' } as const

export const useConsoleMyProfileEdit = createPageHook(() => {
  const artist = useLoaded(useQuery(ConsoleMyProfileEditDocument), (data) => data.artist)
  const avatarUpload = useUpload('image')
  const { reloadUser } = useAuth()
  const [updateSns] = useMutation(UpdateArtistSnsDocument, unstored)
  const [updateProfileText] = useMutation(UpdateArtistProfileTextDocument, unstored)
  const [updateTextLink] = useMutation(UpdateArtistTextLinkDocument, unstored)
  const [updateProfile] = useMutation(ArtistUpdateArtistProfileDocument)

  async function onSubmitMyProfile({ sns, textLink, ...profile }: ProfileValues) {
    await updateSns({ variables: { inputs: Object.fromEntries(sns.map(({ type, url }) => [type, url])) } })
    await updateProfileText({ variables: { profileText: profile.introduction || null } })
    await updateTextLink({ variables: { inputs: textLink } })
    await updateProfile({ variables: { inputs: profile } })
    // The menu shows the account's name and picture.
    void reloadUser().catch((error) => reportError(error, 'useConsoleMyProfileEdit'))
  }

  return { state: { artist, avatarUpload }, actions: { onSubmitMyProfile } }
})
