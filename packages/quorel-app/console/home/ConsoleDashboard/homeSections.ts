import { ArtistPaymentType } from '#/api/enumerations/artists'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import type { ConsoleHomeQuery } from './ConsoleHome.generated'

export type HomeArtist = NonNullable<ConsoleHomeQuery['artist']>

export const offersMembership = (artist: HomeArtist, { modules } = runtimeConfig) =>
  modules.membership && !artist.subscription && artist.paymentType === ArtistPaymentType.Connect

export const homeCounts = (artist: HomeArtist, { modules } = runtimeConfig) =>
  withoutHidden([
    { label: 'itemSale', count: artist.totalPurchasedNumber ?? 0, hidden: !modules.store },
    {
      label: 'member',
      count: artist.formattedPatronCount || '0',
      hidden: !modules.membership || !artist.subscription,
    },
    { label: 'follower', count: artist.followerCount ?? 0, hidden: false },
  ] as const)
