import { Button } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useFormFrame } from './Form'

/** The way back under a form's submit button. */
export function FormBackButton({ fallback }: { fallback: string }) {
  const { t } = useTranslator(useFormFrame().namespace)
  const { router } = useRouteNavigation()
  return (
    <Button variant="text" size="main" sx={{ mt: 4 }} onClick={() => router.goBack(fallback)}>
      {t('back')}
    </Button>
  )
}
