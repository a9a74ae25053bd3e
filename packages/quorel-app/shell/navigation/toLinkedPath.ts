import { parseAddress } from './parseAddress'
import { toAppPath } from './toAppPath'

/** The path of an opened link without its query, or null. With hosts given, a link of another host is refused. */
export function toLinkedPath(url: string, hosts?: (string | undefined)[]) {
  // Some web views read no host out of "<application id>://host/path".
  const address = url.replace(/^[a-z][a-z\d+.-]*:\/\//i, 'https://')
  if (address === url && !url.startsWith('https://')) return null
  const link = parseAddress(address)
  return link && (!hosts || hosts.includes(link.hostname)) ? toAppPath(link.pathname) : null
}
