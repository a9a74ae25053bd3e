import { Image } from './Image.tsx'

export function GachaTicketThumbnail({ src }: { src?: string | null }) {
  return src ? (
    <Image
      src={src}
      alt=""
      style={{ display: 'block', width: '100%', height: '100%', objectFit: 'contain' }}
    />
  ) : null
}
