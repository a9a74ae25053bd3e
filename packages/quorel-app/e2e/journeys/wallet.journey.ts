import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, desktop, doublePress, expectFault, login, openBrowser, phone, press } from '../browser'
import { address } from '../server'
import { askService, loseAnswer, serviceAway, watchOperations } from '../service'
import { type AccountName, signedInWithX } from '../signedIn'
import { addBrowserWallet, browserWallet, leaveToCreateWallet, metamaskButton } from '../wallets'

const { openAs, openPage } = openBrowser()

const consolePath = '/console/setting/cryptcurrencyWallet'
const itemPath = '/artists/mizuki0000000000000000000000/store/items/store-nft'
const connected = 'ウォレット連携が完了しました。'
const created = 'ウォレットを作成しました'
const interrupted = '処理が中断されました。'

const short = (whole: string) => `${whole.slice(0, 8)}...${whole.slice(-6)}`

async function walletOf(account: AccountName, role = 'user') {
  type Answer = { owner: { cryptoWallet: { address: string; walletType: string } | null } }
  const query = `{ owner: ${role} { cryptoWallet { address walletType } } }`
  return (await askService<Answer>(account, query)).owner.cryptoWallet
}

async function chooseMetamask(page: Page) {
  await press(page, '連携する')
  await metamaskButton(page).click()
}

const custodyCode = (page: Page) =>
  page.evaluate(
    () => performance.getEntriesByType('resource').filter(({ name }) => /Custody\./.test(name)).length,
  )

test('a refused and a forged signature bind nothing', async () => {
  expectFault('walletTemplate')
  expectFault('useMessageEthRpc')
  const page = await openAs('fan', '/wallet')
  await addBrowserWallet(page)
  await control('browserWallet/refuse')
  await chooseMetamask(page)
  await page.getByText(interrupted).waitFor()

  await control('browserWallet/forge')
  await chooseMetamask(page)
  await page.getByText('署名を確認できませんでした。').waitFor()
  expect(await walletOf('fan')).toBeNull()
})

test('without MetaMask a desktop is led to its download, a phone into its browser', async () => {
  expectFault('walletTemplate')
  const ways = [
    [desktop, '/download/', 'Metamaskクライアントとの接続を確認して下さい。'],
    [
      { ...phone, userAgent: 'iPhone' },
      `/dapp/${address}/login?redirectUri=/wallet`,
      'MetamaskMobileアプリ上で',
    ],
  ] as const
  for (const [device, link, text] of ways) {
    const page = await openAs('fan', '/wallet', device)
    const opened = page.context().waitForEvent('page')
    await chooseMetamask(page)
    await (await opened).waitForURL(`${address}/local/browserWallet${link}`)
    await page.getByText(text).waitFor()
  }
})

test('the fan binds MetaMask once, and the card shows and copies the wallet', async () => {
  const wallet = await browserWallet()
  await control('chain/balance', { address: wallet.address, coins: '12.3456789' })
  const page = await openAs('fan', '/wallet', {
    ...phone,
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  await addBrowserWallet(page)
  const sent = watchOperations(page)
  await press(page, '連携する')
  await doublePress(metamaskButton(page))
  await page.getByText(connected).waitFor()
  await page.getByText('12.34567', { exact: true }).waitFor()
  expect([sent.count('GenerateWalletSignatureMessage'), sent.count('AuthorizeWallet')]).toEqual([1, 1])
  expect((await browserWallet()).asked).toEqual(['eth_requestAccounts', 'personal_sign'])

  await control('chain/balance', { address: wallet.address, coins: '12' })
  await page.reload()
  await page.getByText('12.0', { exact: true }).waitFor()
  await press(page, short(wallet.address))
  await page.getByText('仮想通貨ウォレットアドレスをコピーしました。').waitFor()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(wallet.address)
  expect(await page.getByRole('button', { name: 'ウォレットを開く' }).count()).toBe(0)
  expect(await custodyCode(page)).toBe(0)
})

test.each([
  ['a lost answer', 'neon_parade', () => loseAnswer('artistAuthorizeWallet')],
  ['a failed refetch', 'kuma_bakery', () => control('graphql/fail', { field: 'artist' })],
] as const)('after %s the wallet is told and shown as bound', async (_, account, disturb) => {
  const page = await openAs(account, consolePath)
  await addBrowserWallet(page)
  await press(page, '連携する')
  await disturb()
  await metamaskButton(page).click()
  await page.getByText(connected).waitFor()
  await page.getByText(short((await browserWallet()).address)).waitFor()
})

test('a new fan turns back from the custody page, then creates a wallet for an NFT item and opens it', async () => {
  expectFault('useMessageEthRpc')
  const page = await openAs('new', itemPath)
  const notice = page.getByRole('button', { name: '連携する' })
  await notice.click()
  expect(await custodyCode(page)).toBe(0)
  await leaveToCreateWallet(page)
  await page.goBack()
  await page.getByText(interrupted).waitFor()
  expect(await walletOf('new')).toBeNull()

  await notice.click()
  await leaveToCreateWallet(page)
  const sent = watchOperations(page)
  await press(page, '続ける')
  await page.getByText(created).waitFor()
  await notice.waitFor({ state: 'detached' })
  expect(page.url()).toBe(address + itemPath)
  const wallet = await walletOf('new')
  expect(wallet?.walletType).toBe('web3auth')

  // On another device the view needs a sign-in first.
  const other = await openAs('new', '/wallet')
  await press(other, 'ウォレットを開く')
  await press(other, '続ける')
  await other.frameLocator('dialog iframe').getByText(wallet!.address).waitFor()
  expect(sent.count('AuthorizeWallet')).toBe(1)
})

test("an artist's new wallet waits for the service, and goes neither to their other role nor to the next user", async () => {
  const page = await openAs('artist', consolePath)
  await press(page, '連携する')
  await leaveToCreateWallet(page)
  const reconnect = await serviceAway(page)
  await press(page, '続ける')
  await page.getByRole('alert').first().waitFor()
  await reconnect()
  await page.getByText(created).waitFor()
  await page.getByText('0.0', { exact: true }).waitFor()

  await page.goto('/wallet')
  await page.getByRole('button', { name: '連携する' }).waitFor()
  expect([await custodyCode(page), await walletOf('artist')]).toEqual([0, null])

  await page.goto('/setting')
  await press(page, 'ログアウト')
  await expect.poll(() => page.evaluate(() => localStorage.getItem('auth_store'))).toBeNull()
  await page.waitForURL('**/top')
  await page.goto('/wallet')
  await login(page, 'mizuki@example.com')
  await press(page, '連携する')
  await leaveToCreateWallet(page)
  await press(page, '続ける')
  await page.getByText(created).waitFor()
  expect((await walletOf('mizuki'))?.address).not.toBe((await walletOf('artist', 'artist'))?.address)
})

test('an account without a password sets one before MetaMask', async () => {
  const page = await openPage('/wallet', { ...phone, ...(await signedInWithX('x-aoi')) })
  await addBrowserWallet(page)
  await chooseMetamask(page)
  await press(page, '設定する')
  await page.locator('input[name=password]').fill('password1')
  const signIn = page.waitForEvent('popup')
  await page.keyboard.press('Enter')
  const person = (await signIn).getByRole('button', { name: 'Aoi' })
  await person.evaluate((button: HTMLElement) => void setTimeout(() => button.click()))
  await metamaskButton(page).click()
  await page.getByText(connected).waitFor()
})

test('a wallet page that could not be read shows no balance and offers nothing to connect', async () => {
  expectFault('Ordered failure')
  await control('graphql/fail', { field: 'prepaidPointBalance' })
  const page = await openAs('ryo_kanzaki', '/wallet')
  await page.getByRole('alert').waitFor()
  expect(await page.getByRole('main').innerText()).not.toMatch(/連携する|\d/)
})
