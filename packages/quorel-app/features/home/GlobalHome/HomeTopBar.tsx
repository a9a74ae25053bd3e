import Stack from '@mui/material/Stack'
import { IconButton, PointDisplay } from 'quorel-ui'
import { GlobalMenuButton } from '#/components/layout/GlobalTabPage'
import { headerHeight } from '#/components/layout/PageHeader'
import type { TabViewer } from '#/components/layout/SideMenuButton'
import { useLoginGate } from '#/components/login/loginGate'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isHomeEventsButtonHidden } from '#/shell/config/tenantTraits'
import { formatAmount } from '#/shell/data/amounts'
import { generatePath, routes } from '#/shell/navigation/routes'

const { modules } = runtimeConfig
const button = { width: 44, height: 44 }

interface HomeTopBarProps {
  loading: boolean
  viewer: TabViewer
  /** Null when it isn't known. */
  balance: number | null
}

export function HomeTopBar({ loading, viewer, balance }: HomeTopBarProps) {
  const { t } = useTranslator()
  const { handleLoginModal } = useLoginGate()
  return (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center', height: headerHeight, px: 5 }}>
      {!loading && (
        <>
          <GlobalMenuButton viewer={viewer} />
          <span style={{ flex: 1 }}>
            {modules.prepaidPoint && balance !== null && (
              <PointDisplay point={formatAmount(balance)} sx={{ ml: 2 }} />
            )}
          </span>
          {modules.campaign && modules.mission && !isHomeEventsButtonHidden() && (
            <IconButton.Event
              aria-label={t('event')}
              href={generatePath(routes.GlobalEvents)}
              onClick={handleLoginModal()}
              sx={button}
            />
          )}
          <IconButton.Notice
            aria-label={t('notification')}
            href={generatePath(routes.Notifications)}
            onClick={handleLoginModal()}
            sx={button}
          />
        </>
      )}
    </Stack>
  )
}
