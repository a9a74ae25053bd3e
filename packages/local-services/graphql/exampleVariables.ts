import {
  type FieldNode,
  type GraphQLSchema,
  type GraphQLType,
  getNamedType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  Kind,
  type OperationDefinitionNode,
  TypeInfo,
  typeFromAST,
  visit,
  visitWithTypeInfo,
} from 'graphql'
import { demoUids } from '../accounts.ts'
import type { Store } from './store.ts'
import type { TypeName } from './types.ts'

const byArgument: Record<string, unknown> = {
  artistId: demoUids.artist,
  collectionId: 'hinata-collection-3',
  eventId: 'hinata-event-2',
  itemId: 'hinata-collection-1-item-1',
  missionId: 'hinata-mission-1',
  month: `${new Date().getFullYear()}${String(new Date().getMonth() + 1).padStart(2, '0')}`,
  pickupDate: new Date().toISOString(),
  pickupUserId: 'hinata-pickup-1',
  planId: 'hinata-standard-month',
  platform: 'web',
  preSaleId: 'hinata-event-1-sale-1',
  productIds: ['hinata-standard'],
  raffleId: 'entry-applied',
  status: [],
  userId: demoUids.fan,
  year: 2026,
}

type Paged = { variable: string; path: string[] }

function example(type: GraphQLType | undefined): unknown {
  if (isNonNullType(type)) return example(type.ofType)
  if (isListType(type)) return []
  if (isEnumType(type)) return type.getValues()[0]?.value
  if (!isInputObjectType(type)) return String(type) === 'Boolean' ? true : 'unknown'
  const required = Object.values(type.getFields()).filter((field) => isNonNullType(field.type))
  return Object.fromEntries(required.map((field) => [field.name, example(field.type)]))
}

const firstId = (type: string, store: Store) =>
  type === 'Artist'
    ? demoUids.artist
    : type === 'UserItem'
      ? byArgument.itemId
      : store.all(type as TypeName)[0]?.id

/** Variables that name records of the seeds, and the paged lists with the variable that pages each. */
export function exampleOf(operation: OperationDefinitionNode, schema: GraphQLSchema, store: Store) {
  const variables: Record<string, unknown> = {}
  const lists: Paged[] = []
  const path: string[] = []
  const info = new TypeInfo(schema)
  const enter = (field: FieldNode) => {
    path.push(field.alias?.value ?? field.name.value)
    const type = getNamedType(info.getType())
    for (const argument of field.arguments ?? []) {
      if (argument.value.kind !== Kind.VARIABLE) continue
      const variable = argument.value.name.value
      const name = argument.name.value
      if (name === 'pageInput' && type?.name === 'PageResult') lists.push({ variable, path: [...path] })
      else if (name === 'id' && isObjectType(type)) variables[variable] ??= firstId(type.name, store)
      else if (name in byArgument) variables[variable] ??= byArgument[name]
    }
  }
  visit(operation, visitWithTypeInfo(info, { Field: { enter, leave: () => void path.pop() } }))
  for (const { variable, type } of operation.variableDefinitions ?? []) {
    if (type.kind === Kind.NON_NULL_TYPE)
      variables[variable.name.value] ??= example(typeFromAST(schema, type))
  }
  return { variables, lists }
}
