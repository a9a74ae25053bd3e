import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber, PointDisplay } from 'quorel-ui'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { useTranslator } from '#/i18n/useTranslator'
import type { PointPack } from './pointPack'
import type { PointPacks } from './usePointPacks'

const rowHeight = 52
const rowSpacing = 2

interface Props extends PointPacks {
  emptyMessage?: string
  onChoose: (pack: PointPack, isCardRegistered: boolean) => void
}

/** The balance over the packs that add to it. */
export function PointPackList({ packs, point, isCardRegistered, emptyMessage, onChoose }: Props) {
  return (
    <>
      <Balance point={point} />
      <InfiniteList
        nodes={packs.items.map((pack) => (
          <PackRow key={pack.id} pack={pack} onClick={() => onChoose(pack, isCardRegistered)} />
        ))}
        componentProps={{ spacing: rowSpacing }}
        {...packs.paging}
        emptyMessage={emptyMessage}
        loadingComponent={
          <Stack spacing={rowSpacing} sx={{ mb: 2 }}>
            {[0, 1, 2, 3, 4, 5].map((row) => (
              <Skeleton key={row} variant="rounded" height={rowHeight} sx={{ borderRadius: 2 }} />
            ))}
          </Stack>
        }
      />
    </>
  )
}

function Balance({ point }: { point: number | null }) {
  const { t } = useTranslator('prepaidPointCharge')
  return (
    <Stack role="status" spacing={1} sx={{ alignItems: 'center', justifyContent: 'center', height: 96 }}>
      {point === null ? (
        <>
          <Skeleton width={80} height={18} />
          <Skeleton variant="rounded" width={120} height={36} />
        </>
      ) : (
        <>
          <Typography variant="caption" color="textSecondary">
            {t('pointBalance')}
          </Typography>
          <PointDisplay size="large" point={point} />
        </>
      )}
    </Stack>
  )
}

const PackRow = ({ pack, onClick }: { pack: PointPack; onClick: () => void }) => (
  <ButtonBase
    onClick={onClick}
    sx={{
      width: 1,
      minHeight: rowHeight,
      gap: 3,
      px: 4,
      border: 1,
      borderColor: 'grey.100',
      borderRadius: 2,
      bgcolor: 'background.paper',
      color: 'text.primary',
      textAlign: 'left',
    }}
  >
    <PointDisplay point={pack.points ?? 0} custom={{ iconSize: 'medium', variant: 'h4', spacing: 2 }} />
    <Typography variant="caption" color="textSecondary" sx={{ flex: 1 }}>
      {pack.description}
    </Typography>
    <EmphasizedNumber variant="h5" color="primary">
      ¥{pack.price}
    </EmphasizedNumber>
  </ButtonBase>
)
