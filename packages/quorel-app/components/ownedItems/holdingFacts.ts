import { NftTokenStatus } from '#/api/enumerations/owned-items'
import type { PortfolioQuery } from '#/api/operations/owned-items.generated'
import type { Holding } from '#/components/items/itemRecords'
import type { Sent } from '#/shell/data/claims'

export type SerialEntry = NonNullable<NonNullable<Holding['serials']>[number]>

/** The signed-in user, as far as the custom profile goes. */
export type ProfileOwner = NonNullable<PortfolioQuery['user']>

export const isBackground = (holding?: Holding | null, user?: ProfileOwner | null) =>
  !!holding?.item?.id && user?.customProfile?.wallpaperItem?.id === holding.item.id

export const isIssuingNft = (holding?: Holding | null) =>
  !!holding?.serials?.some((entry) => entry?.nftToken?.status === NftTokenStatus.Processing)

export const printOf = (entry?: SerialEntry) => entry?.serial?.metadata?.wallpaper?.print

const entryOf = (holding: Holding | null | undefined, serialId: string) =>
  holding?.serials?.find((entry) => entry?.serialId === serialId)

export const hasPrintCode = (holding: Holding | null | undefined, serialId: string) =>
  !!printOf(entryOf(holding, serialId))

/** Whether all these tickets were used by the press that `isOwn` speaks of; of a through ticket, the named day. */
export const areTicketsUsed = (
  holding: Holding | null | undefined,
  serialIds: string[],
  isOwn: Sent['isOwn'],
  day?: string,
) =>
  serialIds.every((serialId) => {
    const status = entryOf(holding, serialId)?.serial?.ticketStatus
    return isOwn((day ? status?.throughTicket?.find((part) => part?.name === day) : status)?.usedAt)
  })
