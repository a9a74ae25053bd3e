import { describe, expect, test } from 'vitest'
import { balanceOf } from '../service'
import { guises, openWebkit, type WebkitPage } from '../webkit'

const { openAs, openPage } = openWebkit()

async function login(page: WebkitPage, email: string) {
  await page.fill('メールアドレス', email)
  await page.fill('パスワード', 'password1')
  await page.press('ログイン')
}

/** Notes where this page is, and what can be read on it as soon as a step back has brought it again. */
const watchReturn = (page: WebkitPage) =>
  page.run(() => {
    sessionStorage.place = history.length
    addEventListener('pageshow', ({ persisted }) =>
      setTimeout(() => {
        for (const style of document.querySelectorAll('style')) style.remove()
        sessionStorage.returned = `${persisted}: ${document.body.textContent.trim()}`
      }),
    )
  })

async function goBack(page: WebkitPage) {
  await page.run(() => history.go(sessionStorage.place - history.length))
  await page.until(() => sessionStorage.returned)
}

const chargePath = '/wallet/prepaidPoint/charge'

/** The fan's page of points is left by its address, and they sign out elsewhere. */
async function leaveAndSignOut(guise: (typeof guises)[number]) {
  const page = await openAs('fan', chargePath, guise)
  await page.see('¥550')
  await watchReturn(page)
  await page.goto('/setting')
  await page.press('ログアウト')
  await page.press('ログイン')
  await page.arrive('/login')
  return page
}

describe.each(guises)('in Safari on an %s', (guise) => {
  test('a visitor signs in, and stays so after a reload', async () => {
    const page = await openPage('/setting', guise)
    await login(page, 'fan@example.com')
    await page.see('ログアウト')
    await page.reload()
    await page.see('ログアウト')
  })

  test('a step back to the page of somebody who has signed out shows nothing, and charges nobody', async () => {
    const before = await balanceOf('fan')
    const page = await leaveAndSignOut(guise)
    await goBack(page)
    await page.see('パスワードをお忘れの方はこちら')
    expect(await page.run(() => sessionStorage.returned)).toBe('true: ')
    expect(await balanceOf('fan')).toBe(before)
  })

  test('a step back to the page of somebody else starts it anew for whoever is signed in', async () => {
    const page = await leaveAndSignOut(guise)
    await login(page, 'trader@example.com')
    await page.until(() => location.pathname !== '/login')
    await page.run(() => {
      sessionStorage['secure.mine'] = 'kept'
    })
    await goBack(page)
    await page.see('¥550')
    expect(await page.run(() => [sessionStorage.returned, sessionStorage['secure.mine']])).toEqual([
      'true: ',
      'kept',
    ])
    expect(await page.text()).toContain(String(await balanceOf('trader')))
  })
})
