import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'

export default function ComingPage() {
  const { t } = useTranslator('coming')
  const title = useRouteTitle()
  return (
    <main>
      <title>{title}</title>
      <h1>{title}</h1>
      <p>{t('message')}</p>
    </main>
  )
}
