import type { AuthUser } from './user'

/** The session on screen, for code outside React. */
export const shownSession: {
  user: AuthUser | null
  /** Signs out a user whom the identity service no longer lets in, and tells them. */
  end?: (reason: unknown) => Promise<void>
  /** That is under way: what fails now fails for it. */
  isEnding?: boolean
} = { user: null }
