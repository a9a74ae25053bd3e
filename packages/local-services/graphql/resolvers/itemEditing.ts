/*
 * Creates and updates an artist's items from what a form sends. Both ways run check first, so that
 * a refused input leaves the item as it was, then place the files, and then share apply for the
 * other fields. Files come in two forms: creating names resources that createResource registered
 * earlier, while updating sends paths directly. Metadata and units are merged with what the item
 * already has, so apply must read the old item before it writes.
 */
import type {
  ArtistUpdateItemInput,
  CreateItemInput,
  ItemMetadataInput,
  SkuSettingsInput,
} from '../../../quorel-app/schema/types.generated.ts'
import { failure, words } from '../failures.ts'
import { plainItem, resaleFee } from '../seeds/items.ts'
import { unitId } from '../seeds/make.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { ownItem, sold } from './items.ts'
import { assignSent, missing, requireUser } from './shared.ts'
import { keptOrNew, uploadedImage } from './uploads.ts'

type Item = Row<'Item'>
type Sent = CreateItemInput | ArtistUpdateItemInput

const fileAt = (path: string) => ({
  ...uploadedImage(path),
  dashUri: null,
  hlsUri: null,
  drm: { encryptingStatus: 'none' },
})

/**
 * Filled by createResource and read by resourceOf. It belongs to the module and not to a store, so
 * an id is good only while the process runs.
 */
const resourcePaths = new Map<string, string>()

export function resourceOf(id?: string | null) {
  // No id means no file, but an id that was not registered is an error.
  if (!id) return null
  const path = resourcePaths.get(id)
  if (!path) throw missing('Resource')
  return fileAt(path)
}

const toTime = (text?: string | null) => (text ? Date.parse(text) : null)

function toMetadata({ ticket, merch, magazine, wallpaper }: ItemMetadataInput, stored: Item['metadata']) {
  // Later spreads win: the stored kinds replace the nulls, and a kind that isn't sent stays as it
  // was. An empty input with nothing stored gives four nulls, which is how createItem begins.
  const metadata = { ticket: null, merch: null, magazine: null, wallpaper: null, ...stored }
  if (wallpaper) metadata.wallpaper = { ...wallpaper }
  if (magazine) metadata.magazine = { pageType: 'pdf', ...metadata.magazine, ...magazine }
  if (merch) {
    // Only the end is taken from the input, so the stored start has to be carried over.
    const startedAt = metadata.merch?.receptionPeriod?.startedAt ?? null
    metadata.merch = { receptionPeriod: { startedAt, endedAt: toTime(merch.receptionPeriod?.endedAt) } }
  }
  if (ticket) {
    const { resalePeriod } = ticket
    // The stored ticket wins over the default resaleFee, and the sent fields win over the stored
    // ones. The keys after the spreads replace the sent texts with times, so leaving out
    // resalePeriod or distributionEndedAt clears it. A number type that is already stored stays,
    // even when the prefix changes.
    metadata.ticket = {
      resaleFee,
      ...metadata.ticket,
      ...ticket,
      assignedNumberType:
        metadata.ticket?.assignedNumberType ?? (ticket.assignedNumberPrefix ? 'admission' : null),
      throughTicket: ticket.throughTicket ?? [],
      distributionEndedAt: toTime(ticket.distributionEndedAt),
      resalePeriod: resalePeriod
        ? { startedAt: toTime(resalePeriod.startedAt), endedAt: toTime(resalePeriod.endedAt) }
        : null,
    }
  }
  return metadata
}

const unitsOf = (item?: Item) => item?.skuSettings?.units ?? []

/** A unit keeps its sales by its id. */
function toSkuSettings(sent: SkuSettingsInput | null, item: Item, store: Store) {
  // Null or an empty list removes all units. That is possible here because check has already
  // refused to drop a unit that was sold.
  if (!sent?.units?.length) return null
  const newId = () => {
    // Takes the lowest order that is free. With orders 1 and 2 taken, the new unit gets 3. The
    // mark keeps two new units in one call apart, as the item still has its old units until apply
    // stores the result, and it also stops the id of a deleted unit from being given again.
    let order = 1
    const isTaken = (id: string) =>
      store.marks.has(`unit ${id}`) || unitsOf(item).some((unit) => unit.id === id)
    while (isTaken(unitId(item.id, order))) order += 1
    store.marks.add(`unit ${unitId(item.id, order)}`)
    return unitId(item.id, order)
  }
  return {
    keyName: sent.keyName ?? null,
    units: sent.units.map(({ id, thumbnail, ...unit }) => {
      // A unit sent without an id, or with one the item doesn't have, counts as new and starts
      // with no sales. For a known unit the sent fields are laid over the stored ones.
      const stored = unitsOf(item).find((known) => known.id === id)
      return {
        ...(stored ?? {
          id: newId(),
          purchasedNumber: 0,
          pendingPurchaseNumber: 0,
          stock: null,
          price: null,
        }),
        ...unit,
        thumbnail: thumbnail ? keptOrNew(thumbnail, [stored?.thumbnail]) : null,
      }
    }),
  }
}

/** Refuses before anything is changed. */
function check({ issuedNumber, skuSettings, metadata }: Sent, item?: Item) {
  // Collects all the problems, so that one failure can name each field to correct.
  const details: { path: string[]; type: string; message: string }[] = []
  const refuse = (path: string, message: string) =>
    details.push({ path: path.split('.'), type: 'any.invalid', message })
  // The number may equal what is taken but not go below it: with 8 taken, 7 is refused and 8
  // passes.
  const checkStock = (path: string, stock: number | null | undefined, taken: number) =>
    stock &&
    stock < taken &&
    refuse(
      path,
      words(
        `販売済みの数（${taken}）より少なくできません。`,
        `This cannot be less than the number sold (${taken}).`,
      ),
    )

  checkStock('issuedNumber', issuedNumber, item ? sold(item) : 0)
  // Undefined means the units aren't touched, so there is nothing to check. Null means that all
  // are removed, so each unit with sales is refused. The index is that of the sent list, because
  // the path must point into the input.
  for (const unit of skuSettings === undefined ? [] : unitsOf(item)) {
    const index = skuSettings?.units?.findIndex(({ id }) => id === unit.id) ?? -1
    if (index >= 0)
      checkStock(`skuSettings.units.${index}.stock`, skuSettings?.units?.[index]?.stock, sold(unit))
    else if (sold(unit))
      refuse(
        'skuSettings',
        words(
          `購入された「${unit.unitName}」は削除できません。`,
          `"${unit.unitName}" has been sold and cannot be deleted.`,
        ),
      )
  }
  const { startedAt, endedAt } = metadata?.ticket?.resalePeriod ?? {}
  if (startedAt && endedAt && Date.parse(endedAt) < Date.parse(startedAt))
    refuse(
      'metadata.ticket.resalePeriod.endedAt',
      words('終了日時は開始日時より後にしてください。', 'Please enter an end that is after the start.'),
    )
  if (details.length) throw failure('The item is not valid.', { details })
}

/**
 * What each caller takes out and stores itself, since creating sends ids and updating sends paths.
 */
type FileInput = 'resourceId' | 'resource' | 'wallpaperResources' | 'avatarResources'

/** What creating and updating have in common: all but the files is stored as it is sent. */
function apply(item: Item, sent: Omit<CreateItemInput & ArtistUpdateItemInput, FileInput>, store: Store) {
  const {
    artistId: _,
    copyrights: __,
    thumbnail,
    thumbnailBack,
    images,
    metadata,
    skuSettings,
    ...plain
  } = sent
  // The whole object is built before anything is assigned, so item.thumbnail, item.images and
  // item.metadata are still the old values here. Front and back are kept separately: sending one
  // leaves the other in place.
  assignSent(item, {
    ...plain,
    requiredPrepaidPoint: sent.price,
    isTicketDistributionEnabled: metadata?.ticket?.distributionEnabled,
    thumbnail: {
      front: thumbnail ? fileAt(thumbnail) : (item.thumbnail?.front ?? null),
      back: thumbnailBack ? fileAt(thumbnailBack) : (item.thumbnail?.back ?? null),
    },
    images: images?.map(({ tmpPath, caption }) => ({
      ...keptOrNew(tmpPath ?? '', item.images),
      caption: caption ?? null,
    })),
    metadata: metadata ? toMetadata(metadata, item.metadata) : undefined,
    skuSettings: skuSettings === undefined ? undefined : toSkuSettings(skuSettings, item, store),
  })
  if (thumbnail) item.ogp = { ...uploadedImage(thumbnail), rectUri: uploadedImage(thumbnail).uri }
  // Comes after the assignment, as it needs the new price. A payment type that is already set
  // stays.
  if (item.price) item.paymentType ??= 'prepaid_point'
  // Derived from the list on each call, so the two can't drift apart.
  item.requirePersonalInformation = !!item.personalInformationRequirements?.length
  return item
}

/**
 * Starts unpublished and with sales stopped, whatever the input is. The artist comes from the
 * context and not from the input.
 */
export function createItem(sent: CreateItemInput, context: Context) {
  const artist = currentArtist(context)
  check(sent)
  const { resourceId, wallpaperResources: wallpaper, avatarResources: avatar, ...others } = sent
  const { type } = others
  // The resources are looked up while the row is being built, so an unknown id throws before
  // anything is inserted.
  const item = context.store.insert('Item', {
    ...plainItem(),
    type,
    issuedArtistId: artist.id,
    thumbnailType: sent.thumbnailType,
    paymentType: sent.paymentType ?? null,
    isDownloadable: !!sent.isDownloadable,
    personalInformationRequirements: type === 'merch' ? ['full_name', 'phone_number', 'address'] : [],
    isPublished: false,
    salesStatus: 'stopped',
    publishedAt: Date.now(),
    purchasedNumber: 0,
    resaleEnabled: false,
    collectionId: null,
    skuSettings: null,
    images: [],
    metadata: toMetadata({}, null),
    rarity: null,
    rarityIconImage: null,
    nft: null,
    resource: resourceOf(resourceId),
    wallpaperResources: wallpaper
      ? {
          wallpaperResource: resourceOf(wallpaper.wallpaperResourceId),
          audioResource: resourceOf(wallpaper.audioResourceId),
        }
      : null,
    avatarResources: avatar
      ? {
          avatarResource: resourceOf(avatar.avatarResourceId),
          voiceResource: resourceOf(avatar.voiceResourceId),
        }
      : null,
  })
  return apply(item, others, context.store)
}

export const itemEditing: Resolvers = {
  Mutation: {
    createResource(_, { filePath, name }, context) {
      requireUser(context)
      // Entries are never removed from the map, so its size plus one is a new id each time.
      const id = `resource-${resourcePaths.size + 1}`
      resourcePaths.set(id, filePath)
      return { id, name, createdAt: Date.now(), type: filePath.split('.').at(-1), ...fileAt(filePath) }
    },

    createAcceptedItem: (_, { inputs }, context) => createItem(inputs ?? {}, context),

    artistUpdateItem(_, { id, inputs }, context) {
      // Throws for an item of another artist before any input is looked at.
      const item = ownItem(id, context)
      const { resource, wallpaperResources, ...others } = inputs ?? {}
      check(others, item)
      // The spread keeps the audio when only the picture is replaced, and the picture when only
      // the audio is.
      const picture = wallpaperResources?.wallpaperResourcePath
      if (picture)
        item.wallpaperResources = { ...item.wallpaperResources, wallpaperResource: fileAt(picture) }
      // Where the one uploaded file goes depends on the type: the audio of a wallpaper, the voice
      // of an avatar, and otherwise the item's main file.
      const file = resource?.tmpPath && fileAt(resource.tmpPath)
      if (file && item.type === 'wallpaper')
        item.wallpaperResources = { ...item.wallpaperResources, audioResource: file }
      else if (file && item.type === 'avatar')
        item.avatarResources = { ...item.avatarResources, voiceResource: file }
      else if (file) item.resource = file
      return apply(item, others, context.store)
    },
  },
}
