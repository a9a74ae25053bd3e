import Box from '@mui/material/Box'
import { ToggleInputField } from 'quorel-ui'
import { useFormContext, useWatch } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import { FileField } from '#/components/forms/uploadFields'
import { useValueField } from '#/components/forms/useFormField'
import { useUpload } from '#/components/uploads/useUpload'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import type { MissionValues } from './missionValues'

export function MissionQuizSection({ isNew }: { isNew: boolean }) {
  const { t } = useTranslator('consoleMissionCreate')
  const { trigger } = useFormContext<MissionValues>()
  const { field: noQuiz, error } = useValueField('isNoQuiz')
  const uri = useWatch<MissionValues, 'content.image.uri'>({ name: 'content.image.uri' })
  const upload = useUpload('image', 'consoleMissionCreate', { withExtension: !isNew })
  const disabled: boolean = noQuiz.value
  return (
    <div>
      <ToggleInputField
        content={{ title: t('noQuizTitle'), description: t('noQuizNote') }}
        error={error}
        checked={disabled}
        onChange={({ target }) => {
          noQuiz.onChange(target.checked)
          void trigger(['content.answer', 'content.image.uri'])
        }}
        sx={{ p: 0 }}
      />
      <FileField
        name="content.image.uri"
        type="image"
        shape="square"
        upload={upload}
        title={t('quizAddImage')}
        description={t('imageUploaderDescription')}
        resource={uri ? { imageUrl: uri } : null}
        disabled={disabled}
      />
      <Box sx={disabled ? { '& .MuiTypography-root': { color: 'text.disabled' } } : undefined}>
        <FormSection title={t('answerLabel')} field="content.answer" description={t('answerDesc')}>
          <TextInputField
            name="content.answer"
            slotProps={{ htmlInput: { 'aria-label': t('answerLabel') } }}
            disabled={disabled}
            sx={{ my: 0 }}
          />
        </FormSection>
      </Box>
    </div>
  )
}
