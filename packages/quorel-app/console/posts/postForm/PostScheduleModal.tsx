import { Button, DateTimePickerField } from 'quorel-ui'
import { useWatch } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { useValueField } from '#/components/forms/useFormField'
import { SaveButton } from '#/console/shared/ConsoleForm'
import { ConsoleModalPage } from '#/console/shared/ConsolePage'
import { PastTimeNote } from '#/console/shared/PastTimeNote'
import { parseDateTime } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'

const postScheduleSchema: SchemaBuilder = (joi) => ({ publishedAt: joi.date() })

interface PostScheduleModalProps {
  open: boolean
  onClose: () => void
  defaultValue: Date | null
  onSubmit: (publishedAt: Date | null) => void
  onDelete?: () => void
}

export function PostScheduleModal({
  open,
  onClose,
  defaultValue,
  onSubmit,
  onDelete,
}: PostScheduleModalProps) {
  const { t } = useTranslator('consolePostCreate')
  return (
    <ConsoleModalPage backType="modal" open={open} onClose={onClose} title={t('title')} margin>
      <Form
        namespace="consolePostCreate"
        schema={postScheduleSchema}
        defaultValues={{ publishedAt: defaultValue }}
        keptAs={null}
        onSubmit={({ publishedAt }) => {
          onSubmit(publishedAt)
          onClose()
        }}
        sx={{ py: 6, bgcolor: 'transparent' }}
      >
        <PublishDateField />
        <ScheduleButtons
          onDelete={
            onDelete &&
            (() => {
              onDelete()
              onClose()
            })
          }
        />
      </Form>
    </ConsoleModalPage>
  )
}

function PublishDateField() {
  const { field, t, error } = useValueField('publishedAt')
  return (
    <>
      <DateTimePickerField
        {...field}
        title={t('publishedAtLabel')}
        placeholder={t('publishedAtPlaceholder')}
        error={error}
        textFieldProps={{ label: error && t('error') }}
        onChange={(text) => field.onChange(parseDateTime(text))}
      />
      <PastTimeNote time={field.value}>{t('dateIsPast')}</PastTimeNote>
    </>
  )
}

function ScheduleButtons({ onDelete }: { onDelete?: () => void }) {
  const { t } = useTranslator('consolePostCreate')
  const publishedAt = useWatch({ name: 'publishedAt' })
  return (
    <>
      <SaveButton validOnly>{t('set')}</SaveButton>
      {onDelete && publishedAt && (
        <Button
          variant="text"
          color="error"
          onClick={onDelete}
          sx={{ display: 'flex', width: 'auto', mx: 'auto', mt: 4 }}
        >
          {t('deleteReserve')}
        </Button>
      )}
    </>
  )
}
