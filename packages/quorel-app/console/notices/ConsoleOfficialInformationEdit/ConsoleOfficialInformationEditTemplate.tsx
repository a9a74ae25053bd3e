import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { consoleOfficialInformationSchema, NoticeFields, noticeButton, toNoticeValues } from '../noticeForm'
import type { useConsoleOfficialInformationEdit } from './useConsoleOfficialInformationEdit'

export function ConsoleOfficialInformationEditTemplate({
  state,
  onSubmit,
}: ViewProps<typeof useConsoleOfficialInformationEdit>) {
  const { t } = useTranslator('consoleOfficialInformationEdit')
  return (
    <ConsolePage back={routes.ConsoleOfficialInformations} title={t('title')} margin>
      <ConsoleForm
        namespace="consoleOfficialInformationEdit"
        schema={consoleOfficialInformationSchema}
        edit={{ of: state.officialInformation, toValues: toNoticeValues }}
        onSave={onSubmit}
        question={{
          title: t('confirmEditTitle'),
          content: t('confirmEditDesc'),
          okText: t('change'),
          cancelText: t('cancel'),
        }}
        success={t('editSuccess')}
        submit={{ ...noticeButton, children: t('save') }}
      >
        <NoticeFields />
      </ConsoleForm>
    </ConsolePage>
  )
}
