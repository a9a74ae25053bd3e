import { useEffect, useEffectEvent } from 'react'
import { getPlace, tell } from './history'
import type { Cover } from './place'

const covers: Cover[] = []
const listeners = new Set<() => void>()

export const hasCover = () => covers.length > 0

/** Whether the tab began with this page. */
export const isFirstOfTab = () => !!getPlace().entry.isFirst

/** Calls back when a step back has closed a cover: for what lies over it. */
export function subscribeToUncovering(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** For a whole page over the present one: while it is open, a step back closes it. */
export function useCover(isOpen: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (!isOpen) return
    const cover: Cover = {
      close() {
        close()
        for (const tellOf of listeners) tellOf()
      },
    }
    const tellCovers = () => tell({ type: 'covered', covers: [...covers] })
    covers.push(cover)
    tellCovers()
    return () => {
      covers.splice(covers.indexOf(cover), 1)
      tellCovers()
    }
  }, [isOpen])
}
