import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  DateFormatter,
  formatAddress,
  nextNoon,
  PostalCodeFormatter,
  parseDateTime,
  splitSeconds,
} from './formats'

const setNow = (text: string) => vi.setSystemTime(new Date(text))
beforeEach(() => {
  vi.useFakeTimers()
  setNow('2024-05-20T10:00:00')
})
afterEach(() => {
  vi.useRealTimers()
})

test.each([
  ['2024/05/01 10:00', 90, '05/01 10:00〜11:30'],
  ['2024/05/01 10:00', 1440, '05/01 10:00〜05/02 10:00'],
  ['2022/12/31 23:30', 60, '2022/12/31 23:30〜2023/01/01 00:30'],
  ['2022/12/31 23:30', 20, '2022/12/31 23:30〜23:50'],
  ['2024/05/01 10:00', 0, '2024/05/01 10:00'],
  [null, 90, null],
])('%s for %s minutes reads %s', (start, minutes, text) => {
  expect(DateFormatter.formatStartEndTime(start && `${start} GMT+0900`, minutes)).toBe(text)
})

test.each([
  ['Asia/Tokyo', '20T11:59:00', '2024/05/20 12:00'],
  ['Asia/Tokyo', '20T12:00:59', '2024/05/20 12:00'],
  ['Asia/Tokyo', '20T12:01:00', '2024/05/21 12:00'],
  ['Asia/Tokyo', '31T23:00:00', '2024/06/01 12:00'],
  ['America/New_York', '20T11:59:00', '2024/05/19 23:00'],
  ['Pacific/Auckland', '20T12:01:00', '2024/05/21 15:00'],
])("in %s, after Japan's %s, the next noon there is at %s", (zone, now, noon) => {
  vi.stubEnv('TZ', zone)
  setNow(`2024-05-${now}+09:00`)
  expect(nextNoon()).toBe(noon)
  vi.unstubAllEnvs()
})

test('a period holds its start, not its end', () => {
  const [start, end] = ['2024/05/20 10:00', '2024/05/20 11:00']
  expect(DateFormatter.isBetween(start, end)).toBe(true)
  expect(DateFormatter.isBetween(start, end, end)).toBe(false)
  expect(DateFormatter.isBetween('', end)).toBe(false)
})

test('empty dates stay empty, whole units drop their fraction', () => {
  expect([undefined, null, ''].map((date) => DateFormatter.format(date))).toEqual([undefined, null, ''])
  expect(DateFormatter.diff('2024/05/20 09:58:30', 'minute')).toBe(1)
  expect(DateFormatter.diff('2024/05/20 10:01:30', 'minute')).toBe(-1)
  expect(DateFormatter.durationDate('2024/05/20 10:00', '2024/05/21 11:02')).toBe('25:02:00')
  expect(parseDateTime('2024/05/20 10:00')).toEqual(new Date('2024-05-20T10:00:00'))
  expect(parseDateTime('')).toBeNull()
})

test('seconds split without a cap on the hours', () => {
  expect(splitSeconds(3661)).toEqual({ hours: 1, minutes: 1, seconds: 1 })
  expect(splitSeconds(90_000)).toEqual({ hours: 25, minutes: 0, seconds: 0 })
})

test.each([
  ['1500001', '〒150-0001'],
  ['150-0001', '〒150-0001'],
  ['１５００００１', '〒１５００００１'],
])('the postal code %s reads %s', (code, text) => {
  expect(PostalCodeFormatter.format(code)).toBe(text)
})

test.each([
  ['渋谷区神宮前', '東京都 渋谷区神宮前5-6 '],
  ['渋谷区神宮前4', '東京都 渋谷区神宮前4 5-6 '],
  ['渋谷区神宮前４', '東京都 渋谷区神宮前４ 5-6 '],
  ['Shibuya', '東京都 Shibuya 5-6 '],
])('the house number stays apart in %s', (city, text) => {
  expect(formatAddress({ prefecture: '東京都', city, line1: '5-6' })).toBe(text)
})
