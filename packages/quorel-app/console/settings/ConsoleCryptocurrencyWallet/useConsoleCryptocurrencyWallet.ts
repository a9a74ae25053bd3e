import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { ArtistCryptoWalletDocument } from '#/components/wallet/consoleWallet.generated'
import { useWalletBalance } from '#/components/wallet/useWalletBalance'
import { useWalletConnection } from '#/components/wallet/useWalletConnection'
import { useLoaded } from '#/shell/data/useLoaded'

export const useConsoleCryptocurrencyWallet = createPageHook(() => {
  const query = useQuery(ArtistCryptoWalletDocument)
  const artist = useLoaded(query, (data) => data.artist)
  const connection = useWalletConnection({
    isArtist: true,
    refetch: query.refetch,
    place: 'ConsoleCryptocurrencyWalletTemplate',
  })
  const balance = useWalletBalance(artist.data?.cryptoWallet?.address)
  return { state: { artist, balance, connection }, actions: {} }
})
