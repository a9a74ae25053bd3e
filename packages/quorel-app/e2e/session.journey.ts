import { test } from 'vitest'
import { openBrowser, phone } from './browser'
import { signedIn } from './signedIn'

const { openPage } = openBrowser()

test('a fan stays signed in after a reload', async () => {
  const page = await openPage('/login', { ...phone, ...(await signedIn('fan')) })
  await page.waitForURL('**/home')
  await page.goto('/login')
  await page.waitForURL('**/home')
})

test('an artist reaches the console, which a fan has not', async () => {
  const artist = await openPage('/home', { ...phone, ...(await signedIn('artist')) })
  await artist.waitForURL('**/console/dashboard')
  await artist.reload()
  await artist.getByRole('heading').first().waitFor()
})
