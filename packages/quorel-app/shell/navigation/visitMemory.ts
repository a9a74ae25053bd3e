/** What the pages of this run were left with, by the entry of the history. */
export const remembered = new Map<string, unknown>()

/** What a user has entered is nobody else's. */
export const forgetVisits = () => remembered.clear()
