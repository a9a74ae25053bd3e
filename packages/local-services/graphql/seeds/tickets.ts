import { demoUids } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Row } from '../types.ts'
import { artistSeeds } from './artists.ts'
import { issueSerial } from './items.ts'
import { inDays } from './make.ts'
import { type Copy, seedCopies } from './mediaItems.ts'

type Terms = NonNullable<Row<'Item'>['metadata']>['ticket']

const ticket = (id: string, title: string, terms?: Terms): Copy => [
  id,
  7,
  title,
  ({ metadata }) => ({
    skuSettings: null,
    metadata: { ...metadata, ticket: { ...metadata?.ticket, ...terms } },
  }),
]

const seated = { assignedNumberType: 'seat' } as const
const threeDays = {
  isThroughTicket: true,
  throughTicket: ['1日目', '2日目', '3日目'].map((name) => ({ name })),
}

const tickets = [
  ticket('ticket-pair', 'ワンマンライブ 入場券'),
  ticket('ticket-seat', 'ホール公演 指定席', seated),
  ticket('ticket-seat-awaited', 'アリーナ公演 指定席', seated),
  ticket('ticket-through', '夏フェス 3日通し券', { ...seated, ...threeDays }),
  ticket('ticket-expired', '春のファンミーティング'),
  ticket('ticket-link-expired', 'リリースイベント 入場券'),
]

/** The fan's tickets outside any event, one for each thing that the door or a friend may meet. */
export function seedTickets(store: Store) {
  seedCopies(store, { artist: artistSeeds[1]!, id: 'ticket-collection', title: 'ライブチケット' }, tickets)
  const give = (id: string, number = 1) =>
    issueSerial(store, store.get('Item', id)!, demoUids.fan, number, undefined, inDays(-60))

  for (const number of [1, 2]) {
    give('ticket-pair', number)
    give('ticket-expired', number).ticketStatus!.expiredAt = inDays(-5)
  }
  give('ticket-seat').formattedAssignedNumber = '1階 C列 12番'
  give('ticket-seat-awaited').formattedAssignedNumber = null

  const through = give('ticket-through')
  through.formattedAssignedNumber = null
  for (const [index, seat] of ['A列 5番', 'F列 21番'].entries())
    through.ticketStatus!.throughTicket![index]!.seat = seat

  const { id: serialId, itemId } = give('ticket-link-expired')
  const token = 'demo-expired'
  store.get('ItemSerial', serialId)!.ticketDistributionLink = store.insert('TicketDistributionLink', {
    id: token,
    distributionId: token,
    token,
    itemId,
    serialId,
    userId: null,
    expiredAt: inDays(-2),
  })
}
