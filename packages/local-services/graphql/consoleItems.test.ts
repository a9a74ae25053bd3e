// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService('artist')
const ask = (query: string) => service.ask(query, demoUids.artist)

test('a through ticket counts as used once, while all its days are', async () => {
  const itemId = 'hinata-collection-1-item-15'
  async function mark(field: string, day = '') {
    const line = `itemId: "${itemId}", serialIds: ["${itemId}-serial-1"] ${day && `throughTicketName: "${day}"`}`
    const { data } = await ask(
      `mutation { serials: ${field}(inputs: { items: [{ ${line} }] }) { ticketStatus { isUsed throughTicket { isUsed } } } }`,
    )
    const { isUsed, throughTicket } = data.serials[0].ticketStatus
    const { item } = (await ask(`{ item(id: "${itemId}") { usedNumber } }`)).data
    return [isUsed, throughTicket.filter((part: { isUsed: boolean }) => part.isUsed).length, item.usedNumber]
  }
  expect(await mark('artistUseTickets', '昼公演')).toEqual([false, 1, 0])
  expect(await mark('artistUseTickets')).toEqual([true, 2, 1])
  expect(await mark('artistUseTickets')).toEqual([true, 2, 1])
  expect(await mark('artistUnuseTickets', '夜公演')).toEqual([false, 1, 0])
})
