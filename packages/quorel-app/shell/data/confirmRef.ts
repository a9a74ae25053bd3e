import type { ReactNode } from 'react'

interface Question {
  title: ReactNode
  content: ReactNode
  okText: ReactNode
}

/** For code outside screens that must ask before it goes on; empty until the dialogs' provider has mounted. */
export const confirmRef: { current?: (question: Question) => Promise<boolean> } = {}
