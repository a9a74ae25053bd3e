import { styled } from '@mui/material/styles'

const Picture = styled('img')({
  display: 'block',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  borderRadius: 'inherit',
})

/** Fills the box around it, whose size must not depend on the picture. */
export const CoverPicture = ({ src, alt = '' }: { src?: string | null; alt?: string | null }) =>
  src ? <Picture src={src} alt={alt ?? ''} loading="lazy" decoding="async" /> : null
