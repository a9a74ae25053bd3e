import Box from '@mui/material/Box'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { PageHeader } from '#/components/layout/PageHeader'
import { LoadingImage } from '#/components/lists/LoadingImage'
import { useTranslator } from '#/i18n/useTranslator'

export const darkBackground = '#222'

/** Over the page's own header and bars, under its sheets and dialogs. */
export const readerLayer = { position: 'fixed', inset: 0, zIndex: 20, userSelect: 'none' } as const

export const readerColumn = { width: 1, maxWidth: 600, mx: 'auto' } as const

/** What has faded out takes no touches. */
export const fading = (visible: boolean) =>
  ({
    opacity: visible ? 1 : 0,
    visibility: visible ? 'visible' : 'hidden',
    pointerEvents: visible ? 'auto' : 'none',
    transition: 'opacity 0.4s, visibility 0.4s',
  }) as const

interface Props {
  title?: string | null
  /** Nothing but the page, on black. */
  isBare?: boolean
  onClose: () => void
  onClickShare?: () => void
  children: ReactNode
}

export function ReaderFrame({ title, isBare, onClose, onClickShare, children }: Props) {
  const { t } = useTranslator('frame')
  return (
    <Box
      component="section"
      aria-label={title ?? undefined}
      sx={{
        ...readerLayer,
        bgcolor: isBare ? darkBackground : 'background.default',
        transition: 'background-color 0.4s',
      }}
    >
      <PageHeader
        title={title}
        left={
          <IconButton.Close aria-label={t('close')} color="grey.900" onClick={onClose} sx={{ ml: '-8px' }} />
        }
        right={onClickShare && <IconButton.Share aria-label={t('share')} onClick={() => onClickShare()} />}
        sx={fading(!isBare)}
      />
      {children}
    </Box>
  )
}

/** A reader without pages yet, which can be closed all the same. */
export const WaitingReader = ({
  children = <LoadingImage />,
  ...frame
}: Omit<Props, 'children'> & Partial<Props>) => (
  <ReaderFrame {...frame}>
    <Box sx={{ display: 'grid', placeItems: 'center', height: 1, px: 5, textAlign: 'center' }}>
      {children}
    </Box>
  </ReaderFrame>
)
