import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import { SubmitButton } from '#/components/forms/SubmitButton'
import type { ViewProps } from '#/components/page'
import { ConsoleForm, SaveBar } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CollectionFields } from '../collectionForm/CollectionFields'
import { consoleCollectionEditSchema, toCollectionValues } from '../collectionForm/collectionValues'
import { NftFields } from '../collectionForm/NftFields'
import { NftCreateStepStatus } from '../NftCreateStepRow'
import { NftCreateProgressModal } from './NftCreateProgressModal'
import type { useConsoleCollectionEdit } from './useConsoleCollectionEdit'

const formId = 'collection-edit-form'

export function ConsoleCollectionEditTemplate({
  state: { collectionId, collection, isNft, progress },
  onSubmit,
  onCloseProgress,
}: ViewProps<typeof useConsoleCollectionEdit>) {
  const { t } = useTranslator('consoleCollectionEdit')
  const status = progress?.error ? NftCreateStepStatus.Error : NftCreateStepStatus.Creating
  return (
    <ConsolePage
      back={generatePath(routes.ConsoleCollectionDetail, { collectionId })}
      title={t('title')}
      margin
    >
      <ConsoleForm
        id={formId}
        namespace="consoleCollectionCreate"
        schema={consoleCollectionEditSchema}
        edit={{ of: collection, toValues: toCollectionValues }}
        onSave={onSubmit}
        success={t('editCollectionSuccessful')}
        submit={null}
      >
        <CollectionFields>
          {isNft && (
            <Stack sx={{ gap: 3 }}>
              <Stack
                direction="row"
                sx={{ alignItems: 'center', gap: 1, typography: 'caption', color: 'text.secondary' }}
              >
                <Icons.Error fontSize="small" sx={{ color: 'inherit' }} />
                {t('nftNote')}
              </Stack>
              <NftFields readOnly description={t('issuanceOfNFTDesc')} />
            </Stack>
          )}
        </CollectionFields>
        <SaveBar>
          <SubmitButton>{t('save')}</SubmitButton>
        </SaveBar>
      </ConsoleForm>
      <NftCreateProgressModal
        open={!!progress}
        onClose={onCloseProgress}
        steps={[t('creatingCollection'), t('nftSignature')].map((label) => ({ label, status }))}
        error={progress?.error}
        onRetry={() => document.forms.namedItem(formId)?.requestSubmit()}
      />
    </ConsolePage>
  )
}
