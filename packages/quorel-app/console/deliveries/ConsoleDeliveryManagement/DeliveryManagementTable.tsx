/*
 * Renders deliveries as a wide table that scrolls both ways under a fixed head, with a tick box in
 * front of each row. One column list drives both head and body, so the two can't drift apart. Tick
 * boxes get their state from the selection context and not from props, which lets the memoised
 * cells stay untouched when something is ticked. Paging props are passed on to the shared infinite
 * rows.
 */
import { styled } from '@mui/material/styles'
import Table from '@mui/material/Table'
import TableContainer from '@mui/material/TableContainer'
import { SerialNumber } from 'quorel-ui'
import { memo, type ReactNode } from 'react'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import { LoadingImage } from '#/components/lists/LoadingImage'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import { HeaderBox, RowBox } from './DeliverySelection'
import type { Delivery } from './deliveries'

/**
 * Has no entry for `unapplied`, which is why the chip below rules that status out first; the check
 * also narrows the type to the keys known here.
 */
const chips = { arranging: chipColors.primary, shipped: chipColors.grey }

const DeliveryStatusChip = ({ status }: Pick<Delivery, 'status'>) =>
  status !== 'unapplied' && <StatusChip namespace="consoleDeliveryManagement" table={chips} value={status} />

/**
 * Each entry holds a translation key, a minimum width in px and a function that draws the cell.
 * The key is also the React key in head and body, so it must be unique. `as const` keeps the
 * labels literal for `t`, while `satisfies` still checks their shape.
 */
const columns = [
  ['itemSerial.serialNumber', 75, (row) => <SerialNumber label={row.itemSerial?.formattedSerialNumber} />],
  ['status', 72, (row) => <DeliveryStatusChip status={row.status} />],
  ['item.title', 142, (row) => row.item?.title],
  ['itemSerial.sku.unitName', 80, (row) => row.itemSerial?.sku?.unitName],
  ['user.email', 140, (row) => row.user?.email],
  ['deliveryInfo.fullName', 90, (row) => row.deliveryInfo?.fullName],
  ['deliveryInfo.phoneNumber', 108, (row) => row.deliveryInfo?.phoneNumber],
  ['deliveryInfo.address.postalCode', 76, (row) => row.deliveryInfo?.address?.postalCode],
  ['deliveryInfo.address.fullAddress', 140, (row) => row.deliveryInfo?.address?.fullAddress],
  ['formattedAppliedAt', 95, (row) => row.formattedAppliedAt],
  ['formattedShippedAt', 95, (row) => row.formattedShippedAt],
] as const satisfies [label: string, minWidth: number, cell: (row: Delivery) => ReactNode][]

// One rule for thousands of plain cells. No value is cut short: an address must be read whole.
const Sheet = styled(Table)(({ theme: { palette, spacing, typography } }) => ({
  borderCollapse: 'separate',
  '& th, & td': {
    ...typography.caption,
    padding: spacing(0, 2),
    whiteSpace: 'nowrap',
    borderBottom: `1px solid ${palette.grey[100]}`,
    '&:not(:last-child)': { borderRight: `1px solid ${palette.grey[100]}` },
  },
  '& th': {
    position: 'sticky',
    top: 0,
    zIndex: 2,
    textAlign: 'left',
    color: palette.text.secondary,
    background: palette.grey[50],
  },
  '& .box': { padding: 0 },
  // Contained, a tick doesn't lay the table out anew.
  '& .MuiCheckbox-root': {
    display: 'flex',
    width: 44,
    height: 44,
    boxSizing: 'border-box',
    contain: 'strict',
  },
  // What stands for rows stays in sight when the table is scrolled sideways.
  '& td[colspan]': {
    padding: spacing(2),
    whiteSpace: 'normal',
    '& > *': { position: 'sticky', left: 8, maxWidth: 'calc(100cqw - 16px)' },
  },
}))

/**
 * `row` is compared by reference, so the cells are drawn anew only when the delivery object is
 * replaced. A text column without a value, be it null or empty, shows a dash.
 */
const Cells = memo(({ row }: { row: Delivery }) => (
  <>
    <td className="box">
      <RowBox row={row} />
    </td>
    {columns.map(([label, , cell]) => (
      <td key={label}>{cell(row) || '-'}</td>
    ))}
  </>
))

/**
 * Takes the rows out and leaves the paging props together, to be spread as they are.
 */
export function DeliveryManagementTable({ rows, ...paging }: Paging & { rows: readonly Delivery[] }) {
  const { t } = useTranslator('consoleDeliveryManagement')
  // One more than the data columns, for the tick box in front. Cells that span the whole table
  // rely on it.
  const colSpan = columns.length + 1
  // The height limit makes this container the scroller, which the sticky head needs in order to
  // stay at its top. The container type lets `100cqw` in `Sheet` measure the visible width and not
  // the table's: at 360px, a spanning message is at most 344px wide.
  return (
    <TableContainer
      sx={{
        maxHeight: 'calc(100dvh - 192px - env(safe-area-inset-top, 0px) - env(safe-area-inset-bottom, 0px))',
        containerType: 'inline-size',
      }}
    >
      <Sheet aria-label={t('deliveryManagement')}>
        <thead>
          <tr>
            <th className="box">
              <HeaderBox label={t('all')} />
            </th>
            {columns.map(([label, minWidth]) => (
              <th key={label} style={{ minWidth }}>
                {t(label)}
              </th>
            ))}
          </tr>
        </thead>
        <InfiniteTableRows
          {...paging}
          nodes={rows.map((row) => <Cells key={row.id} row={row} />)}
          colSpan={colSpan}
          loadingComponent={
            <tr>
              <td colSpan={colSpan} style={{ textAlign: 'center' }}>
                <LoadingImage />
              </td>
            </tr>
          }
        />
      </Sheet>
    </TableContainer>
  )
}
