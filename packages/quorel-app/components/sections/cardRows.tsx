import { Fade } from 'quorel-ui'
import type { GachaBoxFragment } from '#/api/fragments/gacha.generated'
import type { MissionBoxFragment } from '#/api/fragments/missions.generated'
import { EventListCard, type ListedEvent } from '#/components/events/EventListCard'
import { GachaCard } from '#/components/gacha/GachaCard'
import { MissionCard } from '#/components/missions/MissionCard'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useTrackWithKey } from '#/shell/services/analytics'
import { HomeListSection, type HomeListSectionProps } from './HomeListSection'

const { modules } = runtimeConfig

type RowProps<Item> = Pick<HomeListSectionProps<Item>, 'title' | 'listHref' | 'trans'> & {
  items: readonly Item[]
}
type OfArtist = { artistId?: string }

// The rows of the homes: each is there only when its module is on and there is something to show.

/** With an artist the missions open inside that artist's pages. */
export function MissionRow({ artistId, ...props }: RowProps<MissionBoxFragment> & OfArtist) {
  const track = useTrackWithKey()
  if (!modules.mission || !props.items.length) return null
  const report = ({ id: missionId, type, artist }: MissionBoxFragment) =>
    track('click_select', {
      artistId: artist?.id,
      missionId,
      type,
      name: 'missions',
    })
  return (
    <HomeListSection
      {...props}
      renderItem={(mission) => (
        <Fade>
          <MissionCard mission={mission} artistId={artistId} onClick={() => report(mission)} />
        </Fade>
      )}
    />
  )
}

export const GachaRow = ({
  artistId,
  ...props
}: RowProps<GachaBoxFragment & { artistId?: string | null }> & OfArtist) =>
  modules.gacha && props.items.length ? (
    <HomeListSection
      {...props}
      renderItem={(gacha) => (
        <Fade>
          <GachaCard gacha={gacha} artistId={artistId ?? gacha.artistId} />
        </Fade>
      )}
    />
  ) : null

export const EventRow = (props: RowProps<ListedEvent>) =>
  modules.event && props.items.length ? (
    <HomeListSection
      {...props}
      spacing={4}
      renderItem={(event) => (
        <Fade>
          <EventListCard event={event} sx={{ width: 315, height: 1 }} />
        </Fade>
      )}
    />
  ) : null
