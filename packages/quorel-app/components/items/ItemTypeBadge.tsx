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

const sizes = { xSmall: { disc: 16, icon: 12 }, small: { disc: 24, icon: 16 } }

interface ItemTypeBadgeProps {
  type?: ItemType | null
  size?: keyof typeof sizes
}

export function ItemTypeBadge({ type, size = 'xSmall' }: ItemTypeBadgeProps) {
  const { t } = useTranslator()
  const { Icon, text } = itemTypes[type ?? 'image'] ?? itemTypes.image
  const { disc, icon } = sizes[size]
  return (
    <Box component="span" role="img" aria-label={t(text)} sx={{ ...badgeDisc, width: disc, height: disc }}>
      <Icon sx={{ fontSize: icon }} />
    </Box>
  )
}
