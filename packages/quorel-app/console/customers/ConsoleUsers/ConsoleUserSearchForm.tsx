/*
 * Renders the search field and sort menu above the customer list, together with a skeleton to show
 * before the form is ready. Both fields live in one validated form, and typing alone doesn't
 * submit it. Submitting the form, cancelling and choosing an order all go through the same
 * `submit`, so `onSubmit` receives the term and the order together.
 */
import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { Button, SearchInputField } from 'quorel-ui'
import { useController } from 'react-hook-form'
import { SortMenu } from '#/components/menus/SortMenu'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { CustomerSearch } from './useConsoleUsers'

/**
 * Joi refuses an empty string unless it is allowed by name, and an empty term is valid here: it
 * lifts the search.
 */
const consoleUserSearchSchema: SchemaBuilder = (joi) => ({
  searchTerm: joi.string().allow('').optional(),
  orderBy: joi.string().allow('').optional(),
})

interface ConsoleUserSearchFormProps {
  /** What the list shows at first. */
  search: CustomerSearch
  onSubmit: (values: CustomerSearch) => void
  onFocusInputSearch: () => void
  onBlurInputSearch: () => void
}

/**
 * Shared with the skeleton, so the sort row takes the same 36px before and after loading.
 */
const sortRow = { height: 36, alignItems: 'end', justifyContent: 'center' }

/**
 * The two focus callbacks are gathered in `focus` and passed to the field; the form itself doesn't
 * act on focus.
 */
export function ConsoleUserSearchForm({ search, onSubmit, ...focus }: ConsoleUserSearchFormProps) {
  const { t } = useTranslator('consoleUsers')
  const { control, handleSubmit } = useValidatedForm<CustomerSearch>({
    schema: consoleUserSearchSchema,
    defaultValues: search,
    keptAs: null,
  })
  const { field: searchTerm } = useController({ control, name: 'searchTerm' })
  const { field: orderBy } = useController({ control, name: 'orderBy' })
  const submit = handleSubmit((values) => onSubmit(values))
  const options = [
    { value: 'desc', label: t('newestOrderDate') },
    { value: 'asc', label: t('oldestOrderDate') },
  ] as const

  // The field must be emptied before submitting, because the submit handler reads the form's
  // current values. The chosen order is kept and goes along with the empty term.
  function onCancel() {
    searchTerm.onChange('')
    void submit()
  }

  // Sorting submits at once, and with it whatever stands in the search field, even if that was not
  // submitted before.
  function onSort(chosen: CustomerSearch['orderBy']) {
    orderBy.onChange(chosen)
    void submit()
  }

  return (
    <Box component="form" role="search" onSubmit={submit}>
      <Stack direction="row" sx={{ height: 60, alignItems: 'center', gap: 1 }}>
        <SearchInputField
          name="searchTerm"
          t={t}
          value={searchTerm.value}
          onChange={searchTerm.onChange}
          onFocus={focus.onFocusInputSearch}
          onBlur={focus.onBlurInputSearch}
          textFieldProps={{ slotProps: { htmlInput: { enterKeyHint: 'search', autoComplete: 'off' } } }}
        />
        {searchTerm.value && (
          <Button variant="text" size="small" onClick={onCancel} sx={{ minWidth: 86, flexShrink: 0 }}>
            {t('cancel')}
          </Button>
        )}
      </Stack>
      <Stack sx={sortRow}>
        <SortMenu options={options} value={orderBy.value} onChange={onSort} />
      </Stack>
    </Box>
  )
}

export const ConsoleUserSearchSkeleton = () => (
  <Stack>
    <Stack
      sx={{ height: 44, my: 2, px: 4, justifyContent: 'center', borderRadius: '22px', bgcolor: 'grey.50' }}
    >
      <Skeleton width="60%" />
    </Stack>
    <Stack sx={sortRow}>
      <Skeleton width="30%" />
    </Stack>
  </Stack>
)
