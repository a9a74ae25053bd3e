/*
 * Lays out the customer page: heading with CSV export, search form and table. State and actions
 * come from the page hook; the only state kept here is whether the search field has focus. During
 * the first load skeletons replace the heading and the form, while the table is always rendered
 * and shows its own placeholders.
 */
import Box from '@mui/material/Box'
import CircularProgress from '@mui/material/CircularProgress'
import Skeleton from '@mui/material/Skeleton'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import type { ViewProps } from '#/components/page'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { ConsoleUserSearchForm, ConsoleUserSearchSkeleton } from './ConsoleUserSearchForm'
import { ConsoleUserTable } from './ConsoleUserTable'
import type { useConsoleUsers } from './useConsoleUsers'

export function ConsoleUsersTemplate({ state, onSubmit, onDownloadCsv }: ViewProps<typeof useConsoleUsers>) {
  const { t } = useTranslator('consoleUsers')
  // Lets the export button disappear as soon as the field is entered, before any term has been
  // submitted. It returns on blur if no search term is in force.
  const [hasFocus, setHasFocus] = useState(false)
  // The file holds all customers, so it isn't offered beside a search.
  const offersExport = !state.loading && !hasFocus && !state.haveSearchTermValue
  // The form mounts only after loading, and takes its starting values from `search` at that
  // moment.
  return (
    <ConsolePage menu margin>
      <Box sx={{ py: 4 }}>
        <ConsoleHeading
          action={offersExport && <CsvExportButton loading={state.downloadingCsv} onClick={onDownloadCsv} />}
        >
          {state.loading ? <Skeleton width="70%" /> : t('usersManagement')}
        </ConsoleHeading>
        {state.loading ? (
          <ConsoleUserSearchSkeleton />
        ) : (
          <ConsoleUserSearchForm
            search={state.search}
            onSubmit={onSubmit}
            onFocusInputSearch={() => setHasFocus(true)}
            onBlurInputSearch={() => setHasFocus(false)}
          />
        )}
        <ConsoleUserTable users={state.users.items} {...state.users.paging} />
      </Box>
    </ConsolePage>
  )
}

/**
 * Disabling the button while an export runs keeps a second click from starting another. The
 * primary colours are left out for that time, as they would override the disabled look.
 */
function CsvExportButton({ loading, onClick }: { loading: boolean; onClick: () => unknown }) {
  const { t } = useTranslator('consoleUsers')
  return (
    <Button
      variant="outlined"
      size="small"
      disabled={loading}
      startIcon={loading && <CircularProgress size={14} />}
      onClick={onClick}
      sx={{
        height: 28,
        flexShrink: 0,
        ...(!loading && { color: 'primary.main', borderColor: 'primary.main' }),
      }}
    >
      {t(loading ? 'downloadNow' : 'exportCsv')}
    </Button>
  )
}
