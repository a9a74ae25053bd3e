import { fromJapaneseTime, type JapaneseTime, toInstant } from '#/console/shared/moments'
import type {
  ArtistUpdateItemInput,
  CreateItemInput,
  ItemMetadataInput,
  SkuUnitInput,
} from '#/schema/types.generated'
import {
  type ItemFormValues,
  personalInformationChoices,
  type SkuUnitValues,
  type StoredItem,
  type TicketValues,
  toPersonalInformationChoice,
} from './itemFormValues'

/** All these inputs have, so that none is forgotten; what isn't sent is undefined. */
type Whole<Inputs, Names extends PropertyKey> = {
  [Name in Names]: Name extends keyof Inputs ? Inputs[Name] : never
}

const toThroughTicketNames = (days?: { name: string }[]) => days?.map(({ name }) => ({ name })) ?? null

const toTicketInput = ({ resalePeriod, ...ticket }: TicketValues, resaleEnabled?: boolean) => ({
  ...ticket,
  note: ticket.note || null,
  distributionEndedAt: toInstant(ticket.distributionEndedAt),
  assignedNumberPrefix: ticket.assignedNumberPrefix || null,
  startAssignedNumber: ticket.startAssignedNumber ? Number(ticket.startAssignedNumber) : null,
  throughTicket: toThroughTicketNames(ticket.isThroughTicket ? ticket.throughTicket : undefined),
  ...(resaleEnabled && {
    resalePeriod: { startedAt: toInstant(resalePeriod.startedAt), endedAt: toInstant(resalePeriod.endedAt) },
  }),
})

function toMetadataInput(
  { metadata, resaleEnabled }: ItemFormValues,
  toDeadline: (day: JapaneseTime) => string | null,
): ItemMetadataInput | undefined {
  if (!metadata) return undefined
  const { ticket, merch, ...others } = metadata
  return {
    ...others,
    ticket: ticket && toTicketInput(ticket, resaleEnabled),
    merch: merch && { receptionPeriod: { endedAt: toDeadline(merch.receptionPeriod.endedAt) } },
  }
}

const priceOf = ({ hasPrice, price }: ItemFormValues) => (hasPrice ? price : 0)

/**
 * A type may have a price of its own, which the form doesn't show. One that costs what the item did follows its new
 * price, and nothing of a free item is paid for: fans would go on paying the old one.
 */
function followPrice(own: number | null | undefined, before: number | undefined, now: number) {
  if (own == null || before === undefined || before === now) return own ?? null
  return own === before || !now ? now : own
}

function toSkuSettingsInput(values: ItemFormValues, priceBefore?: number) {
  const { hasSku, skuSettings } = values
  const { keyName, units } = skuSettings
  if (!hasSku || !units.length) return undefined
  return {
    keyName,
    units: units.map(
      (
        { id, unitName, stock, thumbnail, price },
        index,
      ): Whole<SkuUnitInput, keyof SkuUnitValues | 'order'> => ({
        id,
        unitName,
        stock: stock || null,
        thumbnail: thumbnail || null,
        price: followPrice(price, priceBefore, priceOf(values) ?? 0),
        order: index + 1,
      }),
    ),
  }
}

/** The switches, which the service doesn't know, and what creating and editing send each in its own way. */
type Others =
  | 'hasPrice'
  | 'hasIssuedNumber'
  | 'hasPurchaseLimitByUser'
  | 'hasPurchaseLimitPerOrder'
  | 'hasSku'
  | 'hasAssignedNumber'
  | 'type'
  | 'thumbnailType'
  | 'thumbnail'
  | 'thumbnailBack'
  | 'resourceId'
  | 'wallpaperResources'
  | 'avatarResources'
  | 'isDownloadable'
  | 'paymentType'
  | 'metadata'
  | 'skuSettings'

type CommonInput = Whole<CreateItemInput & ArtistUpdateItemInput, Exclude<keyof ItemFormValues, Others>>

const toCommonInput = (values: ItemFormValues): CommonInput => ({
  title: values.title,
  description: values.description,
  price: priceOf(values),
  issuedNumber: values.hasIssuedNumber ? values.issuedNumber : null,
  purchaseLimitByUser: values.hasPurchaseLimitByUser ? values.purchaseLimitByUser : null,
  purchaseLimitPerOrder: values.hasPurchaseLimitPerOrder ? values.purchaseLimitPerOrder : null,
  resaleEnabled: values.resaleEnabled,
  hideSalesNumber: values.hideSalesNumber,
  isPremium: values.isPremium,
  images: values.images.filter(({ tmpPath }) => tmpPath),
  personalInformationRequirements:
    values.type === 'ticket' ? personalInformationChoices[values.personalInformationRequirements] : undefined,
})

export function toCreateItemInput(values: ItemFormValues, artistId: string): CreateItemInput {
  const { type, thumbnailType, thumbnail, thumbnailBack, wallpaperResources, avatarResources } = values
  return {
    ...toCommonInput(values),
    artistId,
    type,
    thumbnailType,
    thumbnail,
    thumbnailBack,
    resourceId: wallpaperResources || avatarResources ? null : values.resourceId,
    wallpaperResources,
    avatarResources,
    isDownloadable: values.isDownloadable,
    paymentType: values.hasPrice ? values.paymentType : null,
    // On creating, the service takes the deadline as the day's text.
    metadata: toMetadataInput(values, String),
    skuSettings: toSkuSettingsInput(values),
    copyrights: [],
  }
}

/** What is asked of the buyers may be more, or less, than any choice says: it stays until another one is made. */
function keepRequirements(values: ItemFormValues, { personalInformationRequirements: kept }: StoredItem) {
  const isKept = values.personalInformationRequirements === toPersonalInformationChoice(kept)
  return values.type === 'ticket' && isKept && kept ? { personalInformationRequirements: kept } : undefined
}

/** On editing no resources are made: the fields of files hold the paths of their uploads. */
export function toUpdateItemInput(values: ItemFormValues, stored: StoredItem): ArtistUpdateItemInput {
  const { resourceId, wallpaperResources, avatarResources } = values
  const tmpPath = resourceId || wallpaperResources?.audioResourceId || avatarResources?.voiceResourceId
  const wallpaperResourcePath = wallpaperResources?.wallpaperResourceId
  return {
    ...toCommonInput(values),
    ...keepRequirements(values, stored),
    thumbnail: values.thumbnail ?? '',
    thumbnailBack: values.thumbnailBack ?? '',
    metadata: toMetadataInput(values, fromJapaneseTime),
    skuSettings: toSkuSettingsInput(values, stored.price ?? 0) ?? (stored.skuSettings ? null : undefined),
    wallpaperResources: wallpaperResourcePath ? { wallpaperResourcePath } : undefined,
    resource: tmpPath ? { tmpPath } : undefined,
  }
}
