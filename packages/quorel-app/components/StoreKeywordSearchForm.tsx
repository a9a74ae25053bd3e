import type { SchemaBuilder } from '#/i18n/validation/validate.ts'
import { Form } from './forms/Form.tsx'
import { SearchInputField } from './forms/fields.tsx'

const schema: SchemaBuilder = (joi) => ({ keyword: joi.string() })
export const storeKeywordForm = { schema, defaultValues: { keyword: '' } }

export const StoreKeywordSearchForm = ({
  onSubmit,
}: {
  onSubmit: (values: { keyword: string }) => unknown
}) => (
  <Form namespace="artistStore" {...storeKeywordForm} onSubmit={onSubmit}>
    <SearchInputField name="keyword" />
  </Form>
)
