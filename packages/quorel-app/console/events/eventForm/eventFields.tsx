import { useWatch } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import { FileField } from '#/components/forms/uploadFields'
import { useUpload } from '#/components/uploads/useUpload'
import { useTranslator } from '#/i18n/useTranslator'
import { type EventValues, textLimits } from './eventValues'

export function EventThumbnailField() {
  const { t } = useTranslator('consoleEventCreate')
  const imageUrl = useWatch<EventValues, 'thumbnailPath'>({ name: 'thumbnailPath' })
  return (
    <FileField
      name="thumbnailPath"
      type="image"
      shape="collection"
      upload={useUpload('image', 'consoleEventCreate')}
      resource={imageUrl ? { imageUrl } : null}
      title={t('thumbnailUploaderTitle')}
      description={t('thumbnailUploaderDescription')}
      sx={{ pt: 0 }}
    />
  )
}

interface EventTextFieldProps {
  name: keyof typeof textLimits
  rows?: number
}

export function EventTextField({ name, rows }: EventTextFieldProps) {
  const text = useWatch<EventValues, typeof name>({ name })
  return (
    <TextInputField
      name={name}
      multiline={!!rows}
      rows={rows}
      titleProps={{ variant: 'h5', color: 'textPrimary' }}
      displayCount={{ display: true, count: text.length, limit: textLimits[name] }}
    />
  )
}
