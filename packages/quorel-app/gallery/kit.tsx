import { Gallery } from 'quorel-ui/gallery/Gallery.tsx'
import { createRoot } from 'react-dom/client'
import { AppThemeRoot } from '#/shell/theme/AppThemeRoot'
import { buildTheme } from '#/shell/theme/appTheme'

const themes = { light: buildTheme({}, false), dark: buildTheme({}, true) }

createRoot(document.getElementById('root')!).render(
  <AppThemeRoot>
    <Gallery themes={themes} />
  </AppThemeRoot>,
)
