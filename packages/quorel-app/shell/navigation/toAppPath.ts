/**
 * The only way an address from outside becomes a path of the application. Gives the path with its query,
 * or null for anything that could lead off the site.
 */
export function toAppPath(text: string | null | undefined): string | null {
  if (!text?.startsWith('/')) return null
  const { origin } = window.location
  const address = URL.canParse(text, origin) ? new URL(text, origin) : null
  if (address?.origin !== origin) return null
  // "/.//host" is resolved to the path "//host", which would be read as an address the next time.
  return address.pathname.startsWith('//') ? null : address.pathname + address.search + address.hash
}
