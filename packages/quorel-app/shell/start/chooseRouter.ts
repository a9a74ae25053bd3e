import type { RuntimeConfig } from '../config/runtimeConfig'

type Situation = Pick<RuntimeConfig, 'platform' | 'environment'> & {
  native: boolean
  isConsole: boolean
  /** The host that shows the web view of the phone application before a release. */
  onStagingWebView: boolean
}

/** On the web a phone-only tenant offers sign-in alone, and the whole application to its artists. */
export const offersWholeApplication = ({
  platform,
  environment,
  native,
  isConsole,
  onStagingWebView,
}: Situation) =>
  platform.includes('web') || native || isConsole || (environment !== 'production' && !onStagingWebView)
