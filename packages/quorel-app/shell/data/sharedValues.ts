import { makeVar } from '@apollo/client'
import { useReactiveVar } from '@apollo/client/react'
import type { ArtistBottomTabFragment } from '#/api/fragments/artists.generated'

/** The artist whose screens were shown last. Each artist screen sets it when its query returns. */
export const currentArtistVar = makeVar<ArtistBottomTabFragment | null>(null)
export const useCurrentArtist = () => useReactiveVar(currentArtistVar)

/** True while a guest's belongings move to the newly signed-in user. */
export const linkingAnonymousAccountVar = makeVar(false)
export const useLinkingAnonymousAccount = () => useReactiveVar(linkingAnonymousAccountVar)

/** The way to pay for the cart of a guest who has signed in, until that cart has shown up as the user's. */
export const guestCheckoutVar = makeVar<string | undefined>(undefined)
