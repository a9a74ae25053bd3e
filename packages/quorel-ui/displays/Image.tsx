import type { ImgHTMLAttributes } from 'react'

export function Image({ alt, ...props }: ImgHTMLAttributes<HTMLImageElement>) {
  return <img alt={alt} {...props} />
}
