import { styled } from '@mui/material/styles'

const Picture = styled('img')({
  display: 'block',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  borderRadius: 'inherit',
})

interface CoverPictureProps {
  src?: string | null
  alt?: string | null
  /** It is what the first screen is about: fetched before all others. */
  first?: boolean
}

/** Fills the box around it, whose size must not depend on the picture. */
export const CoverPicture = ({ src, alt = '', first }: CoverPictureProps) =>
  src ? (
    <Picture
      src={src}
      alt={alt ?? ''}
      loading={first ? 'eager' : 'lazy'}
      fetchPriority={first ? 'high' : 'auto'}
      decoding="async"
    />
  ) : null
