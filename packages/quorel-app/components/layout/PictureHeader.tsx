import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'
import { PageHeader, type PageHeaderProps } from './PageHeader'

export interface PictureHeaderProps extends Pick<PageHeaderProps, 'type' | 'defaultBackPage' | 'right'> {
  imageUri?: string | null
  /** Height over width, as its form asks for. */
  expectedRatio?: number
  loading?: boolean
}

// The bar can't be seen, so what scrolls under it takes the taps between its buttons.
export const buttonsAlone = {
  pointerEvents: 'none',
  '&& .MuiIconButton-root': { width: 44, height: 44, pointerEvents: 'auto', bgcolor: 'grey.100' },
}

/** A page's picture up to the edge of the screen, under the way back and its other buttons. */
export const PictureHeader = ({
  imageUri,
  expectedRatio = 212 / 375,
  loading,
  right,
  ...header
}: PictureHeaderProps) => (
  <>
    <PageHeader
      {...header}
      back
      bgcolor="transparent"
      right={
        <Stack direction="row" spacing={2} sx={{ mr: -2 }}>
          {right}
        </Stack>
      }
      sx={buttonsAlone}
    />
    <HeaderImageSection imageUri={imageUri} expectedRatio={expectedRatio} sx={{ bgcolor: 'grey.50' }}>
      {loading && !imageUri && <Skeleton variant="rectangular" height="100%" />}
    </HeaderImageSection>
  </>
)
