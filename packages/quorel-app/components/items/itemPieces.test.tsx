import type { DeepPartial } from '@apollo/client/utilities'
import { ThemeProvider } from '@mui/material/styles'
import { fireEvent, render, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { expect, test, vi } from 'vitest'
import { fixture } from '#/api/fixture'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { appTheme } from '#/shell/theme/appTheme'
import { ItemActionBar } from './ItemActionBar'
import { ItemCard } from './ItemCard'
import { slidesOf } from './ItemCarousel'
import { ItemDetailBody, type ItemDetailBodyProps } from './ItemDetailBody'
import { isTradeBlocked, type TradeFacts } from './itemRecords'

const draw = (piece: ReactNode) => render(<ThemeProvider theme={appTheme}>{piece}</ThemeProvider>).container

type HeldItem = NonNullable<ItemDetailBodyProps['userItem']>

const inStore = { hiddenPurchaseLimit: false, hiddenInfo: true }

test.each<[DeepPartial<ItemDetailBoxFragment>, ItemDetailBodyProps, string]>([
  [{ rarity: { name: 'Rare' }, price: 300, purchaseLimitByUser: 3 }, {}, 'レアリティレア発行数∞'],
  [{ rarity: { name: '' }, issuedNumber: 0 }, {}, '発行数0'],
  [{ price: 300, purchaseLimitByUser: 3 }, inStore, '購入制限3'],
  [{ price: 300, purchaseLimitByUser: 3 }, { ...inStore, purchaseLimitByUser: 0 }, '購入制限0'],
  [{ price: 0, purchaseLimitByUser: 3 }, inStore, '取得制限3'],
  [{ purchaseLimitByUser: 3 }, inStore, ''],
  [{ price: 300, purchaseLimitByUser: 0 }, inStore, ''],
])('the attributes of %j with %j read "%s"', (item, props, text) => {
  const userItem = fixture<HeldItem>({ number: 0, item: { ...item, type: 'image' } })
  const page = draw(<ItemDetailBody userItem={userItem} {...props} />)
  expect(page.querySelector('dl')?.textContent).toBe(`${text}タイプ画像`)
})

test("a variant's picture takes the place of the front, and empty addresses are left out", () => {
  const item = fixture<ItemDetailBoxFragment>({
    thumbnail: { front: { mediumUri: 'front' } },
    images: [{ mediumUri: '' }, { mediumUri: 'more' }],
  })
  expect(slidesOf(item, 'unit').map(({ src }) => src)).toEqual(['unit', 'more'])
  expect(slidesOf(item, null).map(({ src }) => src)).toEqual(['front', 'more'])
})

const merch = { type: 'merch' } as const

test.each<[DeepPartial<TradeFacts>, boolean]>([
  [{ item: { type: 'image' }, serials: [] }, false],
  [{ isUserProtected: true }, true],
  [{ isSystemProtected: true }, true],
  [{ item: merch, serials: [] }, true],
  [{ item: merch, serials: [{ isProtected: true }] }, true],
  [{ item: merch, serials: [{ isProtected: true }, { isProtected: false }] }, false],
])('trading %j is blocked: %s', (holding, isBlocked) => {
  expect(isTradeBlocked(fixture<TradeFacts>(holding))).toBe(isBlocked)
})

test('a blocked trade button says why instead of trading', () => {
  const onClickTrade = vi.fn()
  const item = { id: 'shirt', ...merch, sku: { id: 'small' } }
  draw(<ItemDetailBody userItem={fixture<HeldItem>({ item, serials: [] })} onClickTrade={onClickTrade} />)
  fireEvent.click(screen.getByText('トレード'))
  screen.getByText('SKUが設定されているアイテムはトレードできません。')
  expect(onClickTrade).not.toHaveBeenCalled()
})

test('the action bar leaves out the buttons that have nothing to do', () => {
  const onClick = () => {}
  const bar = draw(
    <ItemActionBar
      itemId="card"
      startItems={[
        { type: 'itemInfo', hidden: true },
        { type: 'trade', hidden: true, onClick },
        { type: 'share' },
        { type: 'serial', hidden: true },
        { type: 'protect', onClick },
      ]}
      endItems={[{ type: 'comment', title: 0 }]}
    />,
  )
  expect(bar.textContent).toBe('シリアルプロテクト0')
  expect(bar.querySelector('a')?.getAttribute('href')).toBe('/card/comments')
})

test.each([
  [{ uri: 'back.png' }, 'back.png'],
  [null, 'front.png'],
])('after a tap, a card with the back %j shows %s', (back, src) => {
  const item = fixture<ItemDetailBoxFragment>({ thumbnail: { front: { uri: 'front.png' }, back } })
  const card = draw(<ItemCard item={item} />)
  const shown = () => card.querySelector('[data-face]:not([inert]) img') as HTMLElement
  fireEvent.click(shown())
  expect(shown().getAttribute('src')).toBe(src)
})
