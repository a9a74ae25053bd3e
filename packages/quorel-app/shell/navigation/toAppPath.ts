import { parseAddress } from './parseAddress'

// A base of our own: inside the phone application the page's origin has no host.
const base = 'https://application.invalid'

/**
 * The only way an address from outside becomes a path of the application. Gives the path with its query,
 * or null for anything that could lead off the site.
 */
export function toAppPath(text: string | null | undefined): string | null {
  const address = text?.startsWith('/') && parseAddress(text, base)
  if (!address) return null
  const { origin, pathname, search, hash } = address
  // "/.//host" comes out as "//host", which the next reader would take for an address.
  if (origin !== base || pathname.startsWith('//')) return null
  return pathname + search + hash
}
