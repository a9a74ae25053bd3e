import { Component, type ReactNode, type RefObject } from 'react'
import { canScroll, keyOf } from './useNextPage'

type Nodes = readonly ReactNode[]
type Props = {
  row: RefObject<HTMLElement | null>
  /** Of the list whose first row that is: it is held only while others join above it, out of sight. */
  nodes?: Nodes
  children: ReactNode
}
type Place = { element: HTMLElement; top: number } | null

function scrollerOf({ parentElement: parent }: HTMLElement): HTMLElement | Window {
  if (!parent || parent === document.body) return window
  const scrolls =
    parent.scrollHeight > parent.clientHeight && /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return scrolls ? parent : scrollerOf(parent)
}

/** With another order or filter the end is another too. */
const hasNewBeginning = (before: Nodes = [], nodes: Nodes) =>
  keyOf(before[0]) !== keyOf(nodes[0]) && keyOf(before.at(-1)) === keyOf(nodes.at(-1))

/**
 * Holds a row where it is on screen while things are added above it. Safari never does so itself, the others not
 * at the top of the page. Only a class can measure just before the page changes.
 */
export class KeepInPlace extends Component<Props> {
  override getSnapshotBeforeUpdate(before: Props): Place {
    const { row, nodes } = this.props
    if (nodes && !hasNewBeginning(before.nodes, nodes)) return null
    // What still fits the window opens at its top.
    const element = canScroll() ? row.current : null
    const top = element?.getBoundingClientRect().top ?? 0
    return element && (!nodes || top < 0) ? { element, top } : null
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
