import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { type PercentCrop, ReactCrop } from 'react-image-crop'
import 'react-image-crop/dist/ReactCrop.css'
import { useTranslator } from '#/i18n/useTranslator'

type Props = {
  crop: PercentCrop
  onChange: (crop: PercentCrop) => void
  /** Width by height, which the frame keeps; free without it. */
  aspect?: number
  minHeight?: number
  /** A mere line with thirds, without shade and without marks at its handles. */
  plain?: boolean
  label: string
  /** Shown below the frame. */
  caption?: ReactNode
  /** The picture. */
  children: ReactNode
}

const plainLook = {
  '&& .ReactCrop__crop-selection:not(:focus-visible)': { border: 0, outline: '2px solid white' },
  '& .ReactCrop__crop-mask': { display: 'none' },
  '&& .ReactCrop__drag-handle:not(:focus-visible)': { borderColor: 'transparent' },
  '& .ReactCrop__drag-handle': {
    '&.ord-n, &.ord-s': { ml: '-20px' },
    '&.ord-e, &.ord-w': { mt: '-20px' },
  },
}

/** A frame over a picture that is moved as a whole or drawn larger at its corners. */
export function CropFrame({ onChange, label, caption, plain, ...props }: Props) {
  const { t } = useTranslator('frame')
  const handle = t('resizeFrame')
  return (
    <Box
      component={ReactCrop}
      className="ReactCrop--no-animate"
      keepSelection
      ruleOfThirds={plain}
      minWidth={80}
      onChange={(_: unknown, crop: PercentCrop) => onChange(crop)}
      ariaLabels={{
        cropArea: label,
        nwDragHandle: handle,
        nDragHandle: handle,
        neDragHandle: handle,
        eDragHandle: handle,
        seDragHandle: handle,
        sDragHandle: handle,
        swDragHandle: handle,
        wDragHandle: handle,
      }}
      renderSelectionAddon={() => (
        <Box sx={{ position: 'absolute', top: 'calc(100% + 50px)', width: 1, pointerEvents: 'none' }}>
          {caption}
        </Box>
      )}
      sx={[
        {
          maxHeight: 'calc(100dvh - 220px)',
          // The library's stylesheet comes later than ours: equal selectors would lose.
          '&& .ReactCrop__crop-selection': { outline: '2px solid white', outlineOffset: -2 },
          '&& .ReactCrop__drag-handle': {
            width: 40,
            height: 40,
            border: '0 solid white',
            bgcolor: 'transparent',
            transform: 'none',
            '&.ord-nw': { top: -4, left: -4, borderWidth: '4px 0 0 4px' },
            '&.ord-ne': { top: -4, right: -4, borderWidth: '4px 4px 0 0' },
            '&.ord-sw': { bottom: -4, left: -4, borderWidth: '0 0 4px 4px' },
            '&.ord-se': { bottom: -4, right: -4, borderWidth: '0 4px 4px 0' },
          },
          '&& .ReactCrop__crop-selection:focus-visible, && .ReactCrop__drag-handle:focus-visible': {
            outlineColor: 'secondary.main',
            borderColor: 'secondary.main',
          },
        },
        !!plain && plainLook,
      ]}
      {...props}
    />
  )
}
