import type { Row, TypeName } from './types.ts'

/** The records of the running service, by type and id. */
export function createStore() {
  const tables = new Map<TypeName, Map<string, Row<TypeName>>>()

  function table<T extends TypeName>(type: T) {
    if (!tables.has(type)) tables.set(type, new Map())
    return tables.get(type) as unknown as Map<string, Row<T>>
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
      return row
    },
    remove: (type: TypeName, id: string) => table(type).delete(id),
  }
}

export type Store = ReturnType<typeof createStore>
