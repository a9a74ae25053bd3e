import { useFormFrame } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import type { ViewProps } from '#/components/page'
import { CenteredLoading } from '#/components/states/CenteredLoading'
import { PageState } from '#/components/states/PageState'
import { ConsoleForm, SaveBar } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ItemSections } from '../itemForm/ItemSections'
import { itemToEditFormValues, takenOf, togetherInItem, typeOf } from '../itemForm/itemFormValues'
import { itemSchema } from '../itemForm/itemSchema'
import type { useConsoleItemEdit } from './useConsoleItemEdit'

export function ConsoleItemEditTemplate({ state, onSubmit }: ViewProps<typeof useConsoleItemEdit>) {
  const { t } = useTranslator('consoleItemEdit')
  const placeholder = (
    <>
      <CenteredLoading />
      <ConsoleItemEditSubmitBar />
    </>
  )
  return (
    <ConsolePage
      back={generatePath(routes.ConsoleItemDetail, { itemId: state.itemId })}
      title={t('title')}
      margin
    >
      <PageState of={state.item} placeholder={placeholder} keeps>
        {(item) => (
          <ConsoleForm
            namespace="consoleItemCreate"
            schema={itemSchema({ type: typeOf(item), daysLocked: takenOf(item) > 0 })}
            labels=""
            edit={{ of: state.item, toValues: itemToEditFormValues }}
            whole={togetherInItem}
            onSave={(values, form) => onSubmit(values, item, form)}
            submit={null}
          >
            <ItemSections type={typeOf(item)} stored={item} />
            <ConsoleItemEditSubmitBar />
          </ConsoleForm>
        )}
      </PageState>
    </ConsolePage>
  )
}

function ConsoleItemEditSubmitBar() {
  const { t } = useTranslator('consoleItemEdit')
  const { sending, uploads } = useFormFrame()
  return (
    <SaveBar>
      <SubmitButton loading={sending || uploads > 0}>{t('save')}</SubmitButton>
    </SaveBar>
  )
}
