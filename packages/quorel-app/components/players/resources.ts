import type { ResourceFragment, ThumbnailResourceFragment } from '#/api/fragments/common.generated'

/** A picture, sound or film of the service. A card's faces have no compressed picture. */
export type MediaResource = ThumbnailResourceFragment & Partial<Pick<ResourceFragment, 'compressedUri'>>

export const isProtectedResource = (resource?: MediaResource | null) =>
  resource?.drm?.encryptingStatus === 'encrypted'
