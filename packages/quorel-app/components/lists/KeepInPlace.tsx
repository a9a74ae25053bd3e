import { Component, type ReactNode, type RefObject } from 'react'
import { canScroll, keyOf } from './useNextPage'

type Nodes = readonly ReactNode[]
type Props = {
  row: RefObject<HTMLElement | null>
  /** What is drawn of the list whose first row that is. Once that is out of sight, one in view is held instead. */
  nodes?: Nodes
  children: ReactNode
}
type Place = { find: () => Element | null | undefined; top: number } | null

function scrollerOf({ parentElement: parent }: Element): HTMLElement | Window {
  if (!parent || parent === document.body) return window
  const scrolls =
    parent.scrollHeight > parent.clientHeight && /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return scrolls ? parent : scrollerOf(parent)
}

const topOf = (element: Element) => element.getBoundingClientRect().top

/** A page that joins at the end moves nothing. */
function isOnlyLonger(before: Nodes, nodes: Nodes) {
  const isSame = (place: number) => keyOf(before[place]) === keyOf(nodes[place])
  return !before.length || (isSame(0) && isSame(before.length - 1))
}

/** The rows may stand in several grids, or have lines between them. */
function rowsFrom(first: Element | null) {
  const rows: Element[] = []
  for (let row: Element | null | undefined = first; row; ) {
    if (row.tagName !== 'HR') rows.push(row)
    row = row.nextElementSibling ?? row.parentElement?.nextElementSibling?.firstElementChild
  }
  return rows
}

/** The first row in view that still has the same one behind it. With another order or filter hardly any has. */
function findKept(rows: Element[], before: Nodes, nodes: Nodes) {
  const places = new Map(nodes.map((node, place) => [keyOf(node), place]))
  const inView = rows.findIndex((row) => row.getBoundingClientRect().bottom > 0)
  const last = before.length - 1
  for (let place = inView < 0 ? last : inView; place <= last; place++) {
    const next = places.get(keyOf(before[place]))
    if (next === undefined) continue
    if (place === last || keyOf(before[place + 1]) === keyOf(nodes[next + 1])) return { place, next }
  }
  return null
}

/**
 * Holds a row where it is on screen while things are added above it. Safari never does so itself, the others not
 * at the top of the page. Only a class can measure just before the page changes.
 */
export class KeepInPlace extends Component<Props> {
  override getSnapshotBeforeUpdate({ nodes: before = [] }: Props): Place {
    const { row, nodes } = this.props
    if (nodes && isOnlyLonger(before, nodes)) return null
    // What still fits the window opens at its top.
    const first = canScroll() ? row.current : null
    if (!first) return null
    if (!nodes) return { find: () => first, top: topOf(first) }
    if (topOf(first) >= 0) return null
    const rows = rowsFrom(first)
    const kept = findKept(rows, before, nodes)
    // One that comes to stand in another grid is drawn anew.
    return kept && { find: () => rowsFrom(row.current)[kept.next], top: topOf(rows[kept.place]!) }
  }

  override componentDidUpdate(_: Props, __: unknown, place: Place) {
    const element = place?.find()
    if (!place || !element?.isConnected || place.top > innerHeight) return
    const moved = topOf(element) - place.top
    if (Math.abs(moved) >= 1) scrollerOf(element).scrollBy(0, moved)
  }

  override render() {
    return this.props.children
  }
}
