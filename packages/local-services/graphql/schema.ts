import { readdirSync, readFileSync } from 'node:fs'
import { buildSchema, type GraphQLScalarType } from 'graphql'

const isSchemaFile = (name: string) => name.endsWith('.graphql')

// The fields that only the client's cache knows are no part of the service.
const clientFile = 'client.graphql'

export function loadSchema(folder: string, { withClientFields = false } = {}) {
  const files = readdirSync(folder).filter(isSchemaFile)
  const served = files.filter((name) => withClientFields || name !== clientFile)
  const schema = buildSchema(served.map((name) => readFileSync(`${folder}/${name}`, 'utf8')).join('\n'))
  const date = schema.getType('Date') as GraphQLScalarType
  date.serialize = (value) => (typeof value === 'string' ? Date.parse(value) : value)
  date.parseValue = (value) => {
    const time = typeof value === 'number' ? value : Date.parse(String(value))
    if (Number.isNaN(time)) throw new TypeError(`Not a date: ${value}`)
    return new Date(time).toISOString()
  }
  return schema
}
