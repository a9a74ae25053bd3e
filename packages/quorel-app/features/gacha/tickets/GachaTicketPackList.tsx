import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import { PointDisplay } from 'quorel-ui'
import { formatAmount } from '#/shell/data/amounts'
import { GachaTicketCountBadge } from '../countBadges'
import type { TicketPack } from './useTicketPurchase'

export const packHeight = 52

interface Props {
  packs?: readonly (TicketPack | null)[] | null
  /** The ticket's picture. */
  src?: string | null
  onChoose: (pack: TicketPack) => void
}

export const GachaTicketPackList = ({ packs, src, onChoose }: Props) => (
  <Stack spacing={2}>
    {packs?.map(
      (pack) =>
        pack && (
          <ButtonBase
            key={`${pack.count} ${pack.prepaidPoints}`}
            onClick={() => onChoose(pack)}
            sx={{
              justifyContent: 'space-between',
              height: packHeight,
              px: 4,
              borderRadius: 2,
              border: 1,
              borderColor: 'grey.100',
              bgcolor: 'background.paper',
              color: 'text.primary',
            }}
          >
            <GachaTicketCountBadge
              ticket={pack.displayCount ?? 0}
              src={src}
              sx={{ bgcolor: 'transparent', '& .MuiTypography-root': { fontSize: 18, textAlign: 'left' } }}
            />
            <PointDisplay point={formatAmount(pack.prepaidPoints)} />
          </ButtonBase>
        ),
    )}
  </Stack>
)
