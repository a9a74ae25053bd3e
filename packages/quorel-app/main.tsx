import { createRoot } from 'react-dom/client'
import { initTranslations } from './i18n/translations'
import { createGraphQLClient } from './shell/data/client'
import { reportError } from './shell/services/crashReporting'
import { AppRoot } from './shell/start/AppRoot'
import { startUp } from './shell/start/startUp'
import { TopLevelPage } from './shell/start/TopLevelPage'

startUp()
await Promise.all([
  initTranslations().catch((error) => reportError(error, 'initTranslations')),
  createGraphQLClient(),
])
createRoot(document.getElementById('root')!).render(
  <AppRoot>
    <TopLevelPage />
  </AppRoot>,
)
