import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { control, doublePress, openBrowser, pathOf, press } from '../browser'
import { askService, loseAnswer, serviceAway, slowAnswer, watchOperations } from '../service'
import { addBrowserWallet, browserWallet, metamaskButton } from '../wallets'

const { openAs } = openBrowser()

const list = '/ownedItems/nft-card/nftItems'
const issued = 'NFT発行申請が完了しました。'

const detail = (number: number) => `${list}/nft-card-serial-${number}`
const row = (page: Page, number: number) => page.getByRole('listitem').filter({ hasText: `#000${number}` })
const issueButton = (page: Page) => page.getByRole('button', { name: 'NFTを発行する' })

async function serial(number: number) {
  type Answer = { portfolio: { serials: { tokenId: string; nftToken: { status: string } | null }[] } }
  const query = '{ portfolio(id: "nft-card") { serials { tokenId nftToken { status } } } }'
  return (await askService<Answer>('fan', query)).portfolio.serials[number - 1]!
}

test('the list tells the serials apart, and copies a whole id without opening it', async () => {
  const page = await openAs('fan', list)
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await row(page, 6).getByText('NFT発行済').waitFor()
  expect(await row(page, 4).getByRole('link').isDisabled()).toBe(true)
  await row(page, 1).getByRole('button').click()
  await page.getByText('トークンIDをコピーしました。').waitFor()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe((await serial(1)).tokenId)
  expect(pathOf(page)).toBe(list)
})

test('with a wallet a serial is issued once, though the answer is lost', async () => {
  const page = await openAs('fan', detail(1))
  const sent = watchOperations(page)
  await addBrowserWallet(page)
  expect(await issueButton(page).isDisabled()).toBe(true)
  await press(page, '連携する')
  await metamaskButton(page).click()
  await page.getByText('ウォレット連携が完了しました').waitFor()
  await page.getByRole('button', { name: '連携する' }).waitFor({ state: 'detached' })

  await control('graphql/mint', { seconds: 0 })
  await loseAnswer('mintItemNft')
  await doublePress(issueButton(page))
  await page.waitForURL('**/ownedItems/nft-card')
  await page.getByText(issued).waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '詳細を見る' }).waitFor()
  const facts = await page.locator('dl').innerText()
  for (const fact of [(await browserWallet()).address, '神崎リョウ', '発行日', '10%'])
    expect(facts).toContain(fact)
  expect(sent.count('MintItemNft')).toBe(1)
})

test('a stored answer offers no issue, and who leaves during one is still told', async () => {
  const page = await openAs('fan', list)
  await row(page, 2).getByRole('link').click()
  await issueButton(page).waitFor()
  await page.goBack()
  await row(page, 2).waitFor()
  const back = await serviceAway(page)
  await page.goForward()
  await page.getByRole('alert').waitFor()
  expect(await issueButton(page).count()).toBe(0)
  await back()

  await control('graphql/mint', { seconds: 3600 })
  const answer = await slowAnswer(page, 'MintItemNft')
  await issueButton(page).click()
  await answer.asked
  await page.goBack()
  answer.release()
  await page.getByText(issued).waitFor()
  expect(pathOf(page)).toBe(list)
  await page.goForward()
  expect(await page.getByRole('button', { name: '発行処理中' }).isDisabled()).toBe(true)
})

test('an issue that has failed behind a lost answer is not called a success', async () => {
  const page = await openAs('fan', detail(3))
  await control('graphql/mint', { fails: true, seconds: 0 })
  await loseAnswer('mintItemNft')
  await issueButton(page).click()
  await page.getByRole('alert').getByText('発行処理に失敗しました。').waitFor()
  expect(await page.getByRole('button', { name: '発行処理に失敗しました。' }).isDisabled()).toBe(true)
  expect(pathOf(page)).toBe(detail(3))
})
