import { StoredValue } from '#/components/forms/StoredValue'
import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { BankAccountForm } from './BankAccountForm'
import type { useConsoleBankEdit } from './useConsoleBankEdit'

export function ConsoleBankEditTemplate({
  state: { record, bank },
  onSubmit,
}: ViewProps<typeof useConsoleBankEdit>) {
  const { t } = useTranslator('consoleBankEdit')
  const branchCode = bank?.routingNumber?.slice(4) ?? ''
  return (
    <ConsolePage margin hasConsoleFooter back={routes.ConsoleAccountSetting} title={t('title')}>
      <StoredValue title={t('registeredAccountInfo')} of={record} lines={3} emptyText={t('unregistered')}>
        {bank && [bank.bankName, `${branchCode} ***${bank.last4 ?? ''}`, bank.accountHolderName].join('\n')}
      </StoredValue>
      <BankAccountForm onSubmit={onSubmit} />
    </ConsolePage>
  )
}
