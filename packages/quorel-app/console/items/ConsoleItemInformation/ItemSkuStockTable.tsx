import TableBody from '@mui/material/TableBody'
import TableCell from '@mui/material/TableCell'
import TableHead from '@mui/material/TableHead'
import TableRow from '@mui/material/TableRow'
import Typography from '@mui/material/Typography'
import { ItemImageArea } from 'quorel-ui'
import type { ItemDescriptionFragment } from '#/api/fragments/items.generated'
import { InformationTable } from '#/components/items/SerialOwnerTable'
import { useTranslator } from '#/i18n/useTranslator'

interface ItemSkuStockTableProps {
  skuSettings: NonNullable<ItemDescriptionFragment['skuSettings']>
  defaultThumbnailUri?: string | null
}

export function ItemSkuStockTable({ skuSettings, defaultThumbnailUri }: ItemSkuStockTableProps) {
  const { t } = useTranslator('consoleItemInformation')
  const units = skuSettings.units ?? []
  return (
    <section>
      <Typography variant="h5" component="h2" sx={{ mb: 2 }}>
        {t('skuLabel', { length: units.length ? `（${units.length}）` : '' })}
      </Typography>
      <InformationTable>
        <TableHead>
          <TableRow>
            <TableCell>{t('skuName')}</TableCell>
            <TableCell width={100} sx={{ boxSizing: 'content-box' }}>
              {t('inventory')}
            </TableCell>
            <TableCell width={80} sx={{ boxSizing: 'content-box' }}>
              {t('thumbnailImage')}
            </TableCell>
          </TableRow>
        </TableHead>
        <TableBody>
          {units.map(({ id, unitName, remainingNumber, stock, thumbnail }) => (
            <TableRow key={id}>
              <TableCell sx={{ overflowWrap: 'anywhere' }}>{unitName}</TableCell>
              <TableCell>{stock ? `${remainingNumber}/${stock}` : '∞/∞'}</TableCell>
              <TableCell sx={{ '& > *': { verticalAlign: 'middle' } }}>
                <ItemImageArea size="x-small" src={thumbnail?.mediumUri || defaultThumbnailUri} />
              </TableCell>
            </TableRow>
          ))}
        </TableBody>
      </InformationTable>
    </section>
  )
}
