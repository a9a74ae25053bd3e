// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { fanIds } from './seeds/artists.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { fan, newFan } = demoUids

async function ask(who: string, query: string) {
  const answer = await service.ask(query, who)
  const { errorCode, code } = answer.errors?.[0].extensions ?? {}
  return { ...answer.data, refusal: errorCode ?? code }
}

const print = (itemId: string, serialId = `${itemId}-serial-1`) =>
  `mutation { generateWallpaperPrintQrcode(inputs: { itemId: "${itemId}", serialId: "${serialId}" }) { id } }`
const setBackground = (id: string) =>
  `mutation { updateCustomProfile(inputs: { wallpaperItemId: "${id}" }) { id } }`
const protect = (id: string) =>
  `mutation { protectUserItem(inputs: { id: "${id}", isUserProtected: true }) { id } }`
const held = async (id: string) =>
  (await ask(fan, `{ portfolio(id: "${id}") { isSystemProtected serials { isProtected } } }`)).portfolio

const printable = 'owned-wallpaper-print'
const traded = 'owned-wallpaper-traded'

test.each([
  ['a second code', fan, print(printable, `${printable}-serial-3`), 'ALREADY_PRINTED'],
  ["a code for another's copy", fanIds[5]!, print('owned-avatar-silent'), 'NOT_FOUND'],
  ['a code for an item without print', fan, print('owned-wallpaper-sound'), 'PRINT_NOT_ENABLED'],
  ['a background that is not held', newFan, setBackground(printable), 'NOT_FOUND'],
  ['an avatar as background', fan, setBackground('owned-avatar-voice'), 'INVALID_ITEM_TYPE'],
  ['a background that is on offer', fan, setBackground(traded), 'ITEM_IN_TRADE'],
  ['protecting what is not held', newFan, protect(printable), 'NOT_FOUND'],
])('%s is refused', async (_, who, query, refusal) => expect((await ask(who, query)).refusal).toBe(refusal))

test('a print code protects its copy', async () => {
  expect((await held(printable)).serials[0].isProtected).toBe(false)
  await ask(fan, print(printable))
  expect((await held(printable)).serials[0].isProtected).toBe(true)
})

test('protecting ends the trade, after which the item may be the background', async () => {
  await ask(fan, protect(traded))
  const { trade } = await ask(fan, '{ trade: tradeNegotiation(id: "owned-trade") { status } }')
  expect(trade.status).toBe('dropped')
  await ask(fan, setBackground(traded))
  expect((await held(traded)).isSystemProtected).toBe(true)
})
