import { Form } from '#/components/forms/Form'
import { SearchInputField } from '#/components/forms/fields'
import type { SchemaBuilder } from '#/i18n/validation/validate'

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
