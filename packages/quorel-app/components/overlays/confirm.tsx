import {
  createContext,
  type ReactNode,
  Suspense,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react'
import { confirmRef } from '#/shell/data/confirmRef'
import { subscribeToUncovering } from '#/shell/navigation/covers'
import { appHistory } from '#/shell/navigation/history'
import { useOwnVisit } from '#/shell/navigation/useOwnVisit'
import { useLocationLeft } from '#/shell/navigation/useRouteNavigation'
import { InPageTheme } from '#/shell/theme/pageTheme'
import { onDemand } from '../page'

export type Question = {
  title: ReactNode
  content?: ReactNode
  okText: ReactNode
  cancelText?: ReactNode
  /**
   * Runs while the dialog stays open and busy. After a failure, which is shown, or `false` the user may try again;
   * `null` closes it undone.
   */
  run?: () => unknown
}

type Asked = { id: number; question: Question; answer: (done: boolean) => void }

const ConfirmDialog = onDemand(() => import('./ConfirmDialog'))

const context = createContext<(question: Question) => Promise<boolean>>(async () => false)

/**
 * `await confirm({ title, content, okText, run })` is true once the user agreed and `run` succeeded.
 * A change of location answers no, and a page that is gone asks nothing.
 */
export function useConfirm() {
  const ask = useContext(context)
  const visitOf = useOwnVisit()
  return useCallback(
    async (question: Question) => visitOf() === appHistory.getVisit() && ask(question),
    [ask, visitOf],
  )
}

export function ConfirmProvider({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState<Asked & { open: boolean }>()
  const latest = useRef<Asked>(undefined)

  const confirm = useCallback(
    (question: Question) =>
      new Promise<boolean>((resolve) => {
        latest.current?.answer(false)
        const id = (latest.current?.id ?? 0) + 1
        const answer = (done: boolean) => {
          setShown((asked) => (asked?.id === id && asked.open ? { ...asked, open: false } : asked))
          resolve(done)
        }
        latest.current = { id, question, answer }
        setShown({ ...latest.current, open: true })
      }),
    [],
  )
  useEffect(() => {
    confirmRef.current = confirm
    return () => {
      confirmRef.current = undefined
    }
  }, [confirm])
  useLocationLeft(() => latest.current?.answer(false))
  useEffect(() => subscribeToUncovering(() => latest.current?.answer(false)), [])

  return (
    <context.Provider value={confirm}>
      {children}
      {shown && (
        <Suspense>
          <InPageTheme key={shown.id}>
            <ConfirmDialog question={shown.question} open={shown.open} onAnswer={shown.answer} />
          </InPageTheme>
        </Suspense>
      )}
    </context.Provider>
  )
}
