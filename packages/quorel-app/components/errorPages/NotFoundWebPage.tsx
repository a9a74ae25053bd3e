import Container from '@mui/material/Container'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'

/** Tells a visitor on the web that the content is in the phone application. */
export function NotFoundWebPage() {
  const { t } = useTranslator('notFoundWeb')
  return (
    <Container
      component="main"
      maxWidth={false}
      sx={{ maxWidth: 600, px: '32px', pt: '154px', textAlign: 'center' }}
    >
      <Typography variant="body2" color="textSecondary">
        {t('description')}
      </Typography>
    </Container>
  )
}
