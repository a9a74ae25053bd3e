import { useApolloClient } from '@apollo/client/react'
import { SaveOauthTokenDocument } from '#/api/operations/account.generated'
import { useAuth } from '#/shell/session/useAuth'
import { UpdateProfileDocument } from './useSaveSocialUserInfo.generated'

/** Takes over the profile of a social account that has just come back from its provider's page. */
export function useSaveSocialUserInfo() {
  const client = useApolloClient()
  const { getRedirectResult } = useAuth()
  return async function saveSocialUserInfo() {
    const result = await getRedirectResult()
    if (!result?.additionalUserInfo) return
    const { profileUrl: avatarPath, ...profile } = result.additionalUserInfo
    await client.mutate({
      mutation: UpdateProfileDocument,
      variables: { inputs: { ...profile, avatarPath } },
    })
    if (!result.credential) return
    const inputs = { providerId: result.providerId, ...result.credential }
    client.mutate({ mutation: SaveOauthTokenDocument, variables: { inputs } }).catch(() => undefined)
  }
}
