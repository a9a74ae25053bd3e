import { Browser, type OpenOptions } from '@capacitor/browser'
import type { SyntheticEvent } from 'react'
import { isNativeApp } from '#/shell/device/platform'
import { appHistory } from './history'
import { parseAddress } from './parseAddress'
import { toAppPath } from './toAppPath'

const isWebAddress = (address?: string | null): address is string =>
  !!address && /^https?:\/\//i.test(address) && !!parseAddress(address)

/**
 * The only way a link from data opens: a path inside the application, a web address in a new tab or, on a
 * phone, in the browser above the application. Anything else does nothing.
 */
export function openLink(
  address: string | null | undefined,
  options?: Pick<OpenOptions, 'presentationStyle'>,
) {
  const path = toAppPath(address)
  if (path) return appHistory.push(path)
  if (!isWebAddress(address)) return
  if (isNativeApp()) void Browser.open({ url: address, ...options })
  else window.open(address, '_blank', 'noopener')
}

/** What makes an element a link from data: `<Card {...linkTo(address)}>`. It opens as with `openLink`. */
export function linkTo(address: string | null | undefined) {
  const path = toAppPath(address)
  if (path) return { href: path }
  if (!isWebAddress(address)) return {}
  return {
    href: address,
    target: '_blank',
    rel: 'noopener noreferrer',
    onClick(event: SyntheticEvent) {
      event.preventDefault()
      openLink(address)
    },
  }
}
