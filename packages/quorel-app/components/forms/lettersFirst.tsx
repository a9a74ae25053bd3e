import type { InputBaseComponentProps } from '@mui/material/InputBase'
import { type ChangeEvent, startTransition } from 'react'

/**
 * An `inputComponent` for a field that keeps its own value. The form has each letter at once, but what is drawn
 * because of it doesn't hold the letter up.
 */
export const lettersFirst = (Tag: 'input' | 'textarea') =>
  function LettersFirst({ onChange, ...props }: InputBaseComponentProps) {
    const change = (event: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) =>
      startTransition(() => void onChange?.(event))
    return <Tag {...props} onChange={change} />
  }
