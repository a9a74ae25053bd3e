import type { ProviderId } from '../accounts.ts'

type SocialAccount = {
  id: string
  name: string
  email?: string
  screenName?: string
  description?: string
}

// Who can come from the other side. An account's access token is its id.
export const socialAccounts: Partial<Record<ProviderId, SocialAccount[]>> = {
  'twitter.com': [
    {
      id: 'x-aoi',
      name: 'Aoi',
      screenName: 'Aoi_Fan',
      email: 'aoi@example.com',
      description: 'ライブが好き',
    },
    { id: 'x-sora', name: 'Sora', screenName: 'Sora_NoMail', description: '' },
    { id: 'x-umi', name: 'Umi', screenName: 'Umi_NoMail', description: '' },
  ],
  'apple.com': [
    { id: 'apple-rin', name: 'Rin', email: 'rin@example.com' },
    { id: 'apple-hidden', name: '', email: 'hidden@example.com' },
  ],
}

export const findSocialAccount = (providerId: string, id: string | null) =>
  socialAccounts[providerId as ProviderId]?.find((account) => account.id === id)

export function photoOf({ id, screenName }: SocialAccount) {
  return screenName ? `/local/pictures/avatar/${id}_normal.jpg` : undefined
}

export const profileOf = (account: SocialAccount) => ({
  id: account.id,
  name: account.name,
  email: account.email,
  screen_name: account.screenName,
  description: account.description,
  profile_image_url_https: photoOf(account),
})
