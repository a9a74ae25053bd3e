import { Image } from 'quorel-ui'

interface CoverImageProps {
  src?: string
  alt?: string
  withBorderRadius?: boolean
}

/** A picture that fills its box and is cropped to it. */
export const CoverImage = ({ src, alt, withBorderRadius = false }: CoverImageProps) => (
  <Image
    src={src}
    alt={alt}
    style={{
      width: '100%',
      height: '100%',
      objectFit: 'cover',
      borderRadius: withBorderRadius ? '8px' : 'inherit',
    }}
  />
)
