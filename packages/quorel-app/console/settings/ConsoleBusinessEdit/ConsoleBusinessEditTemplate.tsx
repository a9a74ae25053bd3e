import { StoredValue } from '#/components/forms/StoredValue'
import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { BusinessInformationForm } from './BusinessInformationForm'
import { addressParts } from './businessValues'
import type { useConsoleBusinessEdit } from './useConsoleBusinessEdit'

export function ConsoleBusinessEditTemplate({
  state: { record, business },
  onSubmit,
}: ViewProps<typeof useConsoleBusinessEdit>) {
  const { t } = useTranslator('consoleBusinessEdit')
  const genders = { male: t('male'), female: t('woman'), none: '' }
  const person = business && [
    [business.lastNameKanji, business.firstNameKanji].join(''),
    genders[business.gender ?? 'none'],
    business.formattedBirthday,
    business.phone,
  ]
  const place = business?.addressKanji
  const address = place && [
    place.postalCode?.normalize('NFKC'),
    addressParts.map((part) => place[part]).join(''),
  ]
  const stored = { of: record, emptyText: t('Unregistered') }
  return (
    <ConsolePage margin back={routes.ConsoleAccountSetting} title={t('businessInformationSettings')}>
      <StoredValue {...stored} title={t('registeredContactInformation')} lines={4}>
        {person?.join('\n')}
      </StoredValue>
      <StoredValue {...stored} title={t('registeredAddress')} lines={2} hideFailure>
        {address?.join('\n')}
      </StoredValue>
      <BusinessInformationForm onSubmit={onSubmit} />
    </ConsolePage>
  )
}
