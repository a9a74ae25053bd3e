import { Component, type ReactNode, type RefObject } from 'react'
import { canScroll } from './useNextPage'

type Props = { row: RefObject<HTMLElement | null>; children: ReactNode }
type Place = { element: HTMLElement; top: number } | null

function scrollerOf({ parentElement: parent }: HTMLElement): HTMLElement | Window {
  if (!parent || parent === document.body) return window
  const scrolls =
    parent.scrollHeight > parent.clientHeight && /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return scrolls ? parent : scrollerOf(parent)
}

/**
 * Holds a row where it is on screen while things are added above it. Safari never does so itself, the others not
 * at the top of the page. Only a class can measure just before the page changes.
 */
export class KeepInPlace extends Component<Props> {
  override getSnapshotBeforeUpdate(): Place {
    // What still fits the window opens at its top.
    const element = canScroll() ? this.props.row.current : null
    return element && { element, top: element.getBoundingClientRect().top }
  }

  override componentDidUpdate(_: Props, __: unknown, place: Place) {
    if (!place?.element.isConnected || place.top > innerHeight) return
    const moved = place.element.getBoundingClientRect().top - place.top
    if (Math.abs(moved) >= 1) scrollerOf(place.element).scrollBy(0, moved)
  }

  override render() {
    return this.props.children
  }
}
