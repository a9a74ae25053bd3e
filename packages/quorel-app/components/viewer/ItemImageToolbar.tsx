import Stack from '@mui/material/Stack'
import { IconButton } from 'quorel-ui'
import { chipColors } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

interface ItemImageToolbarProps {
  onOpenFullScreen?: () => void
  onOpenMultipleImage?: () => void
  numberImage?: number
}

const small = { size: 'small', bgcolor: 'grey.50', color: 'grey.700' } as const

/** Above a card: to its face on the whole screen, and to its further pictures. */
export function ItemImageToolbar({
  onOpenFullScreen,
  onOpenMultipleImage,
  numberImage = 0,
}: ItemImageToolbarProps) {
  const { t } = useTranslator('player')
  return (
    <Stack
      direction="row"
      spacing={2}
      sx={{ width: 1, justifyContent: 'flex-end', '&& svg': { fontSize: 16 } }}
    >
      <IconButton.Zoom {...small} aria-label={t('enlarge')} onClick={onOpenFullScreen} />
      {numberImage > 0 && (
        <IconButton.Image
          {...small}
          aria-label={t('showImages', { number: numberImage })}
          onClick={onOpenMultipleImage}
          badge={{
            badgeContent: numberImage,
            anchorOrigin: { vertical: 'bottom', horizontal: 'right' },
            sx: {
              '& .MuiBadge-badge': {
                right: -4,
                bottom: -4,
                minWidth: 16,
                height: 16,
                px: 1,
                fontSize: 10,
                ...chipColors.grey,
              },
            },
          }}
        />
      )}
    </Stack>
  )
}
