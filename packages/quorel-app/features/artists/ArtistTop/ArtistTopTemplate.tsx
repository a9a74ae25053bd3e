import Stack from '@mui/material/Stack'
import { Suspense, useDeferredValue, useEffect, useState } from 'react'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { LowerParts } from '#/components/layout/LowerParts'
import { onDemand, type ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isFirstFrame } from '#/shell/navigation/firstFrame'
import { ArtistBanners } from './ArtistBanners'
import { ArtistHeader } from './ArtistHeader'
import { ArtistProfile } from './ArtistProfile'
import { MembershipCard } from './MembershipCard'
import { hasActivePlan } from './membershipBenefit'
import type { useArtistTop } from './useArtistTop'

type Props = ViewProps<typeof useArtistTop>

const { modules } = runtimeConfig

const ArtistLists = onDemand(() => import('./ArtistLists'))
const BlockedArtist = onDemand(() => import('./BlockedArtist'))

export function ArtistTopTemplate(props: Props) {
  const { t } = useTranslator('artistTop')
  const { state } = props
  const isLoading = state.page.status === 'loading'
  // The first answer is drawn in slices, between which the page answers.
  const wasLoading = useDeferredValue(isLoading)
  if (isLoading || wasLoading) return <WaitingFrame {...state.tab} />
  return (
    <PageState
      of={state.page}
      frame={(placeholder) => (
        <ArtistTabPage {...state.tab} title={t('home')}>
          {placeholder}
        </ArtistTabPage>
      )}
    >
      {(artist) => <ArtistHome {...props} artist={artist} />}
    </PageState>
  )
}

const patience = 500

/** The tab bar and the way back, before there is any content. The very first frame of a run shows for itself that it waits. */
function WaitingFrame(tab: Props['state']['tab']) {
  const [isDue, setDue] = useState(() => !isFirstFrame())
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), patience)
    return () => clearTimeout(timer)
  }, [])
  return (
    isDue && (
      <ArtistTabPage {...tab} title=" ">
        {null}
      </ArtistTabPage>
    )
  )
}

type Artist = NonNullable<Props['state']['artist']>

function ArtistHome({ artist, state, onUnBlock, ...actions }: Props & { artist: Artist }) {
  const { liveStream, isBlocked } = state
  return (
    <ArtistTabPage {...state.tab} isLive={!!liveStream} safeArea={{ pt: 0 }}>
      {isBlocked ? (
        <Suspense>
          <BlockedArtist state={state} onUnBlock={onUnBlock} />
        </Suspense>
      ) : (
        <>
          <ArtistHeader state={state} {...actions} />
          <Stack spacing={8} sx={{ pt: 4, pb: 8 }}>
            <ArtistProfile artist={artist} onClickShare={actions.onClickShare} />
            <ArtistBanners banners={state.banners} user={state.user} />
            {modules.membership && hasActivePlan(state.membership) && <MembershipCard state={state} />}
            <LowerParts unseen>
              <ArtistLists state={state} onLikePost={actions.onLikePost} />
            </LowerParts>
          </Stack>
        </>
      )}
    </ArtistTabPage>
  )
}
