import type { DeepPartial } from '@apollo/client/utilities'
import type { ResourceFragment } from '#/api/fragments/common.generated'

/** A picture, sound or film of the service, with whichever of its addresses were asked for. */
export type MediaResource = DeepPartial<ResourceFragment>

export const isProtectedResource = (resource?: MediaResource | null) =>
  resource?.drm?.encryptingStatus === 'encrypted'
