import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Button } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { AgreementText } from '#/components/login/AgreementText'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { TopHeaderImage } from './TopHeaderImage'

export function TopTemplate() {
  const { t } = useTranslator('top')
  const { routerPages } = useRouteNavigation()
  return (
    <BaseLayout safeArea={{ pt: 0 }}>
      <PageMeta />
      <Stack sx={{ height: '100dvh', maxHeight: 812 }}>
        <TopHeaderImage />
        <Stack sx={{ gap: 4, mx: 'auto', mt: 4 }}>
          <Button size="main" href={routerPages.SignUp}>
            {t('signUp')}
          </Button>
          <Button size="main" variant="outlined" color="inherit" href={routerPages.Login}>
            {t('login')}
          </Button>
        </Stack>
        <Box sx={{ px: 5, pt: 5, pb: 7, textAlign: 'center' }}>
          <AgreementText namespace="top" color="text.hint" />
        </Box>
      </Stack>
    </BaseLayout>
  )
}
