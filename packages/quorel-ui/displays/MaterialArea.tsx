import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import type { MouseEventHandler } from 'react'
import { Close, Pencil } from '../iconButtons/iconButtons.ts'
import { Audio, Magazine, Video } from '../icons/icons.ts'
import { closeLabel } from '../theme/closeLabel.ts'
import { Image } from './Image.tsx'

interface MaterialAreaProps {
  type: 'image' | 'pdf' | 'audio' | 'video' | 'csv'
  resource?: { imageUrl?: string | null; resourceName?: string | null } | null
  sx?: SxProps<Theme>
  onClose?: MouseEventHandler<HTMLElement>
  /** In place of `onClose`, for what can be exchanged but not removed. */
  onReplace?: { label: string; run: () => unknown }
  disabled?: boolean
}

const icons = { pdf: Magazine, audio: Audio, video: Video, csv: undefined }

export function MaterialArea({ type, resource, sx, onClose, onReplace, disabled }: MaterialAreaProps) {
  const Icon = type === 'image' ? undefined : icons[type]
  const CornerButton = onReplace ? Pencil : Close

  return (
    <Box
      data-picture
      sx={{
        position: 'relative',
        width: type === 'image' ? 'fit-content' : '100%',
        mx: 'auto',
        overflow: 'hidden',
        borderRadius: 1,
        bgcolor: 'grey.100',
        opacity: disabled ? 0.6 : 1,
      }}
    >
      {type === 'image' ? (
        <Box sx={sx}>
          <Image
            src={resource?.imageUrl ?? undefined}
            alt="item_image"
            style={{ display: 'block', width: '100%', height: '100%', objectFit: 'contain' }}
          />
        </Box>
      ) : (
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center', px: 5, py: 3 }}>
          {Icon && <Icon fontSize="small" sx={{ color: 'grey.700' }} />}
          <Typography
            sx={{
              display: '-webkit-box',
              WebkitBoxOrient: 'vertical',
              WebkitLineClamp: 2,
              overflow: 'hidden',
              overflowWrap: 'anywhere',
              pr: '16px',
            }}
          >
            {resource?.resourceName}
          </Typography>
        </Stack>
      )}
      {(onReplace || onClose) && (
        <CornerButton
          size="small"
          aria-label={onReplace?.label ?? closeLabel()}
          bgcolor={type === 'image' ? 'grey.50' : undefined}
          disabled={disabled}
          onClick={onReplace?.run ?? onClose}
          sx={{ position: 'absolute', top: 6, right: 6 }}
        />
      )}
    </Box>
  )
}
