import { ErrorNotice } from '#/components/errorPages/ErrorNotice'
import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PreSaleForm } from '../preSaleForm/PreSaleForm'
import type { useConsolePreSaleCreate } from './useConsolePreSaleCreate'

export function ConsolePreSaleCreateTemplate({
  state: { eventId, preSaleType, type },
  onSubmit,
}: ViewProps<typeof useConsolePreSaleCreate>) {
  const { t } = useTranslator('consolePreSaleCreate')
  if (!type) return <ErrorNotice namespace="notFound" />
  return (
    <ConsolePage back={generatePath(routes.ConsoleTavrineEventDetail, { eventId })} title={t('title')} margin>
      <PreSaleForm
        key={type}
        type={type}
        eventId={eventId}
        heading={t(`${preSaleType}Title`)}
        help={t(`${preSaleType}Help`)}
        success={t('successMessage')}
        onSubmit={onSubmit}
      />
    </ConsolePage>
  )
}
