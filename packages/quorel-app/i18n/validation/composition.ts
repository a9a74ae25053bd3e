import type { Control, FieldValues } from 'react-hook-form'
import { inputOf } from './formInternals'

/** The field in which an input method is at work. What changes the text under it is written twice. */
let composed: HTMLInputElement | undefined
addEventListener('compositionupdate', ({ target }) => {
  composed = target as HTMLInputElement
})

// Whoever sends the text or leaves it is done with it, also where the input method isn't.
const ends = ['compositionend', 'submit', 'popstate']
for (const type of ends)
  addEventListener(
    type,
    () => {
      composed = undefined
    },
    true,
  )

/** Changes a form at once, or as soon as nothing is being composed in it. */
export function whenComposed<Values extends FieldValues>(control: Control<Values>, change: () => void) {
  if (!composed || inputOf(control, composed.name) !== composed) return change()
  const end = new AbortController()
  const options = { capture: true, signal: end.signal }
  for (const type of ends)
    addEventListener(
      type,
      () => {
        end.abort()
        change()
      },
      options,
    )
}
