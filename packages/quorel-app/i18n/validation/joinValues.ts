type Group = Record<string, unknown>
type Row = Group & { id?: string }

interface Sides {
  /** What the form was filled with. */
  before: unknown
  /** What stands in it now. */
  mine: unknown
  /** What the service holds by now. */
  stored: unknown
  /** What was sent without a good answer, and may have been stored all the same. */
  sent: unknown[]
}

const isGroup = (value: unknown): value is Group =>
  typeof value === 'object' && !!value && !(value instanceof Date)

/** As a calendar's field writes it. */
const moment = /^\d{4}\/\d\d\/\d\d( \d\d:\d\d)?$/

/** Empty values of any kind are the same, and a number or a moment is what was typed for it. */
function written(value: unknown): string {
  if (typeof value === 'string' && moment.test(value)) return String(+new Date(value))
  if (!isGroup(value)) return value instanceof Date ? String(+value) : String(value ?? '')
  const filled = Object.entries(value).flatMap(([key, part]) => (written(part) ? [[key, written(part)]] : []))
  return filled.length ? JSON.stringify(filled.sort()) : ''
}

export const isSame = (one: unknown, other: unknown) => written(one) === written(other)

/** The path of the first field that differs. */
function firstDifference(one: Group, other: Group, names: readonly string[]): string {
  const name = names.find((name) => !isSame(one[name], other[name])) ?? names[0]!
  const [inner, twin] = [one[name], other[name]]
  return isGroup(inner) && isGroup(twin)
    ? `${name}.${firstDifference(inner, twin, Object.keys(inner))}`
    : name
}

/** A group that has lost a part is another thing, such as a file in place of a link. */
const isReplaced = ({ before, mine, stored }: Sides) =>
  isGroup(before) &&
  Object.keys(before).some((name) => !(name in (mine as Group) && name in (stored as Group)))

/** Whether this was sent and is now stored. An upload has got another address by then, a new row an id. */
function isStoredAs(sent: unknown, stored: unknown): boolean {
  if (isGroup(sent) && isGroup(stored))
    return Object.entries(sent).every(([key, part]) => !written(part) || isStoredAs(part, stored[key]))
  return isSame(sent, stored) || (!!stored && String(sent).startsWith('tmp/'))
}

/** What was typed is the stored thing where the rules make that of it. */
function adopt(mine: unknown, made: unknown, stored: unknown): unknown {
  if (isSame(made, stored)) return stored
  if (!isGroup(mine) || !isGroup(made) || !isGroup(stored)) return mine
  const parts = Object.entries(mine).map(([name, part]) => [name, adopt(part, made[name], stored[name])])
  return Array.isArray(mine) ? parts.map(([, part]) => part) : Object.fromEntries(parts)
}

/** Where both have filled the same empty place, what was added here moves to one that is free. */
function spread(own: Row[], old: Row[], now: Row[], sent: Row[][]) {
  const rows = [...own]
  for (const [index, row] of own.entries()) {
    const isTaken =
      !written(old[index]) && !!written(row) && !!written(now[index]) && !isSame(row, now[index])
    const free = rows.findIndex((other, place) => !written(other) && !written(now[place]))
    // What has been sent may be the very thing that is stored there.
    if (!isTaken || free < 0 || sent.some((rows) => written(rows[index]))) continue
    rows[free] = row
    rows[index] = old[index]!
  }
  return rows
}

/**
 * Joins what the user has changed with what others have stored meanwhile. Fields named together in `whole` only make
 * sense together. `clashes` names the fields that both have changed: they keep what the user entered.
 */
export function joinValues<Values>(
  {
    made,
    ...sides
  }: {
    before: unknown
    mine: Values
    /** What the rules make of that. */
    made?: Values
    stored: Values
    sent?: unknown[]
  },
  whole: readonly (readonly string[])[] = [],
) {
  const clashes: string[] = []

  function joinWhole({ before, mine, stored, sent }: Sides, path: string) {
    const arrived = isSame(stored, before) ? undefined : sent.find((value) => isStoredAs(value, stored))
    if (arrived !== undefined) return isSame(mine, arrived) ? stored : mine
    if (isSame(mine, before) && sent.every((value) => isSame(value, before))) return stored
    if (!isSame(stored, before) && !isSame(stored, mine)) clashes.push(path)
    return mine
  }

  function join(sides: Sides, path = ''): unknown {
    const { before, mine, stored, sent } = sides
    if (Array.isArray(mine) && Array.isArray(stored)) return joinRows(sides, path)
    if (!isGroup(mine) || !isGroup(stored) || (path && isReplaced(sides))) return joinWhole(sides, path)

    const part = (name: string): Sides => ({
      before: isGroup(before) ? before[name] : undefined,
      mine: mine[name],
      stored: stored[name],
      sent: sent.map((value) => (isGroup(value) ? value[name] : undefined)),
    })
    const groups = path ? [] : whole
    const single = [...new Set([...Object.keys(mine), ...Object.keys(stored)])].filter(
      (name) => !groups.some((group) => group.includes(name)),
    )
    const joined = Object.fromEntries(
      single.map((name) => [name, join(part(name), path ? `${path}.${name}` : name)]),
    )
    for (const group of groups) {
      const pick = (values: unknown) =>
        Object.fromEntries(group.map((name) => [name, isGroup(values) ? values[name] : undefined]))
      const sides = { before: pick(before), mine: pick(mine), stored: pick(stored), sent: sent.map(pick) }
      Object.assign(joined, joinWhole(sides, firstDifference(mine, stored, group)))
    }
    return joined
  }

  function joinRows({ before, mine, stored, sent }: Sides, path: string) {
    const [old, own, now] = [before, mine, stored].map((rows) => (rows ?? []) as Row[]) as [
      Row[],
      Row[],
      Row[],
    ]
    const sentRows = sent.map((rows) => (rows ?? []) as Row[])
    if (isSame(now, old)) return own
    if (isSame(own, old) && sentRows.every((rows) => isSame(rows, old))) return now

    if (![...old, ...now].some((row) => row?.id)) {
      if (old.length === own.length && own.length === now.length)
        return spread(own, old, now, sentRows).map((row, index) =>
          joinWhole(
            { before: old[index], mine: row, stored: now[index], sent: sentRows.map((rows) => rows[index]) },
            `${path}.${index}${isGroup(row) ? `.${firstDifference(row, now[index]!, Object.keys(row))}` : ''}`,
          ),
        )
      const isIn = (rows: Row[], row: Row) => rows.some((other) => isSame(other, row))
      return [
        ...own.filter((row) => !isIn(old, row) || isIn(now, row)),
        ...now.filter((row) => !isIn(old, row) && !isIn(own, row)),
      ]
    }

    const find = (rows: Row[], id?: string) => rows.find((row) => id && row.id === id)
    const joined: Row[] = []
    const clash = (name = Object.keys(joined.at(-1)!).find((key) => key !== 'id')) =>
      clashes.push(`${path}.${joined.length - 1}.${name}`)
    for (const [index, row] of own.entries()) {
      const [was, is] = [find(old, row.id), find(now, row.id)]
      if (was && is) {
        const known = clashes.length
        const rowPath = `${path}.${joined.length}`
        const rowSent = sentRows.flatMap((rows) => find(rows, row.id) ?? [])
        joined.push(join({ before: was, mine: row, stored: is, sent: rowSent }, rowPath) as Row)
        const changed = Object.keys(is).find((name) => !isSame(is[name], was[name]))
        if (clashes.length === known && changed && !isSame(row, was) && !isSame(row, is) && !rowSent.length)
          clash(changed)
      } else if (was) {
        // Removed by somebody else: what was changed here comes back as a new row.
        if (isSame(row, was)) continue
        joined.push({ ...row, id: undefined })
        clash()
      } else {
        // It may have been stored by a sending whose answer was lost, and changed here since.
        const versions = [row, ...sentRows.map((rows) => rows[index])]
        const isNew = ({ id }: Row) => !find(old, id) && !find(own, id) && !find(joined, id)
        const twin =
          sent.length && now.find((other) => isNew(other) && versions.some((sent) => isStoredAs(sent, other)))
        if (twin) joined.push(isStoredAs(row, twin) ? twin : { ...row, id: twin.id })
        else joined.push(row)
      }
    }
    for (const row of now) {
      if (find(own, row.id) || find(joined, row.id)) continue
      const was = find(old, row.id)
      if (was && isSame(was, row)) continue
      joined.push(row)
      // Removed here, and changed by somebody else.
      if (was) clash()
    }
    return joined
  }

  // Whoever is just typing a blank goes on behind it.
  const mine = made && sides.sent?.length ? adopt(sides.mine, made, sides.stored) : sides.mine
  const values = join({ sent: [], ...sides, mine }) as Values
  return { values, clashes }
}
