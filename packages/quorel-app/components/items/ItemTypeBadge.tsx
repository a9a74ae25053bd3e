import Box from '@mui/material/Box'
import type { ItemType } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'
import { itemTypes } from './itemTypes'

export const badgeDisc = {
  display: 'inline-flex',
  alignItems: 'center',
  justifyContent: 'center',
  flexShrink: 0,
  borderRadius: 3,
  bgcolor: 'grey.100',
  '& svg': { color: 'grey.700' },
}

const discs = { xSmall: 16, small: 24 }

interface ItemTypeBadgeProps {
  type?: ItemType | null
  size?: keyof typeof discs
}

export function ItemTypeBadge({ type, size = 'xSmall' }: ItemTypeBadgeProps) {
  const { t } = useTranslator()
  const { Icon, text } = itemTypes[type ?? 'image'] ?? itemTypes.image
  const disc = discs[size]
  return (
    <Box component="span" role="img" aria-label={t(text)} sx={{ ...badgeDisc, width: disc, height: disc }}>
      <Icon fontSize={size} />
    </Box>
  )
}
