import Typography from '@mui/material/Typography'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteNavigation, useRouteTitle } from '#/shell/navigation/useRouteNavigation'

const fanTabs = { type: runtimeConfig.applicationType === 'standalone' ? 'artist' : 'global' } as const

/** Stands in for a screen that isn't there yet. */
export default function ComingPage() {
  const { t } = useTranslator('coming')
  const title = useRouteTitle()
  const isConsole = useRouteNavigation().router.pathname.includes('console')
  return (
    <BaseLayout header={{ back: true, title }} navigation={isConsole ? undefined : fanTabs} margin>
      <PageMeta title={title} />
      <Typography color="textSecondary" sx={{ textAlign: 'center', py: 9 }}>
        {t('message')}
      </Typography>
    </BaseLayout>
  )
}
