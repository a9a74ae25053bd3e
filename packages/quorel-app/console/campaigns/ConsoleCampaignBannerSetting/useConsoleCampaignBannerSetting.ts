import { useMutation, useQuery } from '@apollo/client/react'
import type { UseFormReturn } from 'react-hook-form'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { type BannerValues, toBannersInput, toBannerValues } from './bannerForm'
import {
  ArtistUpdateArtistBannersDocument,
  ConsoleCampaignBannerSettingDocument,
} from './ConsoleCampaignBannerSetting.generated'

export const useConsoleCampaignBannerSetting = createPageHook(() => {
  const stored = useLoaded(
    useQuery(ConsoleCampaignBannerSettingDocument),
    ({ artist }) => artist && toBannerValues(artist.banners),
  )
  const [update] = useMutation(ArtistUpdateArtistBannersDocument)

  async function onSubmit(values: BannerValues, form: UseFormReturn<BannerValues>) {
    const { data } = await update({ variables: { input: toBannersInput(values) } })
    const saved = data?.artistUpdateArtistBanners
    // The uploads have been taken over: the next save must name them by their addresses.
    if (saved) form.reset(toBannerValues(saved.banners))
  }

  return { state: { stored }, actions: { onSubmit } }
})
