import { type ComponentType, type ReactNode, use, useEffect, useLayoutEffect, useState } from 'react'
import { messageRef } from '#/i18n/messages'
import type { PageQuery } from '#/shell/data/earlyQuery'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { fetchUnit } from '#/shell/navigation/chunkRecovery'
import { freeOldPage, isSpokenFor } from '#/shell/navigation/leaving'
import { useIsAhead } from '#/shell/navigation/useRouteNavigation'
import { reportError } from '#/shell/services/crashReporting'

export type PageHookResult<State extends object, Actions extends object> = { state: State; actions: Actions }

/** Fixes the shape of a screen's hook: what the view shows, and what it can do. */
export function createPageHook<State extends object, Actions extends object>(
  useScreen: () => PageHookResult<State, Actions>,
) {
  return (): PageHookResult<State, Actions> => {
    const { state, actions } = useScreen()
    return { state, actions }
  }
}

/** What the view of a screen is given, by the type of its hook. */
export type ViewProps<Hook extends () => PageHookResult<object, object>> = {
  state: ReturnType<Hook>['state']
} & ReturnType<Hook>['actions']

/** A page whose `query` is known is asked for as soon as its tab is touched. */
export type PageComponent = ComponentType & { query?: PageQuery }

/** Joins a screen's hook and view. The view gets `state`, and every action under its own name. */
export function page<State extends object, Actions extends object>(
  useScreen: () => PageHookResult<State, Actions>,
  View: (props: { state: State } & Actions) => ReactNode,
  query?: PageQuery,
): PageComponent {
  function Page() {
    const { state, actions } = useScreen()
    return <View state={state} {...actions} />
  }
  return Object.assign(Page, { query })
}

export type OnDemand<Props> = ComponentType<Props> & {
  /** Fetches the code ahead of time: whether it came; undefined once it is there. A failure is forgotten. */
  prepare: () => Promise<boolean> | undefined
  /** Fetches it for a user who waits: it resolves when there is something to draw, after any time without a line. */
  open: () => Promise<unknown> | undefined
  /** The component itself, once it is there. */
  loaded: () => ComponentType<Props> | undefined
  /** The user goes elsewhere: it may still come, but nothing tells of its wait any more. */
  giveUp: () => void
}

let told: number | undefined

// One message is enough for all that is missing of a page.
function tellOfWait() {
  freeOldPage()
  if (!isSpokenFor()) told ??= messageRef.current?.showError(new NoAnswerError())
}

function forgetWait() {
  if (told) messageRef.current?.withdraw([told])
  told = undefined
}

/** A component whose code is fetched when it is first needed. Once fetched it is drawn without a pause. */
export function onDemand<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): OnDemand<Props> {
  const unit = new CodeUnit(load)
  return Object.assign((props: Props) => <UnitView unit={unit} viewProps={props} />, {
    prepare: () =>
      unit.view
        ? undefined
        : unit.fetch().then(
            () => true,
            () => false,
          ),
    open: () => (unit.view ? undefined : unit.openAnew()),
    loaded: () => unit.view,
    giveUp: () => {
      if (unit.view) return
      forgetWait()
      unit.forget()
    },
  })
}

class CodeUnit<Props> {
  view?: ComponentType<Props>
  private fetching?: Promise<ComponentType<Props>>
  private opening?: Promise<ComponentType<Props> | null>

  constructor(private readonly load: () => Promise<{ default: ComponentType<Props> }>) {}

  fetch() {
    this.fetching ??= this.load()
      .then((module) => {
        this.view = module.default
        return module.default
      })
      .finally(() => {
        this.fetching = undefined
      })
    return this.fetching
  }

  open() {
    if (this.opening) return this.opening
    const isAwaited = () => this.opening === opening
    const opening: Promise<ComponentType<Props> | null> = fetchUnit(
      () => this.fetch(),
      () => isAwaited() && tellOfWait(),
      isAwaited,
    ).then(
      (view) => {
        if (isAwaited()) forgetWait()
        return view
      },
      (error) => reportError(error, 'onDemand'),
    )
    this.opening = opening
    return opening
  }

  /** The next press doesn't wait for the pauses of the last one, and hears of its own failure. */
  openAnew() {
    forgetWait()
    this.forget()
    return this.open()
  }

  forget = () => {
    this.opening = undefined
  }
}

type UnitViewProps<Props> = { unit: CodeUnit<Props>; viewProps: Props }

// Decided once a visit: changing sides later would draw the page anew and lose its state.
function UnitView<Props extends object>({ unit, viewProps }: UnitViewProps<Props>) {
  const [View] = useState(() => unit.view)
  return View ? <View {...viewProps} /> : <FetchedView unit={unit} viewProps={viewProps} />
}

function FetchedView<Props extends object>({ unit, viewProps }: UnitViewProps<Props>) {
  const [isShown, setShown] = useState(!useIsAhead())
  useLayoutEffect(() => setShown(true), [])
  // Of a page that is drawn ahead of its tap nobody waits for a part, nor hears that it can't be had.
  if (!isShown) return null
  const View = use(unit.open())
  return View ? <View {...viewProps} /> : <LostUnit onLeave={unit.forget} />
}

// Nothing is shown for a lost unit; the next visit tries again.
function LostUnit({ onLeave }: { onLeave: () => void }) {
  useEffect(() => onLeave, [onLeave])
  return null
}
