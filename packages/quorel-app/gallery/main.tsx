import { createRoot } from 'react-dom/client'
import { i18n, initTranslations } from '#/i18n/translations'
import { createGraphQLClient } from '#/shell/data/client'
import { AppRoot } from '#/shell/start/AppRoot'
import { startUp } from '#/shell/start/startUp'
import { Gallery } from './Gallery'

startUp()
await Promise.all([initTranslations(), createGraphQLClient()])
if (location.search.includes('language=en')) await i18n.changeLanguage('en')
createRoot(document.getElementById('root')!).render(
  <AppRoot>
    <Gallery />
  </AppRoot>,
)
