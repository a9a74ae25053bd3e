import { ResultPage } from '#/components/layout/ResultPage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'

export function LotteryCompletionTemplate() {
  const { t } = useTranslator('lotteryCompletion')
  return (
    <ResultPage
      title={t('title')}
      heading={t('applicationCompleted')}
      text={t('applicationCompletedDesc')}
      main={{ children: t('lotteryApplicationManagement'), href: routes.LotteryApplications }}
      second={{ children: t('toTop'), href: routes.GlobalHome }}
    />
  )
}
