export const withoutHidden = <Entry extends { hidden?: boolean | null }>(entries: readonly Entry[]) =>
  entries.filter(({ hidden }) => !hidden)

export const findByType = <Entry extends { type?: unknown }>(
  entries: readonly Entry[] | null | undefined,
  type: Entry['type'],
) => entries?.find((entry) => entry.type === type)
