import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { page } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { canBroadcastLive } from '#/shell/config/tenantTraits'
import { ConsoleLiveSettingTemplate } from './ConsoleLiveSettingTemplate'
import { useConsoleLiveSettingPage } from './useConsoleLiveSettingPage'

const Screen = page(useConsoleLiveSettingPage, ConsoleLiveSettingTemplate)

// Decided before the hook runs, which would turn the camera on.
export default function ConsoleLiveSettingPage() {
  return canBroadcastLive(useConsoleArtistId()) ? <Screen /> : <NotFoundPage />
}
