import { dateOf, startOfToday } from '../calendar.ts'
import { exportCsv } from '../csvExports.ts'
import { refusalsOf, words, wrongField } from '../failures.ts'
import { page } from '../pages.ts'
import { day } from '../seeds/make.ts'
import type { Context, Resolvers } from '../types.ts'
import { currentArtist } from './artists.ts'
import { type Entry, ledgerOf, record, type Source } from './ledger.ts'

const ownLedger = (context: Context) => ledgerOf(currentArtist(context).id, context.store)

function sumOf(entries: Entry[], wanted?: Source) {
  const sales = entries.filter(({ source }) => source && (!wanted || source === wanted))
  return {
    totalSales: sales.reduce((sum, entry) => sum + (entry.sales ?? 0), 0),
    totalSalesWithoutFee: sales.reduce((sum, entry) => sum + (entry.amount ?? 0), 0),
  }
}

const startOfDay = (daysFromToday: number) => startOfToday() + daysFromToday * day

const between = (entries: Entry[], firstDay: number, lastDay: number) =>
  entries.filter(
    ({ createdAt }) => createdAt! >= startOfDay(firstDay) && createdAt! < startOfDay(lastDay + 1),
  )

const refusal = refusalsOf({
  NOTHING_TO_PAY_OUT: ['振込可能な金額がありません。', 'There is no amount to transfer.'],
  ARTIST_NOT_ACTIVE: [
    'アカウントの確認が完了するまで、振込申請はできません。',
    'You can request a transfer once your account has been verified.',
  ],
})

const bankNames: Record<string, string> = {
  '0001': 'みずほ銀行',
  '0005': '三菱UFJ銀行',
  '0009': '三井住友銀行',
  '0010': 'りそな銀行',
}

export const revenue: Resolvers = {
  Query: {
    salesReport(_, __, context) {
      const ledger = ownLedger(context)
      return {
        ...sumOf(ledger),
        store: sumOf(ledger, 'store'),
        subscription: sumOf(ledger, 'subscription'),
        tip: sumOf(ledger, 'tip'),
        last30Days: { salesWithoutFee: sumOf(between(ledger, -29, 0)).totalSalesWithoutFee },
      }
    },
    dailySalesData(_, { days }, context) {
      const ledger = ownLedger(context)
      const length = days ?? 30
      return Array.from({ length }, (_entry, index) => {
        const fromToday = index + 1 - length
        const entries = between(ledger, fromToday, fromToday)
        return {
          createdAt: startOfDay(fromToday),
          store: sumOf(entries, 'store'),
          subscription: sumOf(entries, 'subscription'),
        }
      })
    },
    transactions: (_, { pageInput }, context) =>
      page(ownLedger(context).reverse(), { limit: 20, ...pageInput }),
    exportRevenueTransactions(_, { year }, context) {
      const rows = ownLedger(context)
        .filter(({ createdAt }) => dateOf(createdAt!).year === year)
        .map((entry) => [
          new Date(entry.createdAt!).toISOString(),
          entry.type,
          entry.source,
          entry.amount,
          entry.balance,
        ])
      if (!rows.length) return { csvUrl: null }
      return exportCsv(`revenue-${year}`, [['date', 'type', 'source', 'amount', 'balance'], ...rows], context)
    },
  },

  Mutation: {
    openPayout(_, __, context) {
      const { id: artistId, status, paymentType } = currentArtist(context)
      if (status !== 'active' || paymentType === 'billing') throw refusal('ARTIST_NOT_ACTIVE')
      const { balance, balanceInPayout } = ownLedger(context).at(-1) ?? {}
      if (!balance) throw refusal('NOTHING_TO_PAY_OUT')
      const movement = { amount: -balance, balanceInPayout: (balanceInPayout ?? 0) + balance }
      record({ artistId, type: 'payout', ...movement }, context.store)
      return context.store.insert('Payout', { artistId, status: 'opened' })
    },
    updateBank(_, { inputs }, context) {
      const artist = currentArtist(context)
      const { bankCode, branchCode, accountNumber, accountHolderName } = inputs ?? {}
      if (!bankCode || bankCode === '9999')
        throw wrongField(
          words('この銀行コードは登録できません', 'This bank code cannot be registered.'),
          'bankCode',
        )
      artist.bank = {
        id: `${artist.id}-bank`,
        bankName: bankNames[bankCode] ?? 'みどり銀行',
        routingNumber: `${bankCode}${branchCode}`,
        last4: accountNumber?.slice(-4),
        accountHolderName: accountHolderName ?? '',
        accountHolderType: 'individual',
      }
      return artist
    },
    updateBusiness(_, { inputs }, context) {
      const artist = currentArtist(context)
      if (!/^0\d{9,10}$/.test(inputs?.phone ?? ''))
        throw wrongField(words('電話番号が正しくありません', 'The phone number is incorrect.'), 'phone')
      artist.business = { ...inputs, phone: inputs?.phone?.replace(/^0/, '+81') }
      return artist
    },
  },
}
