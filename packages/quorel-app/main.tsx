import { createRoot } from 'react-dom/client'
import { initTranslations } from './i18n/translations'
import { createGraphQLClient } from './shell/data/client'
import { AppRoot } from './shell/start/AppRoot'
import { startUp } from './shell/start/startUp'
import { TopLevelPage } from './shell/start/TopLevelPage'

startUp()
await Promise.all([initTranslations(), createGraphQLClient()])
createRoot(document.getElementById('root')!).render(
  <AppRoot>
    <TopLevelPage />
  </AppRoot>,
)
