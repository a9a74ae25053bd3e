import type { GraphQLResolveInfo } from 'graphql'
import type { FieldArguments, ObjectTypes } from '../../quorel-app/schema/types.generated.ts'
import type { Codes } from './codes.ts'
import type { Events } from './events.ts'
import type { Store } from './store.ts'
import type { Switches } from './switches.ts'
import type { Viewer } from './viewer.ts'

type Primitive = string | number | boolean | null | undefined
type Value<V> = V extends Primitive
  ? V
  : V extends (infer Entry)[]
    ? Value<Entry>[]
    : { [Key in keyof V]?: Value<V[Key]> } & Omit<References<V>, keyof V>

/** An object may name another record by its id: `artistId` for `artist`, `itemIds` for `items`. */
type References<T> = {
  [Key in keyof T & string as `${Key}Id`]?: string | null
} & {
  [Key in keyof T & string as Key extends `${infer Single}s` ? `${Single}Ids` : never]?: string[]
}

export type TypeName = keyof ObjectTypes

/** What the service knows of a record beyond the fields that it answers. */
interface Hidden {
  ArtistThreadChannel: { status?: string }
  /** The artists who have entered, and the points that each fan has earned for each of them. */
  Campaign: {
    entrantIds?: string[]
    scores?: { userId: string; artistId: string; point: number }[]
    /** The rarity whose front has no design. */
    unframedRarity?: string
  }
  Collection: { fees?: { id: string; fee: number; feeName: string; per: string; feeDescription: string }[] }
  Comment: { targetId?: string }
  Gacha: { createdAt?: number }
  GachaOrder: { userId?: string }
  GachaTicketOrder: { userId?: string }
  Item: { publishedAt?: number; reviewStatus?: string; isCollectionSales?: boolean; collectionOrder?: number }
  /** Its token id isn't on the chain yet. */
  ItemSerial: { isUnregistered?: boolean }
  /** The channel's token of each user, the user of each open window, and all fans who came. */
  LiveStream: { tokens?: Record<string, string>; windows?: string[]; visitors?: string[] }
  /** For which wallet, and when and how the issue ends. */
  NftToken: { order?: { address: string; dueAt: number; fails: boolean } }
  Notification: { userId?: string }
  /** `winners` are those of the registered file, who learn of it at the announcement. */
  PreSale: {
    link?: { clientId: string; token: string }
    createdAt?: number
    winners?: { userId: string; wish: number }[]
  }
  PrepaidPointTransaction: { userId?: string }
  Serial: { gachaTicketId?: string }
  ResaleItem: { userId?: string; serialIds?: string[] }
  ItemResaleRaffleUser: { userId?: string }
  TradeNegotiation: { artistId?: string }
  /** A deposit names its `source`, and its `sales` before the platform's fee. */
  Transaction: { artistId?: string | null; source?: 'store' | 'subscription' | 'tip'; sales?: number }
  User: { pushTokens?: string[]; gachaTickets?: number; isCardDeclined?: boolean }
  UserCart: { userId?: string }
  UserCartTransactionOrder: { userId?: string; preSaleId?: string; artistId?: string }
  PendingPurchaseItem: { userId?: string; points?: number }
  Patron: { purchaseKey?: string | null }
  WalletAuthToken: { walletType?: 'metamask' | 'web3auth' }
}

export type Row<T extends TypeName> = { id: string; __typename?: T } & Omit<
  Value<ObjectTypes[T]>,
  'id' | '__typename'
> &
  (T extends keyof Hidden ? Hidden[T] : unknown)

type Args<T, Field> = T extends keyof FieldArguments
  ? Field extends keyof FieldArguments[T]
    ? FieldArguments[T][Field]
    : Record<string, never>
  : Record<string, never>

export interface Context {
  store: Store
  events: Events
  viewer: Viewer
  codes: Codes
  switches: Switches
  organizationId: string
  /** Where the asking page is served. */
  origin: string
  /** The work is done, but the answer never arrives. */
  isAnswerLost: boolean | string
}

export type Resolvers = {
  [T in TypeName]?: {
    [Field in keyof ObjectTypes[T]]?: (
      source: Row<T>,
      args: Args<T, Field>,
      context: Context,
      info: GraphQLResolveInfo,
    ) => unknown
  }
}
