import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PreSaleForm } from '../preSaleForm/PreSaleForm'
import type { useConsolePreSaleEdit } from './useConsolePreSaleEdit'

export function ConsolePreSaleEditTemplate({
  state: { eventId, preSaleId, preSale, type },
  onSubmit,
}: ViewProps<typeof useConsolePreSaleEdit>) {
  const { t } = useTranslator('consolePreSaleEdit')
  return (
    <ConsolePage back={generatePath(routes.ConsolePreSaleDetail, { preSaleId })} title={t('title')} margin>
      <PageState of={preSale} placeholder={null}>
        {() => (
          <PreSaleForm
            type={type}
            eventId={eventId}
            preSale={preSale}
            heading={t(`${type}Title`)}
            help={t(`${type}Help`)}
            success={t('successMessage')}
            onSubmit={onSubmit}
          />
        )}
      </PageState>
    </ConsolePage>
  )
}
