import Box from '@mui/material/Box'
import FormControlLabel from '@mui/material/FormControlLabel'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton, Icons, ScrollTag, Switch } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { ArtistThreadCategory } from '#/api/enumerations/community'
import { TextInputField } from '#/components/forms/fields'
import { useInputField, useValueField } from '#/components/forms/useFormField'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useImageEdit } from '#/components/uploads/useImageEdit'
import { useTranslator } from '#/i18n/useTranslator'
import { threadPictureHeight } from '../ThreadArticle'
import type { ThreadValues } from './threadValues'

/** The service can replace a stored picture but not remove it: taking a new one off brings `stored` back. */
export function ThumbnailField({ stored }: { stored: ThreadValues['thumbnail'] }) {
  const { t } = useTranslator('threadCreate')
  const { field, error } = useValueField('thumbnail')
  const { onChange } = field
  const value: ThreadValues['thumbnail'] = field.value
  const { ImageEditModal, ModalProps, handleChoseFile } = useImageEdit({
    callback: ({ tmpPath, fileUrl }) => onChange({ tmpPath, fileUrl }),
  })
  const CornerButton = value.tmpPath ? IconButton.Close : IconButton.Pencil
  return (
    <>
      {value.fileUrl ? (
        <Box sx={{ position: 'relative', height: threadPictureHeight, mb: 2, bgcolor: 'grey.100' }}>
          <CoverPicture src={value.fileUrl} first />
          <CornerButton
            size="small"
            aria-label={t(value.tmpPath ? 'frame:removeImage' : 'attachImage')}
            color="white"
            bgcolor="rgba(0, 0, 0, 0.6)"
            onClick={value.tmpPath ? () => onChange(stored) : handleChoseFile}
            sx={{ position: 'absolute', top: 8, right: 8 }}
          />
        </Box>
      ) : (
        <Button variant="text" startIcon={<Icons.Image />} onClick={handleChoseFile} sx={{ mx: 4, my: 2 }}>
          {t('attachImage')}
        </Button>
      )}
      <ErrorMessage error={error} sx={{ mx: 5 }} />
      <ImageEditModal {...ModalProps} />
    </>
  )
}

interface ThreadTextFieldProps {
  name: 'name' | 'description'
  minRows: number
  maxRows: number
  typography: string
}

export const ThreadTextField = ({ typography, ...props }: ThreadTextFieldProps) => (
  <TextInputField
    {...props}
    variant="standard"
    multiline
    helperText={null}
    slotProps={{ input: { disableUnderline: true } }}
    sx={{
      my: 0,
      '& .MuiInputBase-root': { bgcolor: 'transparent', '&.Mui-error': { color: 'error.text' } },
      '& .MuiInputBase-input': { px: 0, py: 2, typography },
    }}
  />
)

export function CategoryField() {
  const { t } = useTranslator('threadCreate')
  const { field, error } = useValueField('category')
  const tags = Object.values(ArtistThreadCategory).map((value) => ({
    value,
    label: t(`category_${value}`, value),
  }))
  return (
    <Box sx={{ mt: 5 }}>
      <Typography variant="h6" component="h2">
        {t('selectCategory')}
        <Typography variant="overline" color="textSecondary">
          {t('any')}
        </Typography>
      </Typography>
      <ScrollTag
        tags={tags}
        value={field.value}
        onClick={(chosen) => field.onChange(chosen === field.value ? '' : chosen)}
      />
      <ErrorMessage error={error} />
    </Box>
  )
}

export function MembersOnlyField({ disabled }: { disabled: boolean }) {
  const { t } = useTranslator('threadCreate')
  const { t: _, error, ...input } = useInputField('isPremium')
  return (
    <Box sx={{ my: 4 }}>
      <FormControlLabel
        label={t('membersOnly')}
        labelPlacement="start"
        disabled={disabled}
        control={<Switch {...input} sx={{ opacity: disabled ? 0.5 : 1 }} />}
        slotProps={{ typography: { variant: 'h6', component: 'span' } }}
        sx={{ display: 'flex', justifyContent: 'space-between', m: 0 }}
      />
      <Stack direction="row" sx={{ gap: 1, mt: 1 }}>
        <Icons.Help sx={{ fontSize: 16 }} />
        <Typography variant="caption" color="textSecondary">
          {t('membersOnlyNote')}
        </Typography>
      </Stack>
      <ErrorMessage error={error} />
    </Box>
  )
}
