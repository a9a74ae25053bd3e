import { expect, test } from 'vitest'
import type { MissionLabel } from '#/api/enumerations/missions'
import { fixture } from '#/api/fixture'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { type OwnedItemActionBarProps, ownedItemActions } from './ownedItemActions'

type Item = Partial<OwnedItemActionBarProps>
type Tenant = Partial<Parameters<typeof ownedItemActions>[1]>

const act = () => {}
const modules = { ...runtimeConfig.modules, trade: true, nft: true }

const actionsOf = (item: Item, tenant?: Tenant) =>
  ownedItemActions(
    { itemId: 'card', artistId: 'hinata', onClickProtectUserItem: act, ...item },
    { modules, applicationType: 'organization', applicationKey: 'demo', ...tenant },
  )

test.each<[string, Item, Tenant, string]>([
  ['a card', {}, {}, 'itemInfo mission | unprotectLabel'],
  ['a protected card', { isUserProtected: true }, {}, 'itemInfo mission | protectLabel'],
  [
    'merchandise',
    { onClickMerch: act, onClickExpansion: act },
    {},
    'itemInfo expansion merch mission | unprotectLabel',
  ],
  ['a ticket', { isResaleAvailable: true, hiddenItemInfo: true }, {}, 'mission | unprotectLabel resaleLabel'],
  ['an NFT', { issuableNft: true, onClickProtectUserItem: undefined }, {}, 'itemInfo mission | nftLabel'],
  [
    'an NFT of a single artist',
    { issuableNft: true },
    { applicationType: 'standalone' },
    'itemInfo mission | unprotectLabel',
  ],
  [
    'an NFT without trades and NFTs',
    { issuableNft: true },
    { modules: { ...modules, trade: false, nft: false } },
    'itemInfo mission |',
  ],
  ['a card where information is hidden', {}, { applicationKey: 'vutra' }, 'mission | unprotectLabel'],
])('%s offers its own actions', (_, item, tenant, offered) => {
  const { buttons, entries } = actionsOf(item, tenant)
  expect([...buttons, { label: '|' }, ...entries].map(({ label }) => label).join(' ')).toBe(offered)
})

test.each<[Item, string]>([
  [{}, '/resale/create/card'],
  [fixture<Item>({ sku: { id: 'sku1:card' } }), '/resale/create/card?skuId=sku1-card'],
  [{ isResaled: true }, '/manage/resales'],
])('resale of %j leads to %s', (item, path) =>
  expect(actionsOf({ isResaleAvailable: true, ...item }).entries[1]?.href).toBe(path),
)

test.each<[{ label: MissionLabel }[], object]>([
  [[], { disabled: true, isNew: false }],
  [[{ label: 'clear' }], { disabled: false, isNew: false }],
  [[{ label: 'clear' }, { label: 'new' }], { disabled: false, isNew: true }],
])('with the missions %j their button is %j', (relatedMissions, button) =>
  expect(actionsOf(fixture<Item>({ relatedMissions })).buttons.at(-1)).toMatchObject(button),
)
