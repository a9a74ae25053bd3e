import { GachaCard } from '#/components/gacha/GachaCard'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { InfiniteList } from '#/components/lists/InfiniteList'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useArtistGachas } from './useArtistGachas'

export function ArtistGachasTemplate({ state }: ViewProps<typeof useArtistGachas>) {
  const { t } = useTranslator('artistGachas')
  return (
    <ArtistTabPage {...state.tab} margin title={t('title')} left={null}>
      <InfiniteList
        nodes={state.artistGachas.map((gacha) => (
          <GachaCard key={gacha.id} gacha={gacha} artistId={state.tab.artistId} fullWidth />
        ))}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('gachaEmptyMessage')}
        {...state.paging}
      />
    </ArtistTabPage>
  )
}
