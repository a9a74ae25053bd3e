import { randomInt } from 'node:crypto'

/** The codes that were sent by mail or text message, by address or phone number. */
export type Codes = { sent: Map<string, string>; print: (text: string) => void }

export function sendCode({ sent, print }: Codes, receiver: string) {
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  sent.set(receiver, code)
  print(`Code for ${receiver}: ${code}`)
}

/** A code is good once. */
export function takeCode({ sent }: Codes, receiver: string, code: string) {
  const isRight = sent.get(receiver) === code
  if (isRight) sent.delete(receiver)
  return isRight
}
