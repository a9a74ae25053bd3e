/*
 * Tests the item form's logic without rendering it: start values are made, typed values are set by
 * field name, the schema validates them, and the result is turned into the request. The creating
 * half compares requests and messages with tables. The editing half also runs the real query and
 * mutation against the local GraphQL service, and its saves go through `save`, which returns both
 * the inputs sent and the paths the service refused. Those tests share one service, so a save made
 * in one is visible to later reads.
 */
import { removeDirectivesFromDocument } from '@apollo/client/utilities/internal'
import { print } from 'graphql'
import { set } from 'react-hook-form'
import { describe, expect, test } from 'vitest'
import { onDevicesAbroad } from '#/i18n/onDevicesAbroad'
import { validate } from '#/i18n/validation/validate'
import { demoUids } from '../../../../local-services/accounts.ts'
import { createGraphqlService } from '../../../../local-services/graphql/graphqlService.ts'
import {
  ArtistUpdateItemDocument,
  ConsoleItemEditDocument,
} from '../ConsoleItemEdit/ConsoleItemEdit.generated'
import {
  type CreatableType,
  type ItemFormValues,
  itemToEditFormValues,
  personalInformationChoices,
  type StoredItem,
  takenOf,
  toCreateFormValues,
} from './itemFormValues'
import { toCreateItemInput, toUpdateItemInput } from './itemInputs'
import { itemSchema } from './itemSchema'

/** Values by the names of their fields, as they are typed. */
type Typed = Record<string, unknown>

/**
 * Plays the artist filling in the form. The entries are applied in order and `set` understands
 * paths, so 'images.2.tmpPath' reaches into the third slot. The returned values are what the
 * schema made of the text, while the messages list its failures.
 */
function enter(start: ItemFormValues, typed: Typed, daysLocked?: boolean) {
  // Without the copy, `set` would write into nested objects such as a ticket's metadata, which
  // toCreateFormValues takes from defaults shared by all its calls, and one case would leak into
  // the next.
  const entered = structuredClone(start)
  for (const [name, value] of Object.entries(typed)) set(entered, name, value)
  const { values, failures } = validate(itemSchema({ type: start.type, daysLocked }), entered)
  return { values: values as ItemFormValues, messages: failures.map(({ message }) => message) }
}

/**
 * A round trip through JSON drops keys whose value is undefined and turns dates into strings, so
 * comparisons see what would really be sent.
 */
const onWire = (input: object) => JSON.parse(JSON.stringify(input))
/**
 * A date and time without an offset is read in the device's own zone, so the expected instant
 * follows the machine that runs the tests.
 */
const iso = (localTime: string) => new Date(localTime).toISOString()

const ticket = (name: string) => `metadata.ticket.${name}`
const described = { description: 'D' }
/**
 * What a type requires beyond title and thumbnail. The number of entries matters too: the request
 * test counts the messages of an untouched form by it. The Record type demands an entry for every
 * creatable type.
 */
const needed: Record<CreatableType, Typed> = {
  audio: { ...described, resourceId: 'r' },
  video: { ...described, resourceId: 'r' },
  magazine: { ...described, resourceId: 'r' },
  wallpaper: { ...described, 'wallpaperResources.wallpaperResourceId': 'r' },
  avatar: { ...described, 'avatarResources.avatarResourceId': 'r' },
  merch: { ...described, 'metadata.merch.receptionPeriod.endedAt': '2031/12/31' },
  ticket: { [ticket('description')]: 'D' },
}
/**
 * The case's own values come last, so a case can override a required one, as the overlong title
 * does.
 */
const create = (type: CreatableType, typed: Typed) =>
  enter(toCreateFormValues(type), { title: 'T', thumbnail: 'tmp/1.png', ...needed[type], ...typed })

/**
 * `stocks('10', '6', '4')` is an issued number of 10 split over two units; an empty string is a
 * unit without a limit of its own.
 */
const stocks = (issuedNumber: string, ...each: string[]) => ({
  hasIssuedNumber: true,
  issuedNumber,
  hasSku: true,
  'skuSettings.units': each.map((stock) => ({ unitName: 'S', stock })),
})
const numbered = (prefix: string, start: string) => ({
  hasAssignedNumber: true,
  [ticket('assignedNumberPrefix')]: prefix,
  [ticket('startAssignedNumber')]: start,
})

describe('creating', () => {
  // What a request holds when nothing optional was filled in. Each case spreads its own part over
  // this, as the ticket does with its price of 100 and its null description.
  const common = {
    artistId: 'artist',
    title: 'T',
    description: 'D',
    thumbnail: 'tmp/1.png',
    thumbnailType: 'rectangle',
    images: [],
    price: 0,
    paymentType: null,
    issuedNumber: null,
    purchaseLimitByUser: null,
    purchaseLimitPerOrder: null,
    isPremium: false,
    hideSalesNumber: true,
    copyrights: [],
  }
  const unit = { unitName: 'S', thumbnail: null, price: null }

  // Some cases carry more than their type. Audio fills slots 0 and 2 and expects two pictures with
  // no gap between them. The ticket reads full-width digits as 12, turns a blank note into null,
  // and drops the through tickets and the resale start because their switches are off.
  test.each<[CreatableType, Typed, object]>([
    [
      'audio',
      { 'images.0.tmpPath': 'a', 'images.2.tmpPath': 'c' },
      { resourceId: 'r', images: [{ tmpPath: 'a' }, { tmpPath: 'c' }] },
    ],
    [
      'video',
      { hasPrice: true, price: '500', paymentType: 'cash' },
      { resourceId: 'r', price: 500, paymentType: 'cash' },
    ],
    ['magazine', {}, { resourceId: 'r', metadata: { magazine: { pageDirection: 'left' } } }],
    [
      'wallpaper',
      { 'wallpaperResources.audioResourceId': 's' },
      {
        resourceId: null,
        wallpaperResources: { wallpaperResourceId: 'r', audioResourceId: 's' },
        isDownloadable: false,
        metadata: { wallpaper: { isPrintEnabled: false, printCount: null, printType: null } },
      },
    ],
    [
      'avatar',
      {},
      { resourceId: null, avatarResources: { avatarResourceId: 'r' }, thumbnailType: 'passthrough' },
    ],
    [
      'merch',
      stocks('10', '10', ''),
      {
        issuedNumber: 10,
        metadata: { merch: { receptionPeriod: { endedAt: '2031/12/31' } } },
        skuSettings: {
          units: [
            { ...unit, stock: 10, order: 1 },
            { ...unit, stock: null, order: 2 },
          ],
        },
      },
    ],
    [
      'ticket',
      {
        ...numbered('A', '００12'),
        personalInformationRequirements: 'nameAndTel',
        [ticket('note')]: ' \n',
        [ticket('throughTicket')]: [{ name: 'left over' }],
        [ticket('resalePeriod.startedAt')]: '2031/01/01 10:30',
        [ticket('distributionEnabled')]: true,
        [ticket('distributionEndedAt')]: '2031/01/02 10:30',
      },
      {
        description: null,
        price: 100,
        paymentType: toCreateFormValues('ticket').paymentType,
        resaleEnabled: false,
        personalInformationRequirements: ['full_name', 'phone_number'],
        metadata: {
          ticket: {
            description: 'D',
            note: null,
            expirationTerm: null,
            assignedNumberPrefix: 'A',
            startAssignedNumber: 12,
            isThroughTicket: false,
            throughTicket: null,
            distributionEnabled: true,
            distributionEndedAt: iso('2031-01-02T10:30'),
          },
        },
      },
    ],
  ])('the request for %s', (type, typed, own) => {
    const { values, messages } = create(type, typed)
    // Checked before the request, since values that failed validation would make the comparison
    // below meaningless.
    expect(messages).toEqual([])
    expect(onWire(toCreateItemInput(values, 'artist'))).toEqual({ ...common, type, ...own })
    // An untouched form must complain once for title, once for thumbnail and once for each further
    // required field: 2 + 2 = 4 for audio, 2 + 1 = 3 for a ticket.
    expect(enter(toCreateFormValues(type), {}).messages).toHaveLength(2 + Object.keys(needed[type]).length)
  })

  // Once a stock is filled in, the stocks must meet the issued number exactly. With 10 issued, 6
  // and 5 make 11 and both units are told so; 6 and a blank fall short and give one message; two
  // blanks pass. 20 and -10 add up to 10, yet the negative one is refused.
  const [over, shortage] = ['アイテム在庫数を超えています', 'アイテム在庫数に達していません']
  test.each<[Typed, string[]]>([
    [{ title: 'あ'.repeat(101) }, ['アイテム名は 100 文字以下です。']],
    [{ price: '99' }, ['価格は100以上の値です。']],
    [{ price: '100001' }, ['価格は100000以下の値です。']],
    [{ price: '100.5' }, ['価格は整数です。']],
    [{ hasPurchaseLimitByUser: true, purchaseLimitByUser: '1.5' }, ['購入できる合計数量は整数です。']],
    [stocks('10', '6', '4'), []],
    [stocks('10', '', ''), []],
    [stocks('1,500', '1,000', '５００'), []],
    [stocks('10', '6', '5'), [over, over]],
    [stocks('10', '6', ''), [shortage]],
    [stocks('10', '10', '0'), [expect.stringContaining('空欄は制限なしです。') as string]],
    [stocks('10', '20', '-10'), ['在庫数は0以上の値です。']],
    [numbered('ABCDEF', '1e3'), ['接頭辞は 5 文字以下です。', '開始番号は整数です。']],
    [{ [ticket('isThroughTicket')]: true }, ['サブチケット名は1件以上必要です。']],
    [{ [ticket('distributionEnabled')]: true }, ['分配終了日時は必須です。']],
    [{ resaleEnabled: true }, ['開始日時は必須です。', '終了日時は必須です。']],
  ])('a ticket with %j', (typed, messages) => expect(create('ticket', typed).messages).toEqual(messages))
})

describe('editing', () => {
  // Whatever token is passed, `readToken` answers with the demo artist, so the 'token' given in
  // `ask` is just a placeholder for being signed in.
  const service = createGraphqlService({
    readToken: () => ({
      uid: demoUids.artist,
      claims: { orgs: { organization: { artist: true } } },
      isAnonymous: false,
    }),
  })
  const [itemQuery, updateQuery] = [ConsoleItemEditDocument, ArtistUpdateItemDocument].map((document) =>
    print(removeDirectivesFromDocument([{ name: 'client', remove: true }], document)!),
  )
  const ask = async (query = '', variables = {}) =>
    onWire(await service.answer({ query, variables }, 'token'))
  const read = async (itemId: string): Promise<StoredItem> => (await ask(itemQuery, { itemId })).data.item
  // The days are locked as soon as anything of the item is sold or held back for a payment, which
  // the schema is told through `daysLocked`.
  const edit = (item: StoredItem, typed: Typed) => enter(itemToEditFormValues(item), typed, takenOf(item) > 0)
  // Saves an item as the edit form would. The form's own validation has to pass first, with the
  // item's id shown on failure; what the service then objects to is returned as dotted paths, and
  // an accepted save returns an empty list.
  async function save(item: StoredItem, typed: Typed) {
    const { values, messages } = edit(item, typed)
    expect(messages, item.id).toEqual([])
    const inputs = onWire(toUpdateItemInput(values, item))
    const { errors } = await ask(updateQuery, { artistUpdateItemId: item.id, inputs })
    const details: { path: string[] }[] = errors?.[0].extensions.exception.details ?? []
    return { inputs, refused: details.map(({ path }) => path.join('.')) }
  }
  const seeded = (place: number) => read(`hinata-collection-1-item-${place}`)

  test('a new title changes nothing else of any item of the demo artist', async () => {
    const { data } = await ask(
      '{ artistItems(pageInput: { limit: 1000 }) { edges { node { ... on Item { id } } } } }',
    )
    // Guards the loop below, which would pass without checking anything if the list came back
    // empty.
    expect(data.artistItems.edges.length).toBeGreaterThan(70)
    for (const { node } of data.artistItems.edges) {
      // The item is read anew and compared as a whole, so a field that gets lost or altered on its
      // way through form values and request shows up here.
      const item = await read(node.id)
      await save(item, { title: 'T' })
      expect(await read(node.id)).toEqual({ ...item, title: 'T' })
    }
  })

  const sound = { resource: { tmpPath: 'new' } }
  // Each case makes one edit and names what the request must contain at least. A new video file
  // also sends both thumbnails as empty. The merch day is midnight in Japan, nine hours ahead of
  // UTC, so 2031/12/31 is sent as 15:00 on the 30th.
  test.each<[string, number, Typed, object]>([
    ['video', 2, { resourceId: 'new' }, { ...sound, thumbnail: '', thumbnailBack: '' }],
    ['audio', 3, { thumbnail: 'front' }, { thumbnail: 'front' }],
    [
      'magazine',
      4,
      { 'metadata.magazine.pageDirection': 'right' },
      { metadata: { magazine: { pageDirection: 'right' } } },
    ],
    ['avatar', 5, { 'avatarResources.voiceResourceId': 'new' }, sound],
    [
      'wallpaper',
      6,
      { wallpaperResources: { wallpaperResourceId: 'picture', audioResourceId: 'new' } },
      { ...sound, wallpaperResources: { wallpaperResourcePath: 'picture' } },
    ],
    [
      'ticket',
      15,
      { [ticket('expirationTerm')]: 'oneyear' },
      { metadata: { ticket: { expirationTerm: 'oneyear' } } },
    ],
    [
      'merch',
      16,
      { 'metadata.merch.receptionPeriod.endedAt': '2031/12/31' },
      { metadata: { merch: { receptionPeriod: { endedAt: '2031-12-30T15:00:00.000Z' } } } },
    ],
  ])('the request for %s', async (_, place, typed, expected) => {
    const { inputs } = await save(await seeded(place), typed)
    expect(inputs).toMatchObject(expected)
    // Untouched units are left out of the request, not sent back unchanged.
    expect(inputs).not.toHaveProperty('skuSettings')
    // `toMatchObject` ignores surplus keys, so this line catches a file that is sent although it
    // wasn't replaced.
    expect('resource' in inputs).toBe('resource' in expected)
  })

  test('a removed file or front picture must be replaced, a back picture need not', async () => {
    // An empty string marks a file as removed, whereas an absent value keeps the stored one. Three
    // are removed here and only two messages follow.
    const { messages } = edit(await seeded(10), { resourceId: '', thumbnail: '', thumbnailBack: '' })
    expect(messages).toEqual(['動画を追加は空白にできません', 'サムネイル画像を追加は空白にできません'])
  })

  test.each([
    [['address'], 'nameAndTelAndAddress'],
    [['gender'], 'nameAndTel'],
    [null, 'none'],
  ])('stored personal information %j opens as %s, and stays until another is chosen', (stored, choice) => {
    // A stored list needn't match any choice: ['gender'] opens as nameAndTel, although that stands
    // for name and phone number.
    const item = { type: 'ticket', personalInformationRequirements: stored } as StoredItem
    const values = itemToEditFormValues(item)
    expect(values.personalInformationRequirements).toBe(choice)
    const sentFor = (changed: Partial<ItemFormValues>) =>
      toUpdateItemInput({ ...values, ...changed }, item).personalInformationRequirements
    // As long as the choice is untouched the stored list goes back as it was, so ['gender'] isn't
    // overwritten by an edit of the title. A stored null is sent as an empty list.
    expect(sentFor({ title: 'T' })).toEqual(stored ?? [])
    // Picks a choice that differs from the opened one, as only a real change may replace the
    // stored list.
    const other = choice === 'none' ? 'nameAndTel' : 'none'
    expect(sentFor({ personalInformationRequirements: other })).toEqual(personalInformationChoices[other])
  })

  onDevicesAbroad(() => {
    test('a deadline is the day that was typed', () => {
      const endedAt = Date.parse('2031-12-31T00:00+09:00')
      const item = { type: 'merch', metadata: { merch: { receptionPeriod: { endedAt } } } } as StoredItem
      const values = itemToEditFormValues(item)
      // `getDate` answers in the device's zone. The form value must therefore fall on the 31st
      // there too, although the stored instant is midnight in Japan.
      expect(new Date(values.metadata?.merch?.receptionPeriod.endedAt ?? '').getDate()).toBe(31)
      // The way back has to give the same instant again, or each save abroad would shift the
      // deadline.
      const { metadata } = toUpdateItemInput(values, item)
      expect(metadata?.merch?.receptionPeriod?.endedAt).toBe(new Date(endedAt).toISOString())
    })
  })

  test('types that cost what the item does follow its price, also to nothing', async () => {
    const item = await seeded(8)
    const skuSettings = item.skuSettings!
    const [first, ...others] = skuSettings.units!
    // One unit gets a price of its own, 9800, while the others cost 4100 like the item.
    const mixed = {
      ...item,
      price: 4100,
      skuSettings: { ...skuSettings, units: [{ ...first!, price: 9800 }, ...others] },
    }
    const pricesAt = (typed: Typed) =>
      toUpdateItemInput(edit(mixed, typed).values, mixed).skuSettings?.units?.map((unit) => unit?.price)
    // Units at the item's old price move with it from 4100 to 4500, and the one at 9800 stays.
    // Making the item free sets all four to 0, and an edit of the title leaves all prices alone.
    expect(pricesAt({ price: '4,500' })).toEqual([9800, 4500, 4500, 4500])
    expect(pricesAt({ hasPrice: false })).toEqual([0, 0, 0, 0])
    expect(pricesAt({ title: 'T' })).toEqual([9800, 4100, 4100, 4100])
  })

  test('moved types keep their sales, and what was sold stays', async () => {
    const item = await seeded(7)
    const { units } = itemToEditFormValues(item).skuSettings
    // `save` also expects the form's validation to accept these values, so the refusals collected
    // here come from the service.
    const refusals = async (typed: Typed) => (await save(item, typed)).refused
    expect(await refusals({ hasSku: false, issuedNumber: 5 })).toContain('issuedNumber')
    expect(await refusals({ hasSku: false })).toContain('skuSettings')
    // Stocks of 61 and 59 pass the form's check of their sum; the service refuses the second one
    // alone.
    expect(await refusals({ 'skuSettings.units.0.stock': 61, 'skuSettings.units.1.stock': 59 })).toEqual([
      'skuSettings.units.1.stock',
    ])
    expect(await refusals({ [ticket('resalePeriod.endedAt')]: '2001/01/01 10:00' })).toEqual([
      ticket('resalePeriod.endedAt'),
    ])
    // None of the refused saves may have left a partial change behind.
    expect(await read(item.id)).toEqual(item)

    // Puts a new unit in front and reverses the stored ones, which keep their ids. The new unit
    // takes order 1, hence `index + 2` for the moved ones; apart from the order they must equal
    // what was stored, sales included.
    await save(item, { 'skuSettings.units': [{ unitName: '立見', stock: '' }, ...units.toReversed()] })
    const [added, ...moved] = (await read(item.id)).skuSettings!.units!
    expect(moved).toEqual(
      item.skuSettings!.units!.toReversed().map((unit, index) => ({ ...unit, order: index + 2 })),
    )
    expect(units.map(({ id }) => id)).not.toContain(added!.id)
  })

  test('switching types off removes them', async () => {
    // The item is read again before each save, because the request is worked out against the
    // stored item. The first save gives it units; the second must send null to remove them, as
    // leaving the key out means no change.
    await save(await read('console-unsold'), stocks('10', '6', '4'))
    expect((await save(await read('console-unsold'), { hasSku: false })).inputs.skuSettings).toBeNull()
    expect((await read('console-unsold')).skuSettings).toBeNull()
  })
})
