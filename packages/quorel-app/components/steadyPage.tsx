import { memo, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import type { PageQuery } from '#/shell/data/earlyQuery'
import { type PageHookResult, page } from './page'

const isData = (value: unknown): value is object =>
  Array.isArray(value) || (!!value && Object.getPrototypeOf(value) === Object.prototype)

function saysTheSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true
  if (!isData(one) || !isData(other)) return false
  const keys = Object.keys(one)
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => key in other && saysTheSame(one[key as never], other[key as never]))
  )
}

/** The same functions at every drawing, which do what the newest ones do. */
function useSteadyActions<Actions extends object>(actions: Actions) {
  const newest = useRef(actions)
  useLayoutEffect(() => {
    newest.current = actions
  })
  const [steady] = useState(() => {
    const call =
      (name: string) =>
      (...given: never[]) =>
        (newest.current as Record<string, (...given: never[]) => unknown>)[name]!(...given)
    return Object.fromEntries(Object.keys(actions).map((name) => [name, call(name)])) as Actions
  })
  return steady
}

/**
 * `page` for one that opens with what is stored: an answer that brings nothing new draws nothing anew. Its view may
 * call its actions in events and effects alone.
 */
export function steadyPage<State extends object, Actions extends object>(
  useScreen: () => PageHookResult<State, Actions>,
  View: (props: { state: State } & Actions) => ReactNode,
  query?: PageQuery,
) {
  const SteadyView = memo(View, (one, other) => saysTheSame(one.state, other.state)) as unknown as typeof View
  function useSteadyScreen() {
    const { state, actions } = useScreen()
    return { state, actions: useSteadyActions(actions) }
  }
  return page(useSteadyScreen, SteadyView, query)
}
