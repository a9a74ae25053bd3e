import Typography from '@mui/material/Typography'
import { InformationModal } from 'quorel-ui'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { Loaded } from '#/shell/data/useLoaded'
import type { Category, CategoryValues } from './useConsolePostCategories'

const postCategorySchema: SchemaBuilder = (joi) => ({
  name: joi.string().max(20),
  description: joi.paragraphs().max(10_000),
})

interface PostCategoryModalProps {
  /** The one to edit, with its record; none to add one. */
  category?: Category
  record?: Loaded<Category>
  open: boolean
  onClose: () => void
  onSave: (values: CategoryValues) => Promise<unknown>
}

export function PostCategoryModal({ category, record, open, onClose, onSave }: PostCategoryModalProps) {
  const { t } = useTranslator('consolePostCategories')
  const descriptionTitle = (
    <>
      {t('descriptionTitle')}
      <Typography variant="caption" sx={{ display: 'block' }}>
        {t('descriptionDetail')}
      </Typography>
    </>
  )
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t(category ? 'updateCategoryModalTitle' : 'createCategoryModalTitle')}
      cancelText={t('cancel')}
      innerSx={{ width: '80vw', maxWidth: 500 }}
      content={
        <Form<CategoryValues>
          namespace="consolePostCategories"
          labels="consoleCreateCategory"
          schema={postCategorySchema}
          values={{ name: category?.name ?? '', description: category?.description ?? '' }}
          record={record}
          keptAs={null}
          onSubmit={(values) => onSave(values).then(onClose)}
          sx={{ mb: 3, textAlign: 'start', textWrap: 'wrap', bgcolor: 'transparent' }}
        >
          <TextInputField name="name" />
          <TextInputField name="description" multiline rows={5} titleProps={{ children: descriptionTitle }} />
          <SubmitButton sx={{ minWidth: 212 }}>
            {t(category ? 'updateCategory' : 'createCategory')}
          </SubmitButton>
        </Form>
      }
    />
  )
}
