import type { ResourceFragment } from '#/api/fragments/common.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

export type DrmSystem = 'widevine' | 'playready' | 'fairplay'

type Licence = { address: string; headers: Record<string, string>; certificateAddress?: string }

type DrmSource = { src: string; type: string; licences: Partial<Record<DrmSystem, Licence>> }

export type DrmSources = readonly [dash: DrmSource, hls: DrmSource]

export type DrmAddresses = Pick<ResourceFragment, 'dashUri' | 'hlsUri'>

const bytes = 'application/octet-stream'

/** Both forms of a protected resource, each with the places that license it. */
export function drmSources(
  { dashUri, hlsUri }: DrmAddresses,
  accessToken: string,
  settings: { functionsEndpoint: string; fairplayCertificateUrl: string } = runtimeConfig,
): DrmSources {
  const licence = (system: DrmSystem, headers = {}): Licence => ({
    address: `${settings.functionsEndpoint}/drm/${system}`,
    headers: { ...headers, Authorization: `Bearer ${accessToken}` },
  })
  return [
    {
      src: dashUri ?? '',
      type: 'application/dash+xml',
      licences: {
        playready: licence('playready'),
        widevine: licence('widevine', { 'Content-Type': bytes, Accept: bytes }),
      },
    },
    {
      src: hlsUri ?? '',
      type: 'application/x-mpegURL',
      licences: { fairplay: { ...licence('fairplay'), certificateAddress: settings.fairplayCertificateUrl } },
    },
  ]
}
