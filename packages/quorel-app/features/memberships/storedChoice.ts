import { useEffect, useState } from 'react'
import { getStoredJson, removeStoredItem, setStoredItem } from '#/shell/device/preferences'
import type { CourseChoice } from './courses'

const key = 'artistMembershipPurchaseInput'

export const storeChoice = (choice: CourseChoice) => setStoredItem(key, choice)
export const removeStoredChoice = () => removeStoredItem(key)

/** The choice as it was stored when the page opened; undefined until it has been read. */
export function useStoredChoice() {
  const [stored, setStored] = useState<Partial<CourseChoice>>()
  useEffect(() => {
    void getStoredJson<CourseChoice>(key)
      .catch(() => undefined)
      .then((choice) => setStored(choice ?? {}))
  }, [])
  return stored
}
