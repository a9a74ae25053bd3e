import { MissionLabel, MissionType } from '#/api/enumerations/missions'
import type {
  MissionDetailFragment,
  MissionRewardConnectionFragment,
} from '#/api/fragments/missions.generated'
import { generatePath, routes } from '#/shell/navigation/routes'

type Mission = Pick<MissionDetailFragment, 'type' | 'label' | 'noAnswer' | 'gpsData'>

/** The key of the button's text, and whether it can be pressed. The service never learns the position. */
export function missionButton({ type, label, noAnswer, gpsData }: Mission, isInside: boolean) {
  const disabled = label !== MissionLabel.New || (!!gpsData && !isInside)
  if (type === MissionType.ItemCollect) return { text: 'toEarn', disabled } as const
  // Retweets and follows have nothing to send.
  if (type !== MissionType.Quiz) return { text: 'workWithTwitter', disabled: true } as const
  if (label === MissionLabel.Expired) return { text: 'common:expired', disabled } as const
  return { text: noAnswer ? 'acquire' : 'answer', disabled } as const
}

/** A mission's pages, under the artist if the user came from there. */
export const missionPaths = (missionId: string, artistId?: string) =>
  artistId
    ? {
        detail: generatePath(routes.ArtistMissionDetail, { artistId, missionId }),
        accomplished: generatePath(routes.ArtistMissionAccomplished, { artistId, missionId }),
      }
    : {
        detail: generatePath(routes.MissionDetail, { missionId }),
        accomplished: generatePath(routes.MissionAccomplished, { missionId }),
      }

/** The two ways on from a won mission: to its reward, and back. Tickets count before an item. */
export function accomplishedLinks(mission: MissionRewardConnectionFragment, isFromArtistMission: boolean) {
  const { reward, noAnswer } = mission
  const artist = { artistId: mission.artistId ?? '#' }
  const [top, list] = isFromArtistMission
    ? [generatePath(routes.ArtistTop, artist), generatePath(routes.ArtistMissions, artist)]
    : [routes.GlobalHome, generatePath(routes.GlobalEvents, { tab: 'mission' })]
  const itemId = reward?.item?.item?.id ?? '#'
  return {
    reward: reward?.gachaTicket
      ? ({ text: 'turnGacha', href: generatePath(routes.ArtistGachas, artist) } as const)
      : ({ text: 'checkItem', href: generatePath(routes.OwnedItemDetail, { itemId }) } as const),
    back: noAnswer
      ? ({ text: 'retrunTop', href: top } as const)
      : ({ text: 'returnMissionList', href: list } as const),
  }
}
