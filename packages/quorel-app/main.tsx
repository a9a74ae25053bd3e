import { startTransition } from 'react'
import { createRoot } from 'react-dom/client'
import { initTranslations } from './i18n/translations'
import { createGraphQLClient } from './shell/data/client'
import { endFirstFrameWith } from './shell/navigation/firstFrame'
import { reportError } from './shell/services/crashReporting'
import { startAnewOnceLost } from './shell/session/lostPage'
import { isPageOf } from './shell/session/pageUser'
import { startSession } from './shell/session/startSession'
import { AppRoot } from './shell/start/AppRoot'
import { prepareFirstPage } from './shell/start/firstPage'
import { startUp } from './shell/start/startUp'
import { TopLevelPage } from './shell/start/TopLevelPage'
import { readStartTarget } from './shell/start/useStartTarget'
import { loadThemes } from './shell/theme/storedThemes'

// A function, since a module that waits here would hold up every chunk that imports from it.
async function start() {
  const root = document.getElementById('root')!
  const application = createRoot(root)
  startUp()
  startAnewOnceLost(() => application.unmount())
  void startSession()
  await Promise.all([
    // Late colours would change the page before the user's eyes; a slow answer holds nobody up.
    Promise.race([loadThemes(), new Promise((resolve) => setTimeout(resolve, 300))]),
    initTranslations().catch((error) => reportError(error, 'initTranslations')),
    createGraphQLClient().then(prepareFirstPage),
    readStartTarget(),
  ])
  if (!isPageOf()) return
  endFirstFrameWith(root)
  // In slices, between which the page answers.
  startTransition(() =>
    application.render(
      <AppRoot>
        <TopLevelPage />
      </AppRoot>,
    ),
  )
}

void start()
