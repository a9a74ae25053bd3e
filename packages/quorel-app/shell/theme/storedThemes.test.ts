import { expect, test, vi } from 'vitest'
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

const blue = { palette: { primary: { main: '#0000aa' } } }

test.each([
  ['a file that is none', null, 'all of it'],
  [
    'a colour by its name',
    { palette: { primary: { main: 'white', dark: '#0000aa' } } },
    'palette.primary.main',
  ],
  ['half a colour', { palette: { grey: { 100: '#ab' } } }, 'palette.grey.100'],
  ['nothing for colours', { palette: { text: null } }, 'palette.text'],
  ['a text in place of a function', { palette: { augmentColor: '#000000' } }, 'palette.augmentColor'],
  ['nothing for type', { typography: { h1: null, pxToRem: 3 } }, 'typography.h1, typography.pxToRem'],
  ['artists that are none', { artists: null }, 'artists'],
  ['an artist who is none', { ...blue, artists: { a1: null } }, 'all of it'],
  ['a bad background', { artists: { a1: { ...blue, bgImage: 'https://' } } }, 'bgImage'],
])('%s is left out of a theme, and reported', (_, file, leftOut) => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const themes = readThemes(file)
  const { theme, bgImage } = themes.artist('a1')
  expect(bgImage).toBeUndefined()
  for (const { palette, typography } of [themes.tenant, theme]) {
    expect(palette.primary.main).toMatch(/^#/)
    expect(palette.grey[100]).toHaveLength(7)
    expect(palette.text.primary).toBe(buildTheme().palette.text.primary)
    expect(palette.augmentColor).toBeTypeOf('function')
    expect(typography.pxToRem(16)).toBe('1rem')
    expect(typography.h1.fontSize).toBe(32)
  }
  expect(log.mock.calls).toEqual([
    ['theme', expect.objectContaining({ message: expect.stringMatching(`: ${leftOut}$`) })],
  ])
  log.mockRestore()
})
