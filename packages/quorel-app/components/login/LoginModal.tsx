import { Button, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { AgreementText } from './AgreementText'

export default function LoginModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('loginModal')
  const { location, router, routerPages, generateQueryPath } = useRouteNavigation()

  // The visitor comes back to this very screen.
  const leave = (path: string) => () => {
    onClose()
    router.push(generateQueryPath(path, {}, { redirectUri: location.pathname + location.search }))
  }

  return (
    <InformationModal
      open={open}
      onClose={onClose}
      innerSx={{ '& h2': { mb: 5 } }}
      title={t('loginToApp', { appName: runtimeConfig.appName })}
      buttons={
        <>
          <Button size="large" fullWidth onClick={leave(routerPages.Login)}>
            {t('login')}
          </Button>
          <Button size="large" fullWidth variant="outlined" onClick={leave(routerPages.SignUp)}>
            {t('signUp')}
          </Button>
          <AgreementText namespace="loginModal" />
        </>
      }
    />
  )
}
