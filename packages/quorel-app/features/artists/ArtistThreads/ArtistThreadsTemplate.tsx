import Box from '@mui/material/Box'
import { Icons, ScrollTag } from 'quorel-ui'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { FloatingButton } from '#/components/layout/FloatingButton'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { useLoginGate } from '#/components/login/loginGate'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ThreadCard, ThreadCardSkeleton } from '#/components/threads/ThreadCard'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { GuideButton } from '../GuideButton'
import { threadChannelOrders } from './threadChannelOrders'
import type { useArtistThreads } from './useArtistThreads'

const threadFilterOptions = [
  undefined,
  'my_thread',
  'my_comment',
  'official',
  'trade_call',
  'request',
  'event',
  'faq',
] as const

const sortLabels = {
  created_at: 'newArrivalOrder',
  recommend: 'recommendOrder',
  like_count: 'likeOrder',
  comment_count: 'commentCountOrder',
} as const

export function ArtistThreadsTemplate({
  state,
  onRefetch,
  onSelect,
  onOpenGuide,
}: ViewProps<typeof useArtistThreads>) {
  const { t } = useTranslator('artistThreads')
  const { handleLoginModal } = useLoginGate()
  const { tab, options } = state
  const guide = <GuideButton title={t('howToThread')} picture="threadInfo" onOpen={onOpenGuide} />
  return (
    <ArtistTabPage {...tab} margin title={t('title')} right={guide}>
      {state.isLogin && (
        <ScrollTag
          tags={threadFilterOptions.map((value) => ({
            value,
            label: t(`common:category_${value ?? 'all'}`),
          }))}
          value={options.filter}
          onClick={(filter) => onRefetch({ filter })}
        />
      )}
      <Box sx={{ display: 'flex', justifyContent: 'end', mb: 2 }}>
        <SortMenu
          options={threadChannelOrders.map((value) => ({ value, label: t(sortLabels[value]) }))}
          value={options.orderBy}
          onChange={(orderBy) => onRefetch({ orderBy })}
        />
      </Box>
      <InfiniteList
        key={`${options.filter} ${options.orderBy}`}
        nodes={state.threads.map((thread) => (
          <ThreadCard
            key={thread.id}
            thread={thread}
            hasPatron={state.hasPatron}
            isShowModalPersonalInfoRequire={state.isShowModalPersonalInfoRequire}
            onClick={() => onSelect(thread)}
          />
        ))}
        loadingComponent={
          <Repeated times={3}>
            <ThreadCardSkeleton />
          </Repeated>
        }
        emptyMessage={t('threadListEmptyMessage')}
        {...state.paging}
      />
      <FloatingButton
        label={t('frame:startThread')}
        bottom={72}
        onClick={handleLoginModal()}
        href={generatePath(routes.ArtistThreadCreate, { artistId: tab.artistId })}
      >
        <Icons.Pencil />
      </FloatingButton>
    </ArtistTabPage>
  )
}
