import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { type DrawnTrade, TradeSummary } from './TradeSummary'

const side = (title: string, ownedCount: number) => [
  { item: { title, ownedCount }, itemSerial: { formattedSerialNumber: '#1' } },
]
const trade = fixture<DrawnTrade>({
  request: { requestedByUser: { id: 'asker' }, providableItems: side('月', 2) },
  candidates: [{ user: { id: 'asked' }, candidateItems: side('星', 0) }],
})

test.each([
  ['who asked sees what they own', trade, 'asker', '月#12枚保有星#1保有なし'],
  ['who was asked does too', trade, 'asked', '月#12枚保有星#1保有なし'],
  ['others see the serial numbers alone', trade, 'other', '月#1星#1'],
  ['a visitor is not taken for the missing side', { ...trade, candidates: [] }, undefined, '月#1'],
])('%s', (_, drawn, myUserId, text) => {
  expect(render(<TradeSummary trade={drawn} myUserId={myUserId} />).container.textContent).toBe(text)
})
