import { expect, test } from 'vitest'
import { buildTheme } from './appTheme'
import { readThemes } from './storedThemes'

test('spacing is a scale and greys follow the palette', () => {
  expect(buildTheme({}, true).spacing(7)).toBe('32px')
  expect(buildTheme({}, true).palette.grey[50]).toBe('#181F22')
  expect(buildTheme({}, false).palette.grey[50]).toBe('#F7F9FA')
  // Colours made for a light page come with light greys and dark text, whatever the tenant has.
  expect(buildTheme({ palette: { mode: 'light' } }).palette.grey[50]).toBe('#F7F9FA')
})

test('an artist’s colours lie over the tenant’s, which lie over the base', () => {
  const themes = readThemes({
    palette: { primary: { main: '#aa0000' }, secondary: { main: '#00aa00' } },
    artists: { a1: { palette: { primary: { main: '#0000aa' } }, bgImage: 'images/a1.svg' } },
  })
  const { theme, bgImage } = themes.artist('a1')
  expect(theme.palette.primary.main).toBe('#0000aa')
  expect(theme.palette.secondary.main).toBe('#00aa00')
  expect(theme.palette.background.default).toBe(buildTheme().palette.background.default)
  expect(bgImage).toMatch(/\/apps\/\w+\/images\/a1\.svg$/)
  expect(themes.artist('constructor')).toEqual({ theme: themes.tenant })
})
