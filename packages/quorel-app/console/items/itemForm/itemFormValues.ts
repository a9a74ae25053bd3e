/*
 * Defines the values an item form works on and converts a stored item into them. Editing starts
 * from itemToEditFormValues, which fills gaps with blanks and picks the metadata of the item's own
 * type. Creating runs the same function on an empty item and lays the defaults of the chosen type
 * over the result, so both forms share one shape. Files are left out when an item is opened for
 * editing, and absence then stands for the stored file staying in place. takenOf adds up sales for
 * items and single units alike.
 */
import {
  ItemPaymentType,
  type ItemThumbnailType,
  type ItemType,
  type MagazineDirection,
  type PersonalInformationRequirement,
  type TicketExpirationTerm,
  type WallpaperPrintType,
} from '#/api/enumerations/items'
import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'
import { type JapaneseTime, type Moment, toJapaneseTime } from '#/console/shared/moments'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { ItemFormRecordFragment } from '../ConsoleItemEdit/ConsoleItemEdit.generated'

export type StoredItem = ItemFormRecordFragment

/**
 * The least number of picture slots a form offers; an item that already has more keeps them all.
 */
export const gallerySize = 30

/**
 * Each key is a choice in the form and its list is what the choice sends. `satisfies` checks the
 * lists but keeps the keys exact, and the type of the form field is derived from them.
 */
export const personalInformationChoices = {
  none: [],
  nameAndTel: ['full_name', 'phone_number'],
  nameAndTelAndAddress: ['full_name', 'phone_number', 'address'],
} satisfies Record<string, PersonalInformationRequirement[]>

/** A new file's resource id or upload path; "" for none; absent while the stored file stays. */
type FileValue = string | undefined

/**
 * A unit without an `id` isn't stored yet. Its stock is an empty string, not null, where it has no
 * limit of its own.
 */
export interface SkuUnitValues {
  id?: string
  unitName: string
  stock: number | ''
  price?: number | null
  thumbnail?: string | null
}

export interface TicketValues {
  description: string
  note: string | null
  expirationTerm: TicketExpirationTerm | null
  resalePeriod: { startedAt: Moment; endedAt: Moment }
  distributionEnabled: boolean
  distributionEndedAt: Moment
  assignedNumberPrefix: string | null
  /**
   * Kept as text, so what was typed reaches validation as it is; something like 1e3 can then be
   * refused instead of being read as 1000.
   */
  startAssignedNumber: string | null
  isThroughTicket: boolean
  throughTicket: { name: string }[]
}

/**
 * The types describe values that are stored or have passed validation. While the artist types,
 * number fields may hold text such as '1,500'. The `has…` switches stand beside their values, so a
 * limit that is off is told apart from one that is on and still empty.
 */
export interface ItemFormValues {
  type: ItemType
  title: string
  description: string | null
  resourceId?: FileValue
  wallpaperResources?: { wallpaperResourceId?: FileValue; audioResourceId?: FileValue }
  avatarResources?: { avatarResourceId?: FileValue; voiceResourceId?: FileValue }
  thumbnailType: ItemThumbnailType
  thumbnail?: FileValue
  thumbnailBack?: FileValue
  /**
   * One entry for each slot of the gallery, where an empty path is a free slot. For a stored
   * picture the path holds its uri.
   */
  images: { tmpPath: string; caption?: string }[]
  isDownloadable?: boolean
  hasPrice: boolean
  price: number
  paymentType: ItemPaymentType
  hasIssuedNumber: boolean
  issuedNumber: number | null
  hasPurchaseLimitByUser: boolean
  purchaseLimitByUser: number | null
  hasPurchaseLimitPerOrder: boolean
  purchaseLimitPerOrder: number | null
  hasSku: boolean
  skuSettings: { keyName?: string | null; units: SkuUnitValues[] }
  isPremium: boolean
  hideSalesNumber: boolean
  personalInformationRequirements: keyof typeof personalInformationChoices
  hasAssignedNumber: boolean
  resaleEnabled?: boolean
  metadata?: {
    ticket?: TicketValues
    /** A day in Japan. */
    merch?: { receptionPeriod: { endedAt: JapaneseTime } }
    magazine?: { pageDirection: MagazineDirection | null }
    wallpaper?: { isPrintEnabled: boolean; printCount: number | null; printType: WallpaperPrintType | null }
  }
}

/**
 * Worked out once when the module loads, so the runtime configuration has to be in place before
 * this module is imported.
 */
const usualPayment = runtimeConfig.modules.prepaidPoint ? ItemPaymentType.PrepaidPoint : ItemPaymentType.Cash

/**
 * Two stored pictures give 30 slots, 28 of them blank; 32 stored ones give 32 slots.
 */
const toGallery = (images?: StoredItem['images']) =>
  // Pictures beyond the last slot would be deleted by the next save.
  Array.from({ length: Math.max(gallerySize, images?.length ?? 0) }, (_, index) => {
    const { uri, caption } = images?.[index] ?? {}
    // The caption key is added only when there is a text, so blank slots don't carry an empty
    // caption.
    return { tmpPath: uri ?? '', ...(caption && { caption }) }
  })

type StoredMetadata = NonNullable<StoredItem['metadata']>

/**
 * Called without a ticket it gives the blank one used for creation. Prefix and start number go
 * together: without a prefix both become null, even if a start number is stored. With a prefix but
 * no stored start, the start is an empty text.
 */
const toTicketValues = (ticket?: StoredMetadata['ticket']): TicketValues => ({
  description: ticket?.description ?? '',
  note: ticket?.note ?? null,
  expirationTerm: ticket?.expirationTerm ?? null,
  resalePeriod: {
    startedAt: ticket?.resalePeriod?.startedAt ?? null,
    endedAt: ticket?.resalePeriod?.endedAt ?? null,
  },
  distributionEnabled: !!ticket?.distributionEnabled,
  distributionEndedAt: ticket?.distributionEndedAt ?? null,
  assignedNumberPrefix: ticket?.assignedNumberPrefix || null,
  startAssignedNumber: ticket?.assignedNumberPrefix ? String(ticket.startAssignedNumber ?? '') : null,
  isThroughTicket: !!ticket?.isThroughTicket,
  throughTicket: ticket?.throughTicket?.map(({ name }) => ({ name: name ?? '' })) ?? [],
})

const toWallpaperValues = (wallpaper?: StoredMetadata['wallpaper']) => ({
  isPrintEnabled: !!wallpaper?.isPrintEnabled,
  printCount: wallpaper?.printCount ?? null,
  printType: wallpaper?.printType ?? null,
})

/**
 * Only the types listed here have metadata in the form; for the others the lookup finds no
 * function and `metadata` stays undefined. Each function copies its own part alone and copes with
 * its absence.
 */
const storedMetadata: {
  [Type in ItemType]?: (stored: Partial<StoredMetadata>) => ItemFormValues['metadata']
} = {
  ticket: ({ ticket }) => ({ ticket: toTicketValues(ticket) }),
  merch: ({ merch }) => ({
    merch: { receptionPeriod: { endedAt: toJapaneseTime(merch?.receptionPeriod?.endedAt) } },
  }),
  magazine: ({ magazine }) => ({ magazine: { pageDirection: magazine?.pageDirection ?? null } }),
  wallpaper: ({ wallpaper }) => ({ wallpaper: toWallpaperValues(wallpaper) }),
}

/**
 * Reduces a stored list to the nearest choice. No list and an empty one are 'none'; a list with an
 * address is the fullest choice; whatever else is stored counts as nameAndTel, even ['gender'].
 * The choice alone therefore can't restore the list.
 */
export function toPersonalInformationChoice(stored?: StoredItem['personalInformationRequirements']) {
  if (!stored?.length) return 'none'
  return stored.includes('address') ? 'nameAndTelAndAddress' : 'nameAndTel'
}

/**
 * A unit's stock counts only under an issued number. With 120 issued, a stock of 60 stays 60; with
 * null issued it becomes an empty string, as does a stock of null or 0. The ids are carried along,
 * as they tie a moved row to its stored unit.
 */
const toItemEditSkuSettings = ({
  skuSettings,
  issuedNumber,
}: Partial<StoredItem>): ItemFormValues['skuSettings'] => ({
  keyName: skuSettings?.keyName,
  units: (skuSettings?.units ?? []).map(({ id, unitName, thumbnail, stock, price }) => ({
    id,
    unitName: unitName ?? '',
    thumbnail: thumbnail?.uri ?? null,
    stock: (issuedNumber && stock) || '',
    price: price ?? null,
  })),
})

/**
 * An item without a type is treated as an image, which has no entry in `storedMetadata`, so an
 * empty item gets no metadata.
 */
export const typeOf = (item: Partial<StoredItem>) => item.type ?? 'image'

/** A limit or a price and its switch only make sense together. */
export const togetherInItem = [
  ['hasPrice', 'price', 'paymentType'],
  ['hasIssuedNumber', 'issuedNumber'],
  ['hasPurchaseLimitByUser', 'purchaseLimitByUser'],
  ['hasPurchaseLimitPerOrder', 'purchaseLimitPerOrder'],
]

/** Nothing here follows the sales, so a sale leaves an open form alone. */
export const itemToEditFormValues = (item: Partial<StoredItem>): ItemFormValues => ({
  type: typeOf(item),
  title: item.title ?? '',
  description: item.description ?? (item.type === 'ticket' ? null : ''),
  thumbnailType: item.thumbnailType ?? 'rectangle',
  images: toGallery(item.images),
  hasPrice: (item.price ?? 0) > 0,
  price: item.price ?? 0,
  paymentType: item.paymentType ?? usualPayment,
  hasIssuedNumber: typeof item.issuedNumber === 'number',
  issuedNumber: item.issuedNumber ?? null,
  hasPurchaseLimitByUser: typeof item.purchaseLimitByUser === 'number',
  purchaseLimitByUser: item.purchaseLimitByUser ?? null,
  hasPurchaseLimitPerOrder: typeof item.purchaseLimitPerOrder === 'number',
  purchaseLimitPerOrder: item.purchaseLimitPerOrder ?? null,
  hasSku: !!item.skuSettings?.units?.length,
  skuSettings: toItemEditSkuSettings(item),
  isPremium: !!item.isPremium,
  hideSalesNumber: !!item.hideSalesNumber,
  personalInformationRequirements: toPersonalInformationChoice(item.personalInformationRequirements),
  hasAssignedNumber: !!item.metadata?.ticket?.assignedNumberPrefix,
  resaleEnabled: !!item.resaleEnabled,
  metadata: storedMetadata[typeOf(item)]?.(item.metadata ?? {}),
})

/** The types that can be created. */
const itemCreateTypeDefaults = {
  audio: { resourceId: '' },
  video: { resourceId: '' },
  magazine: { resourceId: '', metadata: { magazine: { pageDirection: 'left' } } },
  wallpaper: {
    wallpaperResources: { wallpaperResourceId: '' },
    isDownloadable: false,
    metadata: { wallpaper: toWallpaperValues() },
  },
  avatar: { avatarResources: { avatarResourceId: '' }, thumbnailType: 'passthrough' },
  merch: { metadata: { merch: { receptionPeriod: { endedAt: null } } } },
  ticket: {
    description: null,
    hasPrice: true,
    price: 100,
    resaleEnabled: false,
    metadata: { ticket: toTicketValues() },
  },
} satisfies { [Type in ItemType]?: Partial<ItemFormValues> }

export type CreatableType = keyof typeof itemCreateTypeDefaults

/**
 * `Object.hasOwn` looks at the table's own keys, so a text such as 'toString', which every object
 * inherits, isn't taken for a type.
 */
export const isCreatable = (type = ''): type is CreatableType => Object.hasOwn(itemCreateTypeDefaults, type)

/**
 * Later spreads win, so the order matters. The blank item gives a price of 0, which the ticket's
 * defaults raise to 100; `resaleEnabled` is cleared to undefined and only the ticket sets it
 * again, to false. The empty thumbnail means that a picture is still to be chosen, where an absent
 * one would mean that a stored one stays.
 */
export const toCreateFormValues = (type: CreatableType): ItemFormValues => ({
  // A new item begins as one of which nothing is stored yet.
  ...itemToEditFormValues({}),
  thumbnail: '',
  hideSalesNumber: true,
  resaleEnabled: undefined,
  ...itemCreateTypeDefaults[type],
  type,
})

/**
 * Just the two counts, so that a whole item and a single stored unit can both be passed to
 * `takenOf`.
 */
type Sales = Pick<ItemSelectBoxFragment, 'purchasedNumber' | 'pendingPurchaseNumber'>

/** Sold, or held back for a payment. */
export const takenOf = (sales?: Sales) => (sales?.purchasedNumber ?? 0) + (sales?.pendingPurchaseNumber ?? 0)
