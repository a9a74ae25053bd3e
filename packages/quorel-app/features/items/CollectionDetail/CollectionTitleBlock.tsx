import Typography from '@mui/material/Typography'
import type { CollectionHeading } from './useCollectionDetail'

type CollectionTitleBlockProps = Pick<CollectionHeading, 'artist' | 'title' | 'description'>

export const CollectionTitleBlock = ({ artist, title, description }: CollectionTitleBlockProps) => (
  <div>
    <Typography variant="caption" component="p" sx={{ color: 'text.hint' }}>
      {artist?.displayName}
    </Typography>
    <Typography variant="h3" component="h1">
      {title}
    </Typography>
    <Typography variant="body2" sx={{ mt: description ? 2 : 0 }}>
      {description}
    </Typography>
  </div>
)
