import type { GraphQLResolveInfo } from 'graphql'
import type { FieldArguments, ObjectTypes } from '../../quorel-app/schema/types.generated.ts'
import type { Events } from './events.ts'
import type { Store } from './store.ts'
import type { Viewer } from './viewer.ts'

type Primitive = string | number | boolean | null | undefined
type Value<V> = V extends Primitive
  ? V
  : V extends (infer Entry)[]
    ? Value<Entry>[]
    : { [Key in keyof V]?: Value<V[Key]> }

/** An object may name another record by its id: `artistId` for `artist`, `itemIds` for `items`. */
type References<T> = {
  [Key in keyof T & string as `${Key}Id` | `${Key}Ids`]?: string | string[] | null
}

export type TypeName = keyof ObjectTypes

/** What the service knows of a record beyond the fields that it answers. */
export interface Hidden {
  Item: { publishedAt?: number; reviewStatus?: string; isCollectionSales?: boolean; nodeArtistId?: string }
  ArtistThreadChannel: { status?: string }
  Comment: { targetId?: string; parentId?: string | null; commenterId?: string }
  PostReply: { responderId?: string }
}

export type Row<T extends TypeName> = { id: string; __typename?: T } & Omit<
  Value<ObjectTypes[T]>,
  'id' | '__typename'
> &
  Omit<References<ObjectTypes[T]>, keyof ObjectTypes[T]> &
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
