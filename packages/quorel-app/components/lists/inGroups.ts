import type { ReactNode } from 'react'

export const inGroups = (rows: ReactNode[], size: number) =>
  Array.from({ length: Math.ceil(rows.length / size) }, (_, group) =>
    rows.slice(group * size, (group + 1) * size),
  )
