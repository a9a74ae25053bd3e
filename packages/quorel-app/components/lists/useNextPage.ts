import {
  isValidElement,
  type ReactNode,
  startTransition,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { useMissing, useOpensFurtherDown } from '#/components/layout/pieces'
import { isLineMetered } from '#/shell/device/line'
import { atNextChance, growingPause } from '#/shell/device/onReconnect'
import { isAtRest, whenAtRest } from '#/shell/device/stillness'
import { appHistory } from '#/shell/navigation/history'

/** The state of a list, as `usePagedList` and `useHostedSearch` give it under `paging`. */
export interface Paging {
  loading?: boolean
  /** Why the list could not be fetched. */
  error?: unknown
  hasNextPage?: boolean
  /** Resolves to `true` when it has brought rows. A list that can brings as many as are wanted at once. */
  onFetchMore?: (wanted?: number) => Promise<unknown>
  /**
   * The keys of rows of which `onSeen` is told once the list has been seen as far as the row before, or is lower than
   * the window until there: what is reported of a page doesn't depend on how early it was fetched.
   */
  unseen?: { has: (key: string) => boolean }
  onSeen?: (key: string) => void
}

interface NextPageOptions extends Pick<Paging, 'hasNextPage' | 'onFetchMore'> {
  nodes?: readonly ReactNode[]
  /** The list goes on upward, in the page or in a box of its own. */
  inverted?: boolean | 'inBox'
  /** How far a search has come that draws no rows. */
  searched?: number
  /** The first page begins with so many rows, or as many as fill the window. Without it, it is drawn at once. */
  firstRows?: number
  /**
   * So many join in one frame, and twice as many while nobody moves the page. Small ones come together: most of its
   * cost doesn't depend on their number.
   */
  rowsAtOnce?: number
}

/** So many of the listed rows are drawn, counted from behind the one with that key, or from the top. */
interface Growth {
  behind?: string | null
  by: number
}

// On a page too short to scroll, a touch is the attempt.
const moves = ['scroll', 'touchend', 'resize', 'online']

/** Tells each time the user has scrolled the page, or tries to go beyond its top. */
function watchScrolling(tell: (isUpward: boolean) => void) {
  let place = scrollY
  let touched = 0
  const listeners = new AbortController()
  const on = <Name extends keyof WindowEventMap>(name: Name, hear: (event: WindowEventMap[Name]) => void) =>
    addEventListener(name, hear, { passive: true, signal: listeners.signal })
  on('scroll', () => {
    if (scrollY !== place) tell(scrollY < place)
    place = scrollY
  })
  on('wheel', ({ deltaY }) => {
    if (scrollY <= 0 && deltaY < 0) tell(true)
  })
  on('touchstart', ({ touches: [touch] }) => {
    touched = touch?.clientY ?? 0
  })
  on('touchmove', ({ touches: [touch] }) => {
    if (scrollY <= 0 && touch && touch.clientY > touched + 20) tell(true)
  })
  return () => listeners.abort()
}

export const keyOf = (node: ReactNode) => (isValidElement(node) ? node.key : null)

export const canScroll = () => document.documentElement.scrollHeight > innerHeight

const isPageBottom = () => {
  const { scrollTop, clientHeight, scrollHeight } = document.documentElement
  return Math.ceil((scrollTop || document.body.scrollTop) + (clientHeight || innerHeight)) >= scrollHeight
}

/** With less below the screen than this, the list goes on while nobody moves it: under the finger all is there by then. */
const aheadAtRest = '0px 0px 300%'
/** It then takes what fills so many screens, and no more than so many rows, if it can have them at once. */
const screensAhead = 8
const rowsAheadAtMost = 80

/**
 * Asks for the next page when the user scrolls to within a screen of the last row, when that comes into view, when
 * the list is lower than the window and at the end of the page; from further above while nobody moves the page. One
 * request runs at a time. After one that brought nothing, only a new scroll, resize, list or connection asks again; one
 * that failed is asked for again ever more rarely, whatever the user does.
 * A list that goes on upward waits until the user scrolls, so that its page opens at the top.
 * `rows` is what to draw: a page joins it row by row, between the frames of the scrolling.
 */
export function useNextPage({
  nodes,
  hasNextPage,
  onFetchMore,
  inverted,
  searched,
  firstRows,
  rowsAtOnce = 1,
}: NextPageOptions) {
  const box = useRef<HTMLElement>(null)
  const lastRow = useRef<HTMLElement>(null)
  const isAsking = useRef(false)
  /** The user has come to where the next page is wanted: its failure is told. */
  const isMissed = useRef(false)
  const [answers, setAnswers] = useState(0)
  const [pageError, setPageError] = useState<unknown>()
  const [isAwaited, setAwaited] = useState(false)
  const deferred = useDeferredValue(nodes)
  const inBox = inverted === 'inBox'
  const listed = (isAwaited && !inBox && deferred?.length ? deferred : nodes) ?? []
  const rowCount = listed.length
  // The last row's key tells that another list of the same length has come.
  const reached = [searched, rowCount, keyOf(listed.at(-1))].join()
  const opensFurtherDown = useOpensFurtherDown()
  /** On the way back, what lies above the place where the page was left must be there. */
  const [opensAt] = useState(() => (opensFurtherDown() ? appHistory.getScrollPosition() : 0))
  const [growth, setGrowth] = useState<Growth | undefined>(() =>
    firstRows && !(inverted && opensAt) ? { by: firstRows } : undefined,
  )
  const isOpening = !!growth && growth.behind === undefined
  const end = growth ? listed.findLastIndex((node) => keyOf(node) === growth.behind) + 1 : 0
  const rows = !growth
    ? listed
    : isOpening && inverted
      ? listed.slice(-growth.by)
      : isOpening || end
        ? listed.slice(0, end + growth.by)
        : listed
  const isGrowing = rows.length < rowCount
  // Once all are there, a row that comes above pushes none out.
  if (isOpening && rowCount && !isGrowing) setGrowth(undefined)
  const askedAt = useRef<string>(undefined)
  const failures = useRef(0)
  const restsUntil = useRef(0)

  /** By the size of those that are there. */
  function countRowsAhead() {
    const { height = 0, bottom = 0 } = box.current?.getBoundingClientRect() ?? {}
    const missing = (1 + screensAhead) * innerHeight - bottom
    return height > 0 ? Math.min(Math.ceil((missing / height) * rows.length), rowsAheadAtMost) : undefined
  }

  const ask = useEffectEvent(async (isEarly = false) => {
    if (!isEarly) isMissed.current = true
    if (isAsking.current || !hasNextPage || !onFetchMore || performance.now() < restsUntil.current) return
    isAsking.current = true
    isMissed.current = !isEarly
    askedAt.current = reached
    setAwaited(true)
    if (!inBox) setGrowth({ behind: keyOf(listed.at(-1)), by: rowsAtOnce })
    const isAnswered = await onFetchMore(isEarly ? countRowsAhead() : undefined).then(
      (hasRows) => {
        failures.current = 0
        // A first page that was fetched anew meanwhile may have dropped them, and leave the list as short as before.
        if (hasRows === true) askedAt.current = undefined
        return true
      },
      (error) => {
        // A thumb goes on at the end of a list: it asks again at once, after a second, after four, after nine …
        restsUntil.current = performance.now() + (failures.current++) ** 2 * 1000
        if (isMissed.current) setPageError(error)
        else askedAt.current = undefined
      },
    )
    isAsking.current = false
    startTransition(() => {
      setAwaited(false)
      if (isAnswered) setAnswers((count) => count + 1)
    })
  })

  /** Without a move of the user's, an answer that brought nothing would be followed by the next. */
  const askOnce = useEffectEvent((isEarly?: boolean) => void (askedAt.current !== reached && ask(isEarly)))

  const nextPause = useRef<() => number>(undefined)
  useEffect(() => {
    nextPause.current = pageError ? (nextPause.current ?? growingPause()) : undefined
    if (!nextPause.current) return
    return atNextChance(nextPause.current(), () => {
      restsUntil.current = 0
      void ask()
    })
  }, [pageError])

  useMissing('unseen', {
    step: isGrowing ? growth : undefined,
    drawNext: () => growth && setGrowth({ ...growth, by: growth.by + rowsAtOnce * (isAtRest() ? 2 : 1) }),
    drawRest: () => setGrowth(undefined),
  })

  useLayoutEffect(() => {
    if (!isOpening || !isGrowing || !box.current) return
    // Wherever it will stand: a sheet is still on its way up.
    const { height } = box.current.getBoundingClientRect()
    const wanted = opensAt + innerHeight
    if (height < wanted) setGrowth({ by: Math.ceil((growth.by * wanted) / height) })
  }, [isOpening, isGrowing, growth, opensAt])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer and each change of the list looks anew
  useEffect(() => {
    // The list has moved on. Fetched anew it may be as short again, and then goes on by itself.
    if (!hasNextPage || askedAt.current !== reached) askedAt.current = undefined
    if (!hasNextPage || isGrowing) return
    let isInView: boolean | undefined
    let isNear = false
    const whenNear = new IntersectionObserver(
      (entries) => {
        isNear = entries.at(-1)!.isIntersecting
      },
      { rootMargin: '0px 0px 100%' },
    )
    let isWithinReach = false
    const whenWithinReach = new IntersectionObserver(
      async (entries) => {
        isWithinReach = entries.at(-1)!.isIntersecting
        if (!isWithinReach || isLineMetered()) return
        await whenAtRest()
        if (isWithinReach) askOnce(true)
      },
      { rootMargin: aheadAtRest },
    )
    const whenInView = new IntersectionObserver((entries) => {
      // The first notice tells how things stand, a later one that something has moved.
      const hasMoved = isInView !== undefined
      isInView = entries.at(-1)!.isIntersecting
      if (isInView) (hasMoved ? ask : askOnce)()
    })
    const whenLow = new ResizeObserver(([entry]) => {
      if (entry && entry.contentRect.height < innerHeight) askOnce()
    })
    const whenAtEnd = () => {
      if (inverted ? isInView : isPageBottom()) ask()
    }
    const whenMoved = () => {
      if (isNear) askOnce()
    }
    // On the way down older rows come only where they aren't seen: the user reads on from the top of the page.
    const whenScrolled = (isUpward: boolean) => {
      const top = lastRow.current?.getBoundingClientRect().top ?? 0
      if (top > -innerHeight && (isUpward || top < 0)) ask()
    }
    if (!rowCount) askOnce()
    if (inverted === true) {
      if (!canScroll()) askOnce()
      const stop = watchScrolling(whenScrolled)
      return () => {
        setPageError(undefined)
        stop()
      }
    }
    if (lastRow.current && !inverted) {
      whenNear.observe(lastRow.current)
      whenWithinReach.observe(lastRow.current)
    }
    if (lastRow.current) whenInView.observe(lastRow.current)
    if (box.current && !inverted) whenLow.observe(box.current)
    for (const move of moves) addEventListener(move, whenAtEnd, { passive: true })
    addEventListener('scroll', whenMoved, { passive: true })
    return () => {
      setPageError(undefined)
      removeEventListener('scroll', whenMoved)
      whenNear.disconnect()
      whenWithinReach.disconnect()
      isWithinReach = false
      whenInView.disconnect()
      whenLow.disconnect()
      for (const move of moves) removeEventListener(move, whenAtEnd)
    }
  }, [reached, hasNextPage, inverted, answers, isGrowing])

  return {
    rows,
    isOpening: isOpening && isGrowing,
    isBehind: rows.length < (nodes?.length ?? 0),
    /** The rows of a further page begin here: they come ahead of the user. */
    aheadFrom: end || Number.POSITIVE_INFINITY,
    isAwaited,
    box,
    lastRow,
    pageError: hasNextPage ? pageError : undefined,
  }
}
