import { type ReactNode, useState } from 'react'
import { ErrorNotice } from '#/components/errorPages/ErrorNotice'
import type { Loaded } from '#/shell/data/useLoaded'
import { CenteredLoading } from './CenteredLoading'
import { FailureLine } from './FailureLine'

export interface PageStateProps<Data> {
  of: Loaded<Data>
  /** Stands for the content while it is fetched and when that has failed; the loading picture unless given. */
  placeholder?: ReactNode
  /** For content that brings its own frame: the frame of the placeholder, with its way back. */
  frame?: (placeholder: ReactNode) => ReactNode
  /** For a form: what was typed stays on screen when its thing is deleted meanwhile. */
  keeps?: boolean
  children: ReactNode | ((data: Data) => ReactNode)
}

/** Inside a screen's frame: `<PageState of={state.item} placeholder={<ItemSkeleton />}>{(item) => …}</PageState>` */
export function PageState<Data>({
  of: present,
  placeholder = <CenteredLoading />,
  frame,
  keeps,
  children,
}: PageStateProps<Data>) {
  const [kept, setKept] = useState(present)
  if (keeps && present.status === 'ready' && present.data !== kept.data) setKept(present)
  const of = keeps && present.status === 'missing' && kept.data ? kept : present
  if (of.status === 'missing') return <ErrorNotice namespace="notFound" framed={!frame} />
  const isReady = of.status === 'ready'
  // A view that is its own placeholder stays mounted when the answer comes.
  const content = (
    <>
      <FailureLine error={of.error} />
      {!isReady ? placeholder : typeof children === 'function' ? children(of.data) : children}
    </>
  )
  return frame && !isReady ? frame(content) : content
}
