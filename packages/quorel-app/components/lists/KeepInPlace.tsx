import { Component, type ReactNode, type RefObject } from 'react'
import { canScroll, keyOf } from './useNextPage'

type Nodes = readonly ReactNode[]
type Props = {
  row: RefObject<HTMLElement | null>
  /** Of the list whose first row that is. Once that is out of sight, the first one in view is held instead. */
  nodes?: Nodes
  children: ReactNode
}
type Place = { element: Element; top: number } | null

function scrollerOf({ parentElement: parent }: Element): HTMLElement | Window {
  if (!parent || parent === document.body) return window
  const scrolls =
    parent.scrollHeight > parent.clientHeight && /auto|scroll/.test(getComputedStyle(parent).overflowY)
  return scrolls ? parent : scrollerOf(parent)
}

/** Whether rows have come or gone above others. What has another order is another list. */
function isRenewed(before: Nodes = [], nodes: Nodes) {
  const isSame = (place: number) => keyOf(before[place]) === keyOf(nodes[place])
  // A page that joins at the end moves nothing.
  if (!before.length || (isSame(0) && isSame(before.length - 1))) return false
  const places = new Map(nodes.map((node, place) => [keyOf(node), place]))
  const kept = before.flatMap((node) => places.get(keyOf(node)) ?? [])
  return kept.every((place, index) => !index || place > kept[index - 1]!)
}

const bottomOf = (element: Element) => element.getBoundingClientRect().bottom

/** The rows may stand in several grids. */
const rowBehind = ({ nextElementSibling, parentElement }: Element) =>
  nextElementSibling ?? parentElement?.nextElementSibling?.firstElementChild

function firstInView(row: Element) {
  let found: Element | null | undefined = row
  while (found && bottomOf(found) <= 0) found = rowBehind(found)
  return found ?? row
}

/**
 * Holds a row where it is on screen while things are added above it. Safari never does so itself, the others not
 * at the top of the page. Only a class can measure just before the page changes.
 */
export class KeepInPlace extends Component<Props> {
  override getSnapshotBeforeUpdate(before: Props): Place {
    const { row, nodes } = this.props
    if (nodes && !isRenewed(before.nodes, nodes)) return null
    // What still fits the window opens at its top.
    const first = canScroll() ? row.current : null
    if (!first || (nodes && first.getBoundingClientRect().top >= 0)) return null
    const element = nodes ? firstInView(first) : first
    return { element, top: element.getBoundingClientRect().top }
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
