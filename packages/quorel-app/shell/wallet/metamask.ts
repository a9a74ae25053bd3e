import { i18n } from '#/i18n/translations'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'
import { openLink } from '#/shell/navigation/openLink'
import { signerOf, type WalletProvider } from './walletSigner'

const { siteUrl, linkUrl } = runtimeConfig.nft.metamask

const injected = () => (window as { ethereum?: WalletProvider & { isMetaMask?: boolean } }).ethereum

export const isMetamaskPresent = () => !!injected()?.isMetaMask

/** Opens the current page in MetaMask's own browser, by way of the login. */
export const openInMetamask = () =>
  openLink(linkUrl && `${linkUrl}/dapp/${runtimeConfig.domain}/login?redirectUri=${location.pathname}`)

/** MetaMask's provider. Without one it opens the way to MetaMask, and fails with what to do there. */
function requireMetamask() {
  if (isMetamaskPresent()) return injected()!
  if (isNativeApp() || /iPhone|Android.+Mobile/.test(navigator.userAgent)) {
    openInMetamask()
    throw new Error(i18n.t('wallet:requestMetamaskMobile'))
  }
  openLink(siteUrl && `${siteUrl}/download/`)
  throw new Error(i18n.t('wallet:confirmMetamaskClient'))
}

/** Its first account. Call it straight from a press: a browser opens no window later. */
export const requestMetamaskAccount = async () => signerOf(requireMetamask(), 'eth_requestAccounts')
