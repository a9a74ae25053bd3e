import type {
  EntryCampaignImageTemplatesFragment,
  EntryConditionItemFragment,
} from '#/api/fragments/campaigns-and-rankings.generated'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { CampaignEntryItemInput, CampaignEntryItemsInput } from '#/schema/types.generated'

export const rarities = ['superrare', 'rare', 'common'] as const
export type Rarity = (typeof rarities)[number]

/** One card that the contest asks for; `number` counts within its rarity. */
export type EntrySlot = { id: string; rarity: Rarity; number: number; hasBenefit: boolean }

export type Benefit = { uri: string; name: string; type: 'audio' | 'video' }

/** What the artist has chosen, by the slot's id: no later answer of the service can move or remove it. */
export type EntryValues = { items: Partial<Record<string, { front?: string; benefit?: Benefit | null }>> }

type Backs = Partial<Record<Rarity, string>>

type Counts = Record<Rarity, Pick<EntryConditionItemFragment, 'count'> | null>

export const toSlots = (counts?: Counts | null): EntrySlot[] =>
  rarities.flatMap((rarity) =>
    Array.from({ length: counts?.[rarity]?.count ?? 0 }, (_, index) => ({
      id: `${rarity}_${index + 1}`,
      rarity,
      number: index + 1,
      hasBenefit: rarity !== 'common',
    })),
  )

export const templatesOf = (
  templates: EntryCampaignImageTemplatesFragment['items'] | undefined,
  rarity: Rarity,
) => templates?.find((entry) => entry.rarity === rarity)

export const campaignEntrySchema =
  (slots: EntrySlot[]): SchemaBuilder =>
  (joi) => {
    const card = joi.object({ front: joi.string(), benefit: joi.object().allow(null).optional() })
    return { items: joi.object(Object.fromEntries(slots.map(({ id }) => [id, card]))).unknown() }
  }

/** Makes a resource of a file, and gives its id. */
export type Register = (filePath: string, name?: string) => Promise<string>

export async function toEntryItems(
  slots: EntrySlot[],
  { items }: EntryValues,
  backs: Backs,
  register: Register,
) {
  const entries = slots.map(async ({ id, rarity }): Promise<CampaignEntryItemInput> => {
    const { front = '', benefit } = items[id] ?? {}
    const card = { rarity, thumbnail: front, thumbnailBack: backs[rarity] }
    return benefit
      ? { ...card, type: benefit.type, resourceId: await register(benefit.uri, benefit.name) }
      : { ...card, type: 'wallpaper', wallpaperResources: { wallpaperResourceId: await register(front) } }
  })
  return groupEntryItemsByRarity(await Promise.all(entries))
}

const groupEntryItemsByRarity = (entries: CampaignEntryItemInput[]): CampaignEntryItemsInput =>
  Object.fromEntries(
    rarities
      .map((rarity) => [rarity, entries.filter((entry) => entry.rarity === rarity)] as const)
      .filter(([, group]) => group.length),
  )
