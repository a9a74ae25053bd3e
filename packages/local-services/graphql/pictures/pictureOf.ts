const kinds: Record<string, string> = { Avatar: 'avatar', Resource: 'card', PostThumbnail: 'photo' }

/** The address of a picture for a field of the given type; the same key gives the same picture. */
export const pictureOf = (typeName: string, key: string) =>
  `/local/pictures/${kinds[typeName] ?? 'banner'}/${encodeURIComponent(key)}.svg`
