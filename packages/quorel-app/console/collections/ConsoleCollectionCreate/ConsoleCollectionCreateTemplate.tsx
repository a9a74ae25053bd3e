import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { HelpLink } from '#/components/links/HelpLink'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { routes } from '#/shell/navigation/routes'
import { CollectionFields } from '../collectionForm/CollectionFields'
import { collectionCreateDefaults, consoleCollectionCreateSchema } from '../collectionForm/collectionValues'
import { NftFields } from '../collectionForm/NftFields'
import type { useConsoleCollectionCreate } from './useConsoleCollectionCreate'

export function ConsoleCollectionCreateTemplate({ onSubmit }: ViewProps<typeof useConsoleCollectionCreate>) {
  const { t } = useTranslator('consoleCollectionCreate')
  return (
    <ConsolePage back={routes.ConsoleCollections} title={t('title')} margin>
      <Stack sx={{ alignItems: 'start', gap: 2, pt: 6 }}>
        <Typography variant="body2">{t('description')}</Typography>
        <HelpLink href={runtimeConfig.helpUrl}>{t('gotoDetail')}</HelpLink>
      </Stack>
      <ConsoleForm
        namespace="consoleCollectionCreate"
        schema={consoleCollectionCreateSchema}
        defaultValues={collectionCreateDefaults}
        onSave={onSubmit}
        submit={{ validOnly: true, children: t('applyForIssuance'), sx: { my: 8 } }}
      >
        <CollectionFields>
          {runtimeConfig.modules.nft && <NftFields description={t('issuanceOfNFTDesc')} />}
        </CollectionFields>
      </ConsoleForm>
    </ConsolePage>
  )
}
