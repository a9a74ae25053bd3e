import Stack from '@mui/material/Stack'
import { styled } from '@mui/material/styles'
import Table from '@mui/material/Table'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import Typography from '@mui/material/Typography'
import { Icons, SerialNumber } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { SerialItemOwnersFragment } from '#/api/fragments/owned-items.generated'
import { InfiniteTableRows, TableRowsSkeleton } from '#/components/lists/InfiniteTableRows'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import type { ItemOf } from '#/shell/data/connection'
import { type LinkedUser, UserLink } from './UserLink'

type Serial = ItemOf<NonNullable<SerialItemOwnersFragment['edges']>[number]['node']>

export interface OwnerRow extends Pick<Serial, 'formattedSerialNumber' | 'formattedObtainedDate' | 'isNft'> {
  sku: Pick<NonNullable<Serial['sku']>, 'unitName'> | null | undefined
  user: LinkedUser | null | undefined
  /** A copy of the holder whose page it is. */
  isOwn?: boolean
}

/** The look of the tables on an item's information page. */
export const InformationTable = styled(Table)(({ theme }) => ({
  tableLayout: 'fixed',
  '& th, & td': { padding: theme.spacing(2), borderColor: theme.palette.grey[100] },
  '& th': { ...theme.typography.subtitle2, color: theme.palette.text.hint, whiteSpace: 'pre-line' },
  '& td': theme.typography.body2,
}))

export interface SerialOwnerTableProps extends Paging {
  /** A null is drawn blank. */
  rows: readonly (OwnerRow | null)[]
  showSku?: boolean
  /** Where an owner's name leads; the profile unless given. */
  ownerPath?: (userId: string) => string
  /** At the right of the heading. */
  action?: ReactNode
}

export function SerialOwnerTable({ rows, showSku, ownerPath, action, ...paging }: SerialOwnerTableProps) {
  const { t } = useTranslator('itemInformation')
  const colSpan = showSku ? 4 : 3
  return (
    <section>
      <Stack direction="row" sx={{ gap: 3, alignItems: 'center', justifyContent: 'space-between', mb: 2 }}>
        <Typography variant="h5" component="h2">
          {t('ownerList')}
        </Typography>
        {action}
      </Stack>
      <InformationTable aria-label="serial-number-table">
        <TableHead>
          <TableRow>
            <TableCell width={84}>{t('serialNumber')}</TableCell>
            {showSku && <TableCell width="16%">{t('sku')}</TableCell>}
            <TableCell width={92}>{t('acquisitionDate')}</TableCell>
            <TableCell>{t('owner')}</TableCell>
          </TableRow>
        </TableHead>
        <InfiniteTableRows
          nodes={rows.map((row, place) =>
            row ? (
              <OwnerCells key={place} row={row} showSku={showSku} ownerPath={ownerPath} />
            ) : (
              <TableCell key={place} colSpan={colSpan} style={{ padding: 0, border: 0 }} />
            ),
          )}
          colSpan={colSpan}
          loadingComponent={<TableRowsSkeleton colSpan={colSpan} />}
          {...paging}
        />
      </InformationTable>
    </section>
  )
}

const divider = {
  position: 'relative',
  '&::before': {
    content: '""',
    position: 'absolute',
    inset: '12px auto 12px 0',
    width: '1px',
    bgcolor: 'grey.200',
  },
} as const

function OwnerCells({
  row,
  showSku,
  ownerPath,
}: { row: OwnerRow } & Pick<SerialOwnerTableProps, 'showSku' | 'ownerPath'>) {
  const { user } = row
  const first = { height: 44, bgcolor: row.isOwn ? 'grey.50' : undefined }
  const further = { ...first, ...divider }
  return (
    <>
      <TableCell sx={first}>
        <SerialWithNftMark serial={row} />
      </TableCell>
      {showSku && <TableCell sx={{ ...further, overflowWrap: 'anywhere' }}>{row.sku?.unitName}</TableCell>}
      <TableCell sx={further}>{user && row.formattedObtainedDate}</TableCell>
      <TableCell sx={further}>{user && <UserLink user={user} href={ownerPath?.(user.id ?? '')} />}</TableCell>
    </>
  )
}

export const SerialWithNftMark = ({
  serial,
}: {
  serial: Pick<OwnerRow, 'formattedSerialNumber' | 'isNft'>
}) => (
  <Stack direction="row" sx={{ gap: 1, alignItems: 'center' }}>
    <SerialNumber label={serial.formattedSerialNumber} />
    {serial.isNft && <Icons.Nft filledColor titleAccess="NFT" fontSize="small" />}
  </Stack>
)
