import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import type { UserItemSerialDetailFragment } from '#/api/fragments/owned-items.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { NftTokenIdCopy } from '../NftTokenIdCopy'
import { type NftState, nftState } from '../nftState'

export function NftSerialRow({ itemId, serial }: { itemId: string; serial: UserItemSerialDetailFragment }) {
  const state = nftState(serial)
  const disabled = state === 'unregistered'
  return (
    <Box
      component="li"
      sx={{ position: 'relative', display: 'block', borderBottom: 1, borderColor: 'divider' }}
    >
      <ButtonBase
        disabled={disabled}
        href={generatePath(routes.OwnedItemNftItemDetail, { itemId, serialId: serial.serialId ?? serial.id })}
        sx={{ display: 'flex', justifyContent: 'space-between', height: 72, px: 5 }}
      >
        <Typography
          variant="h5"
          component="span"
          color={disabled ? 'textDisabled' : undefined}
          sx={{ pb: 6 }}
        >
          {serial.formattedSerialNumber}
        </Typography>
        <NftIssueStatusChip state={serial.isNft && !disabled ? 'completed' : state} />
      </ButtonBase>
      {/* Over the link and not inside it, so that a press copies without opening the serial. */}
      <Box
        sx={{
          position: 'absolute',
          left: 20,
          bottom: 8,
          color: disabled ? 'text.disabled' : 'text.secondary',
        }}
      >
        <NftTokenIdCopy tokenId={serial.tokenId} variant="subtitle2" withTitle />
      </Box>
    </Box>
  )
}

const notIssued = { text: 'notIssuedNft', ...chipColors.light } as const

const chips = {
  unregistered: { text: 'issuing', ...chipColors.secondary },
  ready: notIssued,
  processing: notIssued,
  failed: notIssued,
  completed: { text: 'issuedNft', ...chipColors.secondary },
} as const satisfies Record<NftState, object>

function NftIssueStatusChip({ state }: { state: NftState }) {
  const { t } = useTranslator('nftItems')
  const { text, ...colors } = chips[state]
  return <Label sx={{ typography: 'subtitle2', minWidth: 84, height: 24, ...colors }}>{t(text)}</Label>
}
