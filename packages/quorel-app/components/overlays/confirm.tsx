import { createContext, type ReactNode, Suspense, useContext, useMemo, useState } from 'react'
import { onDemand } from '../page'

export type Question = {
  title: ReactNode
  content?: ReactNode
  okText: ReactNode
  cancelText?: ReactNode
  /** Runs while the dialog stays open and busy. A failure is shown, and the user may try again. */
  run?: () => unknown
}

type Asked = { question: Question; answer: (done: boolean) => void }

const ConfirmDialog = onDemand(() => import('./ConfirmDialog'))

const context = createContext<(question: Question) => Promise<boolean>>(async () => false)

/** `await confirm({ title, content, okText, run })` is true once the user agreed and `run` succeeded. */
export const useConfirm = () => useContext(context)

export function ConfirmProvider({ children }: { children: ReactNode }) {
  const [asked, setAsked] = useState<Asked>()
  const [open, setOpen] = useState(false)

  const confirm = useMemo(
    () => (question: Question) =>
      new Promise<boolean>((answer) => {
        setAsked((previous) => {
          previous?.answer(false)
          return { question, answer }
        })
        setOpen(true)
      }),
    [],
  )

  return (
    <context.Provider value={confirm}>
      {children}
      {asked && (
        <Suspense>
          <ConfirmDialog
            question={asked.question}
            open={open}
            onAnswer={(done) => {
              setOpen(false)
              asked.answer(done)
            }}
          />
        </Suspense>
      )}
    </context.Provider>
  )
}
