import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, type PathParams } from '#/shell/navigation/routes'

/** The address of a path of the application, for sharing and copying. */
export const toAddress = (path: string) => runtimeConfig.domain + path

/** The address of a screen: `toAbsoluteAppUrl(routes.CollectionDetail, { collectionId })`. */
export const toAbsoluteAppUrl = <Path extends string>(path: Path, params: PathParams<NoInfer<Path>>) =>
  toAddress(generatePath<string>(path, params as PathParams<string>))

/** `await getShareLink()` is the address under which others open the path. */
export const useShareLink =
  ({ path }: { path: string }) =>
  async () =>
    toAddress(path)
