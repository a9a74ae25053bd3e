import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { RowPicture } from '#/components/media/RowPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { QuantityRow } from './quantities'

const figures = [
  ['purchaseNumber', 'purchased'],
  ['alreadyUsed', 'used'],
  ['remaining', 'remaining'],
] as const

const table = {
  width: 1,
  mb: 5,
  tableLayout: 'fixed',
  borderCollapse: 'collapse',
  typography: 'body2',
  '& th, & td': { py: 2, borderBottom: 1, borderColor: 'grey.100', textAlign: 'center' },
  '& thead th': { typography: 'caption', color: 'text.secondary' },
  '& thead th + th': { width: 60 },
  '& tbody th': { px: 2, typography: 'h6', bgcolor: 'grey.50' },
  '& tr > :first-of-type': { textAlign: 'left' },
}

const product = {
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'start',
  gap: 2,
  '@media (max-width: 359px)': { flexDirection: 'column', alignItems: 'start' },
}

function Frame({ children }: { children: ReactNode }) {
  const { t } = useTranslator('consoleQuantityManagement')
  return (
    <Box component="table" sx={table}>
      <thead>
        <tr>
          <th>{t('skuName')}</th>
          {figures.map(([text]) => (
            <th key={text}>{t(text)}</th>
          ))}
        </tr>
      </thead>
      {children}
    </Box>
  )
}

const Slot = ({ heading, children }: { heading: ReactNode; children: ReactNode }) => (
  <tbody>
    <tr>
      <th colSpan={4} scope="rowgroup">
        {heading}
      </th>
    </tr>
    {children}
  </tbody>
)

export function PickupQuantityTable({ groups }: { groups: { heading: string; rows: QuantityRow[] }[] }) {
  const { t } = useTranslator('consoleQuantityManagement')
  if (!groups.length) return <EmptyMessage>{t('pickupTimeItemEmptyMessage')}</EmptyMessage>
  return (
    <Frame>
      {groups.map(({ heading, rows }) => (
        <Slot key={heading} heading={heading}>
          {rows.map((row) => (
            <tr key={row.key}>
              <td>
                <ButtonBase
                  href={generatePath(routes.ConsoleItemDetail, { itemId: row.itemId })}
                  sx={product}
                >
                  <RowPicture src={row.picture} width={48} height={48} />
                  <Typography
                    variant="subtitle1"
                    component="span"
                    sx={{ overflowWrap: 'anywhere', wordBreak: 'auto-phrase' }}
                  >
                    {row.title}
                    <Typography variant="caption" color="textSecondary" sx={{ display: 'block' }}>
                      {row.unitName}
                    </Typography>
                  </Typography>
                </ButtonBase>
              </td>
              {figures.map(([text, figure]) => (
                <td key={text}>{row[figure]}</td>
              ))}
            </tr>
          ))}
        </Slot>
      ))}
    </Frame>
  )
}

export const PickupQuantityTableSkeleton = () => (
  <Frame>
    {[0, 1].map((slot) => (
      <Slot key={slot} heading={<Skeleton width="40%" />}>
        {[0, 1, 2].map((row) => (
          <tr key={row}>
            <td>
              <Box sx={product}>
                <Skeleton variant="rectangular" width={48} height={48} />
                <Box sx={{ flex: 1 }}>
                  <Skeleton />
                  <Skeleton width="50%" />
                </Box>
              </Box>
            </td>
            {figures.map(([text]) => (
              <td key={text}>
                <Skeleton width={20} sx={{ mx: 'auto' }} />
              </td>
            ))}
          </tr>
        ))}
      </Slot>
    ))}
  </Frame>
)
