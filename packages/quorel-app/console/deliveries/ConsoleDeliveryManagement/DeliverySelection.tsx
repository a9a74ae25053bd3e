/*
 * Keeps track of which deliveries are ticked and offers the boxes to tick them. Raw ticks live in
 * the provider's state; what consumers see is derived from them and the current rows on each
 * render. Header box, row boxes and the submit bar all read the same context and change it through
 * one setter.
 */
import Checkbox from '@mui/material/Checkbox'
import { createContext, memo, type ReactNode, use, useState } from 'react'
import { DeliveryStatus } from '#/api/enumerations/owned-items'
import type { Delivery } from './deliveries'

type Ids = ReadonlySet<string>
type Change = (next: (ticked: Ids) => Ids) => void

/**
 * One shared empty set serves as start value, context default and cleared state.
 */
const none: Ids = new Set()
const isWaiting = ({ status }: Delivery) => status === DeliveryStatus.Arranging

const SelectionContext = createContext({ waiting: none, selected: none, change: (() => {}) as Change })

/** Stands around the page, so that a tick draws its box anew and not the table. Only listed, waiting rows count. */
export function DeliverySelection({ rows, children }: { rows: readonly Delivery[]; children: ReactNode }) {
  // May hold ids that are no longer listed or no longer waiting; they are filtered out below and
  // not removed here.
  const [ticked, change] = useState(none)
  const waiting = rows.filter(isWaiting).map(({ id }) => id)
  // With a and b ticked and b shipped meanwhile, only a is selected.
  const selected = new Set(waiting.filter((id) => ticked.has(id)))
  return (
    <SelectionContext value={{ waiting: new Set(waiting), selected, change }}>{children}</SelectionContext>
  )
}

/**
 * Clearing drops every raw tick, including those that the current rows hide.
 */
export function useSelection() {
  const { selected, change } = use(SelectionContext)
  return { ids: [...selected], clear: () => change(() => none) }
}

export function HeaderBox({ label }: { label: string }) {
  const { waiting, selected, change } = use(SelectionContext)
  // With three waiting rows, two ticks show the in-between state and a click then selects all
  // three; a click on a full selection clears it. No ticks among no waiting rows is not whole.
  const isWhole = selected.size > 0 && selected.size === waiting.size
  return (
    <Checkbox
      size="small"
      checked={isWhole}
      indeterminate={selected.size > 0 && !isWhole}
      disabled={!waiting.size}
      onChange={() => change(() => (isWhole ? none : waiting))}
      slotProps={{ input: { 'aria-label': label } }}
    />
  )
}

/**
 * Runs on every change of the context, so it does no more than pass on one boolean; the costlier
 * checkbox is memoised.
 */
export function RowBox({ row }: { row: Delivery }) {
  const { selected, change } = use(SelectionContext)
  return <TickBox row={row} checked={selected.has(row.id)} change={change} />
}

/**
 * Works on a copy, because React ignores a state update that returns the same set. `delete` tells
 * whether the id was there; if not, it is added.
 */
function toggled(ticked: Ids, id: string) {
  const next = new Set(ticked)
  if (!next.delete(id)) next.add(id)
  return next
}

/**
 * `change` is a state setter and stays the same, so a tick redraws only boxes whose `checked`
 * differs. Taking the former set as argument, the update builds on the latest ticks even though
 * this box wasn't drawn since.
 */
const TickBox = memo(({ row, checked, change }: { row: Delivery; checked: boolean; change: Change }) => (
  <Checkbox
    size="small"
    checked={checked}
    disabled={!isWaiting(row)}
    onChange={() => change((ticked) => toggled(ticked, row.id))}
    slotProps={{ input: { 'aria-label': `${row.item?.title} ${row.itemSerial?.formattedSerialNumber}` } }}
  />
))
