/** The one tab of a collection without labels. */
export const unlabelledCollectionLabels = [null]
