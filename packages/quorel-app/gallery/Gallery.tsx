import { useQuery } from '@apollo/client/react'
import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { ThemeProvider } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import type { ComponentType, ReactNode } from 'react'
import { CollectionCard, CollectionCardSkeleton } from '#/components/collections/CollectionCard'
import { EventListCard, EventListCardSkeleton } from '#/components/events/EventListCard'
import { GachaCard, GachaCardSkeleton } from '#/components/gacha/GachaCard'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'
import { MembershipPlanCard } from '#/components/memberships/MembershipPlanCard'
import { MissionCard, MissionCardSkeleton } from '#/components/missions/MissionCard'
import { NotificationRow, NotificationRowSkeleton } from '#/components/notices/NotificationRow'
import { PostCard } from '#/components/posts/PostCard'
import { PostCardSkeleton } from '#/components/posts/PostCardSkeleton'
import { ArtistRankingCard, ArtistRankingCardSkeleton } from '#/components/rankings/ArtistRankingCard'
import { RankingRow, RankingRowSkeleton } from '#/components/rankings/RankingRow'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { SmallStoreItemCard, SmallStoreItemCardSkeleton } from '#/components/store/SmallStoreItemCard'
import { StoreItemCard, StoreItemCardSkeleton } from '#/components/store/StoreItemCard'
import { ThreadCard, ThreadCardSkeleton } from '#/components/threads/ThreadCard'
import { appTheme, buildTheme } from '#/shell/theme/appTheme'
import { CardsDocument } from './Cards.generated'
import { ItemPieces } from './ItemPieces'
import { Section } from './Section'

const settings = new URLSearchParams(location.search)
const artistId = settings.get('artist') ?? 'artist'.padEnd(28, '0')
const theme = settings.has('palette') ? buildTheme({}, settings.get('palette') === 'dark') : appTheme

// The gallery has nobody signed in.
const ownNotification = {
  __typename: 'Notification' as const,
  id: 'notification-1',
  title: 'コメントに返信がありました',
  body: '星野ひなたさんがあなたのコメントに返信しました。',
  link: null,
  date: 0,
  formattedDate: '2026/04/01 12:00',
}

type NodeOf<Edges extends readonly { node: unknown }[]> = Extract<Edges[number]['node'], { id: string }>

const nodesOf = <Edges extends readonly { node: unknown }[]>(list?: { edges: Edges | null } | null) =>
  (list?.edges ?? []).flatMap(({ node }) =>
    node && typeof node === 'object' && 'id' in node ? [node as NodeOf<Edges>] : [],
  )

/** Every card that several screens draw, with the demo data: `/gallery/cards.html?palette=dark&language=en`. */
export function Gallery() {
  const { data } = useQuery(CardsDocument, { variables: { artistId, id: artistId } })
  if (!data) return null
  const { artist } = data
  const posts = nodesOf(artist?.posts)
  const plans = artist?.subscription?.products ?? []
  const row = <Item,>(
    title: string,
    items: Item[],
    renderItem: (item: Item) => ReactNode,
    LoadingComponent: ComponentType,
    spacing?: number,
  ) => (
    <>
      <HomeListSection
        title={title}
        listHref="/top"
        trans="もっと見る"
        items={items}
        renderItem={renderItem}
        spacing={spacing}
      />
      <HomeListSection
        title={title}
        listHref="/top"
        loading
        LoadingComponent={LoadingComponent}
        spacing={spacing}
      />
    </>
  )

  return (
    <ThemeProvider theme={theme}>
      <Box sx={{ bgcolor: 'background.default', maxWidth: 600, mx: 'auto', pb: 9 }}>
        <HeaderImageSection imageUri={artist?.avatar?.mediumUri} gradationMask>
          <Typography variant="h1" sx={{ mt: 'auto', px: 5, pb: 2 }}>
            {artist?.displayName}
          </Typography>
        </HeaderImageSection>
        <Stack spacing={8} sx={{ pt: 5 }}>
          {row(
            'イベント',
            nodesOf(data.eventsByArtist),
            (event) => (
              <EventListCard event={event} sx={{ width: 315, height: 1 }} />
            ),
            () => (
              <EventListCardSkeleton width={315} />
            ),
            4,
          )}
          {row(
            'ポスト',
            posts,
            (post) => (
              <PostCard post={post} sx={{ height: 356 }} onLike={() => {}} />
            ),
            PostCardSkeleton,
          )}
          {row(
            'コミュニティ',
            nodesOf(data.artistThreadChannels),
            (thread) => (
              <ThreadCard thread={thread} width={315} />
            ),
            () => (
              <ThreadCardSkeleton width={315} />
            ),
          )}
          {row(
            'アイテム',
            nodesOf(data.items),
            (item) => (
              <StoreItemCard artistId={artistId} item={item} size="small" />
            ),
            () => (
              <StoreItemCardSkeleton size="small" />
            ),
            1,
          )}
          {row(
            'アイテム',
            nodesOf(data.items),
            (item) => (
              <StoreItemCard artistId={artistId} item={item} />
            ),
            StoreItemCardSkeleton,
            4,
          )}
          {row(
            '最近見たアイテム',
            nodesOf(data.items),
            (item) => (
              <SmallStoreItemCard item={item} conductorName="gallery" />
            ),
            SmallStoreItemCardSkeleton,
            4,
          )}
          {row(
            'ミッション',
            nodesOf(data.missionsWithFilteres),
            (mission) => (
              <MissionCard mission={mission} artistId={artistId} />
            ),
            MissionCardSkeleton,
          )}
          {row(
            'ガチャ',
            nodesOf(data.gachas),
            (gacha) => (
              <GachaCard gacha={gacha} artistId={artistId} />
            ),
            GachaCardSkeleton,
          )}
          {row(
            'コレクション',
            nodesOf(data.userCollections),
            (collection) => (
              <CollectionCard collection={collection} />
            ),
            CollectionCardSkeleton,
          )}
          <ItemPieces />
          <div>
            {nodesOf(data.organizationOfficialArtistNotifications).map((notice) => (
              <NotificationRow key={notice.id} notification={notice} artist={artist} divider />
            ))}
            <NotificationRow notification={ownNotification} divider />
            <NotificationRowSkeleton />
          </div>
          <Section title="ランキング">
            {nodesOf(data.artistRankings?.latestRankingPeriod?.rankings).map((entry) => (
              <RankingRow key={entry.id} rankingUser={entry} />
            ))}
            <RankingRow user={{ id: '', displayName: 'まだ参加していません', avatar: null }} />
            <RankingRowSkeleton />
          </Section>
          <Section title="マイランキング">
            {[1, 2, 3, 12, 0].map((rank) => (
              <ArtistRankingCard
                key={rank}
                displayName={artist?.displayName}
                avatarUrl={artist?.avatar?.smallUri}
                point={rank * 120}
                rank={rank}
                userId={artistId}
              />
            ))}
            <ArtistRankingCardSkeleton />
          </Section>
          <Section title="メンバーシップ">
            {plans.map((product) => (
              <MembershipPlanCard key={product.productId} product={product} onClickButton={() => {}} />
            ))}
          </Section>
          <Section title="ポストの詳細">
            {posts.slice(0, 6).map((post) => (
              <PostCard
                key={post.id}
                post={post}
                fullWidth
                fullContent
                clickable={false}
                enableEmbedHtml
                onClickShare={() => {}}
              />
            ))}
          </Section>
        </Stack>
      </Box>
    </ThemeProvider>
  )
}
