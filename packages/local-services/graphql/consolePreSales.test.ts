// @vitest-environment node
import { Readable } from 'node:stream'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { demoUids } from '../accounts.ts'
import { append, createObject, publish } from '../storage/uploads.ts'
import { statusOf } from './resolvers/lotteryDraw.ts'
import { artistSeeds } from './seeds/artists.ts'
import { hour } from './seeds/make.ts'
import { createTestService } from './testService.ts'

const [artist, otherArtist] = artistSeeds.map(({ id }) => id) as [string, string]
let service: ReturnType<typeof createTestService>
beforeEach(() => {
  service = createTestService('artist')
})
afterEach(() => void vi.useRealTimers())

async function ask(query: string, who = artist) {
  const { data, errors } = await service.ask(query, who)
  return { ...data, refusal: errors?.[0].extensions.errorCode ?? errors?.[0].extensions.code }
}

const update = (id: string, inputs: string) =>
  ask(
    `mutation { sale: artistUpdatePreSale(id: "${id}", inputs: { ${inputs} }) { title lottery { maxChoice purchasableCount resultNoticeStatus } } }`,
  )

async function register(sale: string, ...rows: [person: number, win: string][]) {
  const upload = createObject('bucket', 'tmp/winners.csv', 'text/csv')
  const lines = rows.map(([person, win]) => `${sale}-applicant${person},${win}\r\n`)
  await append(upload, Readable.from([`\uFEFFapplicantId,win\r\n${lines.join('')}`]), 0)
  publish(upload)
  return ask(
    `mutation { sale: updatePreSaleLotteryResultFromCsv(inputs: { preSaleId: "${sale}", csvPath: "tmp/winners.csv" }) { lottery { resultNoticeStatus } } }`,
  )
}

test('no seeded result stands in a lottery that is not drawn', () => {
  const { store } = service
  const early = store.filter('PreSaleLotteryApplicant', (application) => {
    const { resultNoticeStatus, applicationEndedAt } = store.get('PreSale', application.preSaleId)!.lottery!
    const isDrawn = resultNoticeStatus === 'done' && applicationEndedAt! < Date.now()
    return application.status !== '60_canceled' && isDrawn === (application.status === '30_waiting_lottery')
  })
  expect(early.map(({ id }) => id)).toEqual([])
  const drawn = store.by('PreSaleLotteryApplicant', 'preSaleId', 'console-lottery-done')
  expect(new Set(drawn.map((application) => statusOf(application, store))).size).toBe(6)
})

test('an update merges member by member, and a refused one changes nothing', async () => {
  const id = 'console-lottery-open'
  const refused = await update(id, 'title: "x", lottery: { applicationEndedAt: "2001-01-01T00:00:00.000Z" }')
  expect(refused.refusal).toBe('INVALID_PERIOD')
  expect((await update(id, 'lottery: { maxChoice: 2 }')).sale).toEqual({
    title: '3次抽選',
    lottery: { maxChoice: 2, purchasableCount: 4, resultNoticeStatus: 'none' },
  })
  await update(id, 'isPublished: false')
  expect((await ask(`{ preSale(id: "${id}") { id } }`, demoUids.fan)).preSale).toBeNull()
})

test('an edit that sends the planned time back announces nothing; registering that time does', async () => {
  const id = 'console-lottery-ready'
  const { resultNoticedAt, purchasableStartedAt } = service.store.get('PreSale', id)!.lottery!
  const time = `resultNoticedAt: "${new Date(resultNoticedAt!).toISOString()}"`
  const payment = `purchasableStartedAt: "${new Date(purchasableStartedAt!).toISOString()}"`
  const statusAfter = async (inputs: string) => (await update(id, inputs)).sale.lottery.resultNoticeStatus
  expect(await statusAfter(`title: "x", lottery: { ${time}, ${payment} }`)).toBe('ready')
  expect(await statusAfter(`lottery: { ${time} }`)).toBe('ready_for_notice')
})

test('applicants are filtered, and shown to their artist alone', async () => {
  const hits = async (filters: string, who?: string) => {
    const { list, refusal } = await ask(
      `{ list: artistPreSaleLotteryApplicants(preSaleId: "console-lottery-open", filters: { ${filters} }) { pageInfo { hits } } }`,
      who,
    )
    return refusal ?? list.pageInfo.hits
  }
  const cases: [string, number][] = [
    ['', 24],
    ['choiceNumber: 3', 8],
    ['choices: ["advance-standing"]', 16],
    ['choices: ["advance-standing"], choiceNumber: 1', 8],
    ['choices: ["advance-seats:sku1:advance-seats"], choiceNumber: 2', 0],
    ['choices: ["advance-seats:sku2:advance-seats"], choiceNumber: 2', 16],
  ]
  for (const [filters, count] of cases) expect(await hits(filters), filters).toBe(count)
  expect(await hits('', otherArtist)).toBe('NOT_FOUND')
})

test('winners are registered, kept secret until their time, and drawn', async () => {
  const id = 'console-lottery-none'
  const statuses = async () => {
    const of = (person: number) =>
      `p${person}: artistPreSaleLotteryApplicant(preSaleId: "${id}", userId: "applicant${person}") { status }`
    const { p1, p2 } = await ask(`{ ${of(1)} ${of(2)} }`)
    return [p1.status, p2.status]
  }
  const refused: [number, string][] = [
    [99, ''],
    [2, '2'],
    [2, '○'],
    [8, '1'],
  ]
  for (const row of refused)
    expect((await register(id, [1, '1'], row)).refusal, String(row)).toBe('INVALID_CSV')

  await register(id, [2, '1'])
  expect((await register(id, [1, '2'], [2, ''])).sale.lottery.resultNoticeStatus).toBe('ready')
  const { sale } = await update(
    id,
    `lottery: { resultNoticedAt: "${new Date(Date.now() + hour).toISOString()}" }`,
  )
  expect(sale.lottery.resultNoticeStatus).toBe('ready_for_notice')
  expect(await statuses()).toEqual(['30_waiting_lottery', '30_waiting_lottery'])

  vi.setSystemTime(Date.now() + 2 * hour)
  expect(await statuses()).toEqual(['11_win_paid', '40_lose'])
  expect((await register(id, [2, '1'])).refusal).toBe('ALREADY_ANNOUNCED')
  const { artistPreSale } = await ask(
    `{ artistPreSale(id: "${id}") { lottery { applicantAggregation { creditCard { appliedCount purchasedCount } } } } }`,
  )
  expect(artistPreSale.lottery.applicantAggregation.creditCard).toEqual({
    appliedCount: 11,
    purchasedCount: 1,
  })
})

test('a ticket leads to the sale that took it, until it is taken out', async () => {
  const ticket = service.store.get('Item', 'console-door')!
  await update('console-sale-empty', 'itemIds: ["console-door"]')
  expect(ticket.preSaleId).toBe('console-sale-empty')
  await update('console-sale-empty', 'itemIds: []')
  expect(ticket.preSaleId).toBeUndefined()
})
