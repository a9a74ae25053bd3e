import { type ChangeEvent, type CompositionEvent, useEffect, useRef, useState } from 'react'
import { fitIntoMask } from './mask.ts'

interface Options {
  mask: string
  blank: string
  readPasted?: (text: string) => string
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void
}

/** Keeps an input's text in its mask, whether a form holds the value or the element does. */
export function useMaskedInput({ mask: givenMask, blank, readPasted, onChange }: Options) {
  const [mask] = useState(givenMask)
  const input = useRef<HTMLInputElement>(null)
  const before = useRef({ text: '', caret: 0 })

  useEffect(() => {
    const element = input.current!
    const remember = (event: Event) => {
      if (event.type === 'beforeinput' && (event as InputEvent).isComposing) return
      before.current = { text: element.value, caret: element.selectionEnd ?? 0 }
    }
    element.addEventListener('beforeinput', remember)
    element.addEventListener('compositionstart', remember)
    return () => {
      element.removeEventListener('beforeinput', remember)
      element.removeEventListener('compositionstart', remember)
    }
  }, [])

  const fit = (event: ChangeEvent<HTMLInputElement> | CompositionEvent) => {
    const element = event.target as HTMLInputElement
    const after = { text: element.value, caret: element.selectionStart ?? element.value.length }
    const { text, caret } = fitIntoMask({ mask, blank, readPasted, before: before.current, after })
    element.value = text
    element.setSelectionRange(caret, caret)
    onChange?.(event as ChangeEvent<HTMLInputElement>)
  }

  return {
    input,
    onChange: (event: ChangeEvent<HTMLInputElement>) => {
      // Rewriting the text would break off what an input method is composing.
      if (!(event.nativeEvent as InputEvent).isComposing) fit(event)
    },
    onCompositionEnd: fit,
  }
}
