import Skeleton from '@mui/material/Skeleton'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'

interface DetailCoverProps {
  src?: string | null
  /** Height over width, as its form asks for. */
  expectedRatio: number
  loading?: boolean
}

/** The picture of an event or a collection above its page, as high as its proportions ask. */
export const DetailCover = ({ src, expectedRatio, loading }: DetailCoverProps) => (
  <HeaderImageSection imageUri={src} expectedRatio={expectedRatio} sx={{ bgcolor: 'grey.100' }}>
    {loading && <Skeleton variant="rectangular" height="100%" />}
  </HeaderImageSection>
)
