import Skeleton from '@mui/material/Skeleton'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'

/** The picture of an event or a collection above its page, as high as its proportions ask. */
export const DetailCover = ({ src, loading }: { src?: string | null; loading?: boolean }) => (
  <HeaderImageSection imageUri={src} expectedRatio={212 / 375} sx={{ bgcolor: 'grey.100' }}>
    {loading && <Skeleton variant="rectangular" height="100%" />}
  </HeaderImageSection>
)
