import { ThemeProvider } from '@mui/material/styles'
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { createKitTheme } from '../theme/createKitTheme.ts'
import { lightPalette } from '../theme/palettes.ts'
import * as IconButton from './iconButtons.ts'

const pink = { ...lightPalette, icon: { ...lightPalette.icon, line: '#ff6db2' } }

const iconColor = (button: React.ReactElement, palette = lightPalette) => {
  const { container } = render(<ThemeProvider theme={createKitTheme(palette)}>{button}</ThemeProvider>)
  return getComputedStyle(container.querySelector('svg')!).color
}

test.each([
  ['grey by default', <IconButton.Close key="" />, '#798A94'],
  ['a palette path', <IconButton.Close key="" color="error.main" />, '#EF3D2E'],
  ['a like over its colour', <IconButton.Like key="" liked color="white" />, '#f91880'],
  ['no like keeps its colour', <IconButton.Like key="" liked={false} color="white" />, '#FFFFFF'],
  ['the network its own', <IconButton.Twitter key="" />, '#00acee'],
  ['help in primary', <IconButton.Help key="" color="primary.main" />, '#1970D4'],
  [
    'the whole rule replaced by the caller',
    <IconButton.Close key="" sx={{ color: '#123456', '&, &:hover': { bgcolor: 'red' } }} />,
    '#123456',
  ],
])('icon colour: %s', (_, button, color) => {
  expect(iconColor(button)).toBe(color)
})

test('help marks take the line colour of the pink theme', () => {
  expect(iconColor(<IconButton.Help color="primary.main" />, pink)).toBe('#ff6db2')
})

test('a caller cannot change the content, and gets the dot only when asked', () => {
  const extra = { children: 'text' }
  render(
    <>
      <IconButton.AvatarNoImage aria-label="plain" {...extra} />
      <IconButton.AvatarNoImage aria-label="dotted" badge />
    </>,
  )
  expect(screen.getByLabelText('plain').textContent).toBe('')
  expect(screen.getByLabelText('plain').querySelector('.MuiBadge-root')).toBeNull()
  expect(screen.getByLabelText('dotted').querySelector('.MuiBadge-root')).not.toBeNull()
})
