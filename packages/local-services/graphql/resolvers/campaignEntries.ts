/*
 * Builds the card templates that a campaign offers its artists, and takes an artist's entry. An
 * entry is checked in full before anything is stored: artist, campaign, earlier entry, deadline,
 * number of cards per rarity, then each card's file. Only then are the items made and the artist's
 * id added to entrantIds, the list that the next attempt is checked against.
 */
import { failure, refusalsOf } from '../failures.ts'
import { rarities } from '../seeds/items.ts'
import type { Resolvers } from '../types.ts'
import { currentArtist } from './artists.ts'
import { createItem, resourceOf } from './itemEditing.ts'
import { missing } from './shared.ts'

/**
 * Templates, the count check and the making of cards walk this list, so cards sent under another
 * rarity are neither counted nor made.
 */
const entryRarities = ['superrare', 'rare', 'common'] as const

/**
 * Spread before the sent card, so a field that the card carries replaces the default here.
 */
const plainCard = {
  description: '',
  price: 0,
  thumbnailType: 'rectangle',
  issuedNumber: null,
  purchaseLimitByUser: null,
  purchaseLimitPerOrder: null,
  isPremium: false,
  hideSalesNumber: true,
} as const

const refusal = refusalsOf({
  ALREADY_ENTERED: [
    'このコンテストにはすでにエントリーしています。',
    'You have already entered this contest.',
  ],
  ENTRY_CLOSED: [
    'このコンテストのエントリー受付は終了しました。',
    'This contest is no longer open for entry.',
  ],
  ENTRY_CONDITION_NOT_MET: [
    'カードの枚数がエントリー条件と一致しません。',
    'The number of cards does not meet the entry conditions.',
  ],
})

export const campaignEntries: Resolvers = {
  Campaign: {
    imageTemplates(campaign, { artistId }, { store }) {
      const artist = store.get('Artist', artistId)
      const title = { elementName: 'title', type: 'text', value: campaign.title }
      const name = { elementName: 'name', type: 'text', value: artist?.displayName ?? null }
      const photo = { elementName: 'photo', type: 'image', value: artist?.avatar?.uri ?? null }
      const template = (templateId: string, templateFormatName: string, overrideElements: object[]) => ({
        templateId,
        templateFormatName,
        overrideElements,
      })
      const banner = template('banner', 'banner', [title, name, photo])
      return {
        items: entryRarities.map((rarity) => ({
          rarity,
          front:
            rarity === campaign.unframedRarity
              ? null
              : template(`front-${rarity}`, 'card', [title, name, photo]),
          back: template(`back-${rarity}`, 'card', [title]),
        })),
        gacha: { banner },
        collection: { banner },
      }
    },
  },

  Mutation: {
    entryCampaign(_, { id, inputs: { artistId, items } }, context) {
      const artist = currentArtist(context)
      if (artistId !== artist.id) throw failure('Artists enter for themselves.', { code: 'FORBIDDEN' })
      const campaign = context.store.get('Campaign', id)
      if (!campaign) throw missing('Campaign')
      if (campaign.entrantIds?.includes(artist.id)) throw refusal('ALREADY_ENTERED')
      // Entry is open until the campaign starts. Without startedAt the start counts as 0, so entry
      // is closed.
      if ((campaign.startedAt ?? 0) <= Date.now()) throw refusal('ENTRY_CLOSED')
      const asked = campaign.entryCondition?.items
      // The match is exact: if only two rare cards are asked for, two rare and one common fail, as
      // common is then 1 against 0. Without a condition, no card may be sent.
      if (entryRarities.some((rarity) => (items?.[rarity]?.length ?? 0) !== (asked?.[rarity]?.count ?? 0)))
        throw refusal('ENTRY_CONDITION_NOT_MET')

      // Numbers restart for each rarity: one superrare and two rare cards become 1, 1 and 2.
      const cards = entryRarities.flatMap((rarity) =>
        (items?.[rarity] ?? []).map((card, index) => ({ ...card, rarity, number: index + 1 })),
      )
      // An unknown file is refused before the first card is made.
      for (const card of cards) resourceOf(card.resourceId ?? card.wallpaperResources?.wallpaperResourceId)
      // Taking rarity and number out keeps both from reaching createItem; the title made here
      // replaces one that was sent.
      for (const { rarity, number, ...card } of cards) {
        const marks = rarities.find((known) => known.rarity.id === rarity)
        const title = `${campaign.title} ${marks?.rarity.name} ${number}`
        Object.assign(createItem({ ...plainCard, ...card, title }, context), marks)
      }
      campaign.entrantIds = [...(campaign.entrantIds ?? []), artist.id]
      return campaign
    },
  },
}
