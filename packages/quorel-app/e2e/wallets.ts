import type { Page } from 'playwright-core'
import { providerScript } from '../../local-services/wallets/browserWalletService.ts'
import { control, press } from './browser'

/** Gives the page a browser wallet, also after a reload. */
export async function addBrowserWallet(page: Page) {
  await page.addInitScript(providerScript)
  await page.evaluate(providerScript)
}

/** Its address, and what it was asked since the last look. */
export const browserWallet = () => control<{ address: string; asked: string[] }>('browserWallet/state')

/** MetaMask's button in the open wallet choice. */
export const metamaskButton = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: '連携する' })

/** From the open wallet choice to the custody service's page, whose button 続ける leads back. */
export async function leaveToCreateWallet(page: Page) {
  await press(page, '作成する')
  await page.getByRole('dialog', { name: '確認' }).getByRole('button', { name: '作成する' }).click()
  await page.waitForURL('**/local/wallet/login?*')
}
