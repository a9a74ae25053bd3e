import { ResultPage, type ResultPageProps } from '#/components/layout/ResultPage'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

interface ResaleResultProps extends Pick<ResultPageProps, 'heading' | 'text' | 'children'> {
  namespace: Namespace
  /** Where the management shows what was done; its listings without one. */
  tab?: 'raffle' | 'purchased'
  /** While false, the page claims nothing. */
  isCompleted?: boolean
}

export function ResaleResult({ namespace, tab, isCompleted = true, children, ...result }: ResaleResultProps) {
  const { t } = useTranslator(namespace)
  return (
    <ResultPage
      {...(isCompleted && { title: t(['title']), ...result })}
      main={{ children: t(['resaleManagementScreen']), href: generatePath(routes.ResaleManagement, { tab }) }}
      second={{ children: t(['topPage']), href: routes.Top }}
    >
      {children}
    </ResultPage>
  )
}
