import type { Resolvers, TypeName } from '../types.ts'
import { users } from './users.ts'

const domains: Resolvers[] = [users]

const types = new Set(domains.flatMap((domain) => Object.keys(domain) as TypeName[]))

export const resolvers: Resolvers = Object.fromEntries(
  [...types].map((type) => [type, Object.assign({}, ...domains.map((domain) => domain[type]))]),
)
