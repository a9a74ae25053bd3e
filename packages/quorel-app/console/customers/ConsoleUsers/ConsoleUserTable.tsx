/*
 * Lists customers in a table with name, purchase count and last purchase, each name linking to the
 * customer's detail page. While no rows are there yet, the head shows skeletons; once it is
 * certain that none will come, a message takes the table's place. Paging is handed on to the
 * shared infinite rows, while the styled table lays out every row as its own grid. Head, customer
 * rows and skeleton rows must therefore agree on the number and order of cells.
 */
import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { styled } from '@mui/material/styles'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import Typography from '@mui/material/Typography'
import { Icons, TextLink } from 'quorel-ui'
import { memo } from 'react'
import type { ArtistCustomerDetailFragment } from '#/api/fragments/business.generated'
import { InformationTable } from '#/components/items/SerialOwnerTable'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import { paintedAhead } from '#/components/lists/paintedAhead'
import type { Paging } from '#/components/lists/useNextPage'
import { RowAvatar } from '#/console/shared/RowAvatar'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { customerName } from '../customerName'

/**
 * `text` is a translation key and doubles as React key. The order must match the three grid tracks
 * in `Sheet` and the cells in `CustomerCells` and `SkeletonRow`.
 */
const columns = [
  { text: 'name', align: 'left' },
  { text: 'purchasesNumber', align: 'center' },
  { text: 'lastPurchase', align: 'left' },
] as const

/**
 * Height in px including the border. `Sheet` applies it only to rows that hold a link, so the head
 * and the skeleton rows keep their natural height.
 */
const rowHeight = 57
const rowsPerBody = 50

// As a table, a further page would lay all rows out anew.
const Sheet = styled(InformationTable)(({ theme }) => ({
  '&, & thead, & tbody': { display: 'block' },
  '& tr': {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr) 80px 100px',
    '@media (max-width: 359px)': {
      gridTemplateColumns: 'minmax(0, 1fr) 44px 84px',
      // The English word is wider than the numbers below it.
      '& th:nth-of-type(2)': { paddingInline: 0, marginInline: '-10px -4px' },
    },
    alignItems: 'center',
    borderBottom: `1px solid ${theme.palette.grey[100]}`,
  },
  '& tbody': paintedAhead,
  '& tr:has(a)': { boxSizing: 'border-box', height: rowHeight },
  '& th, & td': { border: 0 },
  '& td[colspan]': { gridColumn: '1 / -1' },
}))

/**
 * Used by both the real and the skeleton row, so that avatar and text sit in the same place in
 * each.
 */
const person = { display: 'flex', alignItems: 'center', gap: 2, minHeight: 40 }

export function ConsoleUserTable({
  users,
  ...paging
}: Paging & { users: readonly ArtistCustomerDetailFragment[] }) {
  const { t } = useTranslator('consoleUsers')
  // An empty list is not final while a load runs, a further page exists or an error is set. In the
  // last case the table has to stay, since the error reaches the reader through the rows component
  // and not through the empty message.
  const isAwaited = !users.length && (paging.loading || paging.hasNextPage || !!paging.error)
  if (!users.length && !isAwaited) return <EmptyMessage>{t('usersEmpty')}</EmptyMessage>
  // Each node holds cells without a row around them, whereas the loading component brings whole
  // rows of its own.
  return (
    <Sheet aria-label="serial-number-table" aria-busy={isAwaited}>
      <TableHead>
        <TableRow>
          {columns.map(({ text, ...cell }) => (
            <TableCell key={text} {...cell}>
              {isAwaited ? <Skeleton width={56} /> : t(text)}
            </TableCell>
          ))}
        </TableRow>
      </TableHead>
      <InfiniteTableRows
        nodes={users.map((customer) => <CustomerCells key={customer.id} customer={customer} />)}
        {...paging}
        rowsPerBody={rowsPerBody}
        colSpan={columns.length}
        loadingComponent={[1, 2, 3].map((row) => <SkeletonRow key={row} />)}
      />
    </Sheet>
  )
}

// A further page must not draw all former rows anew.
const CustomerCells = memo(({ customer }: { customer: ArtistCustomerDetailFragment }) => {
  // `memo` compares `customer` by reference, so a row is spared only while its object stays the
  // same. Changes inside the same object would not show.
  const { user, userId, patron } = customer
  return (
    <>
      <TableCell>
        <TextLink href={generatePath(routes.ConsoleUserDetail, { userId: userId ?? '' })} sx={person}>
          <RowAvatar src={user?.avatar?.smallUri} />
          <Box sx={{ minWidth: 0 }}>
            <Stack direction="row" sx={{ alignItems: 'center', gap: 1 }}>
              <Typography variant="subtitle1" component="span" color="textPrimary" noWrap>
                {customerName(user)}
              </Typography>
              {patron && <Icons.Group sx={{ fontSize: 16, color: 'secondary.main' }} />}
            </Stack>
            <Typography variant="caption" component="div" color="textSecondary" noWrap>
              {user?.formattedPhoneNumber}
            </Typography>
          </Box>
        </TextLink>
      </TableCell>
      <TableCell align="center">{customer.formattedPurchaseCount}</TableCell>
      <TableCell>{customer.formattedLastPurchasedAt}</TableCell>
    </>
  )
})

/**
 * Mirrors the cells of a customer row in number and order; a missing cell would shift the rest to
 * the wrong grid track.
 */
const SkeletonRow = () => (
  <TableRow>
    <TableCell>
      <Box sx={person}>
        <Skeleton variant="circular" width={28} height={28} />
        <div>
          <Skeleton width={72} />
          <Skeleton width={96} />
        </div>
      </Box>
    </TableCell>
    <TableCell>
      <Skeleton width={24} sx={{ mx: 'auto' }} />
    </TableCell>
    <TableCell>
      <Skeleton width={72} />
    </TableCell>
  </TableRow>
)
