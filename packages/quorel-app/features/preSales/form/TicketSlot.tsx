import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { TicketName } from '../TicketName'
import { type Chosen, priceOf } from '../tickets'
import { useFormTexts } from './useApplicationForm'

export const ticketCard = { borderRadius: 2, border: 1, borderColor: 'divider' }

const row = { display: 'flex', justifyContent: 'space-between', gap: 3, p: 4 }

interface TicketSlotProps {
  chosen?: Chosen
  onOpen: () => void
  onClear: () => void
}

/** An empty slot opens the picker; a filled one can only be cleared. */
export function TicketSlot({ chosen, onOpen, onClear }: TicketSlotProps) {
  const { t } = useFormTexts()
  const { t: frame } = useTranslator('frame')
  return (
    <Card elevation={0} sx={ticketCard}>
      {chosen ? (
        <Stack direction="row" sx={{ ...row, alignItems: 'flex-start' }}>
          <Stack sx={{ gap: 1, minWidth: 0 }}>
            <TicketName {...chosen} />
            <Typography variant="body2">
              ¥{priceOf(chosen).formattedPrice}/{chosen.count}
              {t('sheet')}
            </Typography>
          </Stack>
          <IconButton.Close size="small" aria-label={frame('delete')} onClick={onClear} sx={{ m: -2 }} />
        </Stack>
      ) : (
        <CardActionArea onClick={onOpen} sx={{ ...row, color: 'primary.main' }}>
          <Typography variant="subtitle1" component="span" color="inherit">
            {t('selectTicket')}
          </Typography>
          <Icons.Next fontSize="small" sx={{ color: 'inherit' }} />
        </CardActionArea>
      )}
    </Card>
  )
}
