/*
 * Takes applications for the lottery of a pre-sale, and lets applicants follow, cancel and pay for
 * them. The id of an application joins the sale's id and the user's, which gives each person one
 * place per sale. Applying and cancelling both need the application period to be open, while
 * paying depends on the result. Readers get the status from `statusOf`, whereas cancelling looks
 * at the one that is stored.
 */
import { refusalsOf } from '../failures.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { requireCard } from './cards.ts'
import { unitOf } from './cartLines.ts'
import { orderWin, statusOf, wishOf } from './lotteryDraw.ts'
import { requireLink, requireOffered, visibleSale } from './preSales.ts'
import { isAccessible, missing, newest, requireUser } from './shared.ts'

const refusal = refusalsOf({
  PRE_SALE_CLOSED: ['受付期間が終了しています', 'Applications are closed.'],
  ALREADY_APPLIED: ['すでに応募済みです', 'You have already applied.'],
  NEED_PATRON: ['メンバーシップへの加入が必要です', 'This is for members only.'],
  INVALID_CHOICES: ['希望の内容が正しくありません', 'Your choices are incorrect.'],
  ITEM_PURCHASE_LIMIT: [
    '応募できる枚数を超えています',
    'This is more than the number of tickets you can apply for.',
  ],
  NOT_PAYABLE: ['この応募はお支払いの対象ではありません', 'No payment is due for this application.'],
})

/**
 * Builds the same key as `applyPreSaleLottery`, so a user can reach no application but their own.
 */
const applicationOf = (preSaleId: string | null | undefined, context: Context) => {
  const application = context.store.get('PreSaleLotteryApplicant', `${preSaleId}-${requireUser(context).id}`)
  if (!application) throw missing('Application')
  return application
}

function requireOpen(lottery: Row<'PreSale'>['lottery']) {
  const { applicationStartedAt, applicationEndedAt, resultNoticeStatus } = lottery ?? {}
  // Both ends belong to the period. A missing start counts as long past, and so does a missing
  // end: a lottery without an end takes no applications. Once the result is 'done', the dates no
  // longer matter.
  const isInPeriod = (applicationStartedAt ?? 0) <= Date.now() && Date.now() <= (applicationEndedAt ?? 0)
  if (!isInPeriod || resultNoticeStatus === 'done') throw refusal('PRE_SALE_CLOSED')
}

/** A choice names a type, or a ticket that has none. */
export function readChoices(sale: Row<'PreSale'>, choices: string[], counts: number[], store: Store) {
  const { maxChoice, purchasableCount } = sale.lottery ?? {}
  // No choice may come twice, and each needs a count at the same index.
  const isEachOnce = new Set(choices).size === choices.length && counts.length === choices.length
  if (!choices.length || choices.length > (maxChoice ?? 3) || !isEachOnce) throw refusal('INVALID_CHOICES')
  // The limit holds for each choice by itself. With the default of 8, counts of 8 and 8 pass,
  // while a single 9 is refused.
  if (counts.some((count) => count < 1 || count > (purchasableCount ?? 8)))
    throw refusal('ITEM_PURCHASE_LIMIT')
  // Tickets that are no longer in the store are skipped, so choosing one ends as a missing choice.
  const items = sale.itemIds?.flatMap((itemId) => store.get('Item', itemId) ?? []) ?? []
  // A ticket with types can be chosen by type alone. If ticket 't1' has the type 's1', then 's1'
  // gives `itemId` 't1' and `skuId` 's1', while 't1' itself is refused. A ticket 't2' without
  // types is chosen as 't2' and gets a null `skuId`.
  return choices.map((choice, index) => {
    const item = items.find((one) =>
      one.skuSettings?.units?.length ? unitOf(one, choice) : one.id === choice,
    )
    if (!item) throw missing('Choice')
    return { itemId: item.id, skuId: choice === item.id ? null : choice, count: counts[index] }
  })
}

export const preSaleLotteries: Resolvers = {
  Query: {
    preSaleLotteryApplicant: (_, { preSaleId }, { store, viewer }) =>
      store.get('PreSaleLotteryApplicant', `${preSaleId}-${viewer.id}`) ?? null,
    // The filter compares the worked-out status that the applicant also sees. An empty or absent
    // filter lets every application through.
    preSaleLotteryApplicants: (_, { filter, pageInput }, { store, viewer }) =>
      page(
        store
          .by('PreSaleLotteryApplicant', 'userId', viewer.id)
          .filter((application) => !filter?.length || filter.includes(statusOf(application, store) ?? ''))
          .sort(newest('appliedAt')),
        pageInput,
      ),
  },

  PreSale: {
    isAccessible: (sale, _, context) => isAccessible(sale, context),
  },

  PreSaleLotteryApplicant: {
    status: (application, _, { store }) => statusOf(application, store),
    // Read from the sale each time, so a notice time that the artist moves shows on existing
    // applications too.
    resultNoticedAt: ({ preSaleId }, _, { store }) =>
      store.get('PreSale', preSaleId)?.lottery?.resultNoticedAt ?? null,
    choiceItemDetails: (application, _, { store }) =>
      application.choiceItemDetails?.map((choice, index) => {
        // Wishes are numbered from 1, the list from 0.
        const { line, fees } = wishOf(application, index + 1, store)
        return { ...choice, skuUnit: unitOf(line.item, line.skuId) ?? null, fees }
      }),
  },

  Mutation: {
    applyPreSaleLottery(_, { inputs, ...link }, context) {
      const { id: userId } = requireUser(context)
      const { store } = context
      const { preSaleId, choices, purchaseCountChoices, paymentMethod } = inputs
      const sale = visibleSale(preSaleId, context)
      if (!sale?.lottery) throw missing('Pre-sale')
      // Runs before the checks of period and membership, so a sale that needs its link says
      // nothing about them without it.
      requireLink(sale, link)
      requireOpen(sale.lottery)
      if (!isAccessible(sale, context)) throw refusal('NEED_PATRON')
      const id = `${preSaleId}-${userId}`
      const before = store.get('PreSaleLotteryApplicant', id)
      // A cancelled application does not block a new one, which goes under the same id.
      if (before && before.status !== '60_canceled') throw refusal('ALREADY_APPLIED')
      const choiceItemDetails = readChoices(sale, choices, purchaseCountChoices, store)
      requireOffered(sale, paymentMethod ?? 'credit_card')
      // Any way but konbini needs a card, a missing one included, as that counts as 'credit_card'
      // above.
      if (paymentMethod !== 'konbini') requireCard(context)
      // Comes after every check, so a refused application leaves no row behind.
      return store.insert('PreSaleLotteryApplicant', {
        id,
        preSaleId,
        userId,
        status: '30_waiting_lottery',
        winChoiceNumber: null,
        paymentMethod,
        choices,
        purchaseCountChoices,
        appliedAt: Date.now(),
        isPaymentError: false,
        cartTransactionOrder: null,
        choiceItemDetails,
      })
    },
    cancelPreSaleLottery(_, { inputs: { preSaleId } }, context) {
      const application = applicationOf(preSaleId, context)
      // Cancelling ends with the application period, even if the draw has not taken place yet.
      requireOpen(context.store.get('PreSale', preSaleId)?.lottery)
      if (application.status !== '30_waiting_lottery') throw refusal('PRE_SALE_CLOSED')
      return Object.assign(application, { status: '60_canceled' })
    },
    payPreSaleLottery(_, { inputs: { preSaleId } }, context) {
      const application = applicationOf(preSaleId, context)
      // The worked-out status decides here, as the stored one may differ from it.
      const isDue = statusOf(application, context.store) === '20_waiting_payment'
      // A konbini win is refused even while its payment is due; this path serves the other ways of
      // paying.
      if (!isDue || application.paymentMethod === 'konbini') throw refusal('NOT_PAYABLE')
      return orderWin(application, context.store)
    },
  },
}
