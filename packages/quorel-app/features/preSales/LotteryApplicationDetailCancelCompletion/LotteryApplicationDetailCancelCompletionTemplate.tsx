import { ResultPage } from '#/components/layout/ResultPage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'

export function LotteryApplicationDetailCancelCompletionTemplate() {
  const { t } = useTranslator('lotteryApplicationDetailCancelCompletion')
  return (
    <ResultPage
      title={t('title')}
      heading={t('head')}
      text={t('desc')}
      main={{ children: t('toList'), href: routes.LotteryApplications }}
      second={{ children: t('topPage'), href: routes.GlobalHome }}
    />
  )
}
