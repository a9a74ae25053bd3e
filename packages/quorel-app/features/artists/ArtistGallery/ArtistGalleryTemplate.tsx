import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { CurrentUserStateFragment } from '#/api/fragments/users.generated'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ScrollableTabs } from '#/components/tabs/ScrollableTabs'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { PostTileGrid } from '../postTiles'
import { GalleryPostTile } from './GalleryPostTile'
import type { useArtistGallery } from './useArtistGallery'
import { useGalleryCategoryPosts } from './useGalleryCategoryPosts'

const hasTabBar = runtimeConfig.artistTabs.includes('home')
const squares = { shape: { aspectRatio: '1' }, placeholders: 30 }

export function ArtistGalleryTemplate({ state, onSelect }: ViewProps<typeof useArtistGallery>) {
  const { t } = useTranslator('artistGallery')
  const { tab, categories } = state
  return (
    <ArtistTabPage {...tab} back title={t('title')} hiddenNavigation={!hasTabBar}>
      <PageState of={state.page} placeholder={<PostTileGrid {...squares} loading />}>
        {categories ? (
          <ScrollableTabs
            labels={categories.map(({ name }) => name ?? '')}
            value={state.selected}
            onChange={onSelect}
          >
            {categories.map(({ id, description }) => (
              <div key={id}>
                <Typography variant="body2" color="primary" sx={{ px: 5, py: 3 }}>
                  {description}
                </Typography>
                <GalleryCategoryPosts categoryId={id} user={tab.viewer.user} />
              </div>
            ))}
          </ScrollableTabs>
        ) : (
          <GalleryEmptyNotice />
        )}
      </PageState>
    </ArtistTabPage>
  )
}

function GalleryCategoryPosts({
  categoryId,
  user,
}: {
  categoryId: string
  user?: CurrentUserStateFragment | null
}) {
  const { items, paging } = useGalleryCategoryPosts(categoryId)
  return (
    <PostTileGrid
      {...squares}
      nodes={items.map((post) => <GalleryPostTile key={post.id} post={post} user={user} />)}
      emptyMessage={<GalleryEmptyNotice />}
      {...paging}
    />
  )
}

function GalleryEmptyNotice() {
  const { t } = useTranslator('artistGallery')
  return (
    <Box sx={{ display: 'grid', placeItems: 'center', height: '70dvh' }}>
      <Typography align="center" color="primary">
        {t('postNotExist')}
      </Typography>
    </Box>
  )
}
