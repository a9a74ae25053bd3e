import type { ApolloClient } from '@apollo/client'
import { SaveOauthTokenDocument } from '#/api/operations/account.generated'
import { messageRef } from '#/i18n/messages'
import { i18n, textsOf, translator } from '#/i18n/translations'
import type { SignInResult } from '#/shell/session/redirectResult'
import { UpdateProfileDocument } from './saveSocialUserInfo.generated'

/** Takes over the profile of a social account that has just come back from its provider's page. */
export async function saveSocialUserInfo(client: ApolloClient, result: SignInResult | null) {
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

/** Another site has answered somebody who has signed out meanwhile. */
export const tellOfAnother = () =>
  messageRef.current?.showError(translator(i18n.language, textsOf('integrations'))('askedByAnother'))
