import { ConfirmationModal } from 'quorel-ui'
import { createContext, type ReactNode, useContext, useMemo, useRef, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'

export type Question = {
  title: ReactNode
  content?: ReactNode
  okText: ReactNode
  cancelText?: ReactNode
  /** Runs while the dialog stays open and busy. A failure is shown, and the user may try again. */
  run?: () => unknown
}

type Asked = Question & { answer: (done: boolean) => void }

const context = createContext<(question: Question) => Promise<boolean>>(async () => false)

/** `await confirm({ title, content, okText, run })` is true once the user agreed and `run` succeeded. */
export const useConfirm = () => useContext(context)

export function ConfirmProvider({ children }: { children: ReactNode }) {
  const { t } = useTranslator()
  const { showError } = useMessage()
  const [asked, setAsked] = useState<Asked>()
  const [open, setOpen] = useState(false)
  const [busy, setBusy] = useState(false)

  const confirm = useMemo(
    () => (question: Question) =>
      new Promise<boolean>((answer) => {
        setAsked((previous) => {
          previous?.answer(false)
          return { ...question, answer }
        })
        setOpen(true)
      }),
    [],
  )

  const close = (done: boolean) => {
    setOpen(false)
    asked?.answer(done)
  }

  const running = useRef(false)
  const agree = async () => {
    // The second of two quick taps comes before the button is drawn busy.
    if (running.current) return
    running.current = true
    setBusy(true)
    try {
      await asked?.run?.()
      close(true)
    } catch (error) {
      showError(error)
    } finally {
      running.current = false
      setBusy(false)
    }
  }

  return (
    <context.Provider value={confirm}>
      {children}
      <ConfirmationModal
        open={open}
        onClose={() => busy || close(false)}
        title={asked?.title}
        content={asked?.content}
        buttons={{
          ok: { children: asked?.okText, onClick: agree, loading: busy },
          cancel: {
            children: asked?.cancelText ?? t('cancel'),
            onClick: () => close(false),
            disabled: busy,
          },
        }}
      />
    </context.Provider>
  )
}
