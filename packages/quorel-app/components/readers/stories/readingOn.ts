let storyId: string | undefined

/** The page of the story that a reader leads to opens with its reader: the user is in the middle of a series. */
export const readingOn = {
  start(itemId: string) {
    storyId = itemId
  },
  leadsTo: (itemId?: string) => !!itemId && itemId === storyId,
  end() {
    storyId = undefined
  },
}
