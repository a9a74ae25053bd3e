import Stack from '@mui/material/Stack'
import type { ComponentProps, ReactNode } from 'react'
import { TextInputField } from '#/components/forms/fields'
import { SwitchField } from '#/console/shared/SwitchField'
import { useTranslator } from '#/i18n/useTranslator'
import { CollectionThumbnailField } from './CollectionThumbnailField'

const CollectionTextField = (props: ComponentProps<typeof TextInputField>) => (
  <TextInputField multiline titleProps={{ variant: 'h5', color: 'textPrimary' }} sx={{ mb: 0 }} {...props} />
)

/** What creating and editing share; the NFT block goes in as `children`. */
export function CollectionFields({ children }: { children: ReactNode }) {
  const { t } = useTranslator('consoleCollectionCreate')
  return (
    <Stack sx={{ gap: 6 }}>
      <CollectionTextField name="title" rows={2} />
      <CollectionTextField name="description" rows={5} />
      <CollectionThumbnailField />
      <SwitchField
        name="isPublishOnStore"
        title={t('isPublishOnStore')}
        description={t('isPublishOnStoreDesc')}
      />
      {children}
    </Stack>
  )
}
