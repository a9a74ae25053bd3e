import type { Row, TypeName } from './types.ts'

/** The records of the running service, by type and id. */
export function createStore() {
  const tables = new Map<TypeName, Map<string, Row<TypeName>>>()

  function table<T extends TypeName>(type: T) {
    if (!tables.has(type)) tables.set(type, new Map())
    return tables.get(type) as unknown as Map<string, Row<T>>
  }

  // Fields that never change once a record is made, for lists that are asked again and again.
  const indexes = new Map<string, Map<unknown, Row<TypeName>[]>>()

  function index<T extends TypeName>(type: T, field: keyof Row<T>) {
    const name = `${type}.${String(field)}`
    let groups = indexes.get(name)
    if (!groups) {
      groups = new Map()
      for (const row of table(type).values()) {
        const group = groups.get(row[field])
        if (group) group.push(row as Row<TypeName>)
        else groups.set(row[field], [row as Row<TypeName>])
      }
      indexes.set(name, groups)
    }
    return groups as unknown as Map<unknown, Row<T>[]>
  }

  const forgetIndexes = (type: TypeName) => {
    for (const name of indexes.keys()) if (name.startsWith(`${type}.`)) indexes.delete(name)
  }

  let lastId = 0

  return {
    /** Facts about two ids, such as "this user likes that post". */
    marks: new Set<string>(),
    all: <T extends TypeName>(type: T): Row<T>[] => [...table(type).values()],
    has: (type: TypeName) => table(type).size > 0,
    get: <T extends TypeName>(type: T, id: string | null | undefined) => table(type).get(id ?? ''),
    find: <T extends TypeName>(type: T, matches: (row: Row<T>) => boolean) => {
      for (const row of table(type).values()) if (matches(row)) return row
      return undefined
    },
    filter: <T extends TypeName>(type: T, matches: (row: Row<T>) => boolean) =>
      [...table(type).values()].filter(matches),
    insert<T extends TypeName>(type: T, fields: Omit<Row<T>, 'id' | '__typename'> & { id?: string }): Row<T> {
      lastId += 1
      const row = { id: `${type}-new-${lastId}`, ...fields, __typename: type } as unknown as Row<T>
      table(type).set(row.id, row)
      forgetIndexes(type)
      return row
    },
    by: <T extends TypeName>(type: T, field: keyof Row<T>, value: unknown): Row<T>[] => [
      ...(index(type, field).get(value) ?? []),
    ],
    remove(type: TypeName, id: string) {
      forgetIndexes(type)
      return table(type).delete(id)
    },
  }
}

export type Store = ReturnType<typeof createStore>
