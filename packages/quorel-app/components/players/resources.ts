import type { ResourceFragment } from '#/api/fragments/common.generated'

/** A picture, sound or film of the service, with whichever of its addresses were asked for. */
export type MediaResource = Partial<Omit<ResourceFragment, '__typename'>>

export const isProtectedResource = (resource?: MediaResource | null) =>
  resource?.drm?.encryptingStatus === 'encrypted'
