import {
  type DocumentNode,
  type ExecutionArgs,
  execute,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  getNamedType,
  isListType,
  isNonNullType,
  isObjectType,
  parse,
  subscribe,
  validate,
} from 'graphql'
import { failure } from './failures.ts'
import { resolvers } from './resolvers/resolvers.ts'
import type { Context, TypeName } from './types.ts'

type Source = Record<string, unknown> & { id?: string }

// A record names others by id: `artistId` for `artist`, `itemIds` for `items`.
const resolveField: GraphQLFieldResolver<Source, Context> = (source, args, context, info) => {
  if (info.path.prev === undefined) context.isAnswerLost ||= context.switches.meet(info.fieldName)
  const own = resolvers[info.parentType.name as TypeName] as
    | Record<string, GraphQLFieldResolver<Source, Context>>
    | undefined
  const resolver = own?.[info.fieldName]
  if (resolver) return resolver(source, args, context, info)
  // An empty answer would pass for "not found", or for a change that never happened.
  if (info.path.prev === undefined) {
    throw failure(`The local service has no resolver for ${info.fieldName}.`, { code: 'NOT_IMPLEMENTED' })
  }
  const value = source?.[info.fieldName]
  if (value !== undefined) return typeof value === 'function' ? value(args, context) : value
  const named = getNamedType(info.returnType)
  if (source && isObjectType(named)) {
    const outer = isNonNullType(info.returnType) ? info.returnType.ofType : info.returnType
    const type = named.name as TypeName
    if (isListType(outer)) {
      const ids = source[`${info.fieldName.replace(/s$/, '')}Ids`]
      if (Array.isArray(ids)) return ids.flatMap((id) => context.store.get(type, id) ?? [])
    } else {
      const id = source[`${info.fieldName}Id`]
      const record = typeof id === 'string' && context.store.get(type, id)
      if (record) return record
    }
  }
  return null
}

// An event answers its subscription's field by itself; the resolver only opens the stream of events.
const resolveSubscribed: GraphQLFieldResolver<Source, Context> = (source, args, context, info) =>
  info.parentType.name === 'Subscription' ? source[info.fieldName] : resolveField(source, args, context, info)

const resolveType = (value: unknown) => (value as { __typename?: string }).__typename

export function createEngine(schema: GraphQLSchema) {
  const known = new Map<string, { document: DocumentNode; errors: readonly Error[] }>()

  const common = { schema, fieldResolver: resolveField as never, typeResolver: resolveType }
  return {
    schema,
    /** Every document is parsed and validated once. */
    read(query: string) {
      let entry = known.get(query)
      if (!entry) {
        const document = parse(query, { noLocation: true })
        entry = { document, errors: validate(schema, document) }
        known.set(query, entry)
      }
      return entry
    },
    execute: (args: Omit<ExecutionArgs, 'schema'>) => execute({ ...args, ...common }),
    subscribe: (args: Omit<ExecutionArgs, 'schema'>) =>
      subscribe({
        ...args,
        ...common,
        fieldResolver: resolveSubscribed as never,
        subscribeFieldResolver: resolveField as never,
      }),
    validate,
  }
}
