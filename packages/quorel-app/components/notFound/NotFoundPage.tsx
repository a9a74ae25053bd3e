import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, EmphasizedNumber } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { PageMeta } from '../layout/PageMeta'

/** With `useNextRouter` false the way home loads the application anew. */
export function NotFoundPage({ useNextRouter = true }: { useNextRouter?: boolean }) {
  const { t } = useTranslator('notFound')
  return (
    <Stack
      component="main"
      sx={{ alignItems: 'center', maxWidth: 600, mx: 'auto', pt: 5, textAlign: 'center' }}
    >
      <PageMeta title={t('title')} />
      <Stack sx={{ alignItems: 'center', m: 7, mt: 6 }}>
        <EmphasizedNumber variant="h1">{t('title')}</EmphasizedNumber>
        <Typography variant="h4" component="h1" sx={{ mt: 2 }}>
          {t('message')}
        </Typography>
        <Typography variant="body2" color="textSecondary" sx={{ mt: 5 }}>
          {t('desc')}
        </Typography>
      </Stack>
      <Button size="large" href="/home" {...(!useNextRouter && { LinkComponent: 'a' })}>
        {t('goToTopPage')}
      </Button>
    </Stack>
  )
}
