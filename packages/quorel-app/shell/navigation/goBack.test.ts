import { expect, it } from 'vitest'
import { chooseBackStep } from './goBack'

const web = {
  native: false,
  standalone: false,
  hasKey: false,
  isFollowed: false,
  address: 'https://app.example/posts/p1',
  referrer: '',
  artistId: 'a1',
}
const phone = { ...web, native: true }
const at = (path: string) => ({ address: `https://app.example${path}` })

it.each([
  ['phone, a later page', { ...phone, hasKey: true, fallback: '/setting' }, { back: true }],
  ['phone, first page', phone, { replace: '/home' }],
  [
    'phone, first page with a fallback',
    { ...phone, fallback: '/setting' },
    { replace: '/home', push: '/setting' },
  ],
  ['web, moved inside the application', { ...web, hasKey: true }, { back: true, otherwise: '/home' }],
  [
    'web, from another page of the site',
    { ...web, referrer: 'https://app.example/home' },
    { back: true, otherwise: '/home' },
  ],
  ['web, reloaded from itself', { ...web, referrer: web.address, hasKey: true }, { replace: '/home' }],
  [
    'web, from another site',
    { ...web, referrer: 'https://other.example/app.example', ...at('/console/items') },
    { replace: '/console/dashboard' },
  ],
  [
    'web, a later page of a visit from another site',
    { ...web, referrer: 'https://other.example/', hasKey: true, isFollowed: true },
    { back: true, otherwise: '/home' },
  ],
  ['web, opened directly', { ...web, ...at('/artists/a1/collections') }, { replace: '/artists/a1/home' }],
  ['web, opened directly with a fallback', { ...web, fallback: '/setting' }, { replace: '/setting' }],
])('%s', (_, situation, step) => {
  expect(chooseBackStep(situation)).toEqual({ back: false, ...step })
})
