/** Hands what happens to everyone who listens to the topic, each at their own pace. */
export function createEvents() {
  const listeners = new Map<string, Set<(payload: unknown) => void>>()

  return {
    publish(topic: string, payload: unknown) {
      for (const listener of listeners.get(topic) ?? []) listener(payload)
    },
    count: (topic: string) => listeners.get(topic)?.size ?? 0,
    listen(topic: string, first: unknown[] = [], closed?: () => void): AsyncIterableIterator<unknown> {
      const queue = [...first]
      let wake: (() => void) | undefined
      let isOpen = true
      const listener = (payload: unknown) => {
        queue.push(payload)
        wake?.()
      }
      const group = listeners.get(topic) ?? new Set()
      listeners.set(topic, group.add(listener))
      const close = async () => {
        if (isOpen) {
          isOpen = false
          group.delete(listener)
          wake?.()
          closed?.()
        }
        return { value: undefined, done: true as const }
      }
      return {
        async next() {
          while (isOpen && !queue.length) {
            await new Promise<void>((resolve) => {
              wake = resolve
            })
          }
          return isOpen ? { value: queue.shift(), done: false } : { value: undefined, done: true }
        },
        return: close,
        throw: close,
        [Symbol.asyncIterator]() {
          return this
        },
      }
    },
  }
}

export type Events = ReturnType<typeof createEvents>
