interface Post {
  resourceType?: string | null
  status?: string | null
}

/** What a card of this height leaves for its post's text, in pixels. */
export const postTextMaxHeight = (height: number, { resourceType, status }: Post) =>
  height - (resourceType === 'text' ? 0 : 160) - (status === 'scheduled' ? 32 : 0) - 60 - 56

export const postTextLineCount = ({ resourceType, status }: Post) =>
  (resourceType === 'text' ? 8 : 3) - (status === 'scheduled' ? 1 : 0)
