import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { Button, SearchInputField } from 'quorel-ui'
import { useState } from 'react'
import { SortMenu } from '#/components/menus/SortMenu'
import { useTranslator } from '#/i18n/useTranslator'
import type { CustomerSearch } from './useConsoleUsers'

interface ConsoleUserSearchFormProps extends Pick<CustomerSearch, 'orderBy'> {
  onSubmit: (values: CustomerSearch) => void
  onFocusInputSearch: () => void
  onBlurInputSearch: () => void
}

const sortRow = { height: 36, alignItems: 'end', justifyContent: 'center' }

export function ConsoleUserSearchForm({ orderBy, onSubmit, ...focus }: ConsoleUserSearchFormProps) {
  const { t } = useTranslator('consoleUsers')
  const [searchTerm, setSearchTerm] = useState('')
  const options = [
    { value: 'desc', label: t('newestOrderDate') },
    { value: 'asc', label: t('oldestOrderDate') },
  ] as const

  function onCancel() {
    setSearchTerm('')
    onSubmit({ searchTerm: '', orderBy })
  }

  return (
    <Box
      component="form"
      role="search"
      onSubmit={(event) => {
        event.preventDefault()
        onSubmit({ searchTerm, orderBy })
      }}
    >
      <Stack direction="row" sx={{ height: 60, alignItems: 'center', gap: 1 }}>
        <SearchInputField
          name="searchTerm"
          t={t}
          value={searchTerm}
          onChange={({ target }) => setSearchTerm(target.value)}
          onFocus={focus.onFocusInputSearch}
          onBlur={focus.onBlurInputSearch}
          textFieldProps={{ slotProps: { htmlInput: { enterKeyHint: 'search', autoComplete: 'off' } } }}
        />
        {searchTerm && (
          <Button variant="text" size="small" onClick={onCancel} sx={{ minWidth: 86, flexShrink: 0 }}>
            {t('cancel')}
          </Button>
        )}
      </Stack>
      <Stack sx={sortRow}>
        <SortMenu
          options={options}
          value={orderBy}
          onChange={(chosen) => onSubmit({ searchTerm, orderBy: chosen })}
        />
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
