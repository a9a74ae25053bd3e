import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useFormContext } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import { useUploadField } from '#/components/forms/uploadFields'
import { CoverPicture } from '#/components/media/CoverPicture'
import { FileOnItsWay } from '#/components/uploads/Stoppable'
import { useUpload } from '#/components/uploads/useUpload'
import { useTranslator } from '#/i18n/useTranslator'
import { SlotFrame } from '../SlotFrame'
import type { BannerValues } from './bannerForm'

export function CampaignBannerSlot({ index }: { index: number }) {
  const { t } = useTranslator('consoleCampaignBannerSetting')
  const { setValue } = useFormContext<BannerValues>()
  const linkName = `slots.${index}.link.externalUrl` as const
  const upload = useUpload('image', 'consoleCampaignBannerSetting')
  const { value, uploaded, error, choose, remove } = useUploadField({
    name: `slots.${index}.tmpPath`,
    upload,
  })
  const preview = uploaded?.imageUrl ?? value

  function empty() {
    remove()
    setValue(linkName, '', { shouldValidate: true })
  }

  return (
    <SlotFrame label={`${t('addedBannerImage')} ${index + 1}`}>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', minHeight: 32 }}>
        <Typography variant="h5" component="h2">
          {t('addedBannerImage')}
        </Typography>
        {preview && (
          <Button variant="text" size="small" color="error" startIcon={<Icons.Trash />} onClick={empty}>
            {t('delete')}
          </Button>
        )}
      </Stack>
      {upload.uploading ? (
        <FileOnItsWay upload={upload} sx={{ height: 124 }} />
      ) : preview ? (
        <div>
          <Box sx={{ height: 124, borderRadius: 1, bgcolor: 'grey.100' }}>
            <CoverPicture src={preview} />
          </Box>
          <BannerLinkField name={linkName} />
        </div>
      ) : (
        <>
          <Typography variant="caption" color="textSecondary">
            {t('addedBannerImageDesc')}
          </Typography>
          <Button variant="outlined" size="small" onClick={choose} sx={{ alignSelf: 'start' }}>
            {t('selectFiles')}
          </Button>
        </>
      )}
      <ErrorMessage error={error} />
    </SlotFrame>
  )
}

function BannerLinkField({ name }: { name: string }) {
  const { t } = useTranslator('consoleCampaignBannerSetting')
  return (
    <TextInputField
      name={name}
      inputMode="url"
      titleProps={{ children: t('linkURL'), sx: { mt: 4 } }}
      placeholder={t('inputLinkURLPlaceholder')}
      sx={{ mb: 0 }}
    />
  )
}
