import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageArea, ItemImageAreaSkeleton } from 'quorel-ui'
import { CampaignLine, ThumbnailListItemSkeleton } from '#/components/campaigns/CampaignListRow'
import { CollectionCard, CollectionCardSkeleton } from '#/components/collections/CollectionCard'
import { ownedItemPath } from '#/components/items/itemPaths'
import { SectionBox } from '#/components/layout/boxes'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { Repeated } from '#/components/lists/Repeated'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { Profile } from './useUserProfile'

/** A section without its list draws placeholders. */
type List<Name extends keyof Profile> = Partial<Pick<Profile, Name>>
type Owner = { userId: string }

export function UserProfileCampaignSection({ rankings }: List<'rankings'>) {
  const { t } = useTranslator('userProfile')
  return (
    <SectionBox aria-busy={!rankings} sx={{ px: 5 }}>
      <Typography variant="h3" component="h2" sx={{ mb: 4 }}>
        {t('joinCampaign')}
      </Typography>
      {rankings ? (
        <Stack spacing={4}>
          {rankings.map((ranking) => (
            <CampaignLine key={ranking.id} campaign={ranking} />
          ))}
          {!rankings.length && <EmptyMessage>{t('campaignNotExist')}</EmptyMessage>}
        </Stack>
      ) : (
        <Repeated times={3}>
          <ThumbnailListItemSkeleton />
        </Repeated>
      )}
    </SectionBox>
  )
}

export function UserProfileCollectionsSection({ userId, collections }: Owner & List<'collections'>) {
  const { t } = useTranslator('userProfile')
  return (
    <HomeListSection
      title={t('collection')}
      loading={!collections}
      loadingItemLength={6}
      LoadingComponent={CollectionCardSkeleton}
      EmptyComponent={<EmptyMessage>{t('collectionNotExist')}</EmptyMessage>}
      items={collections}
      renderItem={(owned) => (
        <CollectionCard key={owned.id} collection={owned} userId={userId} sx={{ height: 156 }} />
      )}
    />
  )
}

export function UserProfileOwnedItemsSection({ userId, items }: Owner & List<'items'>) {
  const { t } = useTranslator('userProfile')
  return (
    <HomeListSection
      title={t('ownedItems')}
      trans={t('toList')}
      listHref={items && generatePath(routes.UserOwnedItems, { userId })}
      spacing={3}
      cardWidth={80}
      loading={!items}
      loadingItemLength={6}
      LoadingComponent={ItemImageAreaSkeleton}
      EmptyComponent={<EmptyMessage>{t('itemNotExist')}</EmptyMessage>}
      items={items}
      renderItem={({ id, item }) => (
        <ButtonBase key={id} href={ownedItemPath(item, userId)} aria-label={item?.title ?? undefined}>
          <ItemImageArea src={item?.thumbnail?.front?.smallUri} />
        </ButtonBase>
      )}
    />
  )
}
