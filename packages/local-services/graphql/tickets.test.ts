// @vitest-environment node
import type { GraphQLError } from 'graphql'
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService()

async function refusalOf(mutation: string) {
  const { errors } = await service.answer({ query: `mutation { ${mutation} { id } }` }, demoUids.fan)
  return (errors?.[0] as GraphQLError | undefined)?.extensions.errorCode
}

function use(itemId: string, numbers: number[], day?: string) {
  const serialIds = JSON.stringify(numbers.map((number) => `${itemId}-serial-${number}`))
  const name = JSON.stringify(day ?? null)
  return refusalOf(
    `useTickets(inputs: { items: [{ itemId: "${itemId}", serialIds: ${serialIds}, throughTicketName: ${name} }] })`,
  )
}

test('a refused use changes none of its tickets', async () => {
  expect(await use('ticket-pair', [2])).toBeUndefined()
  expect(await use('ticket-pair', [1, 2])).toBe('TICKET_USED')
  expect(await use('ticket-pair', [1])).toBeUndefined()
  expect(await use('ticket-expired', [1])).toBe('TICKET_EXPIRED')
})

test('a through ticket is used once on each day that it has', async () => {
  const refusals = []
  for (const day of [undefined, '4日目', '1日目', '1日目', '2日目'])
    refusals.push(await use('ticket-through', [1], day))
  expect(refusals).toEqual(['TICKET_DAY_UNKNOWN', 'TICKET_DAY_UNKNOWN', undefined, 'TICKET_USED', undefined])
})

test.each([
  (id: string) => `obtainSerial(itemId: "code-card", serialId: "${id}")`,
  (id: string) => `obtainGachaTicketSerial(gachaTicketId: "organization:organization", serialId: "${id}")`,
  (id: string) => `obtainMultiItemSerials(id: "${id}")`,
])('a code of kind %# is good once, and only in its time', async (claim) => {
  const refusals = []
  for (const id of ['fresh', 'fresh', 'expired', 'unknown']) refusals.push(await refusalOf(claim(id)))
  expect(refusals).toEqual([undefined, 'SERIAL_USED', 'SERIAL_EXPIRED', 'SERIAL_NOT_FOUND'])
})
