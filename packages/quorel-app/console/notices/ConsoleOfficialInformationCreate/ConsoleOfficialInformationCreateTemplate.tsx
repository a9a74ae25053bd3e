import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { consoleOfficialInformationSchema, NoticeFields, noticeButton, toNoticeValues } from '../noticeForm'
import type { useConsoleOfficialInformationCreate } from './useConsoleOfficialInformationCreate'

export function ConsoleOfficialInformationCreateTemplate({
  onSubmit,
}: ViewProps<typeof useConsoleOfficialInformationCreate>) {
  const { t } = useTranslator('consoleOfficialInformationCreate')
  return (
    <ConsolePage back={routes.ConsoleOfficialInformations} title={t('title')} margin>
      <ConsoleForm
        namespace="consoleOfficialInformationCreate"
        schema={consoleOfficialInformationSchema}
        defaultValues={toNoticeValues({})}
        onSave={onSubmit}
        question={{
          title: t('confirmCreateTitle'),
          content: t('confirmCreateDesc'),
          okText: t('publish'),
          cancelText: t('cancel'),
        }}
        success={t('createSuccess')}
        submit={{ ...noticeButton, children: t('publish') }}
      >
        <NoticeFields />
      </ConsoleForm>
    </ConsolePage>
  )
}
