/** A rarity's icon or an avatar, as high as the small text beside it. */
export const TinyPicture = ({ src }: { src?: string | null }) =>
  src ? <img src={src} alt="" width={12} height={12} style={{ flexShrink: 0 }} /> : null
