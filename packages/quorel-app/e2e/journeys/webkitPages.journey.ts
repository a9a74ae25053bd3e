import { describe, expect, test } from 'vitest'
import { failFile } from '../server'
import { balanceOf } from '../service'
import { guises, openWebkit } from '../webkit'

const { openAs, openPage } = openWebkit()

const artistHome = `/artists/${'artist'.padEnd(28, '0')}/home`
const chargePath = '/wallet/prepaidPoint/charge'

describe.each(guises)('in Safari on an %s', (guise) => {
  test('points are bought once, though their page is left and loaded anew', async () => {
    const before = await balanceOf('fan')
    const page = await openAs('fan', chargePath, guise)
    await page.press('¥550')
    await page.press('購入する')
    await page.see('500ポイントの購入が完了しました。')
    await page.reload()
    await page.see(String(before + 500))
    await page.goto('/home')
    await page.goto(chargePath)
    await page.see(String(before + 500))
    expect(await balanceOf('fan')).toBe(before + 500)
  })

  test('a page that is left in its first moments opens after a step back', async () => {
    const page = await openAs('fan', '/robots.txt', guise)
    await page.run(() => location.assign('/wallet'))
    await page.until(() => document.getElementById('first-frame'))
    await page.run(() => location.assign('/setting'))
    await page.see('ログアウト')
    await page.run(() => history.back())
    await page.see('ポイント残高')
  })

  test('a comment that was sent lies in view', async () => {
    const page = await openAs('fan', '/threads/hinata-thread-1', guise)
    const text = `${guise}から`
    await page.fill('コメントを入力', text)
    await page.press('送信')
    await page.until((sent) => {
      const row = [...document.querySelectorAll('article')].find((one) => one.textContent.includes(sent))
      const { top = -1, bottom = 0 } = row?.getBoundingClientRect() ?? {}
      return top >= 0 && bottom <= innerHeight
    }, text)
  })

  test('a date is typed into a form, which goes on with it', async () => {
    const page = await openAs('member', '/setting/personalInfo', guise)
    await page.fill('生年月日必須', '2001/02/03')
    await page.press('登録')
    await page.see('氏名は空白にできません')
    expect(await page.text()).not.toContain('生年月日は')
    expect(await page.run(() => document.querySelectorAll('input')[1]?.value)).toBe('2001/02/03')
  })

  test("an artist's home is there down to its end", async () => {
    const page = await openPage(artistHome, guise)
    await page.until(() => {
      scrollTo(0, document.body.scrollHeight)
      return document.body.textContent.includes('ガチャ')
    })
  })

  test('after a visit to another site, a step back leads to the place where one was', async () => {
    const missions = artistHome.replace('home', 'missions')
    const page = await openPage(missions, guise)
    await page.until(() => {
      scrollTo(0, 200)
      return scrollY === 200
    })
    // A page hears of its scrolling with the next frame.
    await page.run(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))))
    await page.run(() => location.assign('/robots.txt'))
    await page.arrive('/robots.txt')
    await page.run(() => history.back())
    await page.until((path) => location.pathname === path && scrollY === 200, missions)
  })

  test('a page whose host was busy for a moment opens all the same, and typed text waits for it', async () => {
    const page = await openPage('/login', guise)
    await page.fill('メールアドレス', 'typed@example.com')
    const fault = failFile('/PasswordResetSendPage.')
    await page.press('パスワードをお忘れの方はこちら')
    await page.see('ネットワークエラーが発生しました。')
    expect(await page.run(() => document.querySelector('input')?.value)).toBe('typed@example.com')
    fault.times = 0
    await page.see('パスワード再設定URL')
  })
})
