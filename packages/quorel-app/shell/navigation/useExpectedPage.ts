import { useEffect } from 'react'
import { appHistory } from './history'

// The list's own pictures go first.
const delay = 500

/** For a list from which nearly every visit opens an entry: the code of that page is fetched while the user looks. */
export function useExpectedPage(path: string | undefined) {
  useEffect(() => {
    if (!path) return
    const timer = setTimeout(() => appHistory.expect(path), delay)
    return () => clearTimeout(timer)
  }, [path])
}
