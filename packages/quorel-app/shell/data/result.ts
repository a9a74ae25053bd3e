export type Result<Value> = { ok: true; value: Value } | { ok: false; error: unknown }

/** Turns a pair of callbacks into one answer; it never rejects. */
export const callbackToResult = <Value>(
  start: (succeed: (value: Value) => void, fail: (error: unknown) => void) => void,
) =>
  new Promise<Value>(start).then<Result<Value>, Result<Value>>(
    (value) => ({ ok: true, value }),
    (error: unknown) => ({ ok: false, error }),
  )
