import { failure } from '../failures.ts'
import type { Context, Resolvers } from '../types.ts'
import { feesOf, placeOrder, readLine } from './orders.ts'
import { missing, requireUser } from './shared.ts'

const applicationOf = (preSaleId: string | null | undefined, context: Context) => {
  const application = context.store.get('PreSaleLotteryApplicant', `${preSaleId}-${requireUser(context).id}`)
  if (!application) throw missing('Application')
  return application
}

const closed = () =>
  failure('The application period is over.', {
    errorCode: 'PRE_SALE_CLOSED',
    userMessage: '受付期間が終了しています',
  })

export const preSaleLotteries: Resolvers = {
  Mutation: {
    applyPreSaleLottery(_, { inputs }, context) {
      const { id: userId } = requireUser(context)
      const { store } = context
      const { preSaleId, choices, purchaseCountChoices, paymentMethod } = inputs
      const sale = store.get('PreSale', preSaleId)
      const { applicationStartedAt, applicationEndedAt } = sale?.lottery ?? {}
      if (!sale?.lottery) throw missing('Pre-sale')
      if (Date.now() < (applicationStartedAt ?? 0) || Date.now() > (applicationEndedAt ?? 0)) throw closed()
      const id = `${preSaleId}-${userId}`
      const before = store.get('PreSaleLotteryApplicant', id)
      if (before && before.status !== '60_canceled') {
        throw failure('Applied already.', {
          errorCode: 'ALREADY_APPLIED',
          userMessage: 'すでに応募済みです',
        })
      }
      const items = sale.itemIds?.flatMap((itemId) => store.get('Item', itemId) ?? []) ?? []
      const details = choices.map((choice, index) => {
        const item = items.find(
          (entry) => entry.id === choice || entry.skuSettings?.units?.some((unit) => unit.id === choice),
        )
        if (!item) throw missing('Choice')
        return {
          itemId: item.id,
          skuId: choice === item.id ? null : choice,
          count: purchaseCountChoices[index] ?? 1,
        }
      })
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
        choiceItemDetails: details,
      })
    },
    cancelPreSaleLottery(_, { inputs: { preSaleId } }, context) {
      const application = applicationOf(preSaleId, context)
      const { applicationEndedAt } = context.store.get('PreSale', preSaleId)?.lottery ?? {}
      if (application.status !== '30_waiting_lottery' || Date.now() > (applicationEndedAt ?? 0))
        throw closed()
      return Object.assign(application, { status: '60_canceled' })
    },
    payPreSaleLottery(_, { inputs: { preSaleId } }, context) {
      const application = applicationOf(preSaleId, context)
      const won = application.choiceItemDetails?.[(application.winChoiceNumber ?? 0) - 1]
      if (application.status !== '20_waiting_payment' || !won) throw closed()
      const line = readLine(won.itemId ?? '', won.skuId, won.count ?? 1, context)
      const fees = feesOf([line], context.store, { isShipped: false })
      application.cartTransactionOrder = placeOrder([line], undefined, false, context, fees) as never
      return Object.assign(application, { status: '11_win_paid', isPaymentError: false })
    },
  },
}
