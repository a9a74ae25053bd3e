import type { DrmSources, DrmSystem } from './drmSources'

const keySystems: Record<DrmSystem, string> = {
  widevine: 'com.widevine.alpha',
  playready: 'com.microsoft.playready',
  fairplay: 'com.apple.fps',
}

/** The licences of the sources as the streaming library takes them. */
export function toDrmSettings(sources: DrmSources) {
  const licences = sources.flatMap(({ licences }) =>
    Object.entries(licences).map(([system, licence]) => [keySystems[system as DrmSystem], licence] as const),
  )
  return {
    servers: Object.fromEntries(licences.map(([system, { address }]) => [system, address])),
    advanced: Object.fromEntries(
      licences.map(([system, { headers, certificateAddress = '' }]) => [
        system,
        { headers, serverCertificateUri: certificateAddress },
      ]),
    ),
  }
}

/** A device has FairPlay or the two others. */
export const chooseSource = ([dash, hls]: DrmSources, hasFairPlay: boolean) =>
  hls.src && (hasFairPlay || !dash.src) ? hls : dash

/** Nothing for a folder whose script could be changed on its way. */
export function libraryScriptAddress(folder: string, origin: string) {
  const address = new URL(`${folder.replace(/\/$/, '')}/shaka-player.compiled.js`, origin)
  return address.protocol === 'https:' || address.href.startsWith(`${origin}/`) ? address.href : undefined
}
