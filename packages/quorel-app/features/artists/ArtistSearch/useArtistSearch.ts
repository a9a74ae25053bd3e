import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { ArtistSearchDocument } from './ArtistSearch.generated'

export const useArtistSearch = createPageHook(() => {
  const { data } = useQuery(ArtistSearchDocument)
  return { state: { user: data?.user ?? null }, actions: {} }
})
