import Box from '@mui/material/Box'
import CssBaseline from '@mui/material/CssBaseline'
import Link from '@mui/material/Link'
import { type Theme, ThemeProvider } from '@mui/material/styles'
import ToggleButton from '@mui/material/ToggleButton'
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup'
import Typography from '@mui/material/Typography'
import { type ComponentType, useState } from 'react'
import { createKitTheme } from '../theme/createKitTheme.ts'
import { darkPalette, lightPalette } from '../theme/palettes.ts'

/** One file a section; its name is the heading. */
const files = import.meta.glob<{ default: ComponentType }>('./sections/*.tsx', { eager: true })
const sections = Object.entries(files).map(([path, { default: Section }]) => ({
  name: path.replace('./sections/', '').replace('.tsx', ''),
  Section,
}))

const kitThemes = { light: createKitTheme(lightPalette), dark: createKitTheme(darkPalette) }
type Palette = keyof typeof kitThemes

const paletteOfAddress = () =>
  new URLSearchParams(location.search).get('palette') === 'dark' ? 'dark' : 'light'

export function Gallery({ themes = kitThemes }: { themes?: Record<Palette, Theme> }) {
  const [palette, setPalette] = useState<Palette>(paletteOfAddress)
  const choose = (chosen: Palette | null) => {
    if (!chosen) return
    setPalette(chosen)
    history.replaceState(null, '', `?palette=${chosen}${location.hash}`)
  }

  return (
    <ThemeProvider theme={themes[palette]}>
      <CssBaseline />
      <Box
        component="header"
        sx={{
          position: 'sticky',
          top: 0,
          zIndex: 'appBar',
          display: 'flex',
          alignItems: 'center',
          gap: 5,
          height: 64,
          px: { xs: 4, md: 7 },
          bgcolor: 'background.default',
          borderBottom: '1px solid',
          borderColor: 'grey.100',
        }}
      >
        <Typography variant="h4" component="h1" sx={{ flexShrink: 0 }}>
          Quorel UI
        </Typography>
        <Box
          component="nav"
          sx={{ display: 'flex', flex: 1, gap: 4, minWidth: 0, overflowX: 'auto', scrollbarWidth: 'none' }}
        >
          {sections.map(({ name }) => (
            <Link
              key={name}
              href={`#${name}`}
              underline="none"
              variant="subtitle1"
              sx={{ color: 'text.secondary', py: 2, flexShrink: 0, '&:hover': { color: 'primary.main' } }}
            >
              {name}
            </Link>
          ))}
        </Box>
        <ToggleButtonGroup
          exclusive
          size="small"
          value={palette}
          aria-label="Palette"
          onChange={(_, chosen) => choose(chosen)}
        >
          <ToggleButton value="light">Light</ToggleButton>
          <ToggleButton value="dark">Dark</ToggleButton>
        </ToggleButtonGroup>
      </Box>
      <Box component="main" sx={{ maxWidth: 1200, mx: 'auto', px: { xs: 4, md: 7 }, pb: 9 }}>
        {sections.map(({ name, Section }) => (
          <Box key={name} id={name} sx={{ pt: 8, scrollMarginTop: 48 }}>
            <Typography variant="h2" sx={{ mb: 5 }}>
              {name}
            </Typography>
            <Box
              sx={{
                display: 'grid',
                gridTemplateColumns: { xs: 'minmax(0, 1fr)', md: 'repeat(2, minmax(0, 1fr))' },
                gap: 5,
                alignItems: 'start',
              }}
            >
              <Section />
            </Box>
          </Box>
        ))}
      </Box>
    </ThemeProvider>
  )
}
