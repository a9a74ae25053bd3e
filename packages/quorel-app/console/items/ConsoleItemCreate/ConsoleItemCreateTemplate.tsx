import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { routes } from '#/shell/navigation/routes'
import { ItemSections } from '../itemForm/ItemSections'
import { ItemHelpLink } from '../itemForm/itemFields'
import { type CreatableType, toCreateFormValues } from '../itemForm/itemFormValues'
import { itemSchema } from '../itemForm/itemSchema'
import type { useConsoleItemCreate } from './useConsoleItemCreate'

export function ConsoleItemCreateTemplate({ state, onSubmit }: ViewProps<typeof useConsoleItemCreate>) {
  const { t } = useTranslator('consoleItemCreate')
  const type = state.resourceType
  if (!type) return <NotFoundPage />
  return (
    <ConsolePage back={routes.ConsoleItems} title={t('title')} margin>
      <ItemTypeHeading type={type} />
      <ConsoleForm
        key={type}
        namespace="consoleItemCreate"
        schema={itemSchema({ type })}
        labels=""
        defaultValues={toCreateFormValues(type)}
        onSave={onSubmit}
        question={{
          title: t('confirmSaveTitle'),
          content: t('confirmSaveDesc'),
          okText: t('submit'),
          cancelText: t('cancel'),
          once: true,
        }}
        submit={{ validOnly: true, sx: { my: 8 } }}
      >
        <ItemSections type={type} />
      </ConsoleForm>
    </ConsolePage>
  )
}

function ItemTypeHeading({ type }: { type: CreatableType }) {
  const { t } = useTranslator('consoleItemCreate')
  const helpUrl: string | undefined = Reflect.get(runtimeConfig, `${type}ItemHelpUrl`)
  return (
    <Stack sx={{ pt: 6, pb: 2, gap: 2 }}>
      <Typography variant="h3" component="h2">
        {t(`${type}NewIssueItem`)}
      </Typography>
      <ItemHelpLink href={helpUrl}>{t(`${type}NewIssueItemNote`)}</ItemHelpLink>
    </Stack>
  )
}
