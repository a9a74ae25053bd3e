import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'

export function DeactivationCompletionTemplate() {
  const { t } = useTranslator('deactivationCompletion')
  return (
    <BaseLayout margin header={{}}>
      <PageMeta />
      <Stack sx={{ alignItems: 'center', gap: 4, pt: '64px', textAlign: 'center' }}>
        <Typography variant="h3" component="h1">
          {t('withdrawalProcedureCompleted')}
        </Typography>
        <Typography variant="body2">{t('thankDesc')}</Typography>
        <Button size="main" href={routes.Top} sx={{ mt: 6 }}>
          {t('topPage')}
        </Button>
      </Stack>
    </BaseLayout>
  )
}
