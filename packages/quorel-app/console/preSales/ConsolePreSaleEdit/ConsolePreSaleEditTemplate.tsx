import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PreSaleForm } from '../preSaleForm/PreSaleForm'
import { typeOf, type useConsolePreSaleEdit } from './useConsolePreSaleEdit'

export function ConsolePreSaleEditTemplate({
  state: { eventId, preSaleId, preSale },
  onSubmit,
}: ViewProps<typeof useConsolePreSaleEdit>) {
  const { t } = useTranslator('consolePreSaleEdit')
  return (
    <ConsolePage back={generatePath(routes.ConsolePreSaleDetail, { preSaleId })} title={t('title')} margin>
      <PageState of={preSale} placeholder={null} keeps>
        {(stored) => (
          <PreSaleForm
            type={typeOf(stored)}
            stored={stored}
            eventId={eventId}
            preSale={preSale}
            heading={t(`${typeOf(stored)}Title`)}
            help={t(`${typeOf(stored)}Help`)}
            success={t('successMessage')}
            onSubmit={onSubmit}
          />
        )}
      </PageState>
    </ConsolePage>
  )
}
