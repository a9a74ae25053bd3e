/*
 * Lists and exports the applications to a pre-sale lottery, takes its winners from an uploaded
 * CSV, and draws the lotteries that are due. The export writes the columns applicantId and win,
 * which are the two that the upload reads, so an exported table can be filled in and sent back. An
 * upload stores the winners on the sale and draws nothing. The draw is left to
 * announceDueLotteries, which looks for the status ready_for_notice and hands the stored winners
 * to drawLottery.
 */
import { text } from 'node:stream/consumers'
import Papa from 'papaparse'
import type { PreSaleLotteryApplicantFilterInputs } from '../../../quorel-app/schema/types.generated.ts'
import { findObject, readObject } from '../../storage/uploads.ts'
import { exportCsv } from '../csvExports.ts'
import { failure, words } from '../failures.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { unitOf } from './cartLines.ts'
import { drawLottery, type Winner } from './lotteryDraw.ts'
import { ownSale } from './preSaleEditing.ts'
import { missing, newest } from './shared.ts'

type Application = Row<'PreSaleLotteryApplicant'>

const applicationsOf = (preSaleId: string, store: Store) =>
  store.by('PreSaleLotteryApplicant', 'preSaleId', preSaleId).sort(newest('appliedAt'))

/** With a number, only that wish is looked at. */
function passes({ choiceItemDetails }: Application, filters?: PreSaleLotteryApplicantFilterInputs | null) {
  const { choices, choiceNumber } = filters ?? {}
  // Both conditions have to hold for the same wish: with choiceNumber 2 and choices ["a"], an
  // application that has item "a" as its first wish alone fails. A token is an item id, which
  // matches whatever the SKU, or "item:sku". An application without wishes fails even when no
  // filter is set.
  return !!choiceItemDetails?.some(
    ({ itemId, skuId }, index) =>
      (!choiceNumber || choiceNumber === index + 1) &&
      (!choices?.length || choices.some((token) => token === itemId || token === `${itemId}:${skuId}`)),
  )
}

const wishNumbers = [1, 2, 3]

/**
 * The order must match the array that toRow returns: 3 cells, then 3 for each of the 3 wishes,
 * then 2, so 14 in a row.
 */
const header = [
  'applicantId',
  'fullName',
  'win',
  ...wishNumbers.flatMap((wish) => [`choice${wish}`, `ticketName${wish}`, `purchaseCountChoice${wish}`]),
  'paymentMethod',
  'appliedAt',
]

/**
 * Shifting by nine hours and then formatting as UTC gives Japanese time whatever the server's
 * zone. The time 0 becomes "1970/01/01 09:00:00".
 */
const inJapan = (time: number) =>
  new Date(time + 9 * 3_600_000).toISOString().slice(0, 19).replace('T', ' ').replaceAll('-', '/')

function toRow(application: Application, winners: Winner[], store: Store) {
  const { id, userId, choiceItemDetails, paymentMethod, appliedAt } = application
  const wishes = wishNumbers.flatMap((wish) => {
    // A wish that wasn't made still yields three cells, with no value in them, so the columns
    // after it stay in place.
    const { itemId, skuId, count } = choiceItemDetails?.[wish - 1] ?? {}
    const item = store.get('Item', itemId)
    const name = [item?.title, item && unitOf(item, skuId ?? undefined)?.unitName].filter(Boolean).join('/')
    return [itemId, name, count]
  })
  // The wish recorded on the application goes first. Before there is one, the uploaded winners
  // fill the column.
  const win = application.winChoiceNumber ?? winners.find((winner) => winner.userId === userId)?.wish
  return [id, store.get('User', userId)?.fullName, win, ...wishes, paymentMethod, inJapan(appliedAt ?? 0)]
}

const invalidCsv = (userMessage: string) =>
  failure('The file cannot be registered.', { errorCode: 'INVALID_CSV', userMessage })

async function readWinners(csvPath: string, preSaleId: string, store: Store) {
  const upload = findObject(csvPath.replace(/^\/+/, ''))
  // An empty object is refused as well, so size - 1 below can't be negative.
  if (!upload?.size)
    throw invalidCsv(words('CSVファイルを読み取れませんでした', 'The CSV file could not be read.'))
  const file = await text(readObject(upload, 0, upload.size - 1))
  // Cells are looked up by header name, so the order of the columns and any extra ones don't
  // matter. "greedy" also drops lines that hold nothing but blanks.
  const rows = Papa.parse<Record<string, string | undefined>>(file, {
    header: true,
    skipEmptyLines: 'greedy',
  }).data
  return rows.flatMap(({ applicantId, win }, index): Winner[] => {
    const application = store.get('PreSaleLotteryApplicant', applicantId)
    // An application to another sale is treated like an unknown id.
    if (application?.preSaleId !== preSaleId)
      throw invalidCsv(
        words(
          `${index + 2}行目の応募者が見つかりません`,
          `The applicant in line ${index + 2} could not be found.`,
        ),
      )
    // A blank win means not chosen. This comes before the check for cancellation, so a canceled
    // application is no error as long as it isn't marked as a winner.
    if (!win?.trim()) return []
    if (application.status === '60_canceled')
      throw invalidCsv(
        words(
          `${index + 2}行目の応募はキャンセルされています`,
          `The application in line ${index + 2} has been canceled.`,
        ),
      )
    // "0", "abc" and "1.5" lead to the indexes -1, NaN and 0.5, where no wish is found, so the
    // next check refuses them along with numbers past the last wish.
    const wish = Number(win)
    if (!application.choiceItemDetails?.[wish - 1])
      throw invalidCsv(
        words(
          `${index + 2}行目の win に該当する希望がありません`,
          `Line ${index + 2} has no choice that matches its "win".`,
        ),
      )
    return [{ userId: application.userId ?? '', wish }]
  })
}

/** Draws the lotteries whose announcement has come. A winner who has withdrawn meanwhile stays out. */
export function announceDueLotteries(store: Store) {
  for (const { id: preSaleId, lottery, winners = [] } of store.all('PreSale')) {
    // A lottery without an announcement time counts as infinitely far off and isn't drawn.
    if (
      lottery?.resultNoticeStatus !== 'ready_for_notice' ||
      (lottery.resultNoticedAt ?? Infinity) > Date.now()
    )
      continue
    const isWaiting = ({ userId }: Winner) =>
      store.get('PreSaleLotteryApplicant', `${preSaleId}-${userId}`)?.status === '30_waiting_lottery'
    // A lottery that fails is marked and the loop goes on to the next. Its new status no longer
    // matches the test above, so later runs pass it over, while a fresh CSV can still set it to
    // "ready".
    try {
      drawLottery({ preSaleId, winners: winners.filter(isWaiting) }, store)
    } catch {
      lottery.resultNoticeStatus = 'error'
    }
  }
}

export const lotteryResults: Resolvers = {
  Query: {
    artistPreSaleLotteryApplicant: (_, { preSaleId, userId }, context) =>
      context.store.get('PreSaleLotteryApplicant', `${ownSale(preSaleId, context).id}-${userId}`) ?? null,
    artistPreSaleLotteryApplicants(_, { preSaleId, filters, pageInput }, context) {
      const applications = applicationsOf(ownSale(preSaleId, context).id, context.store)
      return page(
        applications.filter((application) => passes(application, filters)),
        pageInput,
      )
    },
    exportPreSaleApplicants(_, { preSaleId }, context) {
      const { winners = [] } = ownSale(preSaleId, context)
      // Canceled applications are left out here, although the query for the list above still
      // returns them.
      const rows = applicationsOf(preSaleId, context.store)
        .filter(({ status }) => status !== '60_canceled')
        .map((application) => toRow(application, winners, context.store))
      return exportCsv('applicants', [header, ...rows], context)
    },
  },

  Mutation: {
    async updatePreSaleLotteryResultFromCsv(_, { inputs: { preSaleId, csvPath } }, context) {
      const sale = ownSale(preSaleId, context)
      const { lottery } = sale
      if (!lottery) throw missing('Lottery')
      if (lottery.resultNoticeStatus === 'processing' || lottery.resultNoticeStatus === 'done')
        throw failure('The results are out.', {
          errorCode: 'ALREADY_ANNOUNCED',
          userMessage: words('当落結果はすでに発表されています', 'The results have already been announced.'),
        })
      // The new list replaces the old one as a whole. If reading throws, the assignment doesn't
      // happen and the earlier winners stay.
      sale.winners = await readWinners(csvPath ?? '', sale.id, context.store)
      // A sale that already waits for its announcement keeps that status, so corrected winners
      // don't take it out of the queue.
      if (lottery.resultNoticeStatus !== 'ready_for_notice') lottery.resultNoticeStatus = 'ready'
      return sale
    },
  },
}
