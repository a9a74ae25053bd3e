import { runtimeConfig } from '#/shell/config/runtimeConfig'
import {
  organizationRoutes,
  type RouteKey,
  type RoutePaths,
  type RouteTable,
  standaloneRoutes,
} from './routeTable'

export const getRouteTable = (applicationType?: string): RouteTable =>
  applicationType === 'standalone' ? standaloneRoutes : organizationRoutes

const table = getRouteTable(runtimeConfig.applicationType)

const column = (field: 'path' | 'name') =>
  Object.fromEntries(Object.entries(table).map(([key, entry]) => [key, entry[field]]))

/** Route key to path pattern. The types carry the parameters, so that `generatePath` can check them. */
export const routes = column('path') as RoutePaths

/** Route key to page title. */
export const routeNames = column('name') as Record<RouteKey, string>

type SegmentParams<Segment> = Segment extends `:${infer Name}(${infer Values})?`
  ? { [Key in Name]?: Alternatives<Values> | '' | null }
  : Segment extends `:${infer Name}(${infer Values})`
    ? { [Key in Name]: Alternatives<Values> }
    : Segment extends `:${infer Name}?`
      ? { [Key in Name]?: string | null }
      : Segment extends `:${infer Name}`
        ? { [Key in Name]: string }
        : unknown

type Alternatives<Values> = Values extends `${infer First}|${infer Rest}`
  ? First | Alternatives<Rest>
  : Values

export type PathParams<Path extends string> = string extends Path
  ? Record<string, string | null | undefined>
  : Path extends `${infer Segment}/${infer Rest}`
    ? SegmentParams<Segment> & PathParams<Rest>
    : SegmentParams<Path>

type ParamsArgument<Path extends string> =
  Record<never, never> extends PathParams<Path> ? [params?: PathParams<Path>] : [params: PathParams<Path>]

/** Fills a path pattern. A required value that is missing becomes "#", which no record has as its id. */
export function generatePath<Path extends string>(
  path: Path,
  ...[params]: ParamsArgument<NoInfer<Path>>
): string {
  const values = (params ?? {}) as Record<string, string | null | undefined>
  const segments = path.split('/').flatMap((segment) => {
    const [, name, optional] = segment.match(/^:(\w+)(?:\(.*\))?(\?)?$/) ?? []
    if (!name) return segment
    const value = values[name]
    return value ? encodeURIComponent(value) : optional ? [] : encodeURIComponent('#')
  })
  return segments.join('/')
}

type QueryValues = Record<string, string | null | undefined>

/** As `generatePath`, followed by the query values that aren't empty. */
export function generateQueryPath<Path extends string>(
  path: Path,
  params: PathParams<NoInfer<Path>>,
  query: QueryValues,
): string {
  const search = new URLSearchParams(
    Object.entries(query).filter((entry): entry is [string, string] => Boolean(entry[1])),
  ).toString()
  return generatePath(path, ...([params] as ParamsArgument<NoInfer<Path>>)) + (search && `?${search}`)
}
