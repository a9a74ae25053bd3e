import Container from '@mui/material/Container'
import Typography from '@mui/material/Typography'
import { Button, EmphasizedNumber } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { PageMeta } from '../layout/PageMeta'

export type ErrorNoticeProps = {
  namespace: 'notFound' | 'serverError' | 'forbidden'
  /** Without it the button loads the home page anew. */
  useNextRouter?: boolean
  /** Stands inside the frame of another page. */
  framed?: boolean
}

export function ErrorNotice({ namespace, useNextRouter = true, framed }: ErrorNoticeProps) {
  const { t } = useTranslator(namespace)
  return (
    <Container
      component={framed ? 'div' : 'main'}
      disableGutters
      maxWidth={false}
      sx={{ maxWidth: 600, px: '32px', pt: '76px', pb: '32px', textAlign: 'center' }}
    >
      <PageMeta title={t('message')} />
      <EmphasizedNumber variant="h1">{t('title')}</EmphasizedNumber>
      <Typography variant="h4" component="h1" align="center" sx={{ mt: '8px' }}>
        {t('message')}
      </Typography>
      <Typography variant="body2" align="center" color="textSecondary" sx={{ mt: '20px', mb: '32px' }}>
        {t('desc')}
      </Typography>
      <Button size="large" href={routes.GlobalHome} {...(!useNextRouter && { LinkComponent: 'a' })}>
        {t('goToTopPage')}
      </Button>
    </Container>
  )
}
